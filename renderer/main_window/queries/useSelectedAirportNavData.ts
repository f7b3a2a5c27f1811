import { useAppStore } from '@app/stores/useAppStore';
import type { AirportData } from '@common/airports/airportData';
import { type Position, toPosition } from '@common/geo/position';
import { useNavData } from './useNavData';

/** The navigation data within 50 nm of the selected airport, and the point they lie around. */
export function useSelectedAirportNavData() {
  const location = airportDatum(useAppStore((state) => state.selectedAirportData));
  const query = useNavData(location?.latitude ?? null, location?.longitude ?? null);
  return { ...query, location };
}

export function useNavDataCounts() {
  const { data } = useSelectedAirportNavData();
  return {
    navaids: data ? data.vors.length + data.ndbs.length + data.dmes.length : 0,
    ils: data?.ils.length ?? 0,
    airspaces: data?.airspaces.length ?? 0,
  };
}

type Datum = Pick<AirportData, 'metadata' | 'runways'> & Partial<Pick<AirportData, 'waterRunways'>>;

/** The airport's own reference point, else the first end of its first runway. */
export function airportDatum(airport: Datum | null): Position | null {
  if (!airport) return null;
  const latitude = Number.parseFloat(airport.metadata.datum_lat ?? '');
  const longitude = Number.parseFloat(airport.metadata.datum_lon ?? '');
  if (Number.isFinite(latitude) && Number.isFinite(longitude)) return { latitude, longitude };
  const end = airport.runways[0]?.ends[0] ?? airport.waterRunways?.[0]?.ends[0];
  return toPosition(end);
}
