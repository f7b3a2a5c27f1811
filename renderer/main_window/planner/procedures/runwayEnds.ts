/*
 * Collects runway names and ends from an opened airport, from the stored airport data and from an
 * airport's procedures. Ends of an opened airport and names from procedures pass through the same
 * normalizing function, so that they can be compared as plain text.
 */
import { queryKeys } from '@app/queries/queryKeys';
import type { AirportData } from '@common/airports/airportData';
import { procedureRunway } from '@common/nav/procedureRunway';
import type { AirportProcedures } from '@common/nav/procedures';
import {
  normalizeRunwayDesignator,
  readRunwayEnds,
  runwayEndPair,
} from '@common/nav/readRunwayEnds';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { queryOptions, skipToken, useQuery } from '@tanstack/react-query';

export { normalizeRunwayDesignator };

/** The ends of an opened airport's land runways, in its own order. */
export const runwayEndsFromAirport = ({ runways, elevation }: AirportData): RunwayEnd[] =>
  runways.flatMap(({ ends }) =>
    runwayEndPair(...ends, { elevationFt: elevation }).flatMap((end) => {
      // An end whose name can't be normalized is left out.
      const name = normalizeRunwayDesignator(end.name);
      return name ? { ...end, name } : [];
    }),
  );

/**
 * Without an airport code the query does not run. Its result never goes stale, and an airport
 * without data is read as empty text.
 */
export const airportRunwaysQuery = (icao: string | null) =>
  queryOptions({
    queryKey: queryKeys.airportRunways(icao),
    queryFn: icao
      ? async () => readRunwayEnds((await airportAPI.getAirportData(icao))?.data ?? '')
      : skipToken,
    staleTime: Number.POSITIVE_INFINITY,
  });

export const useAirportRunways = (icao: string | null) => useQuery(airportRunwaysQuery(icao));

/** The runways that an airport's procedures name. */
export function runwaysFromProcedures(procedures: AirportProcedures | null | undefined): string[] {
  if (!procedures) return [];
  const { sids, stars, approaches } = procedures;
  const served = [...sids, ...stars].flatMap(({ runway }) => {
    // RW06B names both parallel runways and becomes 06L and 06R.
    const number = /^(?:RW)?(\d\d)B$/i.exec(runway ?? '')?.[1];
    return number ? [`${number}L`, `${number}R`] : normalizeRunwayDesignator(runway);
  });
  const landed = approaches.map((one) => normalizeRunwayDesignator(procedureRunway(one)));
  // Names that could not be normalized are null and drop out; the set removes repeats.
  return [...new Set([...served, ...landed].filter((name) => name !== null))];
}

/** By number, then by side; each once. */
export const sortRunwayNames = (names: readonly string[]): string[] =>
  [...new Set(names)].sort(
    (one, other) =>
      Number.parseInt(one, 10) - Number.parseInt(other, 10) || one.localeCompare(other),
  );
