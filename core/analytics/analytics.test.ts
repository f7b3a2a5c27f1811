/*
 * Runs real analytics sessions and clients against a test service and a config store in a
 * temporary folder, and checks which events arrive. Two kinds of time are moved by hand: `clock`
 * gives events their timestamps, while `pass` lets the client's waits run out. A second session on
 * the same config stands for the next start of the app, as that is where pending events are kept
 * between the two.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestDelay } from '@common/async/testDelay';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAnalyticsClient } from './analyticsClient';
import { createAnalyticsSession } from './analyticsSession';
import { createAppAnalytics } from './appAnalytics';
import { startUsageService } from './testUsageService';

const START = Date.parse('2026-03-01T10:00:00Z');
const logger = createTestLogger();
let folder: string;
let service: Awaited<ReturnType<typeof startUsageService>>;
let config: ReturnType<typeof createConfigStore>;
let clock: number;

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'analytics-'));
  service = await startUsageService();
  config = createConfigStore({ folder, logger, validateXPlanePath: vi.fn() });
  clock = START;
  // The logger is shared by all tests, so its lines are emptied in place.
  logger.lines.length = 0;
});
afterEach(() => {
  service.close();
  rmSync(folder, { recursive: true });
});

function createSession({ appVersion = '1.5.0', fetch = globalThis.fetch } = {}) {
  const { delay, pass } = createTestDelay();
  const { address } = service;
  const session = createAnalyticsSession({
    isEnabled: true,
    config,
    appVersion,
    // The test delay replaces the wait for a fuller batch and the one at shutdown. The time limit
    // of a request itself still runs on real time.
    createClient: () =>
      createAnalyticsClient({ address, projectKey: 'key', fetch, logger, startDelay: delay }),
    baseProperties: () => ({ $app_version: appVersion }),
    // Read at each call, so that a test can move the clock on after the session was created.
    now: () => clock,
  });
  return { ...session, pass };
}

const select = (session: ReturnType<typeof createSession>, airport: string) =>
  session.track('airport_selected', { airport });

test('nothing is sent, counted or kept before consent, nor after it was withdrawn', async () => {
  const session = createSession();
  session.startSession();
  select(session, 'EDDM');
  session.endSession();
  select(session, 'EDDF');
  // Not even an id for the installation may be written before consent.
  expect(config.readAppConfig()).toBeNull();

  config.writeAnalyticsConsent(true);
  session.onConsentChanged(true);
  select(session, 'KSFO');
  // Two events don't fill a batch of 20, so they only leave once the longest wait of 60 seconds is
  // over. Neither of the airports from before the consent is among them.
  session.pass(60_000);
  await vi.waitFor(() => expect(service.names()).toEqual(['app_started', 'airport_selected']));
  const [started] = service.events;
  expect(started?.distinct_id).toBe(config.readAnalyticsInstallId());
  expect(started?.properties).toMatchObject({ $process_person_profile: false });

  // Still waiting in the batch when the consent is withdrawn, so it has to be discarded rather
  // than sent.
  select(session, 'KLAX');
  config.writeAnalyticsConsent(false);
  session.onConsentChanged(false);
  select(session, 'KJFK');
  session.pass(60_000);
  session.endSession();
  // Ending a session without consent starts no request that quitting would have to wait for.
  expect(session.lastRequests()).toBeNull();
  expect(config.readAppConfig()).not.toHaveProperty('analyticsPendingSession');
  expect(service.events).toHaveLength(2);
});

test('what comes after the end of a session is sent at the next start', async () => {
  config.writeAnalyticsConsent(true);
  const session = createSession();
  session.startSession();
  session.recordTabletClients(3);
  // Fewer than before: the end of the session must report the highest number, 3.
  session.recordTabletClients(1);
  // 90.4 seconds, which the event gives as a duration of 90 and a timestamp of 10:01:30.400.
  clock += 90_400;
  session.endSession();
  // Ending twice must not lead to a second event.
  session.endSession();
  await session.lastRequests();
  expect(service.names()).toEqual(['app_started']);
  // Five more than are kept. The oldest are dropped, so results 6 to 25 remain, and the first of
  // them came six seconds after the end, at 10:01:36.400.
  for (let count = 1; count <= 25; count++) {
    clock += 1000;
    session.track('random_route_found', { results: count }, { remote: true });
  }

  service.events.length = 0;
  clock += 3_600_000;
  // Another version, so the start also reports an update. The late events must still carry the
  // version they happened in.
  const next = createSession({ appVersion: '1.6.0' });
  next.startSession();
  next.endSession();
  await next.lastRequests();
  // 23 events in all: a full batch of 20 and the three left over at shutdown.
  const [started, updated, ended, ...late] = service.events;
  expect([started?.event, updated?.event, ended?.event]) //
    .toEqual(['app_started', 'app_updated', 'session_ended']);
  expect(updated?.properties).toMatchObject({ from_version: '1.5.0', $app_version: '1.6.0' });
  expect(ended).toMatchObject({
    timestamp: '2026-03-01T10:01:30.400Z',
    properties: {
      duration_seconds: 90,
      $app_version: '1.5.0',
      tablet_clients: 3,
      assistant_tool_calls: 0,
    },
  });
  expect(late.map(({ properties }) => properties.results)) //
    .toEqual(Array.from({ length: 20 }, (_, index) => index + 6));
  expect(late[0]).toMatchObject({
    timestamp: '2026-03-01T10:01:36.400Z',
    properties: { remote: true, $app_version: '1.5.0' },
  });
  expect(config.takePendingAnalyticsEvents()).toEqual([]);
});

test('a service that fails or hangs holds up nobody', async () => {
  config.writeAnalyticsConsent(true);
  service.answerWith(503);
  const session = createSession();
  session.startSession();
  // With the start of the app these 19 make 20 events, which fills a batch and sends it without
  // any wait.
  for (let count = 2; count <= 20; count++) select(session, 'EDDM');
  await vi.waitFor(() => expect(logger.lines).toHaveLength(1));
  expect(logger.lines[0]).toMatch(
    /^\[warn\] \[Main\] Analytics request failed in \d+ms: HTTP 503$/,
  );

  // Never settles and ignores the abort signal, so only the limit at shutdown can end the wait.
  const hanging = createSession({ fetch: () => new Promise(() => undefined) });
  hanging.startSession();
  hanging.endSession();
  expect(hanging.lastRequests()).not.toBeNull();
  // Exactly that limit of one second.
  hanging.pass(1000);
  await vi.waitFor(() => expect(hanging.lastRequests()).toBeNull());
});

interface Build {
  isPackaged?: boolean;
  isTestRun?: boolean;
  sendsFromDevelopment?: boolean;
  projectKey?: string;
}

test.each<[string, Build, boolean]>([
  ['a packaged build', { isPackaged: true }, true],
  ['a development build', {}, false],
  ['a development build that was told to', { sendsFromDevelopment: true }, true],
  ['a test run', { isPackaged: true, isTestRun: true }, false],
  ['a build without a service', { isPackaged: true, projectKey: '' }, false],
])('%s sends: %s', async (_build, build, isSending) => {
  // Whether development builds send stays in the rest, so where a case doesn't set it, the default
  // of the code under test applies.
  const { isPackaged = false, isTestRun = false, projectKey = 'key', ...rest } = build;
  config.writeAnalyticsConsent(true);
  const analytics = createAppAnalytics({
    electron: {
      app: {
        isPackaged,
        getVersion: () => '1.5.0',
        getLocale: () => 'de',
        // Differs from the language on purpose: the country has to come from here and not from
        // "de".
        getLocaleCountryCode: () => 'AT',
      },
    },
    platform: 'darwin',
    config,
    logger,
    fetch,
    isTestRun,
    service: { address: service.address, projectKey },
    ...rest,
  });
  // Set before the session starts, so that its first event already has them.
  analytics.setExtraProperties(() => ({ install_kind: 'dev' }));
  analytics.startSession();
  analytics.endSession();
  await analytics.lastRequests();
  expect(service.names()).toEqual(isSending ? ['app_started'] : []);
  if (!isSending) return;
  expect(service.events[0]?.properties).toMatchObject({
    is_dev: !isPackaged,
    $os: 'Mac OS X',
    country: 'AT',
    xplane_version: null,
    install_kind: 'dev',
  });
});
