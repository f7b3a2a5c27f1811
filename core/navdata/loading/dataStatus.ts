/*
 * Assembles a snapshot of the data's state from what the loads have marked as loaded, the row
 * counts of the cache and the file paths of the folder. Data in database tables are counted by a
 * query, while data held in memory are counted by the size of what has been read. Nothing is
 * stored between calls, so the folder is validated on disk again each time.
 */
import type { LoadedData, NavDataSources, NavDataStatus } from '@common/nav/sources';
import type { AirportQueries } from '../airports/airportQueries';
import type { NavQueries } from '../cache/navQueries';
import { validateXPlanePath } from '../installations/validateXPlanePath';
import {
  airspaceFilePath,
  aptMetaFilePath,
  atcDataFilePath,
  earthAwyFilePath,
  earthFixFilePath,
  earthHoldFilePath,
  earthNavFilePath,
  globalAptDatPath,
  listIgnoredFiles,
} from '../sources/dataPaths';
import type { DataLoads } from './dataLoads';

interface StatusDeps {
  xplanePath: string | null;
  dataSources: NavDataSources | null;
  loads: Pick<DataLoads, 'isLoaded' | 'records' | 'airportBreakdown'>;
  airportQueries: AirportQueries;
  navQueries: NavQueries;
}

/** What is loaded, how much of it, and from which files. */
export function describeStatus({
  xplanePath,
  dataSources,
  loads,
  airportQueries,
  navQueries,
}: StatusDeps): NavDataStatus {
  // With no folder chosen the source is null, and the path function is not called.
  const source = (filePath: (folder: string) => string) => xplanePath && filePath(xplanePath);
  const cached = (
    kind: Parameters<DataLoads['isLoaded']>[0],
    countRows: () => number,
    filePath: (folder: string) => string,
  ): LoadedData => {
    // The rows are counted only for a loaded kind. A table can still hold rows of an older file,
    // and those must show as 0.
    const loaded = loads.isLoaded(kind);
    return { loaded, count: loaded ? countRows() : 0, source: source(filePath) };
  };
  // An undefined count means that the records have not been read, which gives null. An empty list
  // that was read is different: it gives a loaded entry with count 0.
  const inMemory = (
    count: number | undefined,
    filePath: (folder: string) => string,
  ): LoadedData | null =>
    count === undefined ? null : { loaded: true, count, source: source(filePath) };

  const records = loads.records();
  const breakdown = loads.airportBreakdown();
  // With 2 packs the airports' source reads as the global file's path followed by " + 2 Custom
  // Scenery"; with none, it is the path alone.
  const packs = breakdown.customSceneryPacks;
  return {
    xplanePath,
    pathValid: xplanePath !== null && validateXPlanePath(xplanePath).valid,
    airports: {
      ...cached(
        'airports',
        airportQueries.countAirports,
        (folder) => globalAptDatPath(folder) + (packs > 0 ? ` + ${packs} Custom Scenery` : ''),
      ),
      breakdown,
    },
    navaids: {
      ...cached('navaids', navQueries.countNavaids, earthNavFilePath),
      byType: loads.isLoaded('navaids') ? navQueries.countNavaidsByType() : {},
    },
    waypoints: cached('waypoints', navQueries.countWaypoints, earthFixFilePath),
    airspaces: cached('airspaces', navQueries.countAirspaces, airspaceFilePath),
    airways: cached('airways', navQueries.countAirways, earthAwyFilePath),
    atc: inMemory(records?.atc.current()?.length, atcDataFilePath),
    holds: inMemory(records?.holds.current()?.length, earthHoldFilePath),
    aptMeta: inMemory(records?.aptMeta.current()?.size, aptMetaFilePath),
    sources: dataSources,
    ignoredFiles: xplanePath ? listIgnoredFiles(xplanePath) : [],
  };
}
