// @vitest-environment happy-dom
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { FlightDetail } from '@common/sim/flights';
import type { SimTrafficSnapshot } from '@common/sim/simTraffic';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useSimTraffic } from './useSimTraffic';

afterEach(cleanup);

test('is asked for and drawn while it is switched on and the simulator runs', async () => {
  // Returns a promise, because the hook chains a catch to it.
  const setTrafficEnabled = vi.fn(async () => undefined);
  let send: (snapshot: SimTrafficSnapshot) => void = () => undefined;
  const unsubscribe = vi.fn();
  vi.stubGlobal('xplaneServiceAPI', {
    setTrafficEnabled,
    // Keeps the hook's listener, so that the test can send snapshots as the simulator would.
    onTrafficUpdate: (listener: typeof send) => {
      send = listener;
      return unsubscribe;
    },
  });
  const { map, layers, sources, fire } = createTestMap('land');
  let movedPx = 0;
  // Every two places appear movedPx apart, whatever their coordinates, so the test decides whether
  // an aircraft seems to have moved.
  const project = vi.fn(() => ({ dist: () => movedPx }));
  Object.assign(map, { project });
  const switchOn = (simTrafficEnabled: boolean) =>
    act(() => useMapStore.setState({ simTrafficEnabled }));
  const connect = (connected: boolean) => act(() => useXPlaneStateStore.setState({ connected }));
  // 17,040 ft reads as FL170, and so does the 17,010 ft sent later. The label alone is thus no
  // reason to draw again.
  const target = { slot: 1, callsign: 'HVA58', icaoType: 'AT76', altitudeFt: 17_040 };

  switchOn(false);
  renderHook(useSimTraffic, onMap(map));
  expect(setTrafficEnabled).not.toHaveBeenCalled();

  switchOn(true);
  connect(true);
  send({ at: 0, targets: [target as SimTrafficSnapshot['targets'][number]] });
  await vi.waitFor(() => expect(layers).toContain('sim-traffic-labels'));
  expect(sources.get('sim-traffic-source')?.data).toMatchObject({
    features: [{ id: 1, properties: { acIcon: 'AT76', flightLevel: 'FL170' } }],
  });

  // From afar nobody sees that it has moved, but from nearer by.
  const drawn = () => sources.get('sim-traffic-source')?.data;
  const moved = { ...target, altitudeFt: 17_010 };
  // Forgets the calls made for the first snapshot, so that the wait below proves the second one
  // has been compared. That happens only after an asynchronous step.
  project.mockClear();
  send({ at: 500, targets: [moved as SimTrafficSnapshot['targets'][number]] });
  await vi.waitFor(() => expect(project).toHaveBeenCalled());
  // The old altitude is still there, so the second snapshot was held back.
  expect(drawn()).toMatchObject({ features: [{ properties: { altitude: 17_040 } }] });
  movedPx = 1;
  // The end of a zoom has the glide look again, and now the aircraft seem a pixel apart.
  fire('zoomend', {});
  expect(drawn()).toMatchObject({ features: [{ properties: { altitude: 17_010 } }] });

  connect(false);
  expect(layers).toEqual(['land']);
  // The source has to go along with its layers.
  expect(sources.size).toBe(0);
  expect(unsubscribe).toHaveBeenCalledOnce();

  // While an earlier flight is played back, it was not there.
  const { startReplay, stopReplay } = useLiveFlightStore.getState();
  connect(true);
  // The switch is still on and the simulator connected, so the replay alone ends the subscription
  // here.
  act(() => startReplay({ track: [] } as unknown as FlightDetail));
  expect(unsubscribe).toHaveBeenCalledTimes(2);
  act(stopReplay);
  connect(false);

  connect(true);
  switchOn(false);
  // Four times on and four times off: a plain connection, one cut short by a replay, the return
  // after it, and one ended by the switch. Each on is followed by its own off before the next.
  const switches = setTrafficEnabled.mock.calls.flat();
  expect(switches).toEqual([true, false, true, false, true, false, true, false]);
});
