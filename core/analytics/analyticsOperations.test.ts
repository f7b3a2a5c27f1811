/*
 * Calls the analytics operations through a test registry, as a page or a tablet would, with real
 * window figures but mocked analytics and a mocked way to save the consent. It checks what is
 * added to an event on its way to the analytics, and when a change of consent is passed on.
 */
import type { ConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { createTestElectron } from '@core/windows/testElectron';
import { expect, test, vi } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerAnalyticsOperations } from './analyticsOperations';
import { createWindowFigures } from './windowFigures';

function setUp() {
  const { electron } = createTestElectron();
  const { registry, call, callAs } = createTestRegistry();
  const analytics = { track: vi.fn(), onConsentChanged: vi.fn() };
  // Time stands still at 2.5 seconds, so a window that appears falls into the range "2_5s".
  const windowFigures = createWindowFigures({ electron, analytics, elapsedMs: () => 2500 });
  const writeAnalyticsConsent = vi.fn(() => true);
  registerAnalyticsOperations(registry, {
    analytics,
    windowFigures,
    config: { writeAnalyticsConsent } as Partial<ConfigStore> as ConfigStore,
    logger: createTestLogger(),
    isTestRun: false,
  });
  return { electron, call, callAs, analytics, windowFigures, writeAnalyticsConsent };
}

test('the page does not know when its window came, so that is added here', () => {
  const { electron, call, callAs, analytics, windowFigures } = setUp();
  const ready = { startup: 'under_2s', from_cache: true };
  // No window has appeared yet, which gives null rather than a missing property.
  call('analytics:track', 'app_ready', ready);
  expect(analytics.track).toHaveBeenLastCalledWith(
    'app_ready',
    { ...ready, window: null },
    { remote: false },
  );

  const window = new electron.BrowserWindow({ title: 'Main', width: 1600 });
  // The figures read the scale from this display, so it has to be set before the window is ready.
  Object.assign(electron.screen.getDisplayMatching(window.getBounds()), { scaleFactor: 1.25 });
  // Has to come before the event below, which it listens for.
  windowFigures.trackDisplayMetrics(window);
  window.emit('ready-to-show');
  expect(analytics.track).toHaveBeenLastCalledWith('display', {
    window_width: '1600_1919',
    scale: '1.25',
    maximized: false,
    fullscreen: false,
  });
  const tablet = { sender: { id: 'remote:1', send: vi.fn(), isDestroyed: () => false } };
  // Whether an event is remote depends on who calls, not on what the page sends. The time of the
  // window is added here as well.
  callAs({ ...tablet, remote: true }, 'analytics:track', 'app_ready', ready);
  expect(analytics.track).toHaveBeenLastCalledWith(
    'app_ready',
    { ...ready, window: '2_5s' },
    { remote: true },
  );
});

test('only a clear answer changes the consent, and only one that could be saved', () => {
  const { call, analytics, writeAnalyticsConsent } = setUp();
  // A text is no boolean, so it is refused without anything being saved.
  expect(call('analytics:setConsent', 'yes')).toBe(false);
  // Saving fails this once. The analytics must then not hear of a consent that the next start
  // would not know.
  writeAnalyticsConsent.mockReturnValueOnce(false);
  expect(call('analytics:setConsent', true)).toBe(false);
  expect(analytics.onConsentChanged).not.toHaveBeenCalled();
  // True says that the answer was saved, not that consent was given.
  expect(call('analytics:setConsent', false)).toBe(true);
  expect(analytics.onConsentChanged).toHaveBeenCalledWith(false);
});
