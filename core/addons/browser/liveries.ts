import { join, parse } from 'node:path';
import type { InstalledLivery } from '@common/addons/installedAddons';
import { byDisplayName, readFolder, readFolderIfPossible } from './folderContents';

const ICON_END = '_icon11.png';

/** An aircraft's folder for liveries, however its maker writes it. */
export async function findLiveryFolder(aircraft: string): Promise<string> {
  const { folders } = await readFolderIfPossible(aircraft);
  const names = folders.filter((name) => name.toLowerCase() === 'liveries');
  return join(aircraft, names.includes('liveries') ? 'liveries' : (names[0] ?? 'liveries'));
}

/** Fails where the folder of the liveries can't be read. */
export async function scanLiveries(folder: string): Promise<InstalledLivery[]> {
  const { folders } = await readFolder(folder);
  const liveries = await Promise.all(
    folders.map(async (folderName) => {
      const path = join(folder, folderName);
      const icon = findIcon((await readFolderIfPossible(path)).files);
      return { folderName, displayName: folderName, iconPath: icon ? join(path, icon) : null };
    }),
  );
  return liveries.sort(byDisplayName);
}

/** The icon of the livery's own settings, else any. */
function findIcon(files: readonly string[]): string | undefined {
  const named = files
    .filter((name) => /\.cfg$/i.test(name))
    .map((name) => parse(name).name + ICON_END)
    .find((name) => files.includes(name));
  return named ?? files.find((name) => name.toLowerCase().endsWith(ICON_END));
}
