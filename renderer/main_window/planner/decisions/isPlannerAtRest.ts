import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { nextStep } from './nextStep';
import { readPlanFacts } from './readPlanFacts';

/** Whether the plan is worked out as it stands: true the moment that it is. */
export function isPlannerAtRest(): boolean {
  const plan = usePlanBuilderStore.getState();
  return nextStep(plan, readPlanFacts(plan)).kind === 'rest';
}
