import geomagnetism from 'geomagnetism';

/** Beyond its five years a model still serves better than none. */
const OPTIONS = { allowOutOfBoundsModel: true };

/** Degrees between true and magnetic north at sea level, east positive. */
export function magneticVariation(latitude: number, longitude: number, date = new Date()): number {
  return geomagnetism.model(date, OPTIONS).point([latitude, longitude]).decl;
}
