import { join } from 'node:path';
import type { InstalledPlugin } from '@common/addons/installedAddons';
import { findAddonVersion } from './addonVersion';
import { byDisplayName, filesWithin, readFolderIfPossible } from './folderContents';
import { scanLuaScripts } from './luaScripts';

/** Levels of folders in a plugin's own that are looked through for its files. */
const MAX_DEPTH = 3;

/** Every folder with a plugin file, by its name. Whether they are locked is told elsewhere. */
export async function scanPlugins(root: string): Promise<Omit<InstalledPlugin, 'locked'>[]> {
  const { folders } = await readFolderIfPossible(root);
  const found = await Promise.all(
    folders
      .filter((name) => !name.startsWith('.'))
      .map(async (folderName): Promise<Omit<InstalledPlugin, 'locked'>[]> => {
        const path = join(root, folderName);
        const files = await filesWithin(path, MAX_DEPTH);
        const enabledFiles = files.filter((name) => /\.xpl$/i.test(name));
        const enabled = enabledFiles.length > 0;
        const xplFiles = enabled ? enabledFiles : files.filter((name) => /\.xfmp$/i.test(name));
        if (xplFiles.length === 0) return [];

        const hasScripts = folderName.toLowerCase() === 'flywithlua';
        return [
          {
            folderName,
            displayName: folderName,
            xplFiles,
            enabled,
            platform: pluginPlatform(xplFiles),
            hasScripts,
            scriptCount: hasScripts ? (await scanLuaScripts(join(path, 'Scripts'))).length : 0,
            ...(await findAddonVersion(path)),
            latestVersion: null,
            hasUpdate: false,
          },
        ];
      }),
  );
  return found.flat().sort(byDisplayName);
}

/** By the names of the plugin's files and their folders, such as "win_x64" or "mac.xpl". */
export function pluginPlatform(xplFiles: readonly string[]): InstalledPlugin['platform'] {
  const names = xplFiles.join('/').toLowerCase();
  const marks = (['win', 'mac', 'lin'] as const).filter((mark) => names.includes(mark));
  return marks.length > 1 ? 'multi' : (marks[0] ?? 'unknown');
}
