import { rm } from 'node:fs/promises';
import { basename, dirname, join, parse } from 'node:path';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import type {
  InstalledAircraft,
  InstalledLivery,
  InstalledLuaScript,
  InstalledPlugin,
} from '@common/addons/installedAddons';
import { errorText } from '@common/text/errors';
import { leadsOut } from '@core/addons/addonArguments';
import { isPathInside, removeFolder, renameAll } from '@core/addons/addonFiles';
import { errorCodeOf, resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import { exists } from '@core/files/pathChecks';
import type { AddonLocks, LockedKind } from './addonLocks';
import { filesWithin, readOwnContents } from './folderContents';
import { scanAircraft } from './installedAircraft';
import { scanPlugins } from './installedPlugins';
import { scanLiveries } from './liveries';
import { scanLuaScripts } from './luaScripts';

interface AddonBrowserDeps {
  xplanePath: string;
  locks: AddonLocks;
  /** Changes wait for each other: two clicks in a row must not rename the same files at once. */
  inTurn: <Value>(change: () => Promise<Value>) => Promise<Value>;
}

/** X-Plane loads the first kind of file and passes over the second. */
const SWITCHED_ENDINGS = {
  aircraft: { on: '.acf', off: '.xfma' },
  plugins: { on: '.xpl', off: '.xfmp' },
  scripts: { on: '.lua', off: '.xfml' },
};
const SCRIPT_FILE = /\.(lua|xfml)$/i;
/** Levels of folders in a plugin's own that its files can lie in. */
const PLUGIN_DEPTH = 10;

export type AddonBrowser = ReturnType<typeof createAddonBrowser>;

/** What is installed in an X-Plane folder. It is read anew for each question. */
export function createAddonBrowser({ xplanePath, locks, inTurn }: AddonBrowserDeps) {
  const pluginRoot = join(xplanePath, 'Resources', 'plugins');
  const roots = { aircraft: join(xplanePath, 'Aircraft'), plugins: pluginRoot };
  const scriptFolder = join(pluginRoot, 'FlyWithLua', 'Scripts');
  const liveryFolder = (aircraft: string) => join(roots.aircraft, aircraft, 'liveries');

  /** Aircraft can lie in folders of others, plugins can't. */
  function findAddon(kind: LockedKind, folderName: string): Promise<AddonResult<string>> {
    const isNested = kind === 'plugins' && /[/\\]/.test(folderName);
    return isNested ? refusePath(folderName) : findWithin(roots[kind], folderName);
  }

  async function toggleAddon(kind: LockedKind, folderName: string): Promise<AddonResult<boolean>> {
    if (locks.isLocked(kind, folderName)) return isLockedError('TOGGLE_FAILED', folderName);
    const folder = await findAddon(kind, folderName);
    if (!folder.ok) return folder;
    const path = folder.value;
    return attempt('TOGGLE_FAILED', path, async () => {
      const depth = kind === 'plugins' ? PLUGIN_DEPTH : 0;
      const files = (await filesWithin(path, depth, readOwnContents)).map((name) =>
        join(path, name),
      );
      const isNowOn = await switchFiles(files, SWITCHED_ENDINGS[kind]);
      return isNowOn === null ? resultErr({ code: 'NOT_FOUND', path }) : resultOk(isNowOn);
    });
  }

  async function deleteAddon(kind: LockedKind, folderName: string): Promise<AddonResult> {
    if (locks.isLocked(kind, folderName)) return isLockedError('DELETE_FAILED', folderName);
    const folder = await findAddon(kind, folderName);
    return folder.ok ? deleteAt(folder.value, removeFolder) : folder;
  }

  async function findLiveries(aircraft: string): Promise<AddonResult<InstalledLivery[]>> {
    const folder = liveryFolder(aircraft);
    if (isUnsafeName(aircraft) || !isPathInside(roots.aircraft, folder))
      return refusePath(aircraft);
    try {
      return resultOk(await scanLiveries(folder));
    } catch (error) {
      if (errorCodeOf(error) === 'ENOENT') return resultOk([]);
      return resultErr({ code: 'SCAN_FAILED', path: folder, reason: errorText(error) });
    }
  }

  async function deleteLivery(aircraft: string, livery: string): Promise<AddonResult> {
    const folder = liveryFolder(aircraft);
    if (isUnsafeName(aircraft) || !isPathInside(roots.aircraft, folder)) {
      return refusePath(`${aircraft}/${livery}`);
    }
    const found = await findWithin(folder, livery, `${aircraft}/${livery}`);
    return found.ok ? deleteAt(found.value, removeFolder) : found;
  }

  async function findScript(fileName: string): Promise<AddonResult<string>> {
    if (/[/\\]/.test(fileName)) return refusePath(fileName);
    if (!isUnsafeName(fileName) && !SCRIPT_FILE.test(fileName)) {
      return resultErr({ code: 'INVALID_INPUT', field: 'fileName' });
    }
    return findWithin(scriptFolder, fileName);
  }

  async function toggleLuaScript(fileName: string): Promise<AddonResult<boolean>> {
    const script = await findScript(fileName);
    if (!script.ok) return script;
    const path = script.value;
    return attempt('TOGGLE_FAILED', path, async () => {
      // An older version that is off must not take the place of the one that runs, nor the reverse.
      const { on, off } = SWITCHED_ENDINGS.scripts;
      const { name } = parse(path);
      const twin = name + (path.toLowerCase().endsWith(on) ? off : on);
      if ((await findWithin(scriptFolder, twin)).ok) {
        return resultErr({ code: 'TOGGLE_FAILED', path, reason: `${twin} is there too` });
      }
      return resultOk((await switchFiles([path], SWITCHED_ENDINGS.scripts)) === true);
    });
  }

  async function deleteLuaScript(fileName: string): Promise<AddonResult> {
    const script = await findScript(fileName);
    return script.ok ? deleteAt(script.value, rm) : script;
  }

  return {
    scanAircraft: async (): Promise<InstalledAircraft[]> =>
      locks.withLocks('aircraft', await scanAircraft(roots.aircraft)),
    scanPlugins: async (): Promise<InstalledPlugin[]> =>
      locks.withLocks('plugins', await scanPlugins(roots.plugins)),
    scanLiveries: findLiveries,
    scanLuaScripts: (): Promise<InstalledLuaScript[]> => scanLuaScripts(scriptFolder),

    /** Answers whether the add-on is on from now on. */
    toggleAddon: (kind: LockedKind, folderName: string) =>
      inTurn(() => toggleAddon(kind, folderName)),
    toggleLuaScript: (fileName: string) => inTurn(() => toggleLuaScript(fileName)),

    deleteAddon: (kind: LockedKind, folderName: string) =>
      inTurn(() => deleteAddon(kind, folderName)),
    /** An aircraft's lock does not hold for its liveries. */
    deleteLivery: (aircraft: string, livery: string) =>
      inTurn(() => deleteLivery(aircraft, livery)),
    deleteLuaScript: (fileName: string) => inTurn(() => deleteLuaScript(fileName)),
  };
}

/** Where something of that name lies in a folder. */
async function findWithin(
  root: string,
  name: string,
  fullName = name,
): Promise<AddonResult<string>> {
  const path = join(root, name);
  if (isUnsafeName(name) || !isPathInside(root, path)) return refusePath(fullName);
  return (await exists(path)) ? resultOk(path) : resultErr({ code: 'NOT_FOUND', path });
}

const isUnsafeName = (name: string) => name === '' || leadsOut(name);

const refusePath = async (path: string) => resultErr({ code: 'PATH_TRAVERSAL', path });

const isLockedError = (code: 'TOGGLE_FAILED' | 'DELETE_FAILED', path: string) =>
  resultErr({ code, path, reason: 'Item is locked' });

/**
 * Switches the files off, or on where all of them are off, by their endings. Answers which it was;
 * null when there is none to switch.
 */
async function switchFiles(
  files: readonly string[],
  { on, off }: { on: string; off: string },
): Promise<boolean | null> {
  const endingIn = (ending: string) => files.filter((path) => path.toLowerCase().endsWith(ending));
  const isOn = endingIn(on).length > 0;
  const [from, to] = isOn ? [on, off] : [off, on];
  const switched = endingIn(from);
  if (switched.length === 0) return null;
  await renameAll(
    switched.map((path) => [path, join(dirname(path), basename(path).slice(0, -from.length) + to)]),
  );
  return !isOn;
}

const deleteAt = (path: string, remove: (path: string) => Promise<void>): Promise<AddonResult> =>
  attempt('DELETE_FAILED', path, async () => {
    await remove(path);
    return resultOk();
  });

/** Answers with the code where the file system refuses. */
async function attempt<Value>(
  code: 'TOGGLE_FAILED' | 'DELETE_FAILED',
  path: string,
  change: () => Promise<AddonResult<Value>>,
): Promise<AddonResult<Value>> {
  try {
    return await change();
  } catch (error) {
    const failure: AddonError = { code, path, reason: errorText(error) };
    return resultErr(toFileInUseError(error) ?? failure);
  }
}
