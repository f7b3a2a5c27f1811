/*
 * Runs the route searches of the open planner. Two effects watch an automatic route and search
 * again when its level or the pilot's own procedures change; a route that isn't automatic is left
 * alone. The two handlers serve the pilot's direct wishes, and a third effect passes track
 * requests from the store to the same handler as a pick.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { NatTrackFeed } from '@common/plan/natTracks';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { isEastboundRoute } from '../cruiseLevels';
import type { RouteJoins } from '../planBuilderState';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { natTrackFromRoute, natTrackLevelChoice, trackAllowsLevel } from './natTracks';
import { ownJoinIds } from './ownJoinIds';
import { isAutoRouted } from './routeTokens';

interface RouteSearchesInput {
  isOpen: boolean;
  joins: RouteJoins;
  natFeed: NatTrackFeed | undefined;
  markVisit: MarkVisit;
  reroute: (track?: string) => void;
}

export interface RouteSearches {
  handleAutoRoute: () => Promise<void>;
  /** Without a track the router chooses. */
  handlePickTrack: (track?: string) => Promise<void>;
}

/**
 * Finds routes when the pilot asks for one, picks a track, or changes the level or the procedures of
 * an automatic one.
 */
export function useRouteSearches({
  isOpen,
  joins,
  natFeed,
  markVisit,
  reroute,
}: RouteSearchesInput): RouteSearches {
  const { t } = useTranslation();
  const plan = usePlanBuilderStore();
  const { departure, arrival, cruiseAltitudeFt, suggestedLevel, trackRequest } = plan;

  const levelBefore = useRef(cruiseAltitudeFt);
  const followLevel = useEffectEvent(() => {
    const before = levelBefore.current;
    // Remembered before any of the returns below, so that the next change is compared with the
    // latest level. From 35000 to null to 37000, neither step starts a search here.
    levelBefore.current = cruiseAltitudeFt;
    // A level that was fitted to the finished route must not start a search, or its result could
    // be fitted and searched for again.
    if (suggestedLevel?.isFitted && suggestedLevel.ft === cruiseAltitudeFt) return;
    if (before === null || cruiseAltitudeFt === null || before === cruiseAltitudeFt) return;
    if (isOpen && !plan.autoRouting && isAutoRouted(plan)) {
      // The track that the route names is kept, so a new level doesn't move the flight to another
      // one.
      reroute(natTrackFromRoute(plan.routeText) ?? undefined);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a level is compared with the one before
  useEffect(followLevel, [cruiseAltitudeFt]);

  const showNoRoute = () =>
    showErrorToast(
      'flight_plan',
      { action: 'auto_route', cause: 'no_route' },
      t('planBuilder.autoRouteFailed'),
    );

  const joinIds = ownJoinIds(plan);
  const followProcedures = useEffectEvent(async () => {
    const isAtRest = isOpen && plan.status === 'ready' && !plan.autoRouting;
    if (!isAtRest || !isAutoRouted(plan)) return;
    const passed = plan.result?.plan.waypoints.map(({ id }) => id) ?? [];
    const met = new Set([...passed, ...plan.autoRoutedJoinIds]);
    // A fix needs no search if the route passes it or `autoRoutedJoinIds` holds it; the latter
    // prevents repeated searches for a fix that the route doesn't pass. Without any fixes of the
    // pilot's own, this returns as well.
    if (joinIds.every((id) => met.has(id))) return;
    markVisit({ route: 'auto' });
    const track = natTrackFromRoute(plan.routeText) ?? undefined;
    // Only false brings the error; null stays silent.
    if ((await plan.autoRoute(joins, track)) === false) showNoRoute();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: also what was chosen during a search counts
  useEffect(() => void followProcedures(), [joinIds.join(), plan.status, plan.autoRouting]);

  const handleAutoRoute = async () => {
    const success = await plan.autoRoute(joins);
    // Null means no outcome to report: no event, no mark and no error.
    if (success === null) return;
    trackEvent('flight_plan_auto_routed', { success });
    if (success) markVisit({ route: 'auto' });
    else showNoRoute();
  };

  const handlePickTrack = async (name?: string) => {
    const track = natFeed?.messages
      .flatMap(({ tracks }) => tracks)
      .find((one) => one.name === name);
    // A name that the feed doesn't know, or none at all, leaves the level as it is, and the search
    // still runs.
    const isLevelOff =
      track && cruiseAltitudeFt !== null && !trackAllowsLevel(track, cruiseAltitudeFt);
    if (isLevelOff && departure && arrival) {
      const eastbound = isEastboundRoute(departure, arrival);
      // The level is settled before the search starts. If the track has 340 and 350 and the plan
      // is at 35000 ft, this step is skipped.
      plan.setCruiseAltitude(natTrackLevelChoice(cruiseAltitudeFt, [track], eastbound));
    }
    if ((await plan.autoRoute(joins, name)) === false) showNoRoute();
  };

  const takeTrackRequest = useEffectEvent(() => {
    if (!trackRequest) return;
    // Cleared before the search, which takes a while, so that the request doesn't remain in the
    // store to be taken again. The track is still read from this render's value.
    plan.clearTrackRequest();
    void handlePickTrack(trackRequest.track);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request is taken once
  useEffect(takeTrackRequest, [trackRequest]);

  return { handleAutoRoute, handlePickTrack };
}
