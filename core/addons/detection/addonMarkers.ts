import type { AddonType } from '@common/addons/detectedAddon';
import { fileBaseName } from '@common/text/fileBaseName';

/** Which kind comes first where two are found equally deep. */
export const ADDON_ORDER: Record<AddonType, number> = {
  Aircraft: 0,
  SceneryLibrary: 1,
  Scenery: 2,
  Navdata: 3,
  Plugin: 4,
  Livery: 5,
  LuaScript: 6,
};

/** What archives are sometimes packed from: X-Plane's own folder, with the add-on in its place. */
const INSTALL_PREFIXES = [
  'resources/plugins/flywithlua/scripts/',
  'resources/plugins/',
  'custom scenery/',
  'custom data/',
  'aircraft/',
];
export const EARTH_NAV_DATA = 'Earth nav data';

/** What archives have of FlyWithLua's own folders. */
const SCRIPT_FOLDER = /^(scripts|modules)$/i;

/** Where plugins keep what belongs to one system. */
const PLATFORM_FOLDERS = ['32', '64', 'win', 'lin', 'mac', 'win_x64', 'mac_x64', 'lin_x64'];
const isPlatformFolder = (name = '') => PLATFORM_FOLDERS.includes(name.toLowerCase());

/** The kind of add-on that a file gives away. Liveries have no such file. */
export function markerTypeOf(path: string): Exclude<AddonType, 'Livery'> | null {
  const lower = path.toLowerCase();
  const name = fileBaseName(lower);
  if (name.endsWith('.acf')) return 'Aircraft';
  if (name === 'library.txt') return 'SceneryLibrary';
  if (name.endsWith('.dsf') || /(^|\/)earth nav data\/apt\.dat$/.test(lower)) return 'Scenery';
  if (name === 'cycle.json') return 'Navdata';
  if (name.endsWith('.xpl')) return 'Plugin';
  if (name.endsWith('.lua')) return 'LuaScript';
  return null;
}

/** The add-on's folder in the source, with a slash at its end; null when it is the whole source. */
export function addonRootOf(path: string, type: Exclude<AddonType, 'Livery'>): string | null {
  const lower = path.toLowerCase();
  const prefixLength = INSTALL_PREFIXES.find((prefix) => lower.startsWith(prefix))?.length ?? 0;
  const folders = path.slice(prefixLength).split('/').slice(0, -1);
  const ownFolders = folders.slice(0, rootDepth(folders, type)).map((folder) => `${folder}/`);
  return path.slice(0, prefixLength) + ownFolders.join('') || null;
}

/** Whether nothing of an add-on's own is left of its root, which then can't name it. */
export const isInstallPrefix = (root: string) =>
  INSTALL_PREFIXES.some((prefix) => `/${root.toLowerCase()}`.endsWith(`/${prefix}`));

function rootDepth(folders: readonly string[], type: Exclude<AddonType, 'Livery'>): number {
  switch (type) {
    case 'Aircraft':
    // The folders above can hold others of the pilot's.
    case 'SceneryLibrary':
    case 'Navdata':
      return folders.length;
    case 'Scenery': {
      const depth = folders.findLastIndex((folder) => folder.toLowerCase() === 'earth nav data');
      return Math.max(depth, 0);
    }
    case 'Plugin':
      // X-Plane looks no deeper.
      return isPlatformFolder(folders.at(-1)) ? folders.length - 1 : folders.length;
    case 'LuaScript': {
      const depth = folders.findIndex((folder) => SCRIPT_FOLDER.test(folder)) + 1;
      return depth || folders.length;
    }
  }
}

const PLUGIN_IN_SYSTEM_FOLDER = /^(win|lin|mac)_x64\/([^/]+)\.xpl$/i;

/**
 * What the folder of a plugin has to be called, or X-Plane doesn't load it: like the file below
 * "win_x64" and the like. Null for the older `64/win.xpl`, to which any name is right.
 */
export function pluginFolderName(files: readonly string[], folderName: string | null) {
  const found = files.flatMap((path) => {
    const [, system, name] = PLUGIN_IN_SYSTEM_FOLDER.exec(path) ?? [];
    return system && name ? [{ system: system.toLowerCase(), name }] : [];
  });
  // Only Linux tells small letters from capitals.
  const ofLinux = found.filter(({ system }) => system === 'lin');
  const names = (ofLinux.length > 0 ? ofLinux : found).map(({ name }) => name);
  return names.find((name) => name === folderName) ?? names[0] ?? null;
}

const TILE_NAME = /^[+-]\d{2}[+-]\d{3}$/;

/** A scenery tile that lies in no "Earth nav data". Answers the folder that should hold that. */
export function looseTileRoot(path: string): { root: string | null } | null {
  const parts = path.split('/');
  const [folder = '', file = ''] = parts.slice(-2);
  const isLoose =
    parts.length > 1 &&
    /\.dsf$/i.test(file) &&
    TILE_NAME.test(file.slice(0, -4)) &&
    TILE_NAME.test(folder) &&
    !parts.some((part) => part.toLowerCase() === 'earth nav data');
  if (!isLoose) return null;
  const above = parts.slice(0, -2).map((part) => `${part}/`);
  return { root: above.join('') || null };
}
