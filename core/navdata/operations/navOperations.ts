/*
 * Registers the read channels for navigation data. Each request is checked against a zod tuple,
 * and the parsed arguments are then handed to one method of the data manager, whose answer is
 * returned as it is. The handlers keep no state of their own; the airport metadata channel alone
 * also leaves a trace in the crash reporter. Where a lookup wants a reference position, placeOf
 * builds it from two optional numbers.
 */
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { NAVAID_TYPES } from '@common/nav/navaid';
import {
  airportIdent,
  filledText,
  latitude,
  longitude,
  optional,
  pointAndRadius,
  runwayIdent,
  searchText,
} from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { CrashReporter } from '@core/logging/crashReporter';
import type { XPlaneDataManager } from '@core/navdata/dataManager';
import { z } from 'zod';

interface NavOperationDeps {
  dataManager: XPlaneDataManager;
  crashReporter: Pick<CrashReporter, 'setTag' | 'addBreadcrumb'>;
}

/**
 * Longer facility ids are cut to this length, not refused.
 */
const MAX_FACILITY_ID = 8;
const DEFAULT_HITS = 20;
const MAX_HITS = 100;

const airport = z.tuple([airportIdent]);
/**
 * One to ten letters or digits in either case: "V23" and "j501" pass, "V-23" does not. The case is
 * handed on unchanged.
 */
const airwayName = z.string().regex(/^[A-Z0-9]{1,10}$/i);
const nameAlone = z.tuple([filledText]);
/**
 * In the order south, north, west, east, as the two bounds queries take them. The const assertion
 * keeps this a tuple of four, so that spreading it into a larger tuple leaves each position typed.
 */
const edges = [z.number(), z.number(), z.number(), z.number()] as const;
/**
 * Zero is allowed, negative numbers and fractions are refused. The limit of searchNavaids is
 * instead brought into range.
 */
const rowLimit = optional(z.int().nonnegative());
const fixNearPlace = z.tuple([
  filledText,
  optional(z.string()),
  optional(latitude),
  optional(longitude),
]);

/** Navaids, fixes, airways, airspaces, holds and ATC facilities. */
export function registerNavOperations(
  { handle }: Registrar,
  { dataManager, crashReporter }: NavOperationDeps,
): void {
  handle('nav:getStatus', () => dataManager.getWholeStatus());
  handle('nav:getDataSources', () => dataManager.getDataSources());

  // The parsed tuple is spread into the call, here and in the radius channels below, so the order
  // in pointAndRadius has to match the parameter order of all these methods.
  handle('nav:getVORsInRadius', pointAndRadius, (args) => dataManager.getVORsInRadius(...args));
  handle('nav:getNDBsInRadius', pointAndRadius, (args) => dataManager.getNDBsInRadius(...args));
  handle('nav:getDMEsInRadius', pointAndRadius, (args) => dataManager.getDMEsInRadius(...args));
  handle('nav:getILSInRadius', pointAndRadius, (args) => dataManager.getILSInRadius(...args));
  handle('nav:getGlideSlopesInRadius', pointAndRadius, (args) =>
    dataManager.getGlideSlopesInRadius(...args),
  );
  handle('nav:getMarkersInRadius', pointAndRadius, (args) =>
    dataManager.getMarkersInRadius(...args),
  );
  handle('nav:getILSComponentsInRadius', pointAndRadius, (args) =>
    dataManager.getILSComponentsInRadius(...args),
  );
  handle('nav:getApproachAidsInRadius', pointAndRadius, (args) =>
    dataManager.getApproachAidsInRadius(...args),
  );
  handle('nav:getWaypointsInRadius', pointAndRadius, (args) =>
    dataManager.getWaypointsInRadius(...args),
  );
  handle('nav:getAirspacesNearPoint', pointAndRadius, (args) =>
    dataManager.selectAirspacesNearPoint(...args),
  );

  handle('nav:getApproachNavaidsByAirport', airport, ([icao]) =>
    dataManager.getApproachNavaidsByAirport(icao),
  );
  handle('nav:getApproachNavaidsByRunway', z.tuple([airportIdent, runwayIdent]), ([icao, runway]) =>
    dataManager.getApproachNavaidsByRunway(icao, runway),
  );

  handle('nav:getAllAirspaces', () => dataManager.selectAllAirspaces());
  handle(
    'nav:getAirwaySegments',
    z.tuple([airwayName]),
    ([airway]) => dataManager.getAirwaySegments(airway),
    { answer: [] },
  );
  // Rounds down first and clamps afterwards, so the result is a whole number from 1 to 100: 2.7
  // becomes 2, 0.5 and -5 become 1, 500 becomes 100. Without a limit it is 20.
  handle(
    'nav:searchNavaids',
    z.tuple([searchText, optional(z.number())]),
    ([text, limit = DEFAULT_HITS]) =>
      dataManager.searchNavaids(text, clamp(Math.floor(limit), 1, MAX_HITS)),
    { answer: [] },
  );

  // Takes any string as the airport and keeps its first eight characters: "KSEATTLE1" is looked up
  // as "KSEATTLE". The rest element carries latitude and longitude on in that order.
  handle(
    'nav:getATCForAirport',
    z.tuple([z.string(), latitude, longitude]),
    ([icao, ...position]) =>
      dataManager.getATCForAirport(icao.slice(0, MAX_FACILITY_ID), ...position),
  );
  handle(
    'nav:getATCByFacility',
    nameAlone,
    ([facilityId]) => dataManager.getATCByFacility(facilityId),
    { answer: null },
  );
  handle('nav:getAllATCControllers', () => dataManager.getAllATCControllers());

  handle(
    'nav:getHoldingPatterns',
    nameAlone,
    ([fixId]) => dataManager.getHoldingPatternsForFix(fixId),
    { answer: [] },
  );
  handle('nav:getAllHoldingPatterns', () => dataManager.getAllHoldingPatternsWithCoords());

  handle(
    'nav:getAirportMetadata',
    airport,
    ([icao]) => {
      // Set before the lookup, so that a crash report from within it already names the airport.
      crashReporter.setTag('airport', icao);
      crashReporter.addBreadcrumb({
        category: 'navigation',
        message: `Airport ${icao}`,
        level: 'info',
      });
      return dataManager.getAirportMetadata(icao);
    },
    { answer: null },
  );
  handle(
    'nav:getTransitionAltitude',
    airport,
    ([icao]) => dataManager.getTransitionAltitude(icao),
    { answer: null },
  );

  // The types come before the limit in the tuple; when they are left out, the query receives an
  // empty array and not undefined.
  handle(
    'nav:getNavaidsInBounds',
    z.tuple([...edges, optional(z.array(z.enum(NAVAID_TYPES))), rowLimit]),
    ([minLat, maxLat, minLon, maxLon, types = [], limit]) =>
      dataManager.selectNavaidsInBounds(minLat, maxLat, minLon, maxLon, types, limit),
  );
  handle('nav:getWaypointsInBounds', z.tuple([...edges, rowLimit]), (args) =>
    dataManager.selectWaypointsInBounds(...args),
  );
  // What follows the region is gathered as latitude and longitude, either of which may be absent,
  // and placeOf turns the pair into one position.
  handle(
    'nav:resolveWaypointCoords',
    fixNearPlace,
    ([id, region, ...near]) => dataManager.resolveWaypointCoords(id, region, placeOf(...near)),
    { answer: null },
  );
  handle(
    'nav:resolveNavaidCoords',
    fixNearPlace,
    ([id, region, ...near]) => dataManager.resolveNavaidCoords(id, region, placeOf(...near)),
    { answer: null },
  );
}

/**
 * Half a position counts as none. The comparison is with undefined and not by truthiness, because
 * 0 is a real coordinate: latitude 0 with longitude 10 lies on the equator and must be kept.
 */
const placeOf = (latitude?: number, longitude?: number): Position | undefined =>
  latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
