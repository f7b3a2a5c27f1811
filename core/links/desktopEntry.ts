import { execFile } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { errorText } from '@common/text/errors';
import { replaceFileSync } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';
import { APP_URL_SCHEME } from './parseAppUrl';

interface DesktopEntryDeps {
  /** What starts the program. */
  startFile: string;
  logger: Logger;
  dataFolder?: string;
  run?: (program: string, args: string[]) => Promise<unknown>;
}

/** As `desktopName` in our package.json. */
const NAME = 'corvane.desktop';

/** Puts the program into the menu of a Linux desktop, and has our links opened with it. */
export async function registerDesktopEntry({
  startFile,
  logger,
  dataFolder = process.env.XDG_DATA_HOME || join(homedir(), '.local/share'),
  run = promisify(execFile),
}: DesktopEntryDeps): Promise<void> {
  const file = join(dataFolder, 'applications', NAME);
  const command = commandOf(startFile);
  try {
    // One that starts this program may have been changed by the pilot.
    const entry = existsSync(file) ? readFileSync(file, 'utf8') : '';
    const isCurrent = ['=', ' '].some((before) => entry.includes(before + command));
    if (!isCurrent) replaceFileSync(file, desktopEntry(command, dirname(startFile)));
    await run('xdg-mime', ['default', NAME, `x-scheme-handler/${APP_URL_SCHEME}`]);
  } catch (error) {
    logger.warn(`The desktop does not know how to open our links: ${errorText(error)}`);
  }
}

const desktopEntry = (command: string, folder: string) => `[Desktop Entry]
Type=Application
Name=Corvane
Comment=Desktop companion for X-Plane pilots
Exec=${command} %U
Icon=${folder}/share/corvane.png
Categories=Game;Simulation;
MimeType=x-scheme-handler/${APP_URL_SCHEME};
`;

function commandOf(path: string): string {
  // With a window manager alone, links are opened by a script that knows no quotes.
  if (!/[\s"'\\<>~|&;$*?#()`%]/.test(path)) return path;
  const argument = path.replace(/["$`\\]/g, '\\$&');
  // GNOME looks for the program before it reads the percent signs.
  return `env "${argument.replaceAll('\\', '\\\\').replaceAll('%', '%%')}"`;
}
