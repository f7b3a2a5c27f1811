// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { setRemoteConnection } from '@app/stores/remoteConnectionState';
import { Toaster } from '@app/ui/Toaster';
import type { LoadingProgress } from '@common/app/loading';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LoadingScreen } from './LoadingScreen';
import { SetupScreen } from './SetupScreen';

const complete = vi.fn();
const startLoading = vi.fn();
const getLoadingStatus = vi.fn();
const browseForPath = vi.fn();
const setPath = vi.fn();
/**
 * Set by the stub of onLoadingProgress when a screen subscribes, so that a test has to show the
 * screen before it reports anything.
 */
let report: (progress: LoadingProgress) => void;

const silent = () => undefined;
/**
 * All tables share one count. A cache counts as full only if no table is at 0, so that statusOf(0)
 * means an empty cache and statusOf(12) a full one.
 */
const statusOf = (count: number) => {
  const kind = { count };
  const tables = { airports: kind, navaids: kind, waypoints: kind, airspaces: kind, airways: kind };
  return { xplanePath: '/xp', status: { ...tables, ignoredFiles: [] } };
};
/**
 * Matches a text that is a whole percentage and nothing else, and throws if there is none or more
 * than one.
 */
const percent = () => screen.getByText(/^\d+%$/).textContent;

beforeEach(async () => {
  vi.stubGlobal('appAPI', {
    isRemoteClient: false,
    getVersion: async () => '1.0.0',
    log: { info: silent, error: silent },
    getLoadingStatus,
    startLoading,
    // Hands the screen's listener to the tests, which play the back end through it.
    onLoadingProgress: (listener: typeof report) => {
      report = listener;
      return silent;
    },
  });
  vi.stubGlobal('xplaneAPI', { browseForPath, setPath });
  // By default the cache is empty and the load never answers, so that reports alone drive it.
  // These answers are set before each test because the reset after each one removes them.
  getLoadingStatus.mockResolvedValue(statusOf(0));
  startLoading.mockReturnValue(new Promise(silent));
  await initI18n();
});

afterEach(() => {
  // Comes first, so that the screens unmount while the stubbed globals and any fake timers are
  // still in place. An interval begun on the fake clock is then cleared on that same clock.
  cleanup();
  vi.resetAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * The asynchronous act lets promises that settle at once, such as the loading status, reach the
 * screen before the test looks at it. A new client each time keeps answers from passing between
 * tests.
 */
async function show(content: React.ReactNode): Promise<void> {
  const client = new QueryClient();
  await act(async () => {
    render(<QueryClientProvider client={client}>{content}</QueryClientProvider>);
  });
}

test('data that is all in the cache is not loaded again', async () => {
  getLoadingStatus.mockResolvedValue(statusOf(12));
  await show(<LoadingScreen onComplete={complete} />);
  // Comparing the whole list of calls proves both that there was one call and that it said the
  // data came from the cache.
  expect(complete.mock.calls).toEqual([[true]]);
  expect(startLoading).not.toHaveBeenCalled();
});

test('a file that is damaged inside is told of also when nothing is loaded', async () => {
  const { xplanePath, status } = statusOf(12);
  const damaged = { path: 'Custom Data/earth_fix.dat', fault: 'unreadable', hasStandIn: true };
  const old = { ...damaged, path: 'Custom Data/earth_nav.dat', fault: 'oldFormat' };
  // Both files are listed as ignored, but only the unreadable one is to be told of, not the one in
  // an old format.
  const ignoredFiles = [damaged, old];
  getLoadingStatus.mockResolvedValue({ xplanePath, status: { ...status, ignoredFiles } });
  // The message comes as a toast, which is drawn by the Toaster and not by the loading screen.
  render(<Toaster />);
  await show(<LoadingScreen onComplete={complete} />);
  await screen.findByText(/^Custom Data\/earth_fix\.dat can't be used/);
  expect(screen.queryByText(/earth_nav\.dat/)).toBeNull();
});

test('a tablet that loses its connection while it loads goes on once that is back', async () => {
  const connection = { hasProgramEnded: false };
  setRemoteConnection({ ...connection, state: 'reconnecting' });
  // Only the first question fails, and the next finds a full cache. While the connection is being
  // restored, the failure must not show as an alert.
  getLoadingStatus.mockRejectedValueOnce(new Error('Connection lost'));
  getLoadingStatus.mockResolvedValue(statusOf(12));
  await show(<LoadingScreen onComplete={complete} />);
  expect(screen.queryByRole('alert')).toBeNull();
  await act(async () => setRemoteConnection({ ...connection, state: 'connected' }));
  expect(complete.mock.calls).toEqual([[true]]);
});

test('a load ends once, though both its last report and its answer tell of the end', async () => {
  // Lets the test choose the moment at which startLoading answers, here after the last report.
  let answer: (result: unknown) => void = silent;
  startLoading.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await show(<LoadingScreen onComplete={complete} />);

  const messageKey = 'loading.messages.navaids';
  // Navaids have a tenth of the work, so that this step alone, once complete, makes 10%. Its phase
  // also marks files as read, which is why onComplete gets false in the end.
  act(() => report({ step: 'navaids', status: 'complete', messageKey, phase: 'loading' }));
  expect(percent()).toBe('10%');
  act(() => report({ step: 'complete', status: 'complete', messageKey }));
  await act(async () => answer({ success: true, ...statusOf(12) }));
  expect(percent()).toBe('100%');
  expect(complete.mock.calls).toEqual([[false]]);
});

test('a load that another window began is followed, and its silence noticed', async () => {
  // Has to come before the screen is shown, so that the interval of StillWorking and Date.now both
  // run on the fake clock.
  vi.useFakeTimers();
  // This refusal means that a load is under way already, and so must not count as a failure.
  startLoading.mockResolvedValue({ success: false, error: 'Loading already in progress' });
  await show(<LoadingScreen onComplete={complete} />);
  expect(screen.queryByRole('alert')).toBeNull();

  // A silence of exactly 8000 ms is still within the limit. The tick one second later finds 9000
  // ms, and the text appears with 9 s.
  act(() => vi.advanceTimersByTime(8000));
  expect(screen.queryByText(/Still working/)).toBeNull();
  act(() => vi.advanceTimersByTime(1000));
  expect(screen.getByText('Still working, 9 s since the last update')).toBeTruthy();
});

test('a failed load says what to do, and leads back to the choice of the folder', async () => {
  const configure = vi.fn();
  await show(<LoadingScreen onComplete={complete} onConfigurePath={configure} />);
  // The error is shown word for word, while the hint is a key whose translation holds "Close
  // X-Plane".
  act(() =>
    report({
      step: 'error',
      status: 'error',
      messageKey: 'loading.messages.failed',
      error: 'EBUSY: apt.dat',
      hint: 'loading.hints.fileBusy',
    }),
  );
  const alert = screen.getByRole('alert').textContent;
  expect(alert).toContain('EBUSY: apt.dat');
  expect(alert).toContain('Close X-Plane');
  fireEvent.click(screen.getByText('Configure X-Plane path'));
  expect(configure).toHaveBeenCalledOnce();
});

test('without an X-Plane folder nothing is loaded', async () => {
  // The missing path has to stop the load, though the empty cache would otherwise call for one.
  getLoadingStatus.mockResolvedValue({ ...statusOf(0), xplanePath: null });
  await show(<LoadingScreen onComplete={complete} />);
  expect(screen.getByRole('alert').textContent).toBe('X-Plane path not configured');
  expect(startLoading).not.toHaveBeenCalled();
});

test('an X-Plane that is gone for once is named, and found again when it is back', async () => {
  const isSetupComplete = vi.fn().mockResolvedValue(false);
  // Extends the stubs for this test alone, as new objects are made before each one.
  Object.assign(appAPI, { isSetupComplete });
  Object.assign(xplaneAPI, { getActiveInstallation: async () => ({ path: '/media/X-Plane 12' }) });
  await show(<SetupScreen onComplete={complete} missingFolder="/media/X-Plane 12" />);
  expect(screen.getByText('/media/X-Plane 12')).toBeTruthy();
  const retry = () => act(async () => fireEvent.click(screen.getByText('Retry')));
  await retry();
  expect(screen.getByRole('alert').textContent).toContain("still isn't there");
  expect(complete).not.toHaveBeenCalled();

  // The same button now finds the folder, and the screen completes without a new choice.
  isSetupComplete.mockResolvedValue(true);
  await retry();
  expect(complete).toHaveBeenCalledOnce();
});

test('the pilot finds the X-Plane folder, though not at once', async () => {
  await show(<SetupScreen onComplete={complete} />);
  const click = (name: string) =>
    act(async () => fireEvent.click(screen.getByRole('button', { name })));

  // The complaint has to name the folder and give both errors, joined by a comma.
  browseForPath.mockResolvedValue({ path: '/tmp', valid: false, errors: ['No Resources', 'No X'] });
  await click('Select X-Plane Folder');
  const { textContent: complaint } = screen.getByRole('alert');
  expect(complaint).toMatch(/^\/tmp isn't an X-Plane folder.*No Resources, No X$/);

  // An answer without a folder takes the earlier complaint away and adds none of its own.
  browseForPath.mockResolvedValue(null);
  await click('Select X-Plane Folder');
  expect(screen.queryByRole('alert')).toBeNull();

  // The backslash at the end must not leave the name empty. It is cut for display only: setPath
  // gets the path unchanged, as checked at the end.
  browseForPath.mockResolvedValue({ path: 'D:\\Games\\X-Plane 12\\', valid: true, errors: [] });
  await click('Select X-Plane Folder');
  expect(screen.getByText('X-Plane 12')).toBeTruthy();

  // A failed save shows its error but keeps the chosen folder, so that the same button can be
  // pressed again.
  setPath.mockResolvedValue({ success: false, errors: ['Failed to save configuration'] });
  await click('Continue');
  expect(screen.getByRole('alert').textContent).toBe('Failed to save configuration');
  expect(complete).not.toHaveBeenCalled();

  setPath.mockResolvedValue({ success: true, errors: [] });
  await click('Continue');
  expect(setPath).toHaveBeenLastCalledWith('D:\\Games\\X-Plane 12\\');
  expect(complete).toHaveBeenCalledOnce();
});
