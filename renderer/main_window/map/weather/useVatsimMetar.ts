import { cachedAirportList } from '@app/queries/useAirportList';
import { useCurrentData } from '@app/queries/useCurrentData';
import { currentMetar } from '@app/weather/metar/currentMetar';
import { type FlightCategory, flightCategory } from '@app/weather/metar/flightCategory';
import { CURRENT_METAR_MS, isCurrentMetar } from '@app/weather/metar/metarTime';
import { parseMetarReport } from '@app/weather/metar/parseMetarReport';
import { findAirport } from '@common/airports/findAirport';
import { queryOptions, useQuery } from '@tanstack/react-query';
import type { IMetar } from 'metar-taf-parser';

export interface VatsimMetarResult {
  raw: string;
  issuedMs: number;
  /** The wind is in knots. */
  parsed: IMetar;
  flightCategory: FlightCategory | null;
}

const INTERVAL_MS = 5 * 60_000;
/** A service that has failed is asked again sooner. */
const RETRY_MS = 60_000;

/**
 * An airport's current weather report: null where there is none, undefined while it isn't known. The
 * last one serves while the service is silent, but never for longer than it can pass for current.
 */
export function useVatsimMetar(icao: string | null) {
  const { data, dataUpdatedAt, isFetched, isError, failureCount } = useQuery({
    ...vatsimMetarQuery(icao ?? ''),
    refetchInterval: ({ state }) => (state.status === 'error' ? RETRY_MS : INTERVAL_MS),
    enabled: Boolean(icao),
  });
  const since = data?.issuedMs ?? dataUpdatedAt;
  const current = useCurrentData({ data, dataUpdatedAt: since }, CURRENT_METAR_MS);
  return {
    data: current,
    isFetched,
    // A service that has failed once rarely answers a moment later.
    isAwaited: Boolean(icao) && !isFetched && failureCount === 0,
    isSilent: current === undefined && (isError || failureCount > 0),
  };
}

export const isCurrentReport = ({ issuedMs }: VatsimMetarResult): boolean =>
  isCurrentMetar(issuedMs);

/** The question itself, for who asks it outside a component. */
export function vatsimMetarQuery(icao: string) {
  const official = findAirport(cachedAirportList(), icao)?.icaoCode;
  const code = (official ?? icao).toUpperCase();
  return queryOptions({
    queryKey: ['vatsim-metar', code],
    queryFn: () => fetchMetar(code),
    // One that has grown old here is asked for anew at once.
    staleTime: ({ state }) => (state.data && !isCurrentReport(state.data) ? 0 : INTERVAL_MS),
    gcTime: 15 * 60_000,
  });
}

async function fetchMetar(icao: string): Promise<VatsimMetarResult | null> {
  const { data, error } = await airportAPI.fetchVatsimMetar(icao);
  if (error) throw new Error(error);
  const report = currentMetar(data, icao);
  const parsed = report && parseMetarReport(report.raw);
  return parsed && { ...report, parsed, flightCategory: flightCategory(parsed) };
}
