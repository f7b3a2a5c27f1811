import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportSummary, StandCode } from '@common/airports/airport';
import { standCodeAtLeast, standCodeForWingspan } from '@common/airports/standCodes';
import { useCallback } from 'react';
import type { PlanBuilderState } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

interface GateFilter {
  /** The aircraft's own size can be chosen only while the simulator tells it. */
  choice: PlanBuilderState['exploreMinStand'];
  aircraftCode: StandCode | undefined;
  /** Whether an airport has a stand as large as that. */
  fits: (airport: AirportSummary) => boolean;
}

/** The stand that explored airports must have. */
export function useGateFilter(): GateFilter {
  const chosen = usePlanBuilderStore((state) => state.exploreMinStand);
  const aircraftCode = useXPlaneStateStore(({ state }) =>
    state?.wingspanM ? standCodeForWingspan(state.wingspanM) : undefined,
  );
  const choice = chosen === 'aircraft' && !aircraftCode ? 'any' : chosen;
  const minimum = choice === 'aircraft' ? aircraftCode : choice;
  const fits = useCallback(
    ({ maxStandCode }: AirportSummary) =>
      !minimum || minimum === 'any' || standCodeAtLeast(maxStandCode, minimum),
    [minimum],
  );
  return { choice, aircraftCode, fits };
}
