/*
 * Looks up where a program keeps its settings, and opens the first of the possible folders that
 * exists.
 */
import { join } from 'node:path';
import { findConfigLocation } from '@common/assistant/clients';
import { isFolder } from '@core/files/pathChecks';

/** Shows the folder of an assistant program's settings. False where there is none. */
export async function openConfigFolder(
  clientId: string,
  {
    app,
    shell,
  }: {
    app: { getPath(name: 'home' | 'appData'): string };
    shell: { openPath(path: string): Promise<string> };
  },
  { LOCALAPPDATA }: NodeJS.ProcessEnv = process.env,
): Promise<boolean> {
  const location = findConfigLocation(clientId);
  if (!location) return false;
  const { windowsFolders = [], base, folders } = location;
  const newer = LOCALAPPDATA ? windowsFolders.map((path) => join(LOCALAPPDATA, ...path)) : [];
  // The order decides: places below `LOCALAPPDATA` come before the general one.
  for (const folder of [...newer, join(app.getPath(base), ...folders)]) {
    // Electron answers with an error text, which is empty on success. A folder that fails to open
    // ends the search too.
    if (await isFolder(folder)) return (await shell.openPath(folder)) === '';
  }
  return false;
}
