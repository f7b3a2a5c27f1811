/*
 * Starts route searches from outside React, reading the plan from the store at the moment of the
 * call. Both orders go through `findRoute`, which counts the order as an edit before it searches.
 * An order for a track may first move the cruise level to one that the track has, then searches.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { queryClient } from '@app/queries/queryClient';
import { showErrorToast } from '@app/ui/showErrorToast';
import { t } from 'i18next';
import { isEastboundRoute } from '../cruiseLevels';
import { readPlanFacts } from '../decisions/readPlanFacts';
import { offeredJoins } from '../decisions/searchRules';
import { oceanicTracksQuery } from '../map/natTracks/useOceanicTracks';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { natTrackLevelChoice, trackAllowsLevel } from './natTracks';

/** What the pilot orders at once, whatever the planner would do by itself. */

/** Answers like `autoRoute`. Without a track the router chooses. */
export async function findRoute(track?: string): Promise<boolean | null> {
  const plan = usePlanBuilderStore.getState();
  const { departure, arrival } = plan;
  if (!departure || !arrival) return false;
  // Worked out from the plan as it stood before the edit is counted.
  const joins = offeredJoins({ ...plan, departure, arrival }, readPlanFacts(plan));
  // An order is the pilot's doing like an edit, and its route belongs on the map.
  plan.decide({ edits: plan.edits + 1 });
  return plan.autoRoute(joins, track);
}

export async function orderRoute(markVisit: MarkVisit): Promise<void> {
  const success = await findRoute();
  // Null is neither success nor failure, so it is not counted and shows no error.
  if (success === null) return;
  trackEvent('flight_plan_auto_routed', { success });
  if (success) markVisit({ route: 'auto' });
  else showNoRoute();
}

export async function orderTrack(name?: string): Promise<void> {
  const { departure, arrival, cruiseAltitudeFt, setCruiseAltitude } =
    usePlanBuilderStore.getState();
  const track = queryClient
    .getQueryData(oceanicTracksQuery.queryKey)
    ?.messages.flatMap(({ tracks }) => tracks)
    .find((one) => one.name === name);
  const isLevelOff =
    track && cruiseAltitudeFt !== null && !trackAllowsLevel(track, cruiseAltitudeFt);
  if (isLevelOff && departure && arrival) {
    const eastbound = isEastboundRoute(departure, arrival);
    // Set before the search, because `findRoute` reads the store anew. A plan at 33000 ft on a
    // track with only level 350 goes to 35000 ft.
    setCruiseAltitude(natTrackLevelChoice(cruiseAltitudeFt, [track], eastbound));
  }
  if ((await findRoute(name)) === false) showNoRoute();
}

export const showNoRoute = () =>
  showErrorToast(
    'flight_plan',
    { action: 'auto_route', cause: 'no_route' },
    t('planBuilder.autoRouteFailed'),
  );
