import { localClock } from '@app/time/localClock';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { getTimes } from 'suncalc';

/** Sunrise and sunset of one day in hours of its local clock; a late sunset is past 24. */
export interface SunDay {
  sunrise: number;
  sunset: number;
  /** Of a day on which the sun stays up or down. */
  polar?: 'day' | 'night';
}

/** Where nobody has said yet from where the flight goes. */
export const USUAL_DAY: SunDay = { sunrise: 6, sunset: 18 };
const POLAR_DAY: SunDay = { sunrise: 0, sunset: 24, polar: 'day' };
const POLAR_NIGHT: SunDay = { sunrise: 12, sunset: 12, polar: 'night' };

export function sunDayAt({ latitude, longitude }: Position, timeMs: number, zone: string): SunDay {
  const times = getTimes(new Date(timeMs), latitude, longitude);
  if (times.alwaysDown) return POLAR_NIGHT;
  if (times.alwaysUp) return POLAR_DAY;
  const hoursOf = (time: Date | null, absent: number) =>
    time ? localClock(time.getTime(), zone).hours : absent;
  const sunrise = hoursOf(times.sunrise, 0);
  const sunset = hoursOf(times.sunset, 24);
  return { sunrise, sunset: sunset < sunrise ? sunset + 24 : sunset };
}

export function isDaylight({ sunrise, sunset, polar }: SunDay, hour: number): boolean {
  if (polar) return polar === 'day';
  return (sunrise <= hour && hour <= sunset) || hour + 24 <= sunset;
}

/** What comes next, and in how many minutes; null where nothing does today. */
export function nextSunEvent(day: SunDay, hour: number) {
  if (day.polar) return null;
  const isDay = isDaylight(day, hour);
  const at = isDay ? day.sunset : day.sunrise;
  const minutes = Math.round(((at - hour + 24) % 24) * 60);
  return {
    event: isDay ? 'sunset' : 'sunrise',
    h: Math.floor(minutes / 60),
    m: minutes % 60,
  } as const;
}

export function smoothstep(value: number, from: number, to: number): number {
  const share = clamp((value - from) / (to - from), 0, 1);
  return share * share * (3 - 2 * share);
}

/** How much of the day's light there is, and how much of the gold at its ends. Both from 0 to 1. */
export function daylight({ sunrise, sunset, polar }: SunDay, hour: number) {
  if (polar) return { day: polar === 'day' ? 1 : 0, golden: 0 };
  // A late evening goes on after midnight.
  const evening = hour + 24 < sunset + 1.5 ? hour + 24 : hour;
  return {
    day:
      smoothstep(evening, sunrise - 1, sunrise + 1) *
      (1 - smoothstep(evening, sunset - 1, sunset + 1)),
    golden: Math.max(0, 1 - Math.abs(hour - sunrise) / 1.5, 1 - Math.abs(evening - sunset) / 1.5),
  };
}

/** How well the stars are seen, from 0 to 1. */
export function starlight(day: SunDay, hour: number): number {
  if (isDaylight(day, hour)) return 0;
  if (hour >= 20 || hour <= 4) return 1;
  if (day.polar) return 0;
  const sinceDark = hour > day.sunset ? hour - day.sunset : day.sunrise - hour;
  return clamp(sinceDark / 1.5, 0, 1);
}
