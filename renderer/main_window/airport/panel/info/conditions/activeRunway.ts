/*
 * Decides which runway ends are in use and what each one serves. findActiveRunway asks the ATIS
 * broadcasts first and turns to the wind only if they yield nothing; null means that neither gave
 * an answer. runwayEndUse then turns that result into a lookup. Ends are named by their runwayKey
 * throughout, so a lookup must use the same key.
 */
import { atisRunwaysInUse, type RunwaysInUse } from '@app/map/online/atis/runwaysInUse';
import type { OnlineStation } from '@app/stores/onlineRecords';
import { windFavouredRunway } from '@app/weather/windFavouredRunway';
import type { AirportRunway } from '@common/airports/airportData';
import { isSoft } from '@common/airports/surfaces';
import { headingDelta } from '@common/geo/angles';
import { runwayEndPair } from '@common/nav/readRunwayEnds';
import { runwayKey } from '@common/nav/runwayKey';
import type { IWind } from 'metar-taf-parser';

type RunwayEnds = Pick<AirportRunway, 'ends' | 'surface_type'>;

/** The runway ends in use, by their keys: controllers have named them, or the wind suggests one. */
export type ActiveRunway =
  | ({ source: 'atis'; ends: string[] } & Omit<RunwaysInUse, 'all'>)
  | { source: 'wind'; ends: [string]; deltaDeg: number };

/** What a runway end is in use for; "any" where arrivals and departures share their runways. */
export type RunwayEndUse = 'any' | 'arrival' | 'departure' | 'both';

interface Conditions {
  runways: readonly RunwayEnds[];
  stations: readonly OnlineStation[];
  wind: IWind | undefined;
}

export function findActiveRunway({ runways, stations, wind }: Conditions): ActiveRunway | null {
  const keys = new Set(runways.flatMap(({ ends }) => ends.map(({ name }) => runwayKey(name))));
  // Only runways that the airport has are accepted, compared by key on both sides so that a
  // different spelling still matches.
  const inUse = atisRunwaysInUse(stations, (runway) => keys.has(runwayKey(runway)));
  if (inUse) {
    const { all, arrivals, departures, ...rest } = inUse;
    // Two names can share one key, so duplicates are dropped after the conversion; the order of
    // first mention stays.
    const keysOf = (names: string[]) => [...new Set(names.map(runwayKey))];
    return {
      source: 'atis',
      ...rest,
      ends: keysOf(all),
      arrivals: keysOf(arrivals),
      departures: keysOf(departures),
    };
  }
  const ends = runways.flatMap(({ ends, surface_type }) =>
    runwayEndPair(...ends, { elevationFt: null, isSoft: isSoft(surface_type) }),
  );
  const favoured = windFavouredRunway(ends, wind);
  // Compared with undefined because 0 is a valid direction.
  if (!favoured || wind?.degrees === undefined) return null;
  // The sign is dropped: wind 20 degrees to the left or to the right of the runway both give 20.
  const deltaDeg = Math.round(Math.abs(headingDelta(favoured.headingDeg, wind.degrees)));
  return { source: 'wind', ends: [runwayKey(favoured.name)], deltaDeg };
}

/** By runway key; ends that are not in use are missing. */
export function runwayEndUse(active: ActiveRunway | null): ReadonlyMap<string, RunwayEndUse> {
  if (!active) return new Map();
  const purposeOf = (end: string): RunwayEndUse => {
    if (active.source === 'wind' || !active.split) return 'any';
    // Every end of a split result is expected in at least one of the two lists, so one that isn't
    // for departures counts as arrival without a look at the arrivals.
    if (!active.departures.includes(end)) return 'arrival';
    return active.arrivals.includes(end) ? 'both' : 'departure';
  };
  return new Map(active.ends.map((end) => [end, purposeOf(end)]));
}
