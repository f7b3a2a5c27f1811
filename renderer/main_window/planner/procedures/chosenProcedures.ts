import type { PlanBuilderState } from '../planBuilderState';
import { procedureKey } from './procedureSelection';

/** The known variants, without those of a choice that has changed since. */
export function chosenProcedures({
  procedures: { sid, star, approach },
  departure,
  arrival,
}: PlanBuilderState): PlanBuilderState['procedures'] {
  return {
    sid: procedureKey(sid) === procedureKey(departure?.sid) ? sid : undefined,
    star: procedureKey(star) === procedureKey(arrival?.star) ? star : undefined,
    approach: procedureKey(approach) === procedureKey(arrival?.approach) ? approach : undefined,
  };
}
