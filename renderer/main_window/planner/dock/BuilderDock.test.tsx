// @vitest-environment happy-dom
import { useSolarClockStore } from '@app/map/sky/useSolarClockStore';
import { queryClient } from '@app/queries/queryClient';
import { airportProceduresQuery } from '@app/queries/useAirportProcedures';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { RouteResolution } from '@common/plan/routeResolution';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { readPlannerPerformance } from '../performance/usePlannerPerformance';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { BuilderDock } from './BuilderDock';

// The stubbed appAPI is global and would otherwise reach into the next test.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test("a folded planner keeps its procedures and the light that the pilot looks at, but not on the map's sun", () => {
  vi.stubGlobal('appAPI', { isRemoteClient: false });
  const end = { icao: 'EDDB', name: '', latitude: 52, longitude: 13 };
  // The cast lets a bare object pass for a full resolution. Together with the 150 minutes given
  // below it is enough for the light section to be rendered.
  const result = { tokens: [], enriched: { waypoints: [] }, levels: {}, levelSetters: {} };
  usePlanBuilderStore.setState({
    departure: end,
    arrival: { ...end, icao: 'LEMD', latitude: 40 },
    status: 'ready',
    result: result as unknown as RouteResolution,
  });
  render(
    <QueryClientProvider client={queryClient}>
      <TooltipProvider>
        <BuilderDock
          performance={readPlannerPerformance()}
          fuel={{ distanceNm: 1000, enRouteMinutes: 150, fuelPlan: null, wind: 'off', vias: [] }}
          markVisit={() => undefined}
        />
      </TooltipProvider>
    </QueryClientProvider>,
  );
  const previewMs = () => useSolarClockStore.getState().previewMs;
  fireEvent.click(screen.getByRole('button', { name: 'planBuilder.sections.light' }));
  const seenMs = previewMs();
  expect(seenMs).not.toBeNull();
  // act flushes the effects, so that the hidden Activity has run its cleanups before the sun is
  // read.
  act(() => usePlanBuilderStore.getState().setPanel('rail'));
  expect(previewMs()).toBeNull();
  // A query is active only while an enabled observer is subscribed. The hidden sheet's own
  // subscriptions have ended by now, so what holds both queries is the call in BuilderDock itself.
  for (const icao of ['EDDB', 'LEMD']) {
    const { queryKey } = airportProceduresQuery(icao);
    expect(queryClient.getQueryCache().find({ queryKey })?.isActive()).toBe(true);
  }
  // Unfolding runs the effects again on the state that was kept. Equality with seenMs shows that
  // the section was neither closed nor set back to another time.
  act(() => usePlanBuilderStore.getState().setPanel('full'));
  expect(previewMs()).toBe(seenMs);
});
