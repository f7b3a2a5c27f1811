// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import type { FlightDetail, TrackPoint } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useFlightTrail } from './useFlightTrail';

// Unmounts the hook after the test, which runs its cleanups and ends its subscriptions to the
// shared stores.
afterEach(cleanup);

test('without a trail, landings are shown all the same, and flights from the logbook drawn', async () => {
  const { map, layers } = createTestMap('land');
  const flyTo = vi.spyOn(map, 'flyTo');
  // The airport's panel takes its room.
  let rest = () => undefined;
  // Keeps the handler that waits for the map to come to rest, so that the test decides when that
  // happens.
  const once = vi.fn((_event: string, handler: typeof rest) => {
    rest = handler;
  });
  // A map that says it is moving sends the landing through afterMove instead of flying there at
  // once.
  Object.assign(map, { isMoving: () => true, once });
  const track: TrackPoint[] = [
    [0, 56, 9, 0, 0, 0, 0, 0],
    [1000, 56.1, 9, 0, 0, 0, 0, 0],
  ];
  useMapStore.setState({ flightTrailEnabled: false });
  useLiveFlightStore.setState({ live: { flight: null, phase: 'landed', track } });
  renderHook(useFlightTrail, onMap(map));

  const { applyEvent, startReplay, stopReplay } = useLiveFlightStore.getState();
  const report = { lat: 56, lon: 9, runway: null } as LandingReport;
  act(() => applyEvent({ type: 'landing', flightId: 'a', report }));
  // The handler is registered from an animation frame, hence the wait. Until it is called, the
  // camera must stay where it is.
  await vi.waitFor(() => expect(once).toHaveBeenCalledOnce());
  expect(flyTo).not.toHaveBeenCalled();
  rest();
  await vi.waitFor(() => expect(flyTo).toHaveBeenCalledOnce());
  expect(layers).toEqual(['land']);

  // A replay has its track drawn even with flightTrailEnabled off, and stopping it runs the
  // cleanup that takes the layers away.
  act(() => startReplay({ id: 'b', track, landings: [report] } as unknown as FlightDetail));
  expect(layers).toContain('flight-trail-history');
  act(stopReplay);
  expect(layers).toEqual(['land']);
});
