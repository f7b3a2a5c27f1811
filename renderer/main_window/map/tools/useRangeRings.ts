import type { MapRef } from '@app/map/mapRef';
import type { NavDataLocation } from '@app/queries/useSelectedAirportNavData';

interface RangeRingsInput {
  mapRef: MapRef;
  navDataLocation: NavDataLocation | null;
}

/** Draws how far aircraft of each class fly in the chosen time. */
export function useRangeRings(_input: RangeRingsInput): void {
  // Draws nothing yet.
}
