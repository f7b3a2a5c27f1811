/*
 * Fills gaps in a loaded plan's waypoints with station details from the back end. The plan is cut
 * down to its basic fields and sent off, and the answer is merged waypoint by waypoint into a
 * copy. Object identity carries the meaning throughout: it tells whether the same plan is still
 * loaded after the wait, and whether the merge added anything. If the call fails, the error is
 * logged and the plan stays as it was.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { EnrichedFlightPlan, EnrichedWaypoint } from '@common/plan/enrichedPlan';
import type { FmsPlan } from '@common/plan/fmsPlan';

const STATION_DETAIL_FIELDS = [
  'name',
  'navaidType',
  'frequency',
  'magneticVariation',
  'region',
  'rnav',
] as const;
/**
 * Answers that count as no information, so a frequency of 0 is not copied. False isn't among them,
 * and an rnav of false is therefore taken over.
 */
const EMPTY_VALUES: unknown[] = [undefined, null, '', 0];

/** Adds what the back end knows of the waypoints, unless another plan is on the map by then. */
export async function enrichLoadedPlan(plan: EnrichedFlightPlan): Promise<void> {
  try {
    const answer = await flightPlanAPI.enrich(toEnrichRequest(plan));
    // Must come after the await, since the pilot may have loaded or changed a plan in the
    // meantime, and the merged copy would overwrite it.
    if (useFlightPlanStore.getState().fmsData !== plan || !answer) return;
    const fmsData = mergeStationDetails(plan, answer);
    if (fmsData !== plan) useFlightPlanStore.setState({ fmsData });
  } catch (error) {
    rendererLogger.flight.error('Station lookup for the flight plan failed', error);
  }
}

const toEnrichRequest = ({
  version,
  cycle,
  departure,
  arrival,
  waypoints,
}: EnrichedFlightPlan): FmsPlan => ({
  version,
  cycle,
  departure,
  arrival,
  waypoints: waypoints.map(({ type, id, via, altitude, latitude, longitude }) => ({
    type,
    id,
    via,
    altitude,
    latitude,
    longitude,
  })),
});

/** What the plan itself says stays. Answers the same plan when there is nothing to add. */
function mergeStationDetails(
  plan: EnrichedFlightPlan,
  { waypoints: answers }: EnrichedFlightPlan,
): EnrichedFlightPlan {
  // Answers are matched by position, so a different count means that the pairs can't be relied on.
  if (answers.length !== plan.waypoints.length) return plan;
  const waypoints = plan.waypoints.map((waypoint, index) => addDetails(waypoint, answers[index]));
  // Works because addDetails returns the very same object when it has nothing to add.
  const hasNews = waypoints.some((waypoint, index) => waypoint !== plan.waypoints[index]);
  return hasNews ? { ...plan, waypoints } : plan;
}

function addDetails(waypoint: EnrichedWaypoint, answer?: EnrichedWaypoint): EnrichedWaypoint {
  // A second check on the pairing: the ids at one position must agree. A missing answer fails it
  // too.
  if (answer?.id !== waypoint.id) return waypoint;
  const missing = STATION_DETAIL_FIELDS.filter(
    (field) => waypoint[field] === undefined && !EMPTY_VALUES.includes(answer[field]),
  );
  if (missing.length === 0) return waypoint;
  return { ...waypoint, ...Object.fromEntries(missing.map((field) => [field, answer[field]])) };
}
