/*
 * Builds the contents of an installation in memory as pairs of path and content, then writes them
 * below the given folder. The navigation files depend on one another: the airways are laid out
 * first, their fixes and the stations then serve as gateways for the terminal areas, and both
 * results feed the files that list or refer to them. Scenery, aircraft and simulator files join
 * the same list.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { XPLANE_PATHS } from '@core/navdata/sources/dataPaths';
import { customVindeby, globalAirfields } from './airfields/airfields';
import { aptDatFile } from './airfields/aptDat';
import { airspaceFile } from './navigation/airspaces';
import { buildAirways } from './navigation/airways';
import { atcFile } from './navigation/controllers';
import { createFixNames } from './navigation/fixNames';
import {
  earthAptMetaFile,
  earthAwyFile,
  earthFixFile,
  earthHoldFile,
  earthNavFile,
} from './navigation/navFiles';
import { buildTerminalArea } from './navigation/procedures';
import { stations } from './navigation/stations';
import { aircraftFiles } from './simulator/aircraft';

const CUSTOM_AIRPORT_PACK = 'Custom Scenery/Vindeby Extended';
const LIBRARY_PACK = 'Custom Scenery/Nordic Library';

/**
 * Writes a small X-Plane 12 installation of invented airports around the Baltic and the Kattegat:
 * enough for every feature to have something to show. The same every time.
 */
export function createSampleInstallation(folder: string): void {
  // The whole list is built before the first write, so an error while building, such as an airway
  // with an unknown station, leaves the folder untouched.
  const files = [...navigationFiles(), ...sceneryFiles(), ...aircraftFiles(), ...simulatorFiles()];
  for (const [path, content] of files) {
    // Recursive creation accepts a folder that already exists, which matters because several files
    // share one.
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), content);
  }
  // X-Plane always has it, and finds there the flight that it is to start with.
  mkdirSync(join(folder, 'Output'), { recursive: true });
}

/**
 * Paths are relative to the installation folder. Text is written as UTF-8 and a buffer byte for
 * byte.
 */
type SampleFile = [path: string, content: string | Buffer];

function navigationFiles(): SampleFile[] {
  // One generator serves airways and terminal areas, so they do not draw the same names twice. Its
  // order of calls decides which fix gets which name: swapping the steps would rename them.
  const nextName = createFixNames();
  const { fixes, segments } = buildAirways(nextName);
  const routePoints = [...fixes, ...stations];
  // An airport without an instrument runway yields no fixes and so gets no procedure file, but it
  // still appears in the airport files.
  const areas = globalAirfields
    .map((airport) => buildTerminalArea(airport, routePoints, nextName))
    .filter((area) => area.fixes.length > 0);
  return [
    [XPLANE_PATHS.earthNav, earthNavFile(globalAirfields)],
    [XPLANE_PATHS.earthFix, earthFixFile(fixes, areas)],
    [XPLANE_PATHS.earthAwy, earthAwyFile(segments)],
    [XPLANE_PATHS.earthHold, earthHoldFile(areas)],
    [XPLANE_PATHS.earthAptMeta, earthAptMetaFile(globalAirfields)],
    [XPLANE_PATHS.airspaces, airspaceFile(globalAirfields)],
    [XPLANE_PATHS.atcData, atcFile(globalAirfields)],
    ...areas.map(
      ({ airport, cifpText }): SampleFile => [
        `${XPLANE_PATHS.cifpDir}/${airport.icao}.dat`,
        cifpText,
      ],
    ),
  ];
}

function sceneryFiles(): SampleFile[] {
  return [
    [XPLANE_PATHS.globalAirports, aptDatFile(globalAirfields)],
    [`${CUSTOM_AIRPORT_PACK}/Earth nav data/apt.dat`, aptDatFile([customVindeby])],
    [`${LIBRARY_PACK}/library.txt`, 'A\n800\nLIBRARY\n'],
    ['Custom Scenery/scenery_packs.ini', sceneryPackList()],
  ];
}

function sceneryPackList(): string {
  // X-Plane gives packs higher in the list priority, so the custom airport stands before the
  // global ones.
  const packs = [`${CUSTOM_AIRPORT_PACK}/`, '*GLOBAL_AIRPORTS*', `${LIBRARY_PACK}/`];
  const lines = packs.map((pack) => `SCENERY_PACK ${pack}`);
  return ['I', '1000 Version', 'SCENERY', '', ...lines, ''].join('\n');
}

function simulatorFiles(): SampleFile[] {
  const log = [
    'Log.txt for X-Plane 12.4.0-r1-5d1f7c2a (build 124008 64-bit, Vulkan)',
    'X-Plane started on Thu Jan  1 12:00:00 2026',
    '',
    'This log file is a sample.',
    '0:00:01.204 I/SCN: Loaded custom scenery packs',
    '',
  ];
  return [['Log.txt', log.join('\n')]];
}
