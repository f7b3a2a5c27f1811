import type { OnlinePilot } from '@app/stores/onlineRecords';
import type { AirportSummary } from '@common/airports/airport';
import { oncePerObject } from '@common/collections/oncePerObject';
import { normalizeDegrees } from '@common/geo/angles';

/** How many pilots have filed a plan from and to an airport. */
export interface TrafficCounts {
  departures: number;
  arrivals: number;
}

export interface Bounds {
  north: number;
  south: number;
  east: number;
  west: number;
}

const NO_TRAFFIC: TrafficCounts = { departures: 0, arrivals: 0 };

/** By ICAO code; airports that nobody has filed are left out. */
export const trafficCountsByIcao = oncePerObject(
  (pilots: readonly OnlinePilot[]): ReadonlyMap<string, TrafficCounts> => {
    const counts = new Map<string, TrafficCounts>();
    const count = (icao: string | null | undefined, way: keyof TrafficCounts) => {
      if (!icao) return;
      const airport = counts.get(icao) ?? { ...NO_TRAFFIC };
      airport[way]++;
      counts.set(icao, airport);
    };
    for (const { flightPlan } of pilots) {
      count(flightPlan?.departure, 'departures');
      count(flightPlan?.arrival, 'arrivals');
    }
    return counts;
  },
);

/** Pilots file the official code, where the simulator has another one. */
export const trafficOfAirport = (
  counts: ReadonlyMap<string, TrafficCounts>,
  { icao, icaoCode }: Pick<AirportSummary, 'icao' | 'icaoCode'>,
): TrafficCounts | undefined => counts.get((icaoCode ?? icao).toUpperCase());

export function countAirportTraffic(pilots: readonly OnlinePilot[], icao: string): TrafficCounts {
  return trafficCountsByIcao(pilots).get(icao.toUpperCase()) ?? NO_TRAFFIC;
}

/** The bounds may reach over the date line, and then lie beyond ±180. */
export function pilotsInBounds(
  pilots: readonly OnlinePilot[],
  { north, south, east, west }: Bounds,
): OnlinePilot[] {
  return pilots.filter(
    ({ latitude, longitude }) =>
      latitude >= south && latitude <= north && normalizeDegrees(longitude - west) <= east - west,
  );
}
