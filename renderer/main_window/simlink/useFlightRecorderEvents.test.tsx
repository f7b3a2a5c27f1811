// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { FlightEvent, FlightLiveState, FlightRecord } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useFlightRecorderEvents } from './useFlightRecorderEvents';

/**
 * Shared by all tests here, so that the spy below sees each refresh the hook asks for.
 */
const queries = new QueryClient();
const refresh = vi.spyOn(queries, 'invalidateQueries');
const notify = vi.fn();
const focusWindow = vi.fn();
/**
 * The latest one the hook has created, kept so that a test can click it.
 */
let notification: { onclick?(): void };
const setEnabled = vi.fn(async () => undefined);
/**
 * Filled in when the hook subscribes, so a test must mount before it sends.
 */
let send: (event: FlightEvent) => void;
let answerLiveState: (live: FlightLiveState) => void;

// Clearing the mocks forgets their calls but keeps what they do: setEnabled must still answer a
// promise, as the hook chains a catch to it.
beforeEach(async () => {
  await initI18n();
  vi.clearAllMocks();
  vi.stubGlobal(
    'Notification',
    class {
      constructor(...shown: unknown[]) {
        notify(...shown);
        notification = this;
      }
    },
  );
  vi.stubGlobal('appAPI', { isRemoteClient: false, setZoomFactor: () => undefined, focusWindow });
  vi.stubGlobal('flightsAPI', {
    setEnabled,
    // Stays open until a test answers it. Tests that don't are thereby spared a late live state
    // that overwrites what their events have built up.
    liveState: () =>
      new Promise<FlightLiveState>((resolve) => {
        answerLiveState = resolve;
      }),
    onEvent: (listener: typeof send) => {
      send = listener;
      return () => undefined;
    },
  });
});

afterEach(cleanup);

const mount = () =>
  renderHook(() => useFlightRecorderEvents(), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queries}>{children}</QueryClientProvider>
    ),
  });

const flight = { id: 'a' } as FlightRecord;
const landing: FlightEvent = {
  type: 'landing',
  flightId: 'a',
  report: { touchdownRateFpm: -118, rating: 'butter' } as LandingReport,
};

// Sends the same landing twice, first with the window in view and then hidden, and expects a
// notification for the second alone.
test('a landing behind another window is notified, in the units of the pilot', () => {
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  mount();
  send(landing);
  expect(notify).not.toHaveBeenCalled();

  hidden.mockReturnValue(true);
  // Within act, so that the hook has rendered with the new unit before the next landing arrives.
  // The subscription dates from the first render and must still use the current units.
  act(() => {
    const { map, updateMapSettings } = useSettingsStore.getState();
    updateMapSettings({ units: { ...map.units, verticalSpeed: 'ms' } });
  });
  send(landing);
  // -118 ft/min times 0.00508 is -0.599, hence −0.60 m/s.
  expect(notify).toHaveBeenCalledExactlyOnceWith('Landing', {
    body: '−0.60 m/s · Butter',
    silent: true,
  });
  // Stands in for the pilot's click, which is to bring the window to the front.
  notification.onclick?.();
  expect(focusWindow).toHaveBeenCalledOnce();
});

// The start of a flight refreshes the logbook once. Phase and track events leave that count at
// one, yet still reach the live flight store.
test('the logbook is read anew for what it shows only', () => {
  mount();
  send({ type: 'flightStarted', flight });
  expect(refresh).toHaveBeenCalledExactlyOnceWith({ queryKey: ['flights'] });
  send({ type: 'phase', flightId: 'a', phase: 'climb' });
  send({ type: 'track', flightId: 'a', points: [] });
  expect(refresh).toHaveBeenCalledOnce();
  expect(useLiveFlightStore.getState().live).toMatchObject({ flight, phase: 'climb' });
});

// The last column lists the arguments of each setEnabled call: one call on mounting and one after
// the switch, or none on a remote client.
test.each([
  ['a window tells', false, [[true], [false]]],
  ['a tablet, which has settings of its own, does not tell', true, []],
])('%s the recorder whether to record', (_who, isRemoteClient, told) => {
  // The settings store outlives a single test, so the starting value is set here and not assumed.
  useSettingsStore.getState().updateFlightsSettings({ recording: true });
  // Changes the stub of this test alone, as beforeEach puts a new one in place.
  Object.assign(appAPI, { isRemoteClient });
  mount();
  act(() => useSettingsStore.getState().updateFlightsSettings({ recording: false }));
  expect(setEnabled.mock.calls).toEqual(told);
});

test('an answer that comes after the window has turned away changes nothing', async () => {
  // May hold what an earlier test left behind, so the test compares with this very object and not
  // with an empty state.
  const before = useLiveFlightStore.getState().live;
  const { unmount } = mount();
  unmount();
  // The request went out on mounting and is answered after unmounting, when the hook must drop the
  // answer.
  answerLiveState({ flight, phase: 'cruise', track: [] });
  // Lets the hook's then callback run first; without this wait the check would pass before
  // anything could have changed.
  await Promise.resolve();
  expect(useLiveFlightStore.getState().live).toBe(before);
});
