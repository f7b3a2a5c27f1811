/*
 * Runs the real `createUpdates` against a feed that lives in memory, with a mocked package manager
 * and a clock that the tests move by hand. `setUp` builds one such installation and returns its
 * mocks together with records of the feeds opened, the events tracked and the install states
 * passed through. Tests then change the manifests or the manager's answers between looks. Work in
 * the background is awaited with `vi.waitFor`, as `checkForUpdatesNow` returns while the package
 * check may still be going on.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { validateAnalyticsEvent } from '@common/analytics/validateEvent';
import type { UpdateStatus } from '@common/app/updates';
import { createTestDelay } from '@common/async/testDelay';
import { createHttpClient } from '@core/http/proxyFetch';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { classifyUpdateError } from './classifyUpdateError';
import type { Update, UpdateFeed } from './packages/updateManager';
import { createUpdates } from './updates';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

let folder: string;
const inFolder = (name: string) => join(folder, name);
const readChoice = () => JSON.parse(readFileSync(inFolder('update-channel.json'), 'utf8'));

beforeEach(() => {
  // A new folder for each test, as the beta choice is kept in a file and would carry over into the
  // next one.
  folder = mkdtempSync(join(tmpdir(), 'updates-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/** The version that a manifest names, the status of an error, or a manifest of a wrong channel. */
type Manifest = string | number | { channel: string };

interface Setting {
  installed?: string;
  stable?: Manifest;
  beta?: Manifest;
  isManaged?: boolean;
}

/**
 * The defaults describe an installation that is up to date on a feed without a beta: 404 means
 * that there is no such release, while 503 would leave the question open.
 */
function setUp({ installed = '1.5.0', stable = '1.5.0', beta = 404, isManaged = true }: Setting) {
  // Read anew by every request and returned to the test, which can so change the feed between two
  // looks.
  const manifests = { 'latest.json': stable, 'latest-rc.json': beta };
  const { delay, pass } = createTestDelay();
  const logger = createTestLogger();
  const events: unknown[] = [];
  // Begins with `idle` because `onStatus` only tells of changes, not of the state at the start.
  const states: UpdateStatus['install'][] = ['idle'];
  const feeds: UpdateFeed[] = [];
  const manager = {
    check: vi.fn<() => Promise<Update | null>>(async () => null),
    download: vi.fn<() => Promise<void>>(async () => undefined),
    applyAfterExit: vi.fn(),
  };
  const quit = vi.fn();
  const requestAttention = vi.fn();
  const updates = createUpdates({
    installedVersion: installed,
    platform: 'linux',
    architecture: 'x64',
    address: 'https://feed',
    openFeed: isManaged
      ? (feed) => {
          feeds.push(feed);
          // A new object for each feed, but with the same mocks inside, so calls are counted
          // across all channels.
          return { ...manager };
        }
      : null,
    choiceFile: inFolder('update-channel.json'),
    http: createHttpClient({
      fetch: async (address) => answer(address, manifests),
      appVersion: installed,
      logger,
    }),
    analytics: {
      track: (name, properties) => void events.push(validateAnalyticsEvent(name, properties)),
    },
    logger,
    // The status also changes in other fields; only an `install` that differs from the last one is
    // noted.
    onStatus: ({ install }) => void (states.at(-1) !== install && states.push(install)),
    requestAttention,
    quit,
    startDelay: delay,
  });
  // Done here for every managed installation, so tests don't start it themselves.
  if (isManaged) updates.startAutoUpdater();
  return {
    updates,
    manager,
    manifests,
    feeds,
    events,
    states,
    logger,
    pass,
    quit,
    requestAttention,
  };
}

function answer(address: string, manifests: Record<string, Manifest>): Response {
  const name = address.replace('https://feed/', '');
  const manifest = manifests[name] ?? 404;
  if (typeof manifest === 'number') return new Response('error page', { status: manifest });
  const channel = name === 'latest.json' ? 'stable' : 'rc';
  const release = typeof manifest === 'string' ? { channel, tag: `v${manifest}` } : manifest;
  // The spread comes last, so `v9.9.9` stays only where a manifest gives just a channel. Were such
  // a manifest accepted, that version would show up in the status.
  return Response.json({ tag: 'v9.9.9', ...release });
}

function release(version: string, change: Partial<Update> = {}): Update {
  // Not a whole number of megabytes: the event is expected to say 4, where rounding to the nearest
  // would give 3.
  const size = 3.2 * 2 ** 20;
  return { version, size, file: '', sha256: '', signature: '', isDowngrade: false, ...change };
}

test('an update is fetched by itself, and installed when the program ends', async () => {
  const { updates, manager, events, states, logger, quit, requestAttention } = setUp({
    stable: '1.6.0',
  });
  manager.check.mockResolvedValue(release('1.6.0'));
  expect(await updates.checkForUpdatesNow()).toMatchObject({
    latestVersion: '1.6.0',
    managed: true,
    install: 'checking',
  });
  // While the check is still going on there is nothing to install, and the program must not quit.
  expect(updates.installUpdate()).toBe(false);

  await vi.waitFor(() => expect(updates.status().install).toBe('ready'));
  expect(updates.status().installVersion).toBe('1.6.0');
  expect(states).toEqual(['idle', 'checking', 'downloading', 'ready']);
  expect(logger.lines.at(-1)).toBe('[info] [Main] [AutoUpdate] ready 1.6.0');
  expect(requestAttention).toHaveBeenCalledOnce();
  expect(events).toEqual([
    { event: 'update_found', properties: { method: 'auto' } },
    { event: 'update_downloaded', properties: { kind: 'full', size_mb: 4, downgrade: false } },
  ]);

  // With a version ready, another look must not ask the manager again.
  await updates.checkForUpdatesNow();
  expect(manager.check).toHaveBeenCalledOnce();
  expect(updates.installUpdate()).toBe(true);
  expect(quit).toHaveBeenCalledOnce();
  // Exit may be reported twice, yet the replacing process must be started once. It restarts the
  // program because `installUpdate` was called before.
  updates.applyReadyUpdateOnExit();
  updates.applyReadyUpdateOnExit();
  expect(manager.applyAfterExit.mock.calls).toEqual([[{ restarts: true }]]);
});

test('a failure is tried again after ten minutes, and reported once', async () => {
  const { updates, manager, events, logger, pass } = setUp({});
  manager.check.mockRejectedValue(new Error('connect ECONNREFUSED'));
  await updates.checkForUpdatesNow();
  // Each round stops one millisecond short of ten minutes to show that no try comes early, then
  // lets it come. The third round first makes the manager answer null, so the fourth check
  // succeeds. Three failures in a row still give a single `update_failed` event.
  for (const tries of [1, 2, 3]) {
    await vi.waitFor(() => expect(updates.status().error).toBe('connect ECONNREFUSED'));
    expect(manager.check).toHaveBeenCalledTimes(tries);
    pass(10 * MINUTE_MS - 1);
    expect(manager.check).toHaveBeenCalledTimes(tries);
    if (tries === 3) manager.check.mockResolvedValue(null);
    pass(1);
  }
  await vi.waitFor(() => expect(updates.status().install).toBe('up-to-date'));
  expect(updates.status().error).toBeNull();
  expect(events).toEqual([
    { event: 'update_failed', properties: { stage: 'check', reason: 'network' } },
  ]);
  expect(logger.lines).toContain('[warn] [Main] [AutoUpdate] connect ECONNREFUSED');

  manager.check.mockResolvedValue(release('1.5.1'));
  manager.download.mockRejectedValue(new Error('The downloaded update is damaged'));
  // After a check that succeeded the next one comes by the four-hour mark, not after ten minutes.
  pass(4 * HOUR_MS);
  await vi.waitFor(() => expect(updates.status().install).toBe('error'));
  expect(events.at(-1)).toMatchObject({ properties: { stage: 'download', reason: 'other' } });
  expect(updates.installUpdate()).toBe(false);
});

test('who joins the betas gets theirs, and who leaves them goes back to the release', async () => {
  const { updates, manager, manifests, feeds, events, logger } = setUp({});
  await updates.checkForUpdatesNow();
  // The feed has no beta yet, so the wish is turned down: nothing is enabled and no event is sent.
  updates.setBetaUpdates(true);
  expect([updates.status().betaEnabled, events]).toEqual([false, []]);

  manifests['latest-rc.json'] = '1.6.0-rc.1';
  // The first check must have ended, or the next look could fall into it.
  await vi.waitFor(() => expect(updates.status().install).toBe('up-to-date'));
  await updates.checkForUpdatesNow();
  expect(updates.status()).toMatchObject({ betaAvailable: true, latestBetaVersion: '1.6.0-rc.1' });
  await vi.waitFor(() => expect(updates.status().install).toBe('up-to-date'));
  manager.check.mockResolvedValue(release('1.6.0-rc.1'));
  updates.setBetaUpdates(true);
  // The choice is in the file as soon as the call returns.
  expect([updates.status().betaEnabled, readChoice()]).toEqual([true, { beta: true }]);
  await vi.waitFor(() => expect(updates.status().installVersion).toBe('1.6.0-rc.1'));

  // A look that fails changes nothing of what is known.
  manifests['latest-rc.json'] = 503;
  const known = updates.status();
  expect(await updates.checkForUpdatesNow()).toEqual(known);

  manager.check.mockResolvedValue(null);
  updates.setBetaUpdates(false);
  // Leaving the betas drops the version that was ready, so the exit below has nothing to apply.
  expect(updates.status()).toMatchObject({ install: 'checking', installVersion: null });
  updates.applyReadyUpdateOnExit();
  expect(manager.applyAfterExit).not.toHaveBeenCalled();
  // One feed for each real change of channel; the wish that was turned down opened none.
  expect(feeds.map(({ channel }) => channel)).toEqual(['linux-x64', 'linux-x64-rc', 'linux-x64']);

  // Written before `setUp`, as a choice left by an earlier run. The installed 1.6.0-rc.1 is newer
  // than the stable 1.5.0, so leaving the betas must allow a downgrade.
  writeFileSync(inFolder('update-channel.json'), '{"beta":true}');
  const later = setUp({ installed: '1.6.0-rc.1', beta: '1.6.0-rc.1' });
  await later.updates.checkForUpdatesNow();
  later.updates.setBetaUpdates(false);
  expect(later.feeds.at(-1)).toEqual({ channel: 'linux-x64', allowDowngrade: true });
  expect(later.logger.lines).toContain(
    '[info] [Main] [AutoUpdate] feed linux-x64 (back to the full release)',
  );
  // The first installation was at 1.5.0, the same as the release, so it had nothing to go back to.
  expect(logger.lines.join()).not.toContain('back to');
});

test('what was found on a channel that the pilot has left is not kept', async () => {
  const { updates, manager, states } = setUp({ beta: '1.6.0-rc.1' });
  // Keeps the first download open until the channel has changed, so that it ends when its result
  // is no longer wanted.
  const download = Promise.withResolvers<void>();
  manager.check.mockResolvedValueOnce(release('1.5.1'));
  manager.download.mockReturnValueOnce(download.promise);
  await updates.checkForUpdatesNow();
  await vi.waitFor(() => expect(updates.status().install).toBe('downloading'));

  manager.check.mockResolvedValue(release('1.6.0-rc.1'));
  updates.setBetaUpdates(true);
  download.resolve();
  await vi.waitFor(() => expect(updates.status().installVersion).toBe('1.6.0-rc.1'));
  // The first three states belong to the old channel. The switch goes back to `idle`, and the
  // single `ready` is that of the beta: the late end of the first download adds none.
  expect(states.slice(3)).toEqual(['idle', 'checking', 'downloading', 'ready']);
});

interface Outcome extends Partial<UpdateStatus> {
  /** The names of the usage events. */
  events: string[];
  /**
   * What the choice file must hold afterwards; left out where the test doesn't read the file.
   */
  choice?: boolean;
}

// No row writes a choice file, so an installed `-rc` version is what counts as having chosen the
// betas. In the first row the stable 1.5.0 is newer than 1.5.0-rc.2, which ends the betas and
// stores that. With 503 the beta version is unknown, and the choice stands as it was.
test.each<[string, Setting, Outcome]>([
  [
    'the betas end with their release',
    { installed: '1.5.0-rc.2', beta: '1.5.0-rc.2' },
    { betaAvailable: false, betaEnabled: false, events: ['beta_ended'], choice: false },
  ],
  [
    'a beta goes on while there is a newer one',
    { installed: '1.6.0-rc.1', beta: '1.6.0-rc.2' },
    { betaAvailable: true, betaEnabled: true, events: [] },
  ],
  [
    'a feed that fails changes nothing',
    { installed: '1.6.0-rc.1', beta: 503 },
    { betaAvailable: true, betaEnabled: true, latestBetaVersion: null, events: [] },
  ],
  [
    'a manifest of the wrong channel tells nothing',
    { installed: '1.6.0-rc.1', beta: { channel: 'stable' } },
    { betaEnabled: true, latestBetaVersion: null, events: [] },
  ],
  [
    'a program that cannot replace itself only learns of the version',
    { stable: '1.6.0', isManaged: false },
    { latestVersion: '1.6.0', managed: false, install: 'idle', events: [] },
  ],
  [
    'a look without an answer is told as a failure',
    { stable: 503, isManaged: false },
    { latestVersion: null, install: 'error', events: [] },
  ],
])('%s', async (_rule, setting, { events: expected, choice, ...status }) => {
  // The status is matched only in the fields a row names, but the events must agree in full number
  // and order.
  const { updates, events } = setUp(setting);
  expect(await updates.checkForUpdatesNow()).toMatchObject(status);
  expect(events.map((event) => Object(event).event)).toEqual(expected);
  if (choice !== undefined) expect(readChoice()).toEqual({ beta: choice });
});

// The same opening words lead to two kinds, told apart by the HTTP status. In `14045` the digits
// 404 are only part of a longer number and must not count as `not_found`.
test.each([
  ['The connection to the update feed failed (HTTP 404)', 'not_found'],
  ['The connection to the update feed failed (HTTP 503)', 'network'],
  ['file 14045 is missing', 'other'],
  ['Request timed out', 'network'],
  ['IO error: os error 10054', 'network'],
  ['The update lacks its signature', 'other'],
])('"%s" is a failure of the kind %s', (text, kind) => {
  expect(classifyUpdateError(text)).toBe(kind);
});
