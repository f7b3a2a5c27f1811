import type { AirportSummary, RawAirportData } from '../../airports/airport';
import { request, type } from '../rows';

export const airportAPI = {
  getAirports: request('get-airports', type<() => AirportSummary[]>),
  getDistinctCountries: request('data:getDistinctCountries', type<() => string[]>),
  getAirportData: request('get-airport-data', type<(icao: string) => RawAirportData | null>),
  fetchMetar: request('fetch-metar', type<(argument1: unknown) => unknown>),
  fetchTaf: request('fetch-taf', type<(argument1: unknown) => unknown>),
  fetchGatewayReleases: request('fetch-gateway-releases', type<() => unknown>),
  fetchGatewayReleasePacks: request(
    'fetch-gateway-release-packs',
    type<(argument1: unknown) => unknown>,
  ),
  fetchGatewayAirport: request('fetch-gateway-airport', type<(argument1: unknown) => unknown>),
  fetchGatewayScenery: request('fetch-gateway-scenery', type<(argument1: unknown) => unknown>),
  fetchVatsimData: request('fetch-vatsim-data', type<() => unknown>),
  fetchVatsimMetar: request('fetch-vatsim-metar', type<(argument1: unknown) => unknown>),
  fetchVatsimMetarsAll: request('fetch-vatsim-metars-all', type<() => unknown>),
  fetchIvaoData: request('fetch-ivao-data', type<() => unknown>),
};
