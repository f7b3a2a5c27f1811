/*
 * Measures each opening of the plan builder and sends one analytics event when it ends. Opening
 * puts a fresh visit into a ref, and the returned callback merges into it what the pilot does.
 * Closing, unmounting and the hiding of the page all lead to the same report, which empties the
 * ref before it sends, so whichever comes second finds nothing. Airports and route text leave here
 * only as flags, a count and a kind of route.
 */
import { timeOpenBucket } from '@app/analytics/timeOpenBucket';
import { trackEvent } from '@app/analytics/trackEvent';
import { useFeatureOpened } from '@app/analytics/useFeatureOpened';
import { usePageHide } from '@app/analytics/usePageHide';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useCallback, useEffect, useRef } from 'react';
import { classForCategory } from './performance/performanceProfile';
import type { PlanBuilderState } from './planBuilderState';
import { natTrackFromRoute } from './route/natTracks';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** One opening of the builder, until it closes. */
export interface BuilderVisit {
  /** On the clock of `performance.now()`. */
  openedAt: number;
  /** How the route came about. */
  route: 'restored' | 'typed' | 'auto' | null;
  /** An arrival picked among the random destinations. */
  randomArrival: string | null;
  saved: boolean;
  startSet: boolean;
}

/** Notes what the pilot did while the builder is open. */
export type MarkVisit = (changes: Partial<BuilderVisit>) => void;

type BuilderClosed = AnalyticsEventProperties<'flight_plan_closed'>;

/** Reports how the builder is used, and nothing of the plan itself. */
export function useBuilderVisitTracking(isOpen: boolean): MarkVisit {
  // A ref, so that a mark causes no render and the cleanup still sees the latest marks.
  const visit = useRef<BuilderVisit | null>(null);
  useFeatureOpened('flight_plan_builder', isOpen);

  // Has to keep its identity, because the effect below depends on it: a new function would run the
  // cleanup and end the visit with the builder still open.
  const report = useCallback(() => {
    const ended = visit.current;
    visit.current = null;
    if (!ended) return;
    // Read at closing, so the event describes the plan as the pilot leaves it.
    const plan = usePlanBuilderStore.getState();
    const aircraftClass =
      plan.aircraftClass ??
      classForCategory(useXPlaneStateStore.getState().state?.aircraftCategory);
    trackEvent(
      'flight_plan_closed',
      builderCloseEventProps(plan, ended, aircraftClass, performance.now()),
    );
  }, []);

  // Text that is there at opening counts as restored. Otherwise the origin stays null until a mark
  // sets it.
  useEffect(() => {
    if (!isOpen) return;
    const hasRoute = usePlanBuilderStore.getState().routeText.trim() !== '';
    visit.current = {
      openedAt: performance.now(),
      route: hasRoute ? 'restored' : null,
      randomArrival: null,
      saved: false,
      startSet: false,
    };
    return report;
  }, [isOpen, report]);
  usePageHide(report);

  return useCallback((changes) => {
    // Without an open visit the mark is dropped and can't leak into the next one.
    if (visit.current) visit.current = { ...visit.current, ...changes };
  }, []);
}

export function builderCloseEventProps(
  plan: Pick<PlanBuilderState, 'departure' | 'arrival' | 'alternate' | 'routeText'>,
  visit: BuilderVisit,
  aircraftClass: AircraftClass,
  nowMs: number,
): BuilderClosed {
  const { departure, arrival, alternate } = plan;
  // A departure with a SID and an arrival with a STAR but no approach count as 2 procedures. A
  // random pick counts only while it is still the arrival at closing.
  return {
    has_departure: departure !== null,
    has_arrival: arrival !== null,
    route: routeOrigin(plan, visit),
    procedures: [departure?.sid, arrival?.star, arrival?.approach].filter(Boolean).length,
    alternate: alternate !== null,
    aircraft_class: aircraftClass,
    arrival_from_random: visit.randomArrival !== null && visit.randomArrival === arrival?.icao,
    saved: visit.saved,
    start_set: visit.startSet,
    time_open: timeOpenBucket(nowMs - visit.openedAt),
  };
}

/**
 * The order decides: text without both ends is still `none`, and a track wins over any mark. A
 * route that nobody marked counts as typed.
 */
function routeOrigin(
  { departure, arrival, routeText }: Pick<PlanBuilderState, 'departure' | 'arrival' | 'routeText'>,
  visit: BuilderVisit,
): BuilderClosed['route'] {
  if (!departure || !arrival) return 'none';
  if (routeText.trim() === '') return 'direct';
  return natTrackFromRoute(routeText) ? 'track' : (visit.route ?? 'typed');
}
