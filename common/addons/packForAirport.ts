import type { SceneryPack } from './sceneryPack';

/** The pack that X-Plane shows an airport from. */
export interface PackWinner {
  /** Null when every pack that has the airport is disabled. */
  winner: string | null;
  /** How many packs have the airport. */
  count: number;
}

/** Of packs with the same airport, in the order of X-Plane's list, it takes the first that is enabled. */
export const winnerAmong = (
  carriers: readonly Pick<SceneryPack, 'folderName' | 'enabled'>[],
): string | null => carriers.find(({ enabled }) => enabled)?.folderName ?? null;

/** Null when no pack has the airport; X-Plane's own airports don't count. */
export function packForAirport(packs: readonly SceneryPack[], icao: string): PackWinner | null {
  const code = icao.toUpperCase();
  const carriers = packs.filter(
    ({ isGlobalAirports, classification }) =>
      !isGlobalAirports && classification.airportIcaos?.includes(code),
  );
  if (carriers.length === 0) return null;
  return { winner: winnerAmong(carriers), count: carriers.length };
}
