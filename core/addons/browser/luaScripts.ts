/*
 * Lists the Lua scripts of one folder by display name, and tells from each file's ending whether
 * it is enabled.
 */
import { parse } from 'node:path';
import type { InstalledLuaScript } from '@common/addons/installedAddons';
import { byDisplayName, readFolderIfPossible } from './folderContents';

/** The scripts of FlyWithLua, those that are off too. */
export async function scanLuaScripts(folder: string): Promise<InstalledLuaScript[]> {
  const { files } = await readFolderIfPossible(folder);
  // With a.lua and a.xfml side by side, two entries share the display name "a".
  return files
    .filter((fileName) => /\.(lua|xfml)$/i.test(fileName))
    .map((fileName) => ({
      fileName,
      displayName: parse(fileName).name,
      enabled: /\.lua$/i.test(fileName),
    }))
    .sort(byDisplayName);
}
