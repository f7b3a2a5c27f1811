import { event, request, type } from '../rows';

export const navAPI = {
  loadDatabase: request('nav:loadDatabase', type<(argument1: unknown) => unknown>),
  getStatus: request('nav:getStatus', type<() => unknown>),
  getVORsInRadius: request(
    'nav:getVORsInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getNDBsInRadius: request(
    'nav:getNDBsInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getDMEsInRadius: request(
    'nav:getDMEsInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getILSInRadius: request(
    'nav:getILSInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getWaypointsInRadius: request(
    'nav:getWaypointsInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getAirspacesNearPoint: request(
    'nav:getAirspacesNearPoint',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getAllAirspaces: request('nav:getAllAirspaces', type<() => unknown>),
  getAirwaySegments: request('nav:getAirwaySegments', type<(argument1: unknown) => unknown>),
  getGlideSlopesInRadius: request(
    'nav:getGlideSlopesInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getMarkersInRadius: request(
    'nav:getMarkersInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getILSComponentsInRadius: request(
    'nav:getILSComponentsInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getApproachAidsInRadius: request(
    'nav:getApproachAidsInRadius',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getApproachNavaidsByAirport: request(
    'nav:getApproachNavaidsByAirport',
    type<(argument1: unknown) => unknown>,
  ),
  getApproachNavaidsByRunway: request(
    'nav:getApproachNavaidsByRunway',
    type<(argument1: unknown, argument2: unknown) => unknown>,
  ),
  searchNavaids: request(
    'nav:searchNavaids',
    type<(argument1: unknown, argument2: unknown) => unknown>,
  ),
  getAirportProcedures: request('nav:getAirportProcedures', type<(argument1: unknown) => unknown>),
  getDataSources: request('nav:getDataSources', type<() => unknown>),
  getFaaChartStatus: request('nav:getFaaChartStatus', type<() => unknown>),
  getFaaCharts: request('nav:getFaaCharts', type<(argument1: unknown) => unknown>),
  getFaaChartPdf: request('nav:getFaaChartPdf', type<(argument1: unknown) => unknown>),
  setFaaChartDownload: request('nav:setFaaChartDownload', type<(argument1: unknown) => unknown>),
  downloadFaaCharts: request('nav:downloadFaaCharts', type<() => unknown>),
  onFaaChartsUpdated: event('nav:faaChartsUpdated', type<undefined>),
  getATCByFacility: request('nav:getATCByFacility', type<(argument1: unknown) => unknown>),
  getAllATCControllers: request('nav:getAllATCControllers', type<() => unknown>),
  getATCForAirport: request(
    'nav:getATCForAirport',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getHoldingPatterns: request('nav:getHoldingPatterns', type<(argument1: unknown) => unknown>),
  getAirportMetadata: request('nav:getAirportMetadata', type<(argument1: unknown) => unknown>),
  getTransitionAltitude: request(
    'nav:getTransitionAltitude',
    type<(argument1: unknown) => unknown>,
  ),
  getAllHoldingPatterns: request('nav:getAllHoldingPatterns', type<() => unknown>),
  getNavaidsInBounds: request(
    'nav:getNavaidsInBounds',
    type<
      (
        argument1: unknown,
        argument2: unknown,
        argument3: unknown,
        argument4: unknown,
        argument5: unknown,
        argument6: unknown,
      ) => unknown
    >,
  ),
  getWaypointsInBounds: request(
    'nav:getWaypointsInBounds',
    type<
      (
        argument1: unknown,
        argument2: unknown,
        argument3: unknown,
        argument4: unknown,
        argument5: unknown,
      ) => unknown
    >,
  ),
  resolveWaypointCoords: request(
    'nav:resolveWaypointCoords',
    type<
      (argument1: unknown, argument2: unknown, argument3: unknown, argument4: unknown) => unknown
    >,
  ),
  resolveNavaidCoords: request(
    'nav:resolveNavaidCoords',
    type<
      (argument1: unknown, argument2: unknown, argument3: unknown, argument4: unknown) => unknown
    >,
  ),
};
