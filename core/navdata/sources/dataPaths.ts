/*
 * Turns an X-Plane folder into the paths of the data files in use, and lists the files that can't
 * be used. Some kinds of data take a custom file as soon as it exists, others only if it also
 * passes the fault check, and a few have one fixed place. The choice is made from the disk at each
 * call, so the same question can get another answer later.
 */
import { existsSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { IgnoredNavFile } from '@common/nav/sources';
import { findNavFileFault, findUserFileFault } from './navFileFault';

const DEFAULT_DATA = 'Resources/default data';
const DEFAULT_SCENERY = 'Resources/default scenery';
const CUSTOM_DATA = 'Custom Data';

/** Every data file that is read, relative to the X-Plane folder. */
export const XPLANE_PATHS = {
  earthNav: `${DEFAULT_DATA}/earth_nav.dat`,
  earthFix: `${DEFAULT_DATA}/earth_fix.dat`,
  earthAwy: `${DEFAULT_DATA}/earth_awy.dat`,
  airspaces: `${DEFAULT_DATA}/airspaces/airspace.txt`,
  earthHold: `${DEFAULT_DATA}/earth_hold.dat`,
  earthAptMeta: `${DEFAULT_DATA}/earth_aptmeta.dat`,
  cifpDir: `${DEFAULT_DATA}/CIFP`,
  globalAirports: 'Global Scenery/Global Airports/Earth nav data/apt.dat',
  customCifp: `${CUSTOM_DATA}/CIFP`,
  atcData: `${DEFAULT_SCENERY}/1200 atc data/Earth nav data/atc.dat`,
  cycleJson: `${CUSTOM_DATA}/cycle.json`,
  userNav: `${CUSTOM_DATA}/user_nav.dat`,
  userFix: `${CUSTOM_DATA}/user_fix.dat`,
} as const;

/** Where the pilot's own data set would have the file that replaces a default one. */
export function customCounterpart(folder: string, relativePath: string): string {
  // Both default roots map to the same custom folder: `Resources/default data/earth_nav.dat`
  // becomes `Custom Data/earth_nav.dat`. A path with another beginning comes back unchanged, as
  // its own counterpart.
  return join(folder, relativePath.replace(/^Resources\/default (data|scenery)/, CUSTOM_DATA));
}

/** The file that holds for the simulator: the custom one where it exists, else the default one. */
function resolveDataFile(folder: string, relativePath: string): string {
  const custom = customCounterpart(folder, relativePath);
  return existsSync(custom) ? custom : join(folder, relativePath);
}

const overridable = (relativePath: string) => (folder: string) =>
  resolveDataFile(folder, relativePath);
/** A custom file that can't be used does not hide the default one. */
const versioned = (relativePath: string) => (folder: string) => {
  const path = resolveDataFile(folder, relativePath);
  return isIgnored(path) ? join(folder, relativePath) : path;
};
/**
 * A path without the custom folder's name is not checked, because the fallback would be that same
 * path.
 */
const isIgnored = (path: string) => path.includes(CUSTOM_DATA) && findNavFileFault(path) !== null;
const fixed = (relativePath: string) => (folder: string) => join(folder, relativePath);

export const earthNavFilePath = versioned(XPLANE_PATHS.earthNav);
export const earthFixFilePath = versioned(XPLANE_PATHS.earthFix);
export const earthAwyFilePath = versioned(XPLANE_PATHS.earthAwy);
export const airspaceFilePath = overridable(XPLANE_PATHS.airspaces);
export const earthHoldFilePath = versioned(XPLANE_PATHS.earthHold);
export const aptMetaFilePath = versioned(XPLANE_PATHS.earthAptMeta);
export const atcDataFilePath = overridable(XPLANE_PATHS.atcData);

export const userNavFilePath = fixed(XPLANE_PATHS.userNav);
export const userFixFilePath = fixed(XPLANE_PATHS.userFix);
export const globalAptDatPath = fixed(XPLANE_PATHS.globalAirports);

export function cifpFilePath(folder: string, icao: string): string {
  // `ksea` leads to `KSEA.dat`, which matters on disks that tell upper from lower case.
  return resolveDataFile(folder, `${XPLANE_PATHS.cifpDir}/${icao.toUpperCase()}.dat`);
}

const VERSIONED_FILES = [
  XPLANE_PATHS.earthNav,
  XPLANE_PATHS.earthFix,
  XPLANE_PATHS.earthAwy,
  XPLANE_PATHS.earthHold,
  XPLANE_PATHS.earthAptMeta,
];

/** All files that can't be used, each with the reason. */
export function listIgnoredFiles(folder: string): IgnoredNavFile[] {
  const found: IgnoredNavFile[] = [];
  for (const relativePath of VERSIONED_FILES) {
    const custom = customCounterpart(folder, relativePath);
    const customFault = findNavFileFault(custom);
    // A custom file without a fault hides the default one, whose own state then doesn't matter.
    if (!customFault) continue;
    const fault = findNavFileFault(join(folder, relativePath));
    // Having no custom file is normal and not reported, but the default file then has to hold and
    // is still checked.
    if (customFault !== 'missing') {
      found.push({
        path: relative(folder, custom),
        fault: customFault,
        hasStandIn: fault === null,
      });
    }
    if (fault) found.push({ path: relativePath, fault, hasStandIn: false });
  }
  for (const path of [XPLANE_PATHS.userNav, XPLANE_PATHS.userFix]) {
    const fault = findUserFileFault(join(folder, path));
    if (fault) found.push({ path, fault, hasStandIn: false });
  }
  return found;
}
