/*
 * Gathers what the judgement of the cruise level needs from the plan, the settings, the airport
 * list, the aircraft's performance and the ground below, and hands it to `cruiseIssue`. The plan
 * comes through a selector that picks only the judged fields.
 */
import { useAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useTranslation } from 'react-i18next';
import { useShallow } from 'zustand/react/shallow';
import { aircraftFacts } from '../decisions/readPlanFacts';
import { usePlannerPerformance } from '../performance/usePlannerPerformance';
import type { PlanBuilderState } from '../planBuilderState';
import { useSafeAltitudes } from '../profile/useSafeAltitudes';
import { isBuilderPlanOnMap, usePlanBuilderStore } from '../usePlanBuilderStore';
import { type CruiseIssue, cruiseIssue } from './cruiseIssue';

/** What is wrong with the level of the resolved plan. */
export function useCruiseIssue(): CruiseIssue | null {
  const { t } = useTranslation();
  // The selector builds a new object each time; the shallow comparison keeps that from rendering
  // again while its fields are unchanged.
  const plan = usePlanBuilderStore(useShallow(judgedPart));
  const settings = useSettingsStore((state) => state.planner);
  const airports = useAirportList();
  const aircraft = aircraftFacts(usePlannerPerformance());
  const safeFt = useSafeAltitudes()?.routeFt ?? null;

  const { departure, arrival, result } = plan;
  // Stands after all the hooks, which have to run in the same order on each render.
  if (!departure || !arrival || !result) return null;
  // The safe altitude counts only while this plan is the one on the map.
  const facts = { settings, airports, aircraft, groundFt: plan.isOnMap ? safeFt : null };
  return cruiseIssue({ ...plan, departure, arrival, result }, facts, t);
}

/** Not the route's text, which changes with each key. */
const judgedPart = (plan: PlanBuilderState) => ({
  departure: plan.departure,
  arrival: plan.arrival,
  procedures: plan.procedures,
  cruiseAltitudeFt: plan.cruiseAltitudeFt,
  suggestedLevel: plan.suggestedLevel,
  result: plan.status === 'ready' ? plan.result : null,
  isOnMap: isBuilderPlanOnMap(plan),
});
