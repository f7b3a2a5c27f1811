// @vitest-environment happy-dom
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportSummary } from '@common/airports/airport';
import type { AppAction } from '@common/app/appAction';
import { cleanup, renderHook, waitFor } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { runAppAction } from './runAppAction';
import { runMenuCommand } from './runMenuCommand';
import { useAppActions } from './useAppActions';

const track = vi.fn();
const requestAttention = vi.fn();
const fetchRemote = vi.fn();
/**
 * Filled in by the `onAppAction` stub when the hook subscribes, so a test has to render
 * `useAppActions` before it can call this.
 */
let deliver: (action: AppAction) => void;

beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track });
  vi.stubGlobal('flightPlanAPI', { fetchRemote });
  // Stubbed before each test since `unstubAllGlobals` takes the globals away again afterwards.
  // `takePendingActions` answers with one settings action, which stands for what the back end has
  // kept from before the page was ready.
  vi.stubGlobal('appAPI', {
    isRemoteClient: false,
    requestAttention,
    onAppAction: (listener: typeof deliver) => {
      deliver = listener;
      return () => undefined;
    },
    takePendingActions: async () => [{ kind: 'settings', tab: 'units', source: 'website' }],
  });
  // The first two entries have no second code, so their `icaoCode` is undefined. The third is
  // listed as XLOXG and carries LOXG beside it, which lets a test ask for an airport by the code
  // that is not its key.
  cacheAirportList(
    [['EDDM'], ['LIRF'], ['XLOXG', 'LOXG']].map(
      ([icao, icaoCode]) =>
        ({ icao, icaoCode, name: icao, latitude: 1, longitude: 2 }) as AirportSummary,
    ),
  );
});
// Toasts and mock calls outlive a test unless cleared, and the tests below count both. The stores
// are not reset here: what one test leaves in them is still there for the next, so each test sets
// what it checks.
afterEach(() => {
  cleanup();
  toast.dismiss();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

test('actions wait until the program is ready, those of the back end run first', async () => {
  const { rerender } = renderHook(({ isReady }) => useAppActions(isReady), {
    initialProps: { isReady: false },
  });
  // Arrives while `isReady` is false, so the hook puts it in its queue and nothing is tracked yet.
  deliver({ kind: 'addon' });
  expect(track).not.toHaveBeenCalled();
  rerender({ isReady: true });
  // The queue is emptied after the promise of `takePendingActions` has resolved, hence the wait.
  // Two calls are the settings action from the back end and the queued add-on action.
  await waitFor(() => expect(track).toHaveBeenCalledTimes(2));
  // With the hook ready, an action starts within the call itself, so the third event can be
  // checked without another wait.
  deliver({ kind: 'simbrief' });
  // The order is the point here: settings came from the back end and goes ahead of the add-on
  // action, although that one was delivered first. An action without a source is tracked as
  // 'none'.
  expect(track.mock.calls).toEqual([
    ['deep_link_opened', { action: 'settings', source: 'website' }],
    ['deep_link_opened', { action: 'addon', source: 'none' }],
    ['deep_link_opened', { action: 'simbrief', source: 'none' }],
  ]);
  expect(useAppStore.getState().pendingSettingsTab).toBe('units');
});

test('an airport opens on the asked runway or tab; an unknown one only gives a warning', async () => {
  // Asks for a runway and the 'proc' tab at once. The runway decides: the tab that ends up pending
  // is 'start'.
  await runAppAction({ kind: 'airport', icao: 'EDDM', runway: '08L', tab: 'proc' });
  expect(useAppStore.getState()).toMatchObject({
    pendingAirportSelectionIcao: 'EDDM',
    pendingStartRunway: { icao: 'EDDM', runway: '08L' },
    pendingAirportTab: { icao: 'EDDM', tab: 'start' },
  });
  // XXXX is not in the cached list. The pending tab must still be the one for EDDM from the call
  // before, and one toast tells of the failure.
  await runAppAction({ kind: 'airport', icao: 'XXXX', tab: 'proc' });
  expect(useAppStore.getState().pendingAirportTab?.icao).toBe('EDDM');
  expect(toast.getToasts()).toHaveLength(1);
  // X-Plane has a code of its own for it.
  await runAppAction({ kind: 'airport', icao: 'LOXG', tab: 'start' });
  // Asked for as LOXG, found through `icaoCode`, and stored under XLOXG, the key that the list
  // uses.
  expect(useAppStore.getState().pendingAirportTab?.icao).toBe('XLOXG');
});

test('a route is set after its airports, which would clear it', async () => {
  const plan = () => usePlanBuilderStore.getState();
  // Both airports and the route come in one action. If the route were set first, setting the
  // airports would empty it and `routeText` would not be 'UL9'.
  await runAppAction({ kind: 'route', from: 'EDDM', to: 'LIRF', via: 'UL9', airac: '2610' });
  expect(plan()).toMatchObject({ isOpen: true, routeText: 'UL9', linkAirac: '2610' });
  // An empty `via` is still a value: it clears the route text and the cycle of the link, while the
  // departure from the previous action stays.
  await runAppAction({ kind: 'route', via: '' });
  expect(plan()).toMatchObject({ routeText: '', linkAirac: null, departure: { icao: 'EDDM' } });
  // LIRF was the arrival until now. It becomes the departure, and since XXXX is unknown the
  // arrival ends as null instead of keeping its old value.
  await runAppAction({ kind: 'route', from: 'LIRF', to: 'XXXX' });
  expect(plan()).toMatchObject({ departure: { icao: 'LIRF' }, arrival: null });
});

test('a plan behind a link is downloaded only once the pilot has agreed', async () => {
  // The action is started without being awaited, because it does not finish until the confirmation
  // is answered. The question must therefore be in the store as soon as `runAppAction` returns its
  // promise, with the address split into host and path. Once resolved, the rest of the action is
  // awaited.
  const answer = async (isConfirmed: boolean) => {
    const running = runAppAction({ kind: 'import-url', url: 'https://plans.example/a.fms' });
    expect(useAppStore.getState().pendingConfirmation).toMatchObject({
      host: 'plans.example',
      path: '/a.fms',
    });
    useAppStore.getState().resolveConfirmation(isConfirmed);
    await running;
  };
  // Refusing ends the action before any download.
  await answer(false);
  expect(fetchRemote).not.toHaveBeenCalled();

  // A download that fails is reported as an error with the code 'fetch_failed', whatever reason
  // the back end gave, and does not ask for attention.
  fetchRemote.mockResolvedValueOnce({ content: null, fileName: null, error: 'timeout' });
  await answer(true);
  expect(track).toHaveBeenLastCalledWith(
    'error_shown',
    expect.objectContaining({ action: 'import_plan_link', code: 'fetch_failed' }),
  );
  expect(requestAttention).not.toHaveBeenCalled();

  // Here the download works but the content cannot be read as a plan. That counts as a file loaded
  // without success, and this time attention is requested. The mocks are not cleared between these
  // steps, so the single call belongs to this one.
  fetchRemote.mockResolvedValueOnce({ content: 'no plan', fileName: 'a.fms', error: null });
  await answer(true);
  expect(track).toHaveBeenCalledWith('flight_plan_file_loaded', { success: false });
  expect(requestAttention).toHaveBeenCalledOnce();
});

test('the close command closes what is open before it closes the window', () => {
  const closeWindow = vi.fn();
  // Replaces the whole `appAPI` stub from `beforeEach`; the command needs no more than
  // `closeWindow`.
  vi.stubGlobal('appAPI', { closeWindow });
  // An element with the dialog role and an open state is enough to make the command spare the
  // window.
  document.body.innerHTML = '<div role="dialog" data-state="open"></div>';
  runMenuCommand('closeWindow');
  expect(closeWindow).not.toHaveBeenCalled();
  // With the dialog gone from the page, the same command reaches the window.
  document.body.innerHTML = '';
  runMenuCommand('closeWindow');
  expect(closeWindow).toHaveBeenCalledOnce();
});
