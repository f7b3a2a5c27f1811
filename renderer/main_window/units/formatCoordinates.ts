/*
 * Writes a latitude and longitude as text, either in the picked format with translated hemisphere
 * letters or in a fixed-width form with plain N, S, E and W. The forms with minutes round to a
 * whole count of their smallest unit and only then split it, so minutes and seconds never show as
 * 60.
 */
import type { CoordinateFormat } from '@common/settings/units';
import type { TFunction } from 'i18next';

/** One coordinate without its sign. Rounding comes first, so that 59.99' becomes the next degree. */
const FORMATS: Record<CoordinateFormat, (degrees: number, hemisphere: string) => string> = {
  decimal: (degrees, hemisphere) => `${degrees.toFixed(4)}°${hemisphere}`,
  dms: (degrees, hemisphere) => {
    // 47.4502° is 170820.72 seconds, rounded to 170821. That is 2847 minutes and 1 second, written
    // as 47°27'1".
    const seconds = Math.round(degrees * 3600);
    const minutes = Math.floor(seconds / 60);
    return `${hemisphere}${Math.floor(minutes / 60)}°${minutes % 60}'${seconds % 60}"`;
  },
  dm: (degrees, hemisphere) => {
    const hundredths = Math.round(degrees * 6000);
    const minutes = ((hundredths % 6000) / 100).toFixed(2);
    return `${hemisphere}${Math.floor(hundredths / 6000)}°${minutes}'`;
  },
};

export function formatLatLon(
  latitude: number,
  longitude: number,
  format: CoordinateFormat,
  t: TFunction,
): string {
  const northSouth = latitude >= 0 ? t('directions.n') : t('directions.s');
  const eastWest = longitude >= 0 ? t('directions.e') : t('directions.w');
  const formatOne = FORMATS[format];
  return `${formatOne(Math.abs(latitude), northSouth)} ${formatOne(Math.abs(longitude), eastWest)}`;
}

/** The form of fixed width that flight computers take, as N47°27.1' E008°33.0'. */
export function formatLatLonDm(latitude: number, longitude: number): string {
  return `${formatFixedWidth(latitude, 'NS', 2)} ${formatFixedWidth(longitude, 'EW', 3)}`;
}

function formatFixedWidth(coordinate: number, hemispheres: string, degreeDigits: number): string {
  const tenths = Math.round(Math.abs(coordinate) * 600);
  // A value that rounds to zero gets the first letter: -0.0005° is 0.3 tenths of a minute, so it
  // is north, not south.
  const hemisphere = hemispheres.charAt(coordinate < 0 && tenths > 0 ? 1 : 0);
  const degrees = String(Math.floor(tenths / 600)).padStart(degreeDigits, '0');
  const minutes = ((tenths % 600) / 10).toFixed(1).padStart(4, '0');
  return `${hemisphere}${degrees}°${minutes}'`;
}
