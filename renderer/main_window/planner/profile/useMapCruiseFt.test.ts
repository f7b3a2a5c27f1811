// @vitest-environment happy-dom

import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useMapCruiseFt } from './useMapCruiseFt';

const end = (icao: string) => ({ icao, name: icao, latitude: 50, longitude: 10 });
const planWith = (altitude: number) =>
  ({ waypoints: [{ via: 'DRCT', altitude }] }) as unknown as EnrichedFlightPlan;

test("a short hop is flown at the pilot's level, another plan on the map at its own", () => {
  usePlanBuilderStore.setState({
    departure: end('EDAZ'),
    arrival: end('EDAY'),
    cruiseAltitudeFt: 3500,
  });
  // A waypoint at 0 ft yields no cruise altitude, so 3500 has to come from the planner.
  useFlightPlanStore.setState({ fmsData: planWith(0), fileName: 'EDAZ-EDAY' });
  const { result } = renderHook(useMapCruiseFt);
  expect(result.current).toBe(3500);

  // Without act the hook might not have rendered again before the result is read.
  act(() => usePlanBuilderStore.getState().setCruiseAltitude(4500));
  expect(result.current).toBe(4500);

  // The planner still holds 4500 ft here, but this plan is not its own, so the altitude falls
  // through to the highest waypoint.
  act(() =>
    useFlightPlanStore.setState({ fmsData: planWith(36_000), fileName: 'SimBrief: EDDB-LEMD' }),
  );
  expect(result.current).toBe(36_000);
});
