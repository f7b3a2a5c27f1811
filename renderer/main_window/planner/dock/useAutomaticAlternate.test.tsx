// @vitest-environment happy-dom

import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useAutomaticAlternate } from './useAutomaticAlternate';

afterEach(cleanup);

const airport = (icao: string, latitude: number) =>
  ({
    icao,
    name: icao,
    latitude,
    longitude: 10,
    type: 'land',
    runwayCount: 2,
    surfaceType: 'paved',
  }) as AirportSummary;

test('a plan has an alternate again as soon as it lacks one, unless the pilot chooses it', () => {
  const arrival = airport('EDDA', 50);
  cacheAirportList([arrival, airport('EDDN', 51)]);
  usePlanBuilderStore.setState({ ...EMPTY_PLAN_BUILDER, arrival });
  renderHook(() => useAutomaticAlternate('jet'), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    ),
  });
  const clear = () => act(() => usePlanBuilderStore.getState().setAlternate(null));
  const alternate = () => usePlanBuilderStore.getState().alternate?.icao;
  expect(alternate()).toBe('EDDN');
  clear();
  expect(alternate()).toBe('EDDN');

  act(() => useSettingsStore.getState().updatePlannerSettings({ suggestAlternate: false }));
  clear();
  expect(alternate()).toBeUndefined();
});
