import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { dirname } from 'node:path';
import { promisify } from 'node:util';
import type * as Electron from 'electron';
import { runningHost } from './runningHost';

const run = promisify(execFile);

/** The command that opens an address or a file the way a double click does. */
const OPENERS: Partial<Record<NodeJS.Platform, string[]>> = {
  darwin: ['open'],
  win32: ['rundll32', 'url.dll,FileProtocolHandler'],
};

export const shell: Pick<Electron.Shell, 'openExternal' | 'openPath' | 'showItemInFolder'> = {
  openExternal: open,

  async openPath(path) {
    if (!existsSync(path)) return `There is no ${path}`;
    return open(path).then(
      () => '',
      (error: Error) => error.message,
    );
  },

  showItemInFolder(path) {
    open(dirname(path)).catch(console.error);
  },
};

/** Without a display there is nothing to open it in, so the console tells what was asked for. */
async function open(target: string): Promise<void> {
  if (runningHost().isHeadless) {
    console.log(`Would open ${target}`);
    return;
  }
  const [command = 'xdg-open', ...args] = OPENERS[process.platform] ?? ['xdg-open'];
  await run(command, [...args, target]);
}
