// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { cachedAirportList } from '@app/queries/useAirportList';
import { setRemoteConnection } from '@app/stores/remoteConnectionState';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useStartup } from './useStartup';

const isSetupComplete = vi.fn();
const getAirports = vi.fn();
const track = vi.fn();
/**
 * Filled in when the hook subscribes, so a test can call it only after start().
 */
let announceAirports: () => void;

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('appAPI', {
    setZoomFactor: () => undefined,
    isSetupComplete,
    onAirportsUpdated: (listener: () => void) => {
      announceAirports = listener;
      return () => undefined;
    },
  });
  vi.stubGlobal('airportAPI', { getAirports });
  vi.stubGlobal('xplaneAPI', { getActiveInstallation: async () => null });
  vi.stubGlobal('analyticsAPI', { track });
  // The reset after each test wipes these answers, so they are given anew here. By default the
  // program is set up and knows one airport.
  isSetupComplete.mockResolvedValue(true);
  getAirports.mockResolvedValue([{ icao: 'EDDM' }]);
  useAppStore.setState({ pendingAirportSelectionIcao: null });
  useSettingsStore.getState().setHomeAirport('LOWI');
});

afterEach(() => {
  cleanup();
  // The query client outlives a test. Without this, a list cached by one test could answer the
  // next one's request.
  queryClient.clear();
  vi.resetAllMocks();
  vi.unstubAllGlobals();
});

/**
 * The empty act lets the answers to the first questions arrive, so the phase has left 'checking'
 * on return unless the hook is still waiting for a connection.
 */
async function start() {
  const { result } = renderHook(() => useStartup());
  await act(async () => undefined);
  return result;
}

test('a later start loads, opens the home airport and counts how long that took', async () => {
  const startup = await start();
  expect(startup.current.phase).toBe('loading');

  await act(() => startup.current.finish(true));
  expect(startup.current.phase).toBe('ready');
  expect(cachedAirportList()).toEqual([{ icao: 'EDDM' }]);
  expect(cachedAirportList()).toEqual([{ icao: 'EDDM' }]);
  expect(useAppStore.getState().pendingAirportSelectionIcao).toBe('LOWI');
  // The band depends on how long the test process has been running, so only its type is checked.
  const counted = { startup: expect.any(String), from_cache: true };
  expect(track.mock.calls).toEqual([['app_ready', counted]]);
});

test.each([
  ['is not set up', () => isSetupComplete.mockResolvedValue(false)],
  ['cannot tell', () => isSetupComplete.mockRejectedValue(new Error('no answer'))],
])('a program that %s asks for the folder and counts nothing', async (_case, prepare) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  prepare();
  // Used up by the request that the hook makes as it mounts.
  getAirports.mockResolvedValueOnce([]); // Before there was a folder.
  useSettingsStore.getState().updateAirportsSettings({ autoNavigateHomeOnStart: false });
  const startup = await start();
  expect(startup.current.phase).toBe('setup');

  act(() => startup.current.load());
  // Although this load came from the cache, the list fetched early is the empty one. finish has to
  // ask again after a setup, and only then gets EDDM.
  await act(() => startup.current.finish(true));
  expect(startup.current.phase).toBe('ready');
  expect(cachedAirportList()).toEqual([{ icao: 'EDDM' }]);
  expect(track).not.toHaveBeenCalled();
  expect(useAppStore.getState().pendingAirportSelectionIcao).toBeNull();
});

test('a start that loses its connection goes on once that is back', async () => {
  setRemoteConnection({ state: 'reconnecting', hasProgramEnded: false });
  // Each question fails once and then falls back to the answer from beforeEach, which is what the
  // hook gets when it asks again after the connection is back.
  for (const question of [isSetupComplete, getAirports]) {
    question.mockRejectedValueOnce(new Error('Connection lost'));
  }
  const startup = await start();
  expect(startup.current.phase).toBe('checking');
  await act(async () => setRemoteConnection({ state: 'connected', hasProgramEnded: false }));
  await act(() => startup.current.finish(true));
  expect(startup.current.phase).toBe('ready');
});

test('a failure to fetch the airports is shown at the start, and later keeps the old list', async () => {
  const startup = await start();
  // Set after start(), whose own early request would otherwise use up the failure. finish(false)
  // asks again even though a list is already cached, and so meets it.
  getAirports.mockRejectedValueOnce(new Error('The database is busy'));
  await act(() => startup.current.finish(false));
  expect(startup.current).toMatchObject({ phase: 'error', errorMessage: 'The database is busy' });

  // The single failure is spent, so the same call now succeeds and takes the phase from 'error' to
  // 'ready'.
  await act(() => startup.current.finish(false));
  getAirports.mockRejectedValueOnce(new Error('The database is busy'));
  // A refresh that fails after the start is only logged: the phase and the cached list stay as
  // they were.
  await act(async () => announceAirports());
  expect(startup.current.phase).toBe('ready');
  expect(cachedAirportList()).toEqual([{ icao: 'EDDM' }]);

  getAirports.mockResolvedValue([{ icao: 'LSZH' }]);
  await act(async () => announceAirports());
  expect(cachedAirportList()).toEqual([{ icao: 'LSZH' }]);
});
