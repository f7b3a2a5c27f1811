/*
 * Writes the parts of a parsed METAR as texts in a compact, a verbose or a bare style. `withUnit`
 * settles whether a unit follows and with what space. What a report leaves out becomes a dash,
 * except for the weather, which becomes an empty text. The choice of the cloud layer is left to
 * `decisiveLayer`, on which the ceiling in `./clouds` rests too.
 */
import { formatGrouped } from '@app/units/formatNumber';
import {
  AltimeterUnit,
  DistanceUnit,
  type IAltimeter,
  type IWeatherCondition,
  type IWind,
  ValueIndicator,
  type Visibility,
} from 'metar-taf-parser';
import { formatStatuteMiles } from '../statuteMiles';
import { decisiveLayer, isClearSky, type Sky } from './clouds';

/** Compact without either; `bare` leaves the unit out and wins over `verbose`. */
export interface MetarFormat {
  bare?: boolean;
  verbose?: boolean;
}

const MISSING = '—';
const SIGNS: Record<ValueIndicator, string> = {
  [ValueIndicator.LessThan]: '<',
  [ValueIndicator.GreaterThan]: '>',
};

/** Expects the wind in knots. */
export function formatMetarWind(wind: IWind | undefined, format: MetarFormat = {}): string {
  if (!wind) return MISSING;
  // Must come before the direction, or 00000KT would read "000°/0kt".
  if (wind.speed === 0) return 'CALM';
  const direction =
    wind.degrees === undefined ? 'VRB' : `${String(wind.degrees).padStart(3, '0')}°`;
  const speed = wind.gust ? `${wind.speed}G${wind.gust}` : `${wind.speed}`;
  const slash = format.verbose && !format.bare ? ' / ' : '/';
  return `${direction}${slash}${withUnit(speed, 'kt', format)}`;
}

export function formatVisibility(
  visibility: Visibility | undefined,
  cavok = false,
  format: MetarFormat = {},
): string {
  if (cavok) return 'CAVOK';
  if (!visibility) return MISSING;
  const { value, unit, indicator } = visibility;
  // A visibility without an indicator is exact and gets no sign.
  const sign = indicator ? SIGNS[indicator] : '';
  if (unit === DistanceUnit.StatuteMiles) {
    // From ten miles ">10" replaces the sign too, so P10SM doesn't get two.
    return withUnit(value >= 10 ? '>10' : sign + formatStatuteMiles(value), 'SM', format);
  }
  if (value < 1000) return withUnit(`${sign}${value}`, 'm', format);
  // Reports write 9999 for ten kilometres or more, so the limit is not 10,000.
  const kilometres = value >= 9999 ? '>10' : `${sign}${formatGrouped(value / 1000, 1)}`;
  return withUnit(kilometres, 'km', format);
}

/** The ceiling, else the lowest clouds. */
export function formatClouds(sky: Sky, { verbose }: MetarFormat = {}): string {
  if (isClearSky(sky)) return 'CLR';
  const { cover, height } = decisiveLayer(sky) ?? {};
  // Holds both for a sky without layers and for a layer whose height is unknown.
  if (height === undefined) return MISSING;
  if (verbose) return `${cover} ${formatGrouped(height)} ft`;
  // Back to hundreds of feet in three figures: 3,500 ft gives "035".
  return `${cover}${String(height / 100).padStart(3, '0')}`;
}

export function formatAltimeter(
  altimeter: IAltimeter | undefined,
  format: MetarFormat = {},
): string {
  if (!altimeter) return MISSING;
  if (altimeter.unit === AltimeterUnit.InHg) {
    // Two decimals keep the last zero: 29.9 reads "29.90".
    return withUnit(formatGrouped(altimeter.value, 2), format.verbose ? '"Hg' : '"', format);
  }
  return withUnit(`${altimeter.value}`, 'hPa', format);
}

/** As a report writes them, such as "-SHRA BR". */
export function formatWeatherConditions(
  conditions: readonly IWeatherCondition[],
  separator = ' ',
): string {
  // The codes of one condition are joined without a gap, "-", "SH" and "RA" to "-SHRA"; the
  // separator stands between conditions.
  return conditions
    .map(({ intensity = '', descriptive = '', phenomenons }) =>
      [intensity, descriptive, ...phenomenons].join(''),
    )
    .join(separator);
}

function withUnit(value: string, unit: string, { bare, verbose }: MetarFormat): string {
  if (bare) return value;
  return verbose ? `${value} ${unit}` : `${value}${unit}`;
}
