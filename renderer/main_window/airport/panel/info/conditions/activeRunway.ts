import { atisRunwaysInUse, type RunwaysInUse } from '@app/map/online/atis/runwaysInUse';
import type { OnlineStation } from '@app/stores/onlineRecords';
import type { AirportRunway } from '@common/airports/airportData';
import { headingDelta } from '@common/geo/angles';
import { initialBearingDeg } from '@common/geo/greatCircle';
import { runwayKey } from '@common/nav/runwayKey';
import type { IWind } from 'metar-taf-parser';

type RunwayEnds = Pick<AirportRunway, 'ends'>;

/** The runway ends in use, by their keys: controllers have named them, or the wind suggests one. */
export type ActiveRunway =
  | ({ source: 'atis'; ends: string[] } & Omit<RunwaysInUse, 'all'>)
  | { source: 'wind'; ends: [string]; deltaDeg: number };

/** What a runway end is in use for; "any" where arrivals and departures share their runways. */
export type RunwayEndUse = 'any' | 'arrival' | 'departure' | 'both';

interface Conditions {
  /** The longest first. */
  runways: readonly RunwayEnds[];
  stations: readonly OnlineStation[];
  wind: IWind | undefined;
}

export function findActiveRunway({ runways, stations, wind }: Conditions): ActiveRunway | null {
  const keys = new Set(runways.flatMap(({ ends }) => ends.map(({ name }) => runwayKey(name))));
  const inUse = atisRunwaysInUse(stations, (runway) => keys.has(runwayKey(runway)));
  if (inUse) {
    const { all, arrivals, departures, ...rest } = inUse;
    const keysOf = (names: string[]) => [...new Set(names.map(runwayKey))];
    return {
      source: 'atis',
      ...rest,
      ends: keysOf(all),
      arrivals: keysOf(arrivals),
      departures: keysOf(departures),
    };
  }
  if (wind?.degrees === undefined || wind.speed === 0) return null;
  const aligned = windAlignedRunwayEnd(runways, wind.degrees);
  return aligned && { source: 'wind', ends: [aligned.key], deltaDeg: aligned.deltaDeg };
}

/** Between parallel runways the wind makes no difference, whatever their exact headings. */
const PARALLEL_WITHIN_DEG = 5;

/** The end that leads most nearly into the wind; of parallel runways the first. */
export function windAlignedRunwayEnd(runways: readonly RunwayEnds[], windDeg: number) {
  const candidates = runways.flatMap(({ ends: [first, second] }) =>
    [[first, second] as const, [second, first] as const].map(([end, other]) => ({
      key: runwayKey(end.name),
      deltaDeg: Math.round(Math.abs(headingDelta(initialBearingDeg(end, other), windDeg))),
    })),
  );
  const smallest = Math.min(...candidates.map(({ deltaDeg }) => deltaDeg));
  return candidates.find(({ deltaDeg }) => deltaDeg <= smallest + PARALLEL_WITHIN_DEG) ?? null;
}

/** By runway key; ends that are not in use are missing. */
export function runwayEndUse(active: ActiveRunway | null): ReadonlyMap<string, RunwayEndUse> {
  if (!active) return new Map();
  const purposeOf = (end: string): RunwayEndUse => {
    if (active.source === 'wind' || !active.split) return 'any';
    if (!active.departures.includes(end)) return 'arrival';
    return active.arrivals.includes(end) ? 'both' : 'departure';
  };
  return new Map(active.ends.map((end) => [end, purposeOf(end)]));
}
