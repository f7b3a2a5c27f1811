import type { SimbriefFix, SimbriefOfp } from '@common/plan/simbriefOfp';
import { ofpNumber } from '../ofpValues';
import { matchStepClimbs, parseStepClimbs, type StepClimb } from '../stepClimbs';

/** One fix of the navigation log, with what the log says of it only beside the others. */
export interface NavLogRow {
  key: string;
  fix: SimbriefFix;
  /** Nautical miles from the origin. */
  cumulativeDistance: number;
  isTopOfClimb: boolean;
  isTopOfDescent: boolean;
  stepClimb?: StepClimb;
}

export function navLogRows({ navlog, general }: SimbriefOfp): NavLogRow[] {
  const steps = matchStepClimbs(navlog, parseStepClimbs(general.stepclimb_string));
  let cumulativeDistance = 0;
  return navlog.map((fix, index) => {
    cumulativeDistance += ofpNumber(fix.distance) || 0;
    const stages = `${fix.stage} ${navlog[index + 1]?.stage}`;
    return {
      key: `${fix.ident}-${index}`,
      fix,
      cumulativeDistance,
      isTopOfClimb: stages === 'CLB CRZ',
      isTopOfDescent: stages === 'CRZ DSC',
      stepClimb: steps.get(index),
    };
  });
}
