/*
 * Answers lookups of navigation data by passing them to the data manager once the untyped
 * arguments are checked or converted. Bad input ends in one of three ways that callers can rely
 * on: point searches and approach lookups throw, lists come back empty, and lookups of a single
 * thing give null. The small functions at the end hold the conversions that several handlers
 * share.
 */
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { NAVAID_TYPES, type NavaidType } from '@common/nav/navaid';
import type { OperationRegistry } from '@core/bridge/registry';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import {
  checkPointRadius,
  isFilledText,
  isValidIcao,
  isValidRunwayId,
  isValidSearchText,
} from './checks';

interface NavOperationDeps {
  dataManager: XPlaneDataManager;
  crashReporter: Pick<CrashReporter, 'setTag' | 'addBreadcrumb'>;
}

/**
 * Inclusive: a name of ten characters is still looked up, a longer one gives an empty list.
 */
const MAX_AIRWAY_NAME = 10;
/**
 * A longer id is cut to this length, not refused.
 */
const MAX_FACILITY_ID = 8;
const DEFAULT_HITS = 20;
const MAX_HITS = 100;

/** Navaids, fixes, airways, airspaces, holds and ATC facilities. */
export function registerNavOperations(
  registry: OperationRegistry,
  { dataManager, crashReporter }: NavOperationDeps,
): void {
  type Search<Found> = (latitude: number, longitude: number, radiusNm: number) => Found;
  // Turns a search by point and radius into a handler, keeping the search's result type. The
  // searches are handed over detached from the data manager and called without a receiver, so they
  // must not depend on 'this'.
  const aroundPoint =
    <Found>(search: Search<Found>) =>
    (_context: unknown, ...args: unknown[]): Found => {
      const { latitude, longitude, radiusNm } = pointAndRadius(args);
      return search(latitude, longitude, radiusNm);
    };

  registry.handle('nav:getStatus', () => dataManager.getStatus());
  registry.handle('nav:getDataSources', () => dataManager.getDataSources());

  registry.handle('nav:getVORsInRadius', aroundPoint(dataManager.getVORsInRadius));
  registry.handle('nav:getNDBsInRadius', aroundPoint(dataManager.getNDBsInRadius));
  registry.handle('nav:getDMEsInRadius', aroundPoint(dataManager.getDMEsInRadius));
  registry.handle('nav:getILSInRadius', aroundPoint(dataManager.getILSInRadius));
  registry.handle('nav:getGlideSlopesInRadius', aroundPoint(dataManager.getGlideSlopesInRadius));
  registry.handle('nav:getMarkersInRadius', aroundPoint(dataManager.getMarkersInRadius));
  registry.handle(
    'nav:getILSComponentsInRadius',
    aroundPoint(dataManager.getILSComponentsInRadius),
  );
  registry.handle('nav:getApproachAidsInRadius', aroundPoint(dataManager.getApproachAidsInRadius));
  registry.handle('nav:getWaypointsInRadius', aroundPoint(dataManager.getWaypointsInRadius));
  registry.handle('nav:getAirspacesNearPoint', aroundPoint(dataManager.selectAirspacesNearPoint));

  // Unlike the lookups that answer with null or an empty list, a bad code or runway throws here,
  // so the caller gets an error to show.
  registry.handle('nav:getApproachNavaidsByAirport', (_context, icao) => {
    if (!isValidIcao(icao)) throw new Error('Invalid ICAO code');
    return dataManager.getApproachNavaidsByAirport(icao);
  });
  registry.handle('nav:getApproachNavaidsByRunway', (_context, icao, runway) => {
    if (!isValidIcao(icao)) throw new Error('Invalid ICAO code');
    if (!isValidRunwayId(runway)) throw new Error('Invalid runway identifier');
    return dataManager.getApproachNavaidsByRunway(icao, runway);
  });

  registry.handle('nav:getAllAirspaces', () => dataManager.selectAllAirspaces());
  registry.handle('nav:getAirwaySegments', (_context, airway) =>
    isFilledText(airway) && airway.length <= MAX_AIRWAY_NAME
      ? dataManager.getAirwaySegments(airway)
      : [],
  );
  registry.handle('nav:searchNavaids', (_context, text, limit = DEFAULT_HITS) => {
    if (!isValidSearchText(text)) return [];
    // The default of 20 applies only when no limit is given. A limit that is 0 or no number
    // becomes 1, 7.9 becomes 7, -5 is raised to 1 and 250 is lowered to 100.
    const hits = Math.floor(Number(limit)) || 1;
    return dataManager.searchNavaids(text, clamp(hits, 1, MAX_HITS));
  });

  registry.handle('nav:getATCForAirport', (_context, icao, ...position) => {
    // The shared check wants a radius, which this lookup does not have. The 1 only satisfies the
    // check and is then dropped; the slice keeps a further argument from taking its place.
    const { latitude, longitude } = pointAndRadius([...position.slice(0, 2), 1]);
    return dataManager.getATCForAirport(
      String(icao).slice(0, MAX_FACILITY_ID),
      latitude,
      longitude,
    );
  });
  registry.handle('nav:getATCByFacility', (_context, facilityId) =>
    isFilledText(facilityId) ? dataManager.getATCByFacility(facilityId) : null,
  );
  registry.handle('nav:getAllATCControllers', () => dataManager.getAllATCControllers());

  registry.handle('nav:getHoldingPatterns', (_context, fixId) =>
    isFilledText(fixId) ? dataManager.getHoldingPatternsForFix(fixId) : [],
  );
  registry.handle('nav:getAllHoldingPatterns', () => dataManager.getAllHoldingPatternsWithCoords());

  registry.handle('nav:getAirportMetadata', (_context, icao) => {
    // Tag and breadcrumb are set before the code is checked, so a crash report names the airport
    // asked for even when the answer is null.
    crashReporter.setTag('airport', String(icao));
    crashReporter.addBreadcrumb({
      category: 'navigation',
      message: `Airport ${icao}`,
      level: 'info',
    });
    return isValidIcao(icao) ? dataManager.getAirportMetadata(icao) : null;
  });
  registry.handle('nav:getTransitionAltitude', (_context, icao) =>
    isValidIcao(icao) ? dataManager.getTransitionAltitude(icao) : null,
  );

  registry.handle('nav:getNavaidsInBounds', (_context, ...args) => {
    const [minLat, maxLat, minLon, maxLon] = bounds(args);
    // Unknown types are filtered out one by one and the known ones kept. A value that is no list
    // counts as an empty list.
    const types = Array.isArray(args[4]) ? args[4].filter(isNavaidType) : [];
    return dataManager.selectNavaidsInBounds(
      minLat,
      maxLat,
      minLon,
      maxLon,
      types,
      rowLimit(args[5]),
    );
  });
  // This call has no list of types, so the row limit is the fifth argument here and the sixth for
  // navaids.
  registry.handle('nav:getWaypointsInBounds', (_context, ...args) =>
    dataManager.selectWaypointsInBounds(...bounds(args), rowLimit(args[4])),
  );
  // Region and position are optional hints: an unusable one becomes undefined and the lookup still
  // runs, whereas an unusable id gives null at once.
  registry.handle('nav:resolveWaypointCoords', (_context, id, region, latitude, longitude) =>
    isFilledText(id)
      ? dataManager.resolveWaypointCoords(id, regionOf(region), placeOf(latitude, longitude))
      : null,
  );
  registry.handle('nav:resolveNavaidCoords', (_context, id, region, latitude, longitude) =>
    isFilledText(id)
      ? dataManager.resolveNavaidCoords(id, regionOf(region), placeOf(latitude, longitude))
      : null,
  );
}

const isNavaidType = (value: unknown): value is NavaidType =>
  NAVAID_TYPES.some((type) => type === value);

const regionOf = (value: unknown) => (isFilledText(value) ? value : undefined);

/**
 * Half a position counts as none, so the data manager never gets a latitude without a longitude.
 */
const placeOf = (latitude: unknown, longitude: unknown): Position | undefined =>
  typeof latitude === 'number' && typeof longitude === 'number'
    ? { latitude, longitude }
    : undefined;

/**
 * Throws the check's own text as the error. A valid check also carries the three numbers with
 * their types, so callers use those and not the raw arguments.
 */
function pointAndRadius([latitude, longitude, radiusNm]: unknown[]) {
  const check = checkPointRadius(latitude, longitude, radiusNm);
  if (!check.valid) throw new Error(check.error);
  return check;
}

/**
 * The order is both latitudes, then both longitudes, each pair with the minimum first. The tuple
 * type is what allows the result to be spread into the arguments of a search.
 */
function bounds([minLat, maxLat, minLon, maxLon]: unknown[]): [number, number, number, number] {
  return [Number(minLat), Number(maxLat), Number(minLon), Number(maxLon)];
}

/** Absent when the page gave none. */
function rowLimit(value: unknown): number | undefined {
  // 12.7 becomes 12 and 0 stays 0. Negative numbers, NaN and text give undefined.
  return typeof value === 'number' && value >= 0 ? Math.floor(value) : undefined;
}
