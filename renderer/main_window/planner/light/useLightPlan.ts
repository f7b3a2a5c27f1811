/*
 * Derives everything the light section shows from the flight, the takeoff time and the place
 * looked at. The route is sampled once and the samples serve both the search for slots and the
 * bands of the strip. As a side effect the map's sun is set to the moment of interest for as long
 * as the calling component is mounted.
 */
import { useSolarClockStore } from '@app/map/sky/useSolarClockStore';
import { localClock, localDate, timeZoneOf } from '@app/time/localClock';
import { useCurrentMinute } from '@app/time/useCurrentMinute';
import { useEffect, useMemo } from 'react';
import type { LightSectionProps } from './LightSection';
import { type LightBand, lightBandOf, lightPhaseAt, lightPhaseOf } from './lightPhase';
import { LIGHT_GOALS, type LightGoal, nextLightSlot } from './nextLightSlot';
import { routePointAt, sampleRoute, sunAltitudeOnTheWay } from './routeLight';

const MINUTE_MS = 60_000;

interface LightEnd {
  icao: string;
  /** Local hours and minutes. */
  time: string;
  band: LightBand;
}

/** The light of a flight that takes off at the time given, and when others would meet each goal. */
export function useLightPlan(
  { departure, arrival, routePoints, enRouteMinutes }: LightSectionProps,
  takeoffMs: number,
  /** Of the way, to the place that is looked at. */
  scrubbed: number | null,
) {
  const nowMs = useCurrentMinute();
  const departureZone = useMemo(() => timeZoneOf(departure), [departure]);
  const arrivalZone = useMemo(() => timeZoneOf(arrival), [arrival]);
  const samples = useMemo(() => sampleRoute(routePoints), [routePoints]);
  const enRouteMs = enRouteMinutes * MINUTE_MS;
  const landingMs = takeoffMs + enRouteMs;

  // The takeoff is left out of the dependencies on purpose of cost: a search may try 289 takeoffs
  // per goal, five minutes apart over a day, and need not run again when only the takeoff changes.
  const slots = useMemo(() => {
    const slotOf = (goal: LightGoal) => nextLightSlot(goal, { samples, enRouteMs }, nowMs);
    return new Map(LIGHT_GOALS.map((goal) => [goal, slotOf(goal)]));
  }, [samples, enRouteMs, nowMs]);
  // When two goals share a slot, the one that stands first in LIGHT_GOALS is shown.
  const goal = LIGHT_GOALS.find((candidate) => slots.get(candidate) === takeoffMs) ?? null;

  const bands = useMemo(
    () =>
      samples.map((_, index) =>
        lightBandOf(lightPhaseOf(sunAltitudeOnTheWay(samples, index, takeoffMs, enRouteMs))),
      ),
    [samples, takeoffMs, enRouteMs],
  );

  // A fraction of 0.5 on a flight of 60 minutes is half an hour after takeoff.
  const scrubMs = scrubbed === null ? null : takeoffMs + scrubbed * enRouteMs;
  const isForLanding = goal === 'dawnArrival' || goal === 'duskArrival';
  // The place looked at comes first; without one, a goal about the arrival shows the sun at
  // landing, and anything else the sun at takeoff.
  usePreviewOnMap(scrubMs ?? (isForLanding ? landingMs : takeoffMs));

  const endAt = (timeMs: number, end: LightSectionProps['departure'], zone: string): LightEnd => ({
    icao: end.icao,
    time: localClock(timeMs, zone).time,
    band: lightBandOf(lightPhaseAt(timeMs, end)),
  });
  return {
    nowMs,
    departureZone,
    isTomorrow:
      takeoffMs > nowMs && localDate(takeoffMs, departureZone) !== localDate(nowMs, departureZone),
    takeoff: endAt(takeoffMs, departure, departureZone),
    landing: endAt(landingMs, arrival, arrivalZone),
    bands,
    goal,
    slots,
    scrub:
      scrubbed === null || scrubMs === null
        ? null
        : {
            time: localClock(scrubMs, 'UTC').time,
            band: lightBandOf(lightPhaseAt(scrubMs, routePointAt(routePoints, scrubbed))),
          },
  };
}

/** The map's sun shows the time until the caller goes. */
function usePreviewOnMap(timeMs: number): void {
  useEffect(() => useSolarClockStore.getState().setPreview(timeMs), [timeMs]);
  // Kept apart from the effect above, so that the preview is cleared on unmount only. As a cleanup
  // of that one it would also run between two times and drop the preview for a moment.
  useEffect(() => () => useSolarClockStore.getState().setPreview(null), []);
}
