import { useAppStore } from '../useAppStore';

/** Of the place where the next flight starts. The weather stands above sea level, and so on it. */
export function fieldElevationFt({ startPosition, selectedAirportData } = useAppStore.getState()) {
  return startPosition?.elevationFt ?? selectedAirportData?.elevation ?? 0;
}

export const useFieldElevationFt = (): number => useAppStore(fieldElevationFt);
