import { isSuggested } from '../endChoices';
import type { PlanBuilderState } from '../planBuilderState';
import { chosenProcedures } from '../procedures/chosenProcedures';
import { firstProcedureFix, lastProcedureFix } from '../procedures/procedureFixes';

/** The fixes where the route has to begin and end for the procedures that the pilot has chosen. */
export function ownJoinIds(plan: PlanBuilderState): string[] {
  const { sid, star, approach } = chosenProcedures(plan);
  const exit = isSuggested(plan.departure, 'sid') ? undefined : lastProcedureFix(sid);
  const isEntrySuggested = isSuggested(plan.arrival, star ? 'star' : 'approach');
  const entry = isEntrySuggested ? undefined : firstProcedureFix(star ?? approach);
  return [exit, entry].flatMap((fix) => fix?.id ?? []);
}
