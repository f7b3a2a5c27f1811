// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearStartupRetryFlag, shouldRetryStartup } from './startupRetry';

// The retry flag lives in `sessionStorage` and the mark that a failure is shown lives in the
// module, so both are reset, or one case would decide the next.
beforeEach(() => {
  sessionStorage.clear();
  vi.resetModules();
  document.body.innerHTML = '<div id="root">half an application</div>';
});
// Takes `appAPI` away again, since the browser case counts on a page without a bridge.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Each page shows at most one failure, so each case takes the module afresh. */
const startupPage = () => import('./startupPage');
const root = () => document.getElementById('root');
/**
 * Matches the whole label, and gives undefined where the page has no such button.
 */
const button = (name: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === name);

test('a part that could not be fetched is worth one reload until a start succeeds', () => {
  const missingPart = new TypeError('Failed to fetch dynamically imported module: app://x/App.js');
  // An error of another kind must not use up the one reload, which is why the next line still gets
  // true.
  expect(shouldRetryStartup(new Error('x is undefined'), sessionStorage)).toBe(false);
  expect(shouldRetryStartup(missingPart, sessionStorage)).toBe(true);
  expect(shouldRetryStartup(missingPart, sessionStorage)).toBe(false);
  clearStartupRetryFlag(sessionStorage);
  expect(shouldRetryStartup(missingPart, sessionStorage)).toBe(true);
});

test('the desktop is told what failed and offers its log', async () => {
  const reportStartupFailure = vi.fn(async () => undefined);
  const openLogFile = vi.fn();
  // The angle brackets show that the path is escaped: unescaped, `<1>` would not come back
  // unchanged in the page's text.
  const getLogPath = async () => '/logs/<1>.log';
  vi.stubGlobal('appAPI', { reportStartupFailure, openLogFile, getLogPath });
  // `Electron/` in the user agent is what makes the page take itself for the desktop.
  const userAgent = 'Chrome/156.0 Electron/45.8 Safari/537.36';
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent);

  const { showStartupFailure } = await startupPage();
  showStartupFailure('<img src=x> & more', 'load');
  // Comes second and is dropped, so the title, the error text and the single report below are all
  // those of the first failure.
  showStartupFailure('a second failure', 'render');
  // The path arrives only after the page was first drawn, and brings a second drawing with it.
  // Waiting for it means that the button clicked below is the redrawn one.
  await vi.waitFor(() => expect(root()?.textContent).toContain('Log file: /logs/<1>.log'));

  expect(root()?.querySelector('h1')?.textContent).toBe('Corvane could not start');
  expect(root()?.querySelector('pre')?.textContent).toBe('<img src=x> & more');
  expect(root()?.querySelector('img')).toBeNull();
  expect(reportStartupFailure.mock.calls).toEqual([
    [
      {
        host: 'desktop',
        stage: 'load',
        error: '<img src=x> & more',
        userAgent,
      },
    ],
  ]);
  button('Open log file')?.click();
  expect(openLogFile).toHaveBeenCalledOnce();
});

test('a browser that never reached the computer can only reload', async () => {
  const { showStartupFailure } = await startupPage();
  showStartupFailure(new Error('no connection'), 'render');
  // The stage is 'render' here, yet the title stays the same: only the desktop's title depends on
  // the stage.
  expect(root()?.querySelector('h1')?.textContent).toBe('Corvane could not load');
  expect(root()?.querySelector('pre')?.textContent).toContain('no connection');
  expect(button('Reload')).toBeTruthy();
  expect(button('Open log file')).toBeUndefined();
});
