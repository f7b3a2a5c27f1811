import type { SceneryPack } from './sceneryPack';

/** The pack that X-Plane shows an airport from. */
export interface PackWinner {
  /** Null when every pack that has the airport is disabled. */
  winner: string | null;
  /** How many packs have the airport. */
  count: number;
}

/**
 * X-Plane takes the highest pack of its list that is enabled. Null when no pack has the airport;
 * X-Plane's own airports don't count.
 */
export function packForAirport(packs: readonly SceneryPack[], icao: string): PackWinner | null {
  const code = icao.toUpperCase();
  const carriers = packs.filter(
    ({ isGlobalAirports, classification }) =>
      !isGlobalAirports && classification.airportIcaos?.includes(code),
  );
  if (carriers.length === 0) return null;
  const winner = carriers.find(({ enabled }) => enabled);
  return { winner: winner?.folderName ?? null, count: carriers.length };
}
