import { cachedAirportList } from '@app/queries/useAirportList';
import { type FlightCategory, flightCategory } from '@app/weather/metar/flightCategory';
import { parseMetarReport } from '@app/weather/metar/parseMetarReport';
import { findAirport } from '@common/airports/findAirport';
import { queryOptions, useQuery } from '@tanstack/react-query';
import type { IMetar } from 'metar-taf-parser';

export interface VatsimMetarResult {
  raw: string;
  /** The wind is in knots. */
  parsed: IMetar;
  flightCategory: FlightCategory;
}

const INTERVAL_MS = 5 * 60_000;

/** An airport's current weather report; its data are null where there is none. */
export const useVatsimMetar = (icao: string | null) =>
  useQuery({
    ...vatsimMetarQuery(icao ?? ''),
    refetchInterval: INTERVAL_MS,
    enabled: Boolean(icao),
  });

/** The question itself, for who asks it outside a component. */
export function vatsimMetarQuery(icao: string) {
  const official = findAirport(cachedAirportList(), icao)?.icaoCode;
  const code = (official ?? icao).toUpperCase();
  return queryOptions({
    queryKey: ['vatsim-metar', code],
    queryFn: () => fetchMetar(code),
    staleTime: INTERVAL_MS,
    gcTime: 15 * 60_000,
  });
}

async function fetchMetar(icao: string): Promise<VatsimMetarResult | null> {
  const { data, error } = await airportAPI.fetchVatsimMetar(icao);
  if (error) throw new Error(error);
  // The service answers the reports of every station whose name begins so.
  const raw = data
    ?.split('\n')
    .map((line) => line.trim())
    .find((line) => line.replace(/^(?:(?:METAR|SPECI|COR) )+/, '').startsWith(`${icao} `));
  const parsed = raw && parseMetarReport(raw);
  return parsed ? { raw, parsed, flightCategory: flightCategory(parsed) } : null;
}
