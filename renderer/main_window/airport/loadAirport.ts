/*
 * Fetches the raw data of an airport and parses it. Parse errors are logged rather than thrown,
 * and whatever could be read is still returned.
 */
import type { RawAirportData } from '@common/airports/airport';
import type { AirportData } from '@common/airports/airportData';
import type { LonLat } from '@common/geo/position';
import { parseAirport } from './model/airportParser';

/** Answers null when the airport is not known. */
export async function loadAirport(icao: string, position: LonLat): Promise<AirportData | null> {
  const raw = await airportAPI.getAirportData(icao);
  return raw && readAirport(icao, position, raw);
}

export function readAirport(icao: string, position: LonLat, raw: RawAirportData): AirportData {
  const { data, errors, stats } = parseAirport(raw.data);
  if (errors.length > 0) {
    appAPI.log.warn(`AirportParser ${icao}: ${errors.length} errors, ${stats.skipped} skipped`);
  }
  const [longitude, latitude] = position;
  // The order matters: the caller's position comes after the spread and so replaces any that the
  // parser found.
  return { ...data, longitude, latitude, sourceFile: raw.sourceFile };
}
