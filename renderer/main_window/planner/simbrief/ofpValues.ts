import { formatDurationShort } from '@app/units/formatTime';
import type { Position } from '@common/geo/position';
import { flightLevelFigures } from '@common/nav/flightLevel';
import type { SimbriefAirport, SimbriefOfp } from '@common/plan/simbriefOfp';
import type { TFunction } from 'i18next';

/** SimBrief writes numbers as texts, and leaves out what it doesn't know. */
export type OfpValue = string | number | null | undefined;

export const MISSING = '—';

const DURATION = /^(-?)(\d+):(\d{1,2})(?::(\d{1,2}))?$/;

/** NaN for what is no number, as below. */
export const ofpNumber = (value: OfpValue): number => Number.parseFloat(String(value ?? ''));
export const ofpInteger = (value: OfpValue): number => Number.parseInt(String(value ?? ''), 10);

/** A value as it was sent, in the words of `write`; a dash where it is missing. */
export function writeOfpValue(value: OfpValue, write = (text: string) => text): string {
  const text = String(value ?? '').trim();
  return text === '' ? MISSING : write(text);
}

/** A number through one of the formatters. */
export function formatOfpNumber(value: OfpValue, format: (value: number) => string): string {
  const number = ofpNumber(value);
  return Number.isFinite(number) ? format(number) : MISSING;
}

interface OfpPlace {
  pos_lat?: string;
  pos_long?: string;
}

export const ofpPosition = ({ pos_lat, pos_long }: OfpPlace): Position => ({
  latitude: ofpNumber(pos_lat),
  longitude: ofpNumber(pos_long),
});

/** What has none can't be drawn. */
export function hasPosition(place: OfpPlace): boolean {
  const { latitude, longitude } = ofpPosition(place);
  return Number.isFinite(latitude) && Number.isFinite(longitude);
}

/** Seconds since 1970, or any text that is a date. */
export function parseOfpTime(value: OfpValue): Date | null {
  const text = String(value ?? '').trim();
  if (!text) return null;
  const time = new Date(/^\d+$/.test(text) ? Number(text) * 1000 : text);
  return Number.isNaN(time.getTime()) ? null : time;
}

/** The seconds of "7:05", "7:05:09" or a plain number of them. */
export function parseOfpDuration(value: OfpValue): number | null {
  const text = String(value ?? '').trim();
  if (!text) return null;
  const [, sign, hours, minutes, seconds = 0] = DURATION.exec(text) ?? [];
  if (hours === undefined) return Number.isFinite(Number(text)) ? Number(text) : null;
  const total = Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);
  return sign ? -total : total;
}

export function formatDurationHM(value: OfpValue): string {
  const seconds = parseOfpDuration(value);
  return seconds === null ? MISSING : formatDurationShort(seconds);
}

/** As "10:05Z". */
export const formatZulu = (time: Date): string => `${time.toISOString().slice(11, 16)}Z`;

export const firstAlternate = ({ alternate }: SimbriefOfp): SimbriefAirport | undefined =>
  alternate[0];

export const ofpCallsign = ({ general, atc }: SimbriefOfp): string =>
  writeOfpValue(
    general.icao_airline ? `${general.icao_airline}${general.flight_number ?? ''}` : atc.callsign,
  );

/** As "FL350". */
export const formatOfpLevel = (feet: OfpValue, t: TFunction): string =>
  formatOfpNumber(feet, (known) => flightLevel(flightLevelFigures(known), t));

/** Some transition levels come in feet, others as "60": a flight level has three figures. */
export const formatTransitionLevel = ({ trans_level }: SimbriefAirport, t: TFunction): string =>
  writeOfpValue(trans_level, (level) =>
    /^\d{4,}$/.test(level) ? formatOfpLevel(level, t) : flightLevel(level.padStart(3, '0'), t),
  );

const flightLevel = (value: string | number, t: TFunction): string =>
  t('simbriefDialog.performance.flightLevel', { value });

/** As "230°/14 kt". */
export const formatOfpWind = (direction: OfpValue, speedKt: OfpValue, t: TFunction): string =>
  writeOfpValue(direction, (dir) =>
    formatOfpNumber(speedKt, (speed) =>
      t('simbriefDialog.performance.windDirSpeed', { dir, speed: `${speed} ${t('units.kt')}` }),
    ),
  );
