import { randomUUID } from 'node:crypto';
import type {
  AddonType,
  ArchiveFormat,
  DetectedAddon,
  LiveryInfo,
} from '@common/addons/detectedAddon';
import { isFirstVolumeOrArchive } from '@common/addons/volumeNames';
import { fileBaseName } from '@common/text/fileBaseName';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { isJunkPath, safeRelativePath } from '@core/addons/archives/entryPaths';
import {
  ADDON_ORDER,
  addonRootOf,
  EARTH_NAV_DATA,
  isInstallPrefix,
  looseTileRoot,
  markerTypeOf,
  pluginFolderName,
} from './addonMarkers';
import type { InstalledNamesake } from './installedNamesakes';
import { sanitizeFolderName } from './installTargets';
import { matchLivery } from './liveryAircraft';
import { findSceneryVariants } from './sceneryVariants';

interface Candidate {
  type: AddonType;
  path: string;
  /** With a slash at its end; null for the whole source. */
  root: string | null;
  wrapIn: string | null;
  liveryInfo: LiveryInfo | null;
}

/** Finds the add-ons among the entries of a source. None is a valid answer. */
export function detectAddons(
  sourcePath: string,
  format: ArchiveFormat,
  entries: readonly ArchiveEntry[],
  installed: readonly InstalledNamesake[] = [],
): DetectedAddon[] {
  const files = entries.filter(({ path, isDirectory }) => !isDirectory && !isJunkPath(path));
  const candidates = findCandidates(files);
  // Aircraft bring liveries of their own.
  const hasAircraft = candidates.some(({ type }) => type === 'Aircraft');
  const found = candidates.filter(
    (candidate) =>
      !isLooseBeside(candidate, candidates) && !(hasAircraft && candidate.type === 'Livery'),
  );
  const rootsOf = (wanted: AddonType) =>
    found.flatMap(({ type, root }) => (type === wanted ? [root] : []));
  const [aircraftRoots, pluginRoots, sceneryRoots] = [
    rootsOf('Aircraft'),
    rootsOf('Plugin'),
    rootsOf('Scenery'),
  ];
  const claimedRoots: (string | null)[] = [];

  /** Whether something is only a part of an add-on, or what it seems to be is another's. */
  function isPart({ type, path, root }: Candidate): boolean {
    if (claimedRoots.some((claimed) => isBelow(path, claimed))) return true;
    switch (type) {
      case 'Scenery':
        return pluginRoots.some((plugin) => plugin !== null && isBelow(path, plugin));
      case 'Plugin':
        return (
          aircraftRoots.some((aircraft) => isBelow(path, aircraft)) ||
          sceneryRoots.some((scenery) => scenery !== root && isBelow(root ?? '', scenery))
        );
      case 'LuaScript':
        return pluginRoots.some((plugin) => isBelow(path, plugin));
      case 'SceneryLibrary':
        return files.some((file) => isSceneryBelow(file.path, root));
      default:
        return false;
    }
  }

  function nameOf({ type, root }: Candidate): string | null {
    const name = folderNameOf(root);
    if (type !== 'Plugin') return name;
    const own = files.flatMap(({ path }) =>
      isBelow(path, root) ? path.slice(root?.length ?? 0) : [],
    );
    return pluginFolderName(own, name) ?? name;
  }

  const addons: DetectedAddon[] = [];
  const patches: string[] = [];
  const update = findUpdate(sourcePath, files, candidates, installed);
  for (const candidate of [...update, ...inOrder(found)]) {
    const isUpdate = update.includes(candidate);
    if (!isUpdate && isPart(candidate)) continue;
    const { type, path, root, wrapIn, liveryInfo } = candidate;
    claimedRoots.push(root);
    if (!isUpdate && isPatch(candidate, files)) {
      patches.push(root ?? path);
      continue;
    }
    addons.push({
      id: randomUUID(),
      addonType: type,
      displayName: nameOf(candidate) ?? sourceName(sourcePath),
      sourcePath,
      sourceFormat: format,
      archiveFormat: format,
      archiveInternalRoot: root,
      markerPath: path,
      estimatedSize: sizeBelow(entries, root),
      warnings: [],
      liveryInfo,
      wrapIn,
      variants: type === 'Scenery' ? findSceneryVariants(files, root) : [],
      extractionChain: [],
      password: null,
      navdataInfo: null,
      versionInfo: null,
    });
  }

  const isClaimed = ({ path }: Candidate) => claimedRoots.some((root) => isBelow(path, root));
  const holdsAddon = (folder: string | null) =>
    claimedRoots.some((root) => isBelow(root ?? '', folder));
  const unclaimed = candidates
    .filter((candidate) => !isClaimed(candidate))
    .map(({ path, root }) => (root === null || holdsAddon(root) ? path : root));
  // An add-on that is found later can hold them.
  const lost = patches.filter(
    (path) => !addons.some(({ archiveInternalRoot }) => isBelow(path, archiveInternalRoot)),
  );
  const leftOut = [...lost, ...unclaimed, ...findReplaced(files)];
  if (leftOut.length > 0) {
    const names = [...new Set(leftOut)].join(', ');
    addons[0]?.warnings.push({ code: 'OTHERS_LEFT_OUT', params: { names } });
  }
  return addons;
}

export const isBelow = (path: string, root: string | null) =>
  root === null || path.startsWith(root);

/** Bytes after unpacking. */
export const sizeBelow = (entries: readonly ArchiveEntry[], root: string | null) =>
  entries.reduce(
    (sum, { path, uncompressedSize }) => sum + (isBelow(path, root) ? uncompressedSize : 0),
    0,
  );

/** Files whose place others take: two names can become one where a system can't have them as they are. */
function findReplaced(files: readonly ArchiveEntry[]): string[] {
  const byPlace = new Map<string, string>();
  return files.flatMap(({ path }) => {
    const place = safeRelativePath(path) ?? path;
    const former = byPlace.get(place) ?? path;
    byPlace.set(place, path);
    return former === path ? [] : former;
  });
}

function isSceneryBelow(path: string, root: string | null): boolean {
  const lower = path.toLowerCase();
  return (
    isBelow(path, root) && lower.includes('earth nav data') && /(\.dsf|\/apt\.dat)$/.test(lower)
  );
}

function findCandidates(files: readonly ArchiveEntry[]): Candidate[] {
  const liveryRoots = new Set<string | null>();
  return files.flatMap(({ path }): Candidate[] => {
    const type = markerTypeOf(path);
    if (type) {
      const looseTile = type === 'Scenery' ? looseTileRoot(path) : null;
      const { root } = looseTile ?? { root: addonRootOf(path, type) };
      return [{ type, path, root, wrapIn: looseTile && EARTH_NAV_DATA, liveryInfo: null }];
    }
    const livery = matchLivery(path);
    if (!livery || liveryRoots.has(livery.root)) return [];
    const { root, aircraftTypeId, aircraftName } = livery;
    liveryRoots.add(root);
    const liveryInfo = { aircraftTypeId, aircraftName };
    return [{ type: 'Livery', path, root, wrapIn: null, liveryInfo }];
  });
}

/** What nobody takes for the data of a script. */
const UNMISTAKABLE: AddonType[] = ['Aircraft', 'Scenery', 'Plugin'];

/** Whether it is a single file beside other add-ons, which its folder would take along. */
function isLooseBeside({ type, path, root }: Candidate, candidates: readonly Candidate[]): boolean {
  const isFile =
    type === 'LuaScript' ||
    type === 'Navdata' ||
    (type === 'Plugin' && !path.slice(root?.length ?? 0).includes('/'));
  return (
    isFile &&
    candidates.some(
      (other) =>
        other.type !== type && UNMISTAKABLE.includes(other.type) && isBelow(other.root ?? '', root),
    )
  );
}

/** Where aircraft and sceneries have plugins and scripts that nobody else uses. */
const OWN_PROGRAMS = /^(plugins|custom avionics)\//i;
const PROGRAM_PATH = /^(|.*?\/)(plugins|custom avionics)\/(.*)/i;
/** What aircraft and sceneries have beside these, and X-Plane doesn't beside its own plugins. */
export const OTHER_PARTS =
  /^((airfoils|cockpit[^/]*|custom avionics|fmod|liveries|objects|sounds|textures|weapons)\/|[^/]+\.obj$)/i;
const IN_ADDON = /(^|\/)(aircraft|custom scenery)\/./i;
/** Where these lie too, the folder is no add-on: it sorts several into "Plugins", "Liveries" and so on. */
const WHOLE_ADDON = /(\.acf|\.dsf|\/apt\.dat|\/library\.txt)$/i;

/**
 * Whether it is plainly made for an aircraft or scenery that isn't there. X-Plane would load it for
 * every aircraft.
 */
function isPatch({ type, path, root }: Candidate, files: readonly ArchiveEntry[]): boolean {
  const has = (home: string, part: RegExp) =>
    files.some((file) => isBelow(file.path, home) && part.test(file.path.slice(home.length)));
  // Pictures of an aircraft that come with a plugin for it are no livery, unless they have an icon.
  if (type === 'Livery' && has(root ?? '', /^[^/]+icon11[^/]*\.png$/i)) return false;
  if (type === 'Livery') return has(root ?? '', /^plugins\/.*\.(xpl|lua)$/i);
  if (type !== 'Plugin' && type !== 'LuaScript') return false;

  const [, home, folder, inner = ''] = PROGRAM_PATH.exec(path) ?? [];
  if (home === undefined) return false;
  // FlyWithLua reads no scripts of other plugins.
  const isOthersScript =
    type === 'LuaScript' && inner.includes('/') && !/^(flywithlua|scripts|modules)/i.test(inner);
  if (isOthersScript || folder?.toLowerCase() === 'custom avionics') return true;
  if (/(^|\/)resources\/$/i.test(home)) return false;
  if (IN_ADDON.test(home)) return true;
  return type === 'Plugin' && has(home, OTHER_PARTS) && !has(home, WHOLE_ADDON);
}

/**
 * What has changed of an installed add-on, in a folder or an archive of its name. X-Plane would load
 * the programs in there for every aircraft.
 */
function findUpdate(
  sourcePath: string,
  files: readonly ArchiveEntry[],
  found: readonly Candidate[],
  installed: readonly InstalledNamesake[],
): Candidate[] {
  if (installed.length === 0) return [];
  // The whole add-on can be in an archive within this one.
  if (found.length === 0 && files.some(({ path }) => isFirstVolumeOrArchive(path))) return [];
  const folders = new Set(
    files.flatMap(({ path }) =>
      Array.from(path.matchAll(/\//g), ({ index }) => path.slice(0, index + 1)),
    ),
  );
  const updateIn = (root: string | null): Candidate[] => {
    const name = root ? fileBaseName(root.slice(0, -1)) : sourceName(sourcePath);
    const installedName = sanitizeFolderName(name).toLowerCase();
    const type = installed.find((namesake) => namesake.name === installedName)?.type;
    const path = files.find((file) => isBelow(file.path, root))?.path;
    return type && path ? [{ type, path, root, wrapIn: null, liveryInfo: null }] : [];
  };
  const named = [...folders].flatMap(updateIn);
  const outermost = named.filter(
    ({ root }) => !named.some((other) => other.root !== root && isBelow(root ?? '', other.root)),
  );
  const isOwn = (part: Candidate, updates: Candidate[]) =>
    (part.type === 'Plugin' || part.type === 'LuaScript') &&
    updates.some(
      ({ type, root }) =>
        type !== 'Plugin' &&
        part.root !== null &&
        isBelow(part.root, root) &&
        OWN_PROGRAMS.test(part.root.slice(root?.length ?? 0)),
    );
  // Many archives are called like the folder in them, which is the add-on then.
  const fitting = [outermost, updateIn(null)].find(
    (updates) => updates.length > 0 && found.every((part) => isOwn(part, updates)),
  );
  return fitting ?? [];
}

const inOrder = (candidates: Candidate[]) =>
  candidates
    .map((candidate) => ({ candidate, depth: candidate.path.split('/').length }))
    .sort(
      (a, b) => a.depth - b.depth || ADDON_ORDER[a.candidate.type] - ADDON_ORDER[b.candidate.type],
    )
    .map(({ candidate }) => candidate);

/** Null where the root has no name of its own. Sceneries keep their plugins in a folder "plugins". */
function folderNameOf(root: string | null): string | null {
  if (!root || isInstallPrefix(root)) return null;
  return fileBaseName(root.replace(/(^|\/)plugins\/$/i, '$1').slice(0, -1)) || null;
}

/** What an archive is called without its endings. */
export const sourceName = (path: string) =>
  fileBaseName(path)
    .replace(/\.(zip|7z|rar)(\.\d{3,})?$/i, '')
    .replace(/\.part\d+$/i, '');
