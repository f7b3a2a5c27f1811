/*
 * Declares the page's questions to the navigation data: navaids, waypoints, airspaces, airways,
 * procedures, controllers, holds and FAA charts. `loadDatabase` starts the loading and `getStatus`
 * tells how the data stands, while the rest mostly search by radius, by bounds or by identifier.
 * Searches for many things answer arrays, and lookups of a single thing can answer null, so an
 * empty result is tested differently in each case. Charts take two steps, as `getFaaCharts`
 * answers an airport's list and `getFaaChartPdf` fetches one by its address.
 */
import type { StartLoadingResult } from '../../app/loading';
import type { Position } from '../../geo/position';
import type { AptMetaRecord } from '../../nav/airportMeta';
import type { Airspace } from '../../nav/airspace';
import type { AtcController } from '../../nav/atc';
import type { FaaChartList, FaaChartPdfResult, FaaChartStatus } from '../../nav/faaCharts';
import type { HoldingPattern } from '../../nav/hold';
import type { Navaid, NavaidType } from '../../nav/navaid';
import type {
  NavaidPosition,
  NavaidSearchResult,
  PlacedHoldingPattern,
  ResolvedAirwaySegment,
} from '../../nav/navQueries';
import type { AirportProcedures } from '../../nav/procedures';
import type { NavDataSources, NavDataStatus } from '../../nav/sources';
import type { Waypoint } from '../../nav/waypoint';
import { event, request, type } from '../rows';

/**
 * The shared shape of the radius searches, so that they take their arguments in the same order:
 * latitude, longitude, then the radius in nautical miles. All three are plain numbers, so the
 * compiler can't notice a swap: `(8.5, 47.4, 20)` is accepted as readily as `(47.4, 8.5, 20)` but
 * asks about another place. `Found` changes only the element type of the answer.
 */
type InRadius<Found> = (latitude: number, longitude: number, radiusNm: number) => Found[];

/**
 * The bounds searches take both latitudes before both longitudes, not one corner after the other.
 * Their optional arguments differ: `limit` is the sixth argument of `getNavaidsInBounds`, after
 * `types`, but the fifth of `getWaypointsInBounds`. To limit navaids of all types, pass undefined
 * for `types`. No row here has a `pack`, so arguments travel as the page gave them and defaults
 * are left to the answering side. `onFaaChartsUpdated` carries no payload, so a listener has to
 * ask again for what it shows. `loadDatabase`, `setFaaChartDownload` and `downloadFaaCharts` are
 * the requests without `remote: true`.
 */
export const navAPI = {
  loadDatabase: request('nav:loadDatabase', type<(xplanePath?: string) => StartLoadingResult>),
  getStatus: request('nav:getStatus', type<() => NavDataStatus>, { remote: true }),
  getVORsInRadius: request('nav:getVORsInRadius', type<InRadius<Navaid>>, { remote: true }),
  getNDBsInRadius: request('nav:getNDBsInRadius', type<InRadius<Navaid>>, { remote: true }),
  getDMEsInRadius: request('nav:getDMEsInRadius', type<InRadius<Navaid>>, { remote: true }),
  getILSInRadius: request('nav:getILSInRadius', type<InRadius<Navaid>>, { remote: true }),
  getWaypointsInRadius: request('nav:getWaypointsInRadius', type<InRadius<Waypoint>>, {
    remote: true,
  }),
  getAirspacesNearPoint: request('nav:getAirspacesNearPoint', type<InRadius<Airspace>>, {
    remote: true,
  }),
  getAllAirspaces: request('nav:getAllAirspaces', type<() => Airspace[]>, { remote: true }),
  getAirwaySegments: request(
    'nav:getAirwaySegments',
    type<(airway: string) => ResolvedAirwaySegment[]>,
    { remote: true },
  ),
  getGlideSlopesInRadius: request('nav:getGlideSlopesInRadius', type<InRadius<Navaid>>, {
    remote: true,
  }),
  getMarkersInRadius: request('nav:getMarkersInRadius', type<InRadius<Navaid>>, { remote: true }),
  getILSComponentsInRadius: request('nav:getILSComponentsInRadius', type<InRadius<Navaid>>, {
    remote: true,
  }),
  getApproachAidsInRadius: request('nav:getApproachAidsInRadius', type<InRadius<Navaid>>, {
    remote: true,
  }),
  getApproachNavaidsByAirport: request(
    'nav:getApproachNavaidsByAirport',
    type<(icao: string) => Navaid[]>,
    { remote: true },
  ),
  getApproachNavaidsByRunway: request(
    'nav:getApproachNavaidsByRunway',
    type<(icao: string, runway: string) => Navaid[]>,
    { remote: true },
  ),
  searchNavaids: request(
    'nav:searchNavaids',
    type<(text: string, limit?: number) => NavaidSearchResult[]>,
    { remote: true },
  ),
  getAirportProcedures: request(
    'nav:getAirportProcedures',
    type<(icao: string) => AirportProcedures | null>,
    { remote: true },
  ),
  getDataSources: request('nav:getDataSources', type<() => NavDataSources | null>, {
    remote: true,
  }),
  getFaaChartStatus: request('nav:getFaaChartStatus', type<() => FaaChartStatus>, { remote: true }),
  getFaaCharts: request('nav:getFaaCharts', type<(icao: string) => FaaChartList | null>, {
    remote: true,
  }),
  getFaaChartPdf: request('nav:getFaaChartPdf', type<(url: string) => FaaChartPdfResult>, {
    remote: true,
  }),
  setFaaChartDownload: request(
    'nav:setFaaChartDownload',
    type<(enabled: boolean) => FaaChartStatus>,
  ),
  downloadFaaCharts: request('nav:downloadFaaCharts', type<() => FaaChartStatus>),
  onFaaChartsUpdated: event('nav:faaChartsUpdated', type<undefined>),
  getATCByFacility: request(
    'nav:getATCByFacility',
    type<(facilityId: string) => AtcController | null>,
    { remote: true },
  ),
  getAllATCControllers: request('nav:getAllATCControllers', type<() => AtcController[]>, {
    remote: true,
  }),
  getATCForAirport: request(
    'nav:getATCForAirport',
    type<(icao: string, latitude: number, longitude: number) => AtcController[]>,
    { remote: true },
  ),
  getHoldingPatterns: request('nav:getHoldingPatterns', type<(fixId: string) => HoldingPattern[]>, {
    remote: true,
  }),
  getAirportMetadata: request(
    'nav:getAirportMetadata',
    type<(icao: string) => AptMetaRecord | null>,
    { remote: true },
  ),
  /** Feet. */
  getTransitionAltitude: request(
    'nav:getTransitionAltitude',
    type<(icao: string) => number | null>,
    { remote: true },
  ),
  getAllHoldingPatterns: request('nav:getAllHoldingPatterns', type<() => PlacedHoldingPattern[]>, {
    remote: true,
  }),
  getNavaidsInBounds: request(
    'nav:getNavaidsInBounds',
    type<
      (
        minLatitude: number,
        maxLatitude: number,
        minLongitude: number,
        maxLongitude: number,
        types?: NavaidType[],
        limit?: number,
      ) => Navaid[]
    >,
    { remote: true },
  ),
  getWaypointsInBounds: request(
    'nav:getWaypointsInBounds',
    type<
      (
        minLatitude: number,
        maxLatitude: number,
        minLongitude: number,
        maxLongitude: number,
        limit?: number,
      ) => Waypoint[]
    >,
    { remote: true },
  ),
  resolveWaypointCoords: request(
    'nav:resolveWaypointCoords',
    type<(id: string, region?: string, latitude?: number, longitude?: number) => Position | null>,
    { remote: true },
  ),
  resolveNavaidCoords: request(
    'nav:resolveNavaidCoords',
    type<
      (id: string, region?: string, latitude?: number, longitude?: number) => NavaidPosition | null
    >,
    { remote: true },
  ),
};
