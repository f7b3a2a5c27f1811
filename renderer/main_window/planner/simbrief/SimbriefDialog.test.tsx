// @vitest-environment happy-dom

import { initI18n } from '@app/locales/i18n';
import { queryClient } from '@app/queries/queryClient';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FlightInfoPanel } from '../FlightInfoPanel';
import { SimbriefDialog } from './SimbriefDialog';
// Else a test would have to wait for it, which can take long.
import './SimbriefScreen';
import { testOfp } from './testOfp';

/**
 * Provides the query client and tooltip context that the rendered components need. The client is
 * the imported one, not one made anew for each test.
 */
const Surroundings = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>
    <TooltipProvider>{children}</TooltipProvider>
  </QueryClientProvider>
);

/**
 * Made once for the whole file, so beforeEach has to reset it; otherwise calls and prepared
 * answers would carry over into the next test.
 */
const fetchLatest = vi.fn();
/**
 * Reads the state anew at each call, because a kept snapshot would not show later updates.
 */
const store = () => useFlightPlanStore.getState();

// The globals and both stores are set before render, since the dialog reads them from its first
// render on. Passing true replaces the flight plan state instead of merging into it, so nothing a
// previous test set remains.
beforeEach(async () => {
  await initI18n();
  vi.stubGlobal('appAPI', { isRemoteClient: false });
  vi.stubGlobal('analyticsAPI', { track: () => undefined });
  vi.stubGlobal('simbriefAPI', { fetchLatest });
  fetchLatest.mockReset();
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  useSettingsStore.getState().updateSimbriefSettings({ pilotId: 'ann.b' });
  render(<SimbriefDialog />, { wrapper: Surroundings });
});
// Unmounts first, so that effects cleaning up after themselves still find the stubbed globals.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * A string name has to match the button's whole accessible name, and getByRole throws when no
 * button or more than one fits. act applies the resulting updates before the test goes on.
 */
const click = (name: string) => act(() => screen.getByRole('button', { name }).click());

test("a link's pilot comes before the pilot of the settings, while the dialog is open", async () => {
  fetchLatest.mockResolvedValue({ success: true, data: testOfp() });
  act(() => store().openSimbriefDialog({ pilotId: '123456', autoFetch: true }));
  await screen.findByText('Import flight plan');
  // Compares the whole list of calls, so a second fetch would fail here as well as a wrong pilot.
  expect(fetchLatest.mock.calls).toEqual([['123456']]);

  // The second opening names no pilot. The refresh must then ask for 'ann.b' from the settings,
  // which shows that '123456' did not outlast the closing.
  act(() => store().closeSimbriefDialog());
  act(() => store().openSimbriefDialog());
  await screen.findByText('Import flight plan');
  click('Refresh');
  await waitFor(() => expect(fetchLatest.mock.lastCall).toEqual(['ann.b']));
});

test('without a pilot nothing is fetched, then or later', async () => {
  act(() => useSettingsStore.getState().updateSimbriefSettings({ pilotId: '' }));
  act(() => store().openSimbriefDialog({ autoFetch: true }));
  await screen.findByText('SimBrief not configured');
  // The opening asked for a fetch while there was no pilot. Filling in the pilot later must not
  // make up for it, and waiting for the new text ensures the change was rendered before the
  // absence of calls is checked.
  act(() => useSettingsStore.getState().updateSimbriefSettings({ pilotId: 'ann.b' }));
  await screen.findByText('Ready to fetch');
  expect(fetchLatest).not.toHaveBeenCalled();
});

test.each([
  ['on the map', 'Import again'],
  ['fetched before', 'Import flight plan'],
])('a refresh that fails says so above the briefing that was %s', async (from, button) => {
  // The briefing gets there by one of two ways: from the flight plan store with no fetch, or by a
  // fetch on opening. The answer is given once, so the refresh below gets its own.
  if (from === 'on the map') useFlightPlanStore.setState({ simbriefData: testOfp() });
  else fetchLatest.mockResolvedValueOnce({ success: true, data: testOfp() });
  act(() => store().openSimbriefDialog({ autoFetch: from !== 'on the map' }));
  await screen.findByText(button);

  // Looked up afresh at each use, with the pattern tied only to the end of the name, so anything
  // standing before the label does not matter.
  const importButton = () =>
    screen.getByRole<HTMLButtonElement>('button', { name: new RegExp(`${button}$`) });
  // Settled by hand, which holds the refresh open long enough to see the import button disabled.
  const refresh = Promise.withResolvers();
  fetchLatest.mockReturnValue(refresh.promise);
  click('Refresh');
  await waitFor(() => expect(importButton().disabled).toBe(true));
  refresh.resolve({ success: false, code: 'network', error: 'Timeout' });
  const alert = await screen.findByRole('alert');
  expect(alert.textContent).toMatch(/^Failed to fetch flight plan Couldn't reach the SimBrief/);
  // A failed refresh gives the import back: the older briefing is still there to be used.
  expect(importButton().disabled).toBe(false);
});

test("a link's mistake is not laid on the pilot of the settings", async () => {
  fetchLatest.mockResolvedValue({ success: false, code: 'unknown_user', error: 'Unknown UserID' });
  act(() => store().openSimbriefDialog({ pilotId: 'nobody', autoFetch: true }));
  await screen.findByText("SimBrief doesn't know this username or Pilot ID.");
  // Reopening without a pilot must lead to the plain starting state, not to the error left by
  // 'nobody'.
  act(() => store().closeSimbriefDialog());
  act(() => store().openSimbriefDialog());
  await screen.findByText('Ready to fetch');
});

test('the briefing of the flight on the map opens, whatever was fetched since', async () => {
  // The badge looked for at the end appears when the shown briefing has the request_id of the one
  // on the map. Finding it shows that the panel opened this briefing and not the one with id '2'
  // shown just before.
  const onMap = testOfp({ general: { icao_airline: 'HVA', flight_number: '418' } });
  useFlightPlanStore.setState({ simbriefData: onMap });
  store().showSimbriefBriefing(testOfp({ params: { request_id: '2' } }));
  render(<FlightInfoPanel />, { wrapper: Surroundings });
  click('Open full briefing');
  await screen.findByText('On the map');
});
