import type { AirportSummary, RawAirportData } from '../../airports/airport';
import type { Fetched } from '../../feeds/fetched';
import type { IvaoFeed } from '../../feeds/ivaoFeed';
import type { VatsimFeed } from '../../feeds/vatsimFeed';
import { request, type } from '../rows';

export const airportAPI = {
  getAirports: request('get-airports', type<() => AirportSummary[]>),
  getDistinctCountries: request('data:getDistinctCountries', type<() => string[]>),
  getAirportData: request('get-airport-data', type<(icao: string) => RawAirportData | null>),
  fetchMetar: request('fetch-metar', type<(icao: string) => Fetched>),
  fetchTaf: request('fetch-taf', type<(icao: string) => Fetched>),
  /** The Gateway's answers are JSON. */
  fetchGatewayReleases: request('fetch-gateway-releases', type<() => Fetched>),
  fetchGatewayReleasePacks: request(
    'fetch-gateway-release-packs',
    type<(version: string) => Fetched>,
  ),
  fetchGatewayAirport: request('fetch-gateway-airport', type<(icao: string) => Fetched>),
  fetchGatewayScenery: request('fetch-gateway-scenery', type<(sceneryId: number) => Fetched>),
  fetchVatsimData: request('fetch-vatsim-data', type<() => Fetched<VatsimFeed>>),
  fetchVatsimMetar: request('fetch-vatsim-metar', type<(icao: string) => Fetched>),
  /** One report a line. */
  fetchVatsimMetarsAll: request('fetch-vatsim-metars-all', type<() => Fetched>),
  fetchIvaoData: request('fetch-ivao-data', type<() => Fetched<IvaoFeed>>),
};
