import { stat } from 'node:fs/promises';
import { join } from 'node:path';
import { ASSISTANT_CLIENTS } from '@common/assistant/clients';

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
): Promise<boolean> {
  const location = ASSISTANT_CLIENTS.find(({ id }) => id === clientId)?.config;
  if (!location) return false;
  const folder = join(app.getPath(location.base), ...location.folders);
  const isFolder = await stat(folder).then(
    (entry) => entry.isDirectory(),
    () => false,
  );
  return isFolder && (await shell.openPath(folder)) === '';
}
