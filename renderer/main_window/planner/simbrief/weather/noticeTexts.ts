/*
 * Writes the times of a briefing's notices and finds those about runways. A time that can't be
 * read becomes MISSING. Subject and text are searched together, so "Rwy 07L closed" counts even
 * without a subject.
 */
import { knownLocale } from '@app/locales/knownLocale';
import type { SimbriefNotam } from '@common/plan/simbriefOfp';
import { formatZulu, MISSING, type OfpValue, parseOfpTime } from '../ofpValues';

export function formatOfpZulu(value: OfpValue): string {
  const time = parseOfpTime(value);
  return time ? formatZulu(time) : MISSING;
}

/** As "Mar 5". */
export function formatOfpShortDate(value: OfpValue): string {
  const time = parseOfpTime(value);
  return time?.toLocaleDateString(knownLocale(), { month: 'short', day: 'numeric' }) ?? MISSING;
}

/** Whether a notice is about a runway, which matters before all others. */
export const isRunwayNotam = ({ notam_qcode_subject, notam_text }: SimbriefNotam): boolean =>
  /rwy|runway/i.test(`${notam_qcode_subject ?? ''} ${notam_text ?? ''}`);
