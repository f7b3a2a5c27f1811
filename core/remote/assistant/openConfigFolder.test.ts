import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { openConfigFolder } from './openConfigFolder';

let root: string;
beforeEach(() => {
  root = mkdtempSync(join(tmpdir(), 'corvane-clients-'));
});
afterEach(() => rmSync(root, { recursive: true }));

/** The folder that opens for a program, of those that are there. */
async function opened(clientId: string, folders: string[], env: NodeJS.ProcessEnv) {
  for (const folder of folders) mkdirSync(join(root, folder), { recursive: true });
  const paths: string[] = [];
  const app = { getPath: (name: string) => join(root, name) };
  const shell = {
    async openPath(path: string) {
      paths.push(path);
      return '';
    },
  };
  const isOpen = await openConfigFolder(clientId, { app, shell }, env);
  // Stays false when nothing was opened. The extra 1 takes off the separator after the root.
  return isOpen && paths.map((path) => path.slice(root.length + 1)).join();
}

const OLDEST = join('appData', 'Claude');
const OLDER = join('local', 'Packages', 'Claude_pzs8sxrjxfjjc', 'LocalCache', 'Roaming', 'Claude');
const NEWEST = join('local', 'Claude-Data', 'claude_pzs8sxrjxfjjc');

test.each([
  ['claude-desktop', [OLDEST, OLDER, NEWEST], NEWEST],
  ['claude-desktop', [OLDEST, OLDER], OLDER],
  ['claude-desktop', [OLDEST], OLDEST],
  ['claude-desktop', [], false],
  ['cursor', [join('home', '.cursor')], join('home', '.cursor')],
  ['claude-code', [OLDEST], false],
  ['another', [OLDEST], false],
])('for %s on Windows, of %j opens %s', async (clientId, folders, folder) => {
  // With this variable set, the newer places are tried first, and the folder in `appData` is the
  // last resort.
  const env = { LOCALAPPDATA: join(root, 'local') };
  expect(await opened(clientId, folders, env)).toBe(folder);
});

// Without `LOCALAPPDATA` the newer places are passed over, even though one of them exists here.
test('elsewhere its settings are in the one place', async () => {
  expect(await opened('claude-desktop', [OLDEST, NEWEST], {})).toBe(OLDEST);
});
