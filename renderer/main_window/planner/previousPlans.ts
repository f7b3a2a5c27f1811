import type { RouteEndpoint } from '@common/plan/routeResolution';
import type { PlanDraft } from '@common/plan/sharedPlan';
import type { PreviousPlan } from './planBuilderState';
import { procedureKey } from './procedures/procedureSelection';

const MOST_PLANS = 10;

/** Puts a plan first. One that was there already moves; one without both airports is not kept. */
export function addPreviousPlan(
  plans: PreviousPlan[],
  draft: PlanDraft,
  savedAt: number,
): PreviousPlan[] {
  const { departure, arrival, routeText, cruiseAltitudeFt } = draft;
  // Where both airports are changed, nobody has planned what lies between.
  const isBegun = routeText !== '' || cruiseAltitudeFt !== null;
  if (!departure || !arrival || !isBegun) return plans;
  const key = planKey(draft);
  const others = plans.filter((plan) => planKey(plan) !== key);
  return [{ ...draft, savedAt }, ...others].slice(0, MOST_PLANS);
}

/** Plans with the same key are one plan to the pilot. */
function planKey({ departure, arrival, alternate, routeText, cruiseAltitudeFt }: PlanDraft) {
  return JSON.stringify([
    endpointKey(departure),
    endpointKey(arrival),
    alternate?.icao ?? null,
    routeText.trim().toUpperCase(),
    cruiseAltitudeFt,
  ]);
}

const endpointKey = (end: RouteEndpoint | null) =>
  end && [end.icao, end.runway, ...[end.sid, end.star, end.approach].map(procedureKey)];
