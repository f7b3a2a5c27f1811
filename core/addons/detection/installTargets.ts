import type { Dirent } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { basename, join } from 'node:path';
import type { AddonType, DetectedAddon } from '@common/addons/detectedAddon';
import type { InstallTask } from '@common/addons/installTask';
import { fileBaseName } from '@common/text/fileBaseName';
import { isPathInside } from '@core/addons/addonFiles';
import { nameOnDisk, safeRelativePath } from '@core/addons/archives/entryPaths';
import { INSTALL_LIMITS } from '@core/addons/archives/installLimits';
import { readFolderIfPossible } from '@core/addons/browser/folderContents';
import { aircraftIn, findInnerAircraft } from '@core/addons/browser/innerAircraft';
import { findLiveryFolder } from '@core/addons/browser/liveries';
import { isThere } from '@core/files/pathChecks';
import { markerTypeOf } from './addonMarkers';
import { readFolderNavdata, readFolderVersion } from './addonVersions';
import { isLiveryAircraft } from './liveryAircraft';

export const FLY_WITH_LUA = join('Resources', 'plugins', 'FlyWithLua');
const CUSTOM_DATA = 'Custom Data';
/** Aircraft lie in "Aircraft" or in a folder within it. */
const AIRCRAFT_SEARCH_LEVELS = 3;
const INSTALLED_AIRCRAFT_LEVELS = 4;
/** Where X-Plane keeps the aircraft that it comes with. */
const OWN_AIRCRAFT = 'Laminar Research';

/** Whose navigation data lie in a folder of their own, by what the provider's name holds. */
const NAVDATA_SUBFOLDERS: [provider: string, folder: string][] = [
  ['gns430', 'GNS430'],
  ['ufmc', 'UFMC'],
  ['flightfactor boeing 777', join('STSFF', 'nav-data', 'ndbl', 'data')],
];
const CONFIG_PATTERNS = ['*_prefs.txt', '*.cfg', '*.ini'];

/** Kinds that have a version, and settings that a clean install keeps. */
const hasSettings = (type: AddonType) => type === 'Aircraft' || type === 'Plugin';

/** What an add-on belongs to that comes with it: the one that it is a part of, or a livery's aircraft. */
export const findWhole = <Addon extends DetectedAddon>(
  { addonType, displayName, markerPath, liveryInfo }: DetectedAddon,
  others: readonly Addon[],
): Addon | undefined =>
  others.find((other) => {
    if (markerTypeOf(other.markerPath) !== other.addonType) return false;
    if (addonType === 'Livery') {
      const typeId = liveryInfo?.aircraftTypeId ?? '';
      const aircraft = aircraftIn([fileBaseName(other.markerPath)]);
      return aircraft.some((name) => isLiveryAircraft(typeId, name));
    }
    const isSame = other.displayName.toLowerCase() === displayName.toLowerCase();
    return isSame && other.addonType === addonType && markerTypeOf(markerPath) !== addonType;
  });

/** Adds where an add-on goes, and what stands there already. */
export async function buildInstallTask(
  addon: DetectedAddon,
  xplanePath: string,
  /** Of the add-on that it belongs to, if that comes with it. */
  wholePath?: string,
): Promise<Omit<InstallTask, 'isLocked'>> {
  const { addonType, estimatedSize } = addon;
  const targetPath = await addonTargetPath(addon, xplanePath, wholePath);
  const conflictExists = await isThere(ownPlace(addon, targetPath));
  return {
    ...addon,
    targetPath,
    // What the pilot chooses for the whole holds for its parts.
    conflictExists: conflictExists && targetPath !== wholePath,
    installMode: conflictExists ? 'overwrite' : 'fresh',
    backupOptions: {
      liveries: addonType === 'Aircraft',
      configFiles: hasSettings(addonType),
      configPatterns: CONFIG_PATTERNS,
      navdata: addonType === 'Navdata',
    },
    sizeConfirmed: estimatedSize < INSTALL_LIMITS.largeAddonBytes,
    existingVersion:
      conflictExists && hasSettings(addonType) ? await readFolderVersion(targetPath) : null,
    existingNavdata:
      conflictExists && addonType === 'Navdata' ? await readFolderNavdata(targetPath) : null,
    variant: null,
  };
}

/** Scripts lie beside those of others, in a folder that says nothing of whether one is installed. */
function ownPlace({ addonType, archiveInternalRoot, markerPath }: DetectedAddon, target: string) {
  if (addonType !== 'LuaScript') return target;
  const path = markerPath.slice(archiveInternalRoot?.length ?? 0);
  return join(target, safeRelativePath(path) ?? path);
}

async function addonTargetPath(
  addon: DetectedAddon,
  xplanePath: string,
  wholePath?: string,
): Promise<string> {
  if (wholePath && addon.addonType !== 'Livery') return wholePath;
  const name = sanitizeFolderName(addon.displayName);
  const root = addon.archiveInternalRoot ?? '';
  switch (addon.addonType) {
    case 'Aircraft':
      return findAircraftPlace(join(xplanePath, 'Aircraft'), name, addon);
    case 'Scenery':
    case 'SceneryLibrary':
      return join(xplanePath, 'Custom Scenery', name);
    case 'Plugin':
      return join(xplanePath, 'Resources', 'plugins', name);
    case 'LuaScript':
      // All scripts share these two.
      return join(xplanePath, FLY_WITH_LUA, /(^|\/)modules\/$/i.test(root) ? 'Modules' : 'Scripts');
    case 'Livery': {
      const hangar = join(xplanePath, 'Aircraft');
      const typeId = addon.liveryInfo?.aircraftTypeId;
      const aircraft = wholePath ?? (typeId && (await findAircraftFolder(hangar, typeId)));
      return join(await findLiveryFolder(aircraft || join(hangar, 'Unknown')), name);
    }
    case 'Navdata': {
      const provider = addon.navdataInfo?.name.toLowerCase() ?? '';
      const folder = NAVDATA_SUBFOLDERS.find(([part]) => provider.includes(part))?.[1];
      return join(xplanePath, CUSTOM_DATA, folder ?? '');
    }
  }
}

/** A name of one folder, whatever an archive calls itself. */
export const sanitizeFolderName = (name: string) =>
  nameOnDisk(
    name
      .replace(/[/\\:\0]/g, '_')
      .replace(/^\.+/, '')
      .replaceAll('..', '_')
      .trim(),
  ) || 'unnamed_addon';

/**
 * Where an aircraft is installed already: pilots sort theirs into folders. Another one can have the
 * same folder name, so the one with the same file counts, and without that the only one.
 */
async function findAircraftPlace(
  hangar: string,
  name: string,
  { markerPath, archiveInternalRoot, archiveFormat }: DetectedAddon,
): Promise<string> {
  // Without one, it is what has changed of the installed aircraft.
  const [wanted] = aircraftIn([fileBaseName(markerPath)]);
  const hasFile = ({ aircraft }: HangarFolder) => !wanted || aircraft.includes(wanted);

  const place = join(hangar, name);
  const { files, folders } = await readFolderIfPossible(place);
  if (aircraftIn(files).length > 0) return place;
  const installed = await findInstalledAircraft(hangar);
  const namesakes = installed.filter((one) => one.name.toLowerCase() === name.toLowerCase());
  const same = namesakes.find(hasFile);
  if (same) return same.folder;
  // Updates often come without the aircraft's folder, in an archive that is called after their version.
  const isNameless = archiveInternalRoot === null && archiveFormat !== 'folder';
  const candidates = isNameless && installed.some(hasFile) ? installed.filter(hasFile) : namesakes;
  // Those that X-Plane comes with are updated with it.
  const ofPilot = candidates.filter(
    ({ folder }) => !isPathInside(join(hangar, OWN_AIRCRAFT), folder),
  );
  const [only] = ofPilot;
  if (only && ofPilot.length === 1) return only.folder;
  // A folder of that name which holds aircraft is none itself.
  return folders.length > 0 && (await findInnerAircraft(place)).length > 0
    ? join(place, name)
    : place;
}

interface HangarFolder {
  folder: string;
  name: string;
  /** By the names of their files. */
  aircraft: string[];
}

/** All aircraft, in whatever folders the pilot has sorted them into. */
export async function findInstalledAircraft(
  folder: string,
  levels = INSTALLED_AIRCRAFT_LEVELS,
): Promise<HangarFolder[]> {
  const { files, folders } = await readFolderIfPossible(folder);
  const aircraft = aircraftIn(files);
  if (aircraft.length > 0) return [{ folder, name: basename(folder), aircraft }];
  if (levels === 0) return [];
  const within = folders.map((inner) => findInstalledAircraft(join(folder, inner), levels - 1));
  return (await Promise.all(within)).flat();
}

/** The installed aircraft that a livery is made for. */
export async function findAircraftFolder(
  folder: string,
  aircraftTypeId: string,
  levels = AIRCRAFT_SEARCH_LEVELS,
): Promise<string | null> {
  const entries = await readdir(folder, { withFileTypes: true }).catch((): Dirent[] => []);
  const isAircraft = entries.some(
    ({ name }) => /\.acf$/i.test(name) && isLiveryAircraft(aircraftTypeId, name.slice(0, -4)),
  );
  if (isAircraft) return folder;
  if (levels <= 1) return null;
  for (const entry of entries) {
    const isFolder = entry.isDirectory() || entry.isSymbolicLink();
    const found =
      isFolder && (await findAircraftFolder(join(folder, entry.name), aircraftTypeId, levels - 1));
    if (found) return found;
  }
  return null;
}
