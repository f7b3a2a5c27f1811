/*
 * Lays the fuel breakdown and the weight limits out in two columns where there is room, and hands
 * both the same briefing and unit.
 */
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { SimbriefFuelBreakdown } from './SimbriefFuelBreakdown';
import { SimbriefWeightLimits } from './SimbriefWeightLimits';

export interface FuelWeightsProps {
  ofp: SimbriefOfp;
  ofpUnit: string;
}

export function SimbriefFuelWeightsTab(props: FuelWeightsProps) {
  return (
    <div className="grid items-start gap-3 p-4 md:grid-cols-2">
      <SimbriefFuelBreakdown {...props} />
      <SimbriefWeightLimits {...props} />
    </div>
  );
}
