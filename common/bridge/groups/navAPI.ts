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

type InRadius<Found> = (latitude: number, longitude: number, radiusNm: number) => Found[];

export const navAPI = {
  loadDatabase: request('nav:loadDatabase', type<(xplanePath?: string) => StartLoadingResult>),
  getStatus: request('nav:getStatus', type<() => NavDataStatus>),
  getVORsInRadius: request('nav:getVORsInRadius', type<InRadius<Navaid>>),
  getNDBsInRadius: request('nav:getNDBsInRadius', type<InRadius<Navaid>>),
  getDMEsInRadius: request('nav:getDMEsInRadius', type<InRadius<Navaid>>),
  getILSInRadius: request('nav:getILSInRadius', type<InRadius<Navaid>>),
  getWaypointsInRadius: request('nav:getWaypointsInRadius', type<InRadius<Waypoint>>),
  getAirspacesNearPoint: request('nav:getAirspacesNearPoint', type<InRadius<Airspace>>),
  getAllAirspaces: request('nav:getAllAirspaces', type<() => Airspace[]>),
  getAirwaySegments: request(
    'nav:getAirwaySegments',
    type<(airway: string) => ResolvedAirwaySegment[]>,
  ),
  getGlideSlopesInRadius: request('nav:getGlideSlopesInRadius', type<InRadius<Navaid>>),
  getMarkersInRadius: request('nav:getMarkersInRadius', type<InRadius<Navaid>>),
  getILSComponentsInRadius: request('nav:getILSComponentsInRadius', type<InRadius<Navaid>>),
  getApproachAidsInRadius: request('nav:getApproachAidsInRadius', type<InRadius<Navaid>>),
  getApproachNavaidsByAirport: request(
    'nav:getApproachNavaidsByAirport',
    type<(icao: string) => Navaid[]>,
  ),
  getApproachNavaidsByRunway: request(
    'nav:getApproachNavaidsByRunway',
    type<(icao: string, runway: string) => Navaid[]>,
  ),
  searchNavaids: request(
    'nav:searchNavaids',
    type<(text: string, limit?: number) => NavaidSearchResult[]>,
  ),
  getAirportProcedures: request(
    'nav:getAirportProcedures',
    type<(icao: string) => AirportProcedures | null>,
  ),
  getDataSources: request('nav:getDataSources', type<() => NavDataSources | null>),
  getFaaChartStatus: request('nav:getFaaChartStatus', type<() => FaaChartStatus>),
  getFaaCharts: request('nav:getFaaCharts', type<(icao: string) => FaaChartList | null>),
  getFaaChartPdf: request('nav:getFaaChartPdf', type<(url: string) => FaaChartPdfResult>),
  setFaaChartDownload: request(
    'nav:setFaaChartDownload',
    type<(enabled: boolean) => FaaChartStatus>,
  ),
  downloadFaaCharts: request('nav:downloadFaaCharts', type<() => FaaChartStatus>),
  onFaaChartsUpdated: event('nav:faaChartsUpdated', type<undefined>),
  getATCByFacility: request(
    'nav:getATCByFacility',
    type<(facilityId: string) => AtcController | null>,
  ),
  getAllATCControllers: request('nav:getAllATCControllers', type<() => AtcController[]>),
  getATCForAirport: request(
    'nav:getATCForAirport',
    type<(icao: string, latitude: number, longitude: number) => AtcController[]>,
  ),
  getHoldingPatterns: request('nav:getHoldingPatterns', type<(fixId: string) => HoldingPattern[]>),
  getAirportMetadata: request(
    'nav:getAirportMetadata',
    type<(icao: string) => AptMetaRecord | null>,
  ),
  /** Feet. */
  getTransitionAltitude: request(
    'nav:getTransitionAltitude',
    type<(icao: string) => number | null>,
  ),
  getAllHoldingPatterns: request('nav:getAllHoldingPatterns', type<() => PlacedHoldingPattern[]>),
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
  ),
  resolveWaypointCoords: request(
    'nav:resolveWaypointCoords',
    type<(id: string, region?: string, latitude?: number, longitude?: number) => Position | null>,
  ),
  resolveNavaidCoords: request(
    'nav:resolveNavaidCoords',
    type<
      (id: string, region?: string, latitude?: number, longitude?: number) => NavaidPosition | null
    >,
  ),
};
