import { choiceAuthor } from '../endChoices';
import type { PlanBuilderState } from '../planBuilderState';
import { chosenProcedures } from '../procedures/chosenProcedures';
import { firstProcedureFix, lastProcedureFix } from '../procedures/procedureFixes';

/** The fixes where the route has to begin and end for the procedures that the pilot has chosen. */
export function ownJoinIds(plan: PlanBuilderState): string[] {
  const { sid, star, approach } = chosenProcedures(plan);
  const isPilotsSid = choiceAuthor(plan.departure, 'sid') === 'pilot';
  const isPilotsEntry = choiceAuthor(plan.arrival, star ? 'star' : 'approach') === 'pilot';
  const exit = isPilotsSid ? lastProcedureFix(sid) : undefined;
  const entry = isPilotsEntry ? firstProcedureFix(star ?? approach) : undefined;
  return [exit, entry].flatMap((fix) => fix?.id ?? []);
}
