// @vitest-environment happy-dom

import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useAutomaticAlternate } from './useAutomaticAlternate';

// Unmounts the hook after each test, or its effect would go on writing to the store that the next
// test uses.
afterEach(cleanup);

/**
 * All airports share one longitude, so distances follow from the latitude alone: one degree is
 * about 60 NM.
 */
const airport = (icao: string, latitude: number, longestRunwayM = 3000) =>
  ({
    icao,
    name: icao,
    latitude,
    longitude: 10,
    type: 'land',
    runwayCount: 2,
    longestRunwayM,
    surfaceType: 'paved',
  }) as AirportSummary;

const ARRIVAL = airport('EDDA', 50);
/**
 * Seen from EDDA at latitude 50, EDDF is about 36 NM away but has only a 1200 m runway, EDDN is 60
 * NM away and EDDP 90 NM. From LOWA, LOWB is nearest with 30 NM.
 */
const AIRPORTS = [
  ARRIVAL,
  airport('EDDF', 50.6, 1200),
  airport('EDDN', 51),
  airport('EDDP', 51.5),
  airport('LOWA', 48),
  airport('LOWB', 47.5),
];

const plan = () => usePlanBuilderStore.getState();
const showBuilder = () =>
  renderHook(({ aircraftClass }) => useAutomaticAlternate(aircraftClass), {
    initialProps: { aircraftClass: 'prop' as AircraftClass },
    // The hook reads the airport list through this client, the same one that beforeEach fills.
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    ),
  });

beforeEach(() => {
  cacheAirportList(AIRPORTS);
  // Merges into the store, so its actions stay while the plan goes back to an arrival alone.
  usePlanBuilderStore.setState({ ...EMPTY_PLAN_BUILDER, arrival: ARRIVAL });
});

test('the alternate follows the aircraft and the departure, until the pilot chooses one', () => {
  const { rerender } = showBuilder();
  expect(plan().alternate?.icao).toBe('EDDF');
  // The jet passes over the short runway of EDDF and gets EDDN.
  rerender({ aircraftClass: 'jet' });
  expect(plan().alternate?.icao).toBe('EDDN');
  // Once EDDN is the departure it no longer serves as alternate, and EDDP is next.
  act(() => plan().setDeparture(airport('EDDN', 51)));
  expect(plan().alternate?.icao).toBe('EDDP');
  act(() => plan().setAlternate(airport('EDDF', 50.6)));
  rerender({ aircraftClass: 'turboprop' });
  expect(plan().alternate?.icao).toBe('EDDF');
});

test('a plan that the pilot wants without an alternate gets one with its next arrival', () => {
  const { rerender } = showBuilder();
  // Clearing the alternate counts as a decision, which outlasts a new class and a new departure
  // but not a new arrival.
  act(() => plan().setAlternate(null));
  rerender({ aircraftClass: 'jet' });
  act(() => plan().setDeparture(airport('EDDP', 51.5)));
  expect(plan().alternate).toBeNull();
  act(() => plan().setArrival(airport('LOWA', 48)));
  expect(plan().alternate?.icao).toBe('LOWB');

  // With the setting off, the new arrival leaves the plan without an alternate.
  act(() => useSettingsStore.getState().updatePlannerSettings({ suggestAlternate: false }));
  act(() => plan().setArrival(ARRIVAL));
  expect(plan().alternate).toBeNull();
});
