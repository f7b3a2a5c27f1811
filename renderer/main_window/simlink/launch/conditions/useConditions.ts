import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { type LocalClock, localClock, localDate, timeZoneOf } from '@app/time/localClock';
import { useCurrentMinute } from '@app/time/useCurrentMinute';
import type { Position } from '@common/geo/position';
import { useMemo } from 'react';
import { type SunDay, sunDayAt, USUAL_DAY } from './sunDay';

interface Conditions {
  /** The hour at which the flight starts. */
  hour: number;
  /** The clock at the place while the flight starts at the real time. */
  live: LocalClock | null;
  /** Today's at the place; empty without one. */
  date: string;
  day: SunDay;
}

/** When the next flight starts, and what light there is then. */
export function useConditions(place: Position | null): Conditions {
  const timeOfDay = useLaunchStore((state) => state.timeOfDay);
  const isLive = useLaunchStore((state) => state.useRealWorldTime) && place !== null;
  const now = useCurrentMinute(isLive);
  const { latitude, longitude } = place ?? {};

  const today = useMemo(() => {
    if (latitude === undefined || longitude === undefined) return null;
    const position = { latitude, longitude };
    const zone = timeZoneOf(position);
    const timeMs = Date.now();
    return { zone, date: localDate(timeMs, zone), day: sunDayAt(position, timeMs, zone) };
  }, [latitude, longitude]);

  const live = isLive && today ? localClock(now, today.zone) : null;
  return {
    hour: live?.hours ?? timeOfDay,
    live,
    date: today?.date ?? '',
    day: today?.day ?? USUAL_DAY,
  };
}
