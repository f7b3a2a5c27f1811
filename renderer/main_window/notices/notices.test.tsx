// @vitest-environment happy-dom
import { queryKeys } from '@app/queries/queryKeys';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { NoticeToaster } from '@app/ui/Toaster';
import type { UpdateStatus } from '@common/app/updates';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { toast } from 'sonner';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FirstRunNotices } from './FirstRunNotices';
import { OfflineBanner } from './OfflineBanner';
import { UpdateNotices } from './UpdateNotices';
import { ZoomIndicator } from './ZoomIndicator';

const track = vi.fn();
let queries: QueryClient;

beforeEach(() => {
  // A new client for each test, so that no cached answer carries over. Without retries a failed
  // query settles at once.
  queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  vi.stubGlobal('analyticsAPI', {
    track,
    // The question is due from the start, so only the simulation notice can hold it back.
    getConsent: async () => ({ consent: null, shouldPrompt: true }),
  });
  vi.stubGlobal('appAPI', {
    setZoomFactor: () => undefined,
    getVersion: async () => '1.4.0',
    getSimulationNotice: async () => ({ shouldShow: true }),
    acknowledgeSimulationNotice: async () => true,
  });
});
afterEach(() => {
  cleanup();
  // The toasts live in sonner's own state outside the React tree, so unmounting alone doesn't
  // remove them.
  toast.dismiss();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

const show = (children: ReactNode) =>
  render(<QueryClientProvider client={queries}>{children}</QueryClientProvider>);

test('the zoom shows until a moment after its last change', () => {
  vi.useFakeTimers();
  show(<ZoomIndicator />);
  for (const level of [0.9, 1, 1.1]) {
    act(() => useSettingsStore.getState().setZoomLevel(level));
    // Each change comes 500 ms after the one before, sooner than the 750 ms of the indicator, so
    // its timer never runs out in between. After the last one 500 ms have passed, and the 250
    // below make it 750.
    act(() => vi.advanceTimersByTime(500));
  }
  expect(screen.getByText('110%')).toBeTruthy();
  act(() => vi.advanceTimersByTime(250));
  expect(screen.queryByText('110%')).toBeNull();
});

test('a start without a network says so, until there is one', () => {
  // Replaces the getter before the first render, since the banner has to know the state without
  // having heard an event.
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  show(<OfflineBanner />);
  expect(screen.getByText('app.offline')).toBeTruthy();
  // The value changes before the event is sent: the event only makes React read navigator.onLine
  // again, and the same value would leave the strip standing.
  onLine.mockReturnValue(true);
  act(() => void window.dispatchEvent(new Event('online')));
  expect(screen.queryByText('app.offline')).toBeNull();
});

test('the question about usage data follows the simulation notice, and only its acceptance', async () => {
  show(<FirstRunNotices />);
  await screen.findByText('simulationNotice.title');
  expect(screen.queryByText('analytics.consent.title')).toBeNull();
  const accept = screen.getByRole('button', { name: 'simulationNotice.accept' });
  expect(document.activeElement).toBe(accept);
  fireEvent.click(accept);
  await screen.findByText('analytics.consent.title');
  cleanup();
  // Acceptance has written shouldShow: false into the cache. Once it is cleared, the stub is asked
  // again and still says true, so the notice returns for the second half.
  queries.clear();

  show(<FirstRunNotices />);
  fireEvent.keyDown(await screen.findByText('simulationNotice.title'), { key: 'Escape' });
  await waitFor(() => expect(screen.queryByText('simulationNotice.title')).toBeNull());
  // Escape closes the dialog in its own state only. The cached notice is still due, so
  // FirstRunNotices doesn't move on to the question.
  expect(screen.queryByText('analytics.consent.title')).toBeNull();
});

// The running version is 1.4.0 in each row. 1.5.0 is offered only with an address and where the
// installation isn't managed. The last row goes through the other hook, whose toast id carries no
// version.
test.each<[string, Partial<UpdateStatus>, string[]]>([
  ['newer', { latestVersion: '1.5.0' }, ['update-available-1.5.0']],
  ['the same', { latestVersion: '1.4.0' }, []],
  ['without an address', { latestVersion: '1.5.0', url: '' }, []],
  ['managed', { latestVersion: '1.5.0', managed: true }, []],
  ['ready', { managed: true, install: 'ready', installVersion: '1.5.0' }, ['update-ready']],
])('a version that is %s gives the notices it should', async (_case, status, ids) => {
  // Filled in beforehand, so that both hooks have their data at the first render and the toasts
  // can be checked without waiting.
  queries.setQueryData(queryKeys.version, '1.4.0');
  // The address comes first, so that a row can replace it with its own.
  queries.setQueryData(queryKeys.updateStatus, { url: 'https://corvane.example', ...status });
  show(<UpdateNotices />);
  expect(toast.getToasts().map(({ id }) => id)).toEqual(ids);
});

test('an update that is withdrawn takes its notice along, and is told again when it is back', async () => {
  queries.setQueryData(queryKeys.version, '1.4.0');
  const tell = (install: UpdateStatus['install']) => {
    const status = { managed: true, install, installVersion: '1.5.0' };
    // Writes the status straight into the cache; act makes sure that the effects which show or
    // withdraw the notice have run before the test goes on.
    act(() => void queries.setQueryData(queryKeys.updateStatus, status));
  };
  tell('ready');
  show(
    <>
      <NoticeToaster />
      <UpdateNotices />
    </>,
  );
  await screen.findByText('update.ready.title');
  // The status is no longer ready, so the effect's cleanup sets isTrue to false before it
  // dismisses the toast. onDismiss therefore doesn't note it as answered, and the next 'ready' can
  // show it again.
  tell('idle');
  await waitFor(() => expect(screen.queryByText('update.ready.title')).toBeNull());
  tell('ready');
  await screen.findByText('update.ready.title');
});

test('an update that was put off stays so when the page is loaded anew', async () => {
  queries.setQueryData(queryKeys.version, '1.4.0');
  const status = { url: 'https://corvane.example', latestVersion: '1.5.0' };
  queries.setQueryData(queryKeys.updateStatus, status);
  const screenWithNotices = (
    <>
      <NoticeToaster />
      <UpdateNotices />
    </>
  );
  show(screenWithNotices);
  // Here the notice is still true when its toast is dismissed, so onDismiss notes it in
  // sessionStorage under its id and version.
  fireEvent.click(await screen.findByRole('button', { name: 'update.available.dismiss' }));
  await waitFor(() => expect(screen.queryByText('update.available.title')).toBeNull());
  // Unmounting stands in for loading the page anew: the components start from nothing, while
  // sessionStorage keeps its note, and showNotice returns before it makes a toast.
  cleanup();

  show(screenWithNotices);
  expect(toast.getToasts()).toEqual([]);
});
