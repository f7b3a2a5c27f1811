import { formatHeading3, threeDigits } from '@app/units/formatCourse';
import { formatGrouped } from '@app/units/formatNumber';
import { normalizeDegrees } from '@common/geo/angles';

/** What the strip writes for its values, and in their place while the simulator tells none. */

const HPA_PER_INHG = 33.8639;
const COM_KHZ = { min: 118_000, max: 137_000 };

type Reading = number | undefined;

const isKnown = (value: Reading): value is number => value !== undefined && !Number.isNaN(value);

export function formatStripNumber(value: Reading, decimals = 0): string {
  return isKnown(value) ? formatGrouped(value, decimals) : '---';
}

export const formatStripHeading = (degrees: Reading): string =>
  isKnown(degrees) ? formatHeading3(degrees) : '---';

/** In steps that can be read while they change; only a climb or a descent has a sign. */
export function formatStripVerticalSpeed(value: Reading, isMetric: boolean): string {
  if (!isKnown(value)) return '---';
  const rounded = isMetric ? Math.round(value * 10) / 10 : Math.round(value / 100) * 100;
  if (rounded === 0) return '0';
  const text = formatStripNumber(rounded, isMetric ? 1 : 0);
  return rounded > 0 ? `+${text}` : text;
}

export function formatComFrequency(khz: Reading): string {
  const isChannel = isKnown(khz) && khz >= COM_KHZ.min && khz <= COM_KHZ.max;
  return isChannel ? (khz / 1000).toFixed(3) : '---.---';
}

export const formatQnhHpa = (inHg: Reading): string =>
  isKnown(inHg) && inHg > 0 ? String(Math.round(inHg * HPA_PER_INHG)) : '----';

export const formatQnhInHg = (inHg: Reading): string =>
  isKnown(inHg) && inHg > 0 ? formatGrouped(inHg, 2) : '--.--';

export const formatMach = (mach: Reading): string =>
  isKnown(mach) ? mach.toFixed(2).replace(/^0/, '') : '---';

export function formatStripWind(degrees: Reading, speedKt: Reading): string {
  if (!isKnown(degrees) || !isKnown(speedKt)) return '---';
  const direction = Math.round(normalizeDegrees(degrees) / 10) * 10;
  return `${threeDigits(direction)}/${Math.round(speedKt)}`;
}

export const formatOat = (celsius: Reading): string => formatStripNumber(celsius);

/** What the autopilot is to reach, where it tells. */
export const formatStripTarget = (
  format: (value: number) => string,
  value: Reading,
): string | null => (isKnown(value) ? format(value) : null);
