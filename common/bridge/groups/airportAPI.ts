/*
 * Declares requests for airport data, weather reports, Gateway scenery and online-network feeds.
 * The first three answer plain values, and the `fetch` rows wrap theirs in `Fetched`, so callers
 * handle the two kinds differently.
 */
import type { AirportSummary, RawAirportData } from '../../airports/airport';
import type { Fetched } from '../../feeds/fetched';
import type { IvaoFeed } from '../../feeds/ivaoFeed';
import type { VatsimFeed } from '../../feeds/vatsimFeed';
import { request, type } from '../rows';

/**
 * Channel names follow two styles, such as 'get-airports' and 'data:getDistinctCountries', and
 * must stay exactly as the answering side spells them. `getAirportData` can answer null, which a
 * caller has to handle before reading the data. Only the VATSIM and IVAO data rows name a feed
 * type for `Fetched`; the others leave its default.
 */
export const airportAPI = {
  getAirports: request('get-airports', type<() => AirportSummary[]>, { remote: true }),
  getDistinctCountries: request('data:getDistinctCountries', type<() => string[]>, {
    remote: true,
  }),
  getAirportData: request('get-airport-data', type<(icao: string) => RawAirportData | null>, {
    remote: true,
  }),
  fetchMetar: request('fetch-metar', type<(icao: string) => Fetched>, { remote: true }),
  fetchTaf: request('fetch-taf', type<(icao: string) => Fetched>, { remote: true }),
  /** The Gateway's answers are JSON. */
  fetchGatewayReleases: request('fetch-gateway-releases', type<() => Fetched>, { remote: true }),
  fetchGatewayReleasePacks: request(
    'fetch-gateway-release-packs',
    type<(version: string) => Fetched>,
    { remote: true },
  ),
  fetchGatewayAirport: request('fetch-gateway-airport', type<(icao: string) => Fetched>, {
    remote: true,
  }),
  fetchGatewayScenery: request('fetch-gateway-scenery', type<(sceneryId: number) => Fetched>, {
    remote: true,
  }),
  fetchVatsimData: request('fetch-vatsim-data', type<() => Fetched<VatsimFeed>>, { remote: true }),
  fetchVatsimMetar: request('fetch-vatsim-metar', type<(icao: string) => Fetched>, {
    remote: true,
  }),
  /** One report a line. */
  fetchVatsimMetarsAll: request('fetch-vatsim-metars-all', type<() => Fetched>, { remote: true }),
  fetchIvaoData: request('fetch-ivao-data', type<() => Fetched<IvaoFeed>>, { remote: true }),
};
