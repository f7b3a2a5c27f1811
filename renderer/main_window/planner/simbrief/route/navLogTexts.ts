import { formatGrouped } from '@app/units/formatNumber';
import type { WeightUnit } from '@common/settings/units';
import { formatZulu, MISSING, type OfpValue, parseOfpDuration } from '../ofpValues';

/** When a fix is reached: by the clock once the time of take-off is planned, else since then. */
export function formatNavLogTime(timeTotal: OfpValue, takeoff: Date | null): string {
  const seconds = parseOfpDuration(timeTotal);
  if (seconds === null) return MISSING;
  if (takeoff) return formatZulu(new Date(takeoff.getTime() + seconds * 1000));
  const minutes = Math.trunc(seconds / 60);
  return `${Math.trunc(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}

/** In thousands of the pilot's unit, as "8.5k" or "45t". */
export function formatNavLogFuel(weight: number | null, unit: WeightUnit): string {
  if (weight === null) return MISSING;
  const thousands = weight / 1000;
  return `${formatGrouped(thousands, thousands < 10 ? 1 : 0)}${unit === 'kg' ? 't' : 'k'}`;
}
