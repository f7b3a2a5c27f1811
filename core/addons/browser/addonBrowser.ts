/*
 * Lists, switches and deletes the aircraft, plugins, liveries and scripts of one X-Plane folder.
 * Lists are read straight from the disk, while changes go through one queue. A change first turns
 * the given name into a path inside the right folder, or a refusal, and then renames files or
 * hands the path to takeAway. A deletion also compares the name with a fresh list. Expected
 * refusals come back as results with a code.
 */
import { join } from 'node:path';
import type { AddonError, AddonResult } from '@common/addons/addonResult';
import type {
  InstalledAircraft,
  InstalledLivery,
  InstalledLuaScript,
  InstalledPlugin,
} from '@common/addons/installedAddons';
import { errorCodeOf, errorText } from '@common/text/errors';
import { leadsOut } from '@core/addons/addonArguments';
import { isPathInside } from '@core/addons/addonFiles';
import { resultErr, resultOk, toFileInUseError } from '@core/addons/results';
import type { TakeAway } from '@core/addons/takeAway';
import { exists } from '@core/files/pathChecks';
import type { AddonLocks, LockedKind } from './addonLocks';
import { filesWithin, readOwnContents } from './folderContents';
import { findInnerAircraft } from './innerAircraft';
import { scanAircraft } from './installedAircraft';
import { scanPlugins } from './installedPlugins';
import { findLiveryFolder, scanLiveries } from './liveries';
import { scanLuaScripts } from './luaScripts';
import { SWITCHED_ENDINGS, switchFiles } from './switchFiles';

interface AddonBrowserDeps {
  xplanePath: string;
  locks: AddonLocks;
  takeAway: TakeAway;
  /** Changes wait for each other: two clicks in a row must not rename the same files at once. */
  inTurn: <Value>(change: () => Promise<Value>) => Promise<Value>;
}

/**
 * A script has .lua while it is on and .xfml while it is off, so both can be named.
 */
const SCRIPT_FILE = /\.(lua|xfml)$/i;
/** Levels of folders in a plugin's own that its files can lie in. */
const PLUGIN_DEPTH = 10;

export type AddonBrowser = ReturnType<typeof createAddonBrowser>;

/** What is installed in an X-Plane folder. It is read anew for each question. */
export function createAddonBrowser({ xplanePath, locks, takeAway, inTurn }: AddonBrowserDeps) {
  const pluginRoot = join(xplanePath, 'Resources', 'plugins');
  const roots = { aircraft: join(xplanePath, 'Aircraft'), plugins: pluginRoot };
  const scriptFolder = join(pluginRoot, 'FlyWithLua', 'Scripts');

  /** Aircraft can lie in folders of others, plugins can't. */
  function findAddon(kind: LockedKind, folderName: string): Promise<AddonResult<string>> {
    // Both kinds of slash are refused on each system, as they would name something inside a
    // plugin.
    const isNested = kind === 'plugins' && /[/\\]/.test(folderName);
    return isNested ? refusePath(folderName) : findWithin(roots[kind], folderName);
  }

  // The lock is asked about first, so a locked add-on answers TOGGLE_FAILED before its path is
  // looked at. The answer is true if the add-on is on afterwards.
  async function toggleAddon(kind: LockedKind, folderName: string): Promise<AddonResult<boolean>> {
    if (await locks.isLocked(kind, roots[kind], folderName)) {
      return isLockedError('TOGGLE_FAILED', folderName);
    }
    const folder = await findAddon(kind, folderName);
    if (!folder.ok) return folder;
    const path = folder.value;
    return attempt('TOGGLE_FAILED', path, async () => {
      // With 0, only files directly in an aircraft's folder are renamed, so the plugins that it
      // brings along keep their state.
      const depth = kind === 'plugins' ? PLUGIN_DEPTH : 0;
      const files = await filesWithin(path, depth, readOwnContents);
      // The names are relative to the add-on's folder, and the renaming needs whole paths.
      const paths = files.map((name) => join(path, name));
      return switchFiles(path, paths, SWITCHED_ENDINGS[kind]);
    });
  }

  /** Only what the pilot sees in the list, under the name that it has there. */
  async function deleteAddon(kind: LockedKind, folderName: string): Promise<AddonResult> {
    if (await locks.isLocked(kind, roots[kind], folderName)) {
      return isLockedError('DELETE_FAILED', folderName);
    }
    const folder = await findAddon(kind, folderName);
    if (!folder.ok) return folder;
    const path = folder.value;
    const listed =
      kind === 'aircraft' ? await scanAircraft(roots.aircraft) : await scanPlugins(roots.plugins);
    // Asked before the name is compared with the list: a folder with other aircraft in it is
    // refused with their names, even if it is not listed itself. Plugins skip this.
    const others = kind === 'aircraft' ? await findInnerAircraft(path) : [];
    if (others.length > 0) return resultErr({ code: 'HOLDS_AIRCRAFT', path, files: others });
    return deleteListed(
      path,
      listed.map((addon) => addon.folderName),
      folderName,
    );
  }

  async function findLiveries(aircraft: string): Promise<AddonResult<InstalledLivery[]>> {
    const path = join(roots.aircraft, aircraft);
    // Checked before anything is read, as the name comes from outside and join resolves any dots
    // in it.
    if (isUnsafeName(aircraft) || !isPathInside(roots.aircraft, path)) return refusePath(aircraft);
    const folder = await findLiveryFolder(path);
    try {
      return resultOk(await scanLiveries(folder));
    } catch (error) {
      // No folder for liveries means that there are none. Other errors, such as a missing right to
      // read, are reported, so that they don't look like an empty list.
      if (errorCodeOf(error) === 'ENOENT') return resultOk([]);
      return resultErr({ code: 'SCAN_FAILED', path: folder, reason: errorText(error) });
    }
  }

  // Needs two checks, one for the aircraft below Aircraft and one for the livery below the folder
  // found there. Both refusals name the pair, such as X/.. for the livery "..".
  async function deleteLivery(aircraft: string, livery: string): Promise<AddonResult> {
    const path = join(roots.aircraft, aircraft);
    if (isUnsafeName(aircraft) || !isPathInside(roots.aircraft, path)) {
      return refusePath(`${aircraft}/${livery}`);
    }
    const folder = await findLiveryFolder(path);
    const found = await findWithin(folder, livery, `${aircraft}/${livery}`);
    if (!found.ok) return found;
    const listed = await scanLiveries(folder);
    return deleteListed(
      found.value,
      listed.map(({ folderName }) => folderName),
      livery,
    );
  }

  async function findScript(fileName: string): Promise<AddonResult<string>> {
    if (/[/\\]/.test(fileName)) return refusePath(fileName);
    // Unsafe names pass this check on purpose: ".." has no script ending either, but is to be
    // answered by findWithin as PATH_TRAVERSAL and not as INVALID_INPUT.
    if (!isUnsafeName(fileName) && !SCRIPT_FILE.test(fileName)) {
      return resultErr({ code: 'INVALID_INPUT', field: 'fileName' });
    }
    return findWithin(scriptFolder, fileName);
  }

  async function toggleLuaScript(fileName: string): Promise<AddonResult<boolean>> {
    const script = await findScript(fileName);
    if (!script.ok) return script;
    const path = script.value;
    // The script is the only file to switch. If its other name is taken, the answer is
    // TOGGLE_FAILED.
    return attempt('TOGGLE_FAILED', path, () =>
      switchFiles(path, [path], SWITCHED_ENDINGS.scripts),
    );
  }

  async function deleteLuaScript(fileName: string): Promise<AddonResult> {
    const script = await findScript(fileName);
    if (!script.ok) return script;
    const listed = await scanLuaScripts(scriptFolder);
    return deleteListed(
      script.value,
      listed.map((one) => one.fileName),
      fileName,
    );
  }

  // The last step of each deletion. The name must be in the list letter for letter, so "./X" is
  // NOT_FOUND although its path leads to X.
  function deleteListed(
    path: string,
    names: readonly string[],
    name: string,
  ): Promise<AddonResult> {
    return attempt('DELETE_FAILED', path, async () => {
      if (!names.includes(name)) return resultErr({ code: 'NOT_FOUND', path });
      // Errors thrown here are turned into results by attempt.
      await takeAway(path);
      return resultOk();
    });
  }

  // Reading does not wait for the queue, so a list asked for during a change may show the state in
  // between.
  return {
    // The scan knows nothing of locks; they are added to its result here.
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
  // The join resolves dots, so "X/../../Custom Scenery/S" ends up outside the root and is refused.
  // Whether the path exists is only asked after that. The full name serves for the refusal alone.
  const path = join(root, name);
  if (isUnsafeName(name) || !isPathInside(root, path)) return refusePath(fullName);
  return (await exists(path)) ? resultOk(path) : resultErr({ code: 'NOT_FOUND', path });
}

/**
 * An empty name would join to the root itself, and a deletion would then mean the whole folder.
 */
const isUnsafeName = (name: string) => name === '' || leadsOut(name);

/**
 * Async, so that callers can return it in place of the promise from findWithin.
 */
const refusePath = async (path: string) => resultErr({ code: 'PATH_TRAVERSAL', path });

const isLockedError = (code: 'TOGGLE_FAILED' | 'DELETE_FAILED', path: string) =>
  resultErr({ code, path, reason: 'Item is locked' });

/** Answers with the code where the file system refuses. */
async function attempt<Value>(
  code: 'TOGGLE_FAILED' | 'DELETE_FAILED',
  path: string,
  change: () => Promise<AddonResult<Value>>,
): Promise<AddonResult<Value>> {
  try {
    // The await is needed: without it a rejected change would leave this function past the catch.
    return await change();
  } catch (error) {
    const failure: AddonError = { code, path, reason: errorText(error) };
    // A file in use gets its own error, which tells the pilot more than the general code.
    return resultErr(toFileInUseError(error) ?? failure);
  }
}
