import type { AirportMetadata } from '@common/airports/airportData';

/** City, state and country; null when neither city nor country is known. */
export function placeOf({ city, state, country }: AirportMetadata): string | null {
  if (!city && !country) return null;
  // Some countries are written with their code, such as "USA United States".
  const countryName = country?.replace(/^[A-Z]{3} /, '');
  return [city, state, countryName].filter(Boolean).join(', ');
}
