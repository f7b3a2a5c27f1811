/*
 * Runs the whole config store against a real temporary folder, so that reading, migrating, moving
 * aside and saving are tested together. Tests put raw content into `config.json` with `write`, act
 * through `store`, and check the outcome through the store or through `stored`, which parses the
 * file directly. Failures are provoked with folders standing where a file is expected. Each test
 * gets its own folder, logger and store.
 */
import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmdirSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { createTestLogger } from '../logging/testLogger';
import type { AppConfig } from './appConfig';
import { readCrashReportConsent } from './configFile';
import { createConfigStore } from './configStore';

const UUID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/;

let folder: string;
let logger: ReturnType<typeof createTestLogger>;
let store: ReturnType<typeof createConfigStore>;

const file = () => join(folder, 'config.json');
/**
 * Bypasses the store, whose defaults would hide that a field is absent from the file.
 */
const stored = () => JSON.parse(readFileSync(file(), 'utf8'));
const write = (config: unknown) => writeFileSync(file(), JSON.stringify(config));

/** A folder in the place of the temporary file lets every save fail. */
const blockSaves = () => mkdirSync(`${file()}.${process.pid}.tmp`);

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-config-'));
  logger = createTestLogger();
  store = createConfigStore({
    folder,
    logger,
    // Any path that begins with `/sim` counts as an installation, so no simulator folder has to
    // exist.
    validateXPlanePath: (path) =>
      path.startsWith('/sim') ? { valid: true, errors: [] } : { valid: false, errors: ['No'] },
  });
});
afterEach(() => {
  // One test fakes the clock; restoring it here works even when that test fails halfway.
  vi.useRealTimers();
  rmSync(folder, { recursive: true });
});

test('without a file every setting has its default, and none is written', () => {
  expect({
    crashReports: store.readSendCrashReports(),
    faaCharts: store.readFaaChartDownload(),
    consent: store.readAnalyticsConsent(),
    notice: store.readSimulationNoticeAcknowledged(),
    remote: store.readRemoteAccessConfig(),
    assistant: store.readAssistantAccessConfig(),
    name: store.activeInstallationName(),
    installations: store.listInstallations(),
    isConfigured: store.isXPlanePathConfigured(),
  }).toEqual({
    crashReports: true,
    faaCharts: true,
    consent: null,
    notice: false,
    remote: { enabled: false, port: 8480, token: '' },
    assistant: { enabled: false, port: 8481, token: '' },
    name: 'Main',
    installations: [],
    isConfigured: false,
  });
  // The defaults come from the readers alone: reading without a file must not create one.
  expect(readdirSync(folder)).toEqual([]);
});

describe('the file', () => {
  test('belongs to its owner, keeps what a change does not name and drops unknown keys', () => {
    // `theme` is not in the schema, so parsing strips it and the next save writes the file without
    // it.
    write({ sendCrashReports: false, faaChartDownload: false, theme: 'dark' });
    store.writeSimulationNoticeAcknowledged();
    expect(stored()).toEqual({
      xplanePath: '',
      version: 1,
      lastUpdated: expect.stringMatching(/Z$/),
      sendCrashReports: false,
      faaChartDownload: false,
      simulationNoticeAcknowledged: true,
    });
    // The mask removes the file type bits and leaves the permissions.
    expect(statSync(file()).mode & 0o777).toBe(0o600);
  });

  test('loses no setting to the change of another', () => {
    // `Required` makes the compiler ask for every field, so a setting added to the schema has to
    // be added here too. The active entry is listed, otherwise the first read would migrate the
    // file and change the list.
    const config: Required<AppConfig> = {
      xplanePath: '/sim/12',
      version: 1,
      lastUpdated: '2026-01-01T00:00:00.000Z',
      sendCrashReports: true,
      crashReportId: 'report',
      xplaneVersion: '12.1.4-r1',
      xplaneIsSteam: true,
      installations: [{ id: 'a', name: 'Main', path: '/sim/12' }],
      activeInstallationId: 'a',
      analyticsConsent: 'granted',
      analyticsInstallId: 'install',
      analyticsPendingSession: { durationSeconds: 60, endedAt: 'today', appVersion: '1.0.0' },
      analyticsPendingEvents: [{ event: 'e', properties: {}, timestamp: 'today' }],
      remoteAccess: { enabled: true, port: 9000, token: 'tablet' },
      assistantAccess: { enabled: true, port: 9001, token: 'assistant' },
      faaChartDownload: true,
      simulationNoticeAcknowledged: true,
    };
    write(config);
    store.writeFaaChartDownload(false);
    const lastUpdated = expect.any(String);
    expect(stored()).toEqual({ ...config, faaChartDownload: false, lastUpdated });
  });

  // Entries are judged one by one: `c` has a number as its name and no path, and its neighbours
  // stay.
  test('with a damaged installation lacks that one alone', () => {
    const main = { id: 'a', name: 'Main', path: '/sim/a' };
    const beta = { id: 'b', name: 'Beta', path: '/sim/b' };
    write({
      xplanePath: '/sim/b',
      installations: [main, { id: 'c', name: 7 }, beta],
      activeInstallationId: 'b',
    });
    expect(store.listInstallations()).toEqual([main, beta]);

    // Now the active entry itself is the damaged one. It is dropped, no other entry has the path
    // `/sim/b`, and so the read puts a new entry for that folder in front of `main`.
    write({ xplanePath: '/sim/b', installations: [main, { id: 'b' }], activeInstallationId: 'b' });
    expect(store.findActiveInstallation()?.path).toBe('/sim/b');
    expect(store.listInstallations()).toContainEqual(main);
  });

  test('of an earlier version gets its new name and its list of installations', () => {
    writeFileSync(join(folder, 'xplane-config.json'), '{"xplanePath":"/sim/12"}');
    // This one read renames the former file and gives the lone folder an entry with a random
    // identifier.
    const active = store.findActiveInstallation();
    expect(active).toEqual({ id: expect.stringMatching(UUID), name: 'Main', path: '/sim/12' });
    // The same identifier again shows that the entry was saved and not made up anew by each read.
    expect(store.findActiveInstallation()).toEqual(active);
    expect(readdirSync(folder)).toEqual(['config.json']);
  });

  // The first content is no JSON because of its trailing comma; the second is JSON, but a list
  // instead of a record.
  test.each(['{"remoteAccess":{"token":"secret"},}', '["secret"]'])(
    'that is damaged is moved aside unquoted, and nothing is sent from then on: %s',
    (content) => {
      writeFileSync(file(), content);
      // Has to come before the first use of the store, which would move the damaged file aside.
      // This function leaves it where it is.
      expect(readCrashReportConsent(folder)).toBe(false);
      expect(store.readSendCrashReports()).toBe(false);
      // A new `config.json` has taken the old one's place and sorts before its longer-named
      // backup, so the second name is the backup.
      const [, backup = ''] = readdirSync(folder).sort();
      expect(backup).toMatch(/^config\.json\.corrupt-\d+$/);
      expect(readFileSync(join(folder, backup), 'utf8')).toBe(content);
      expect(logger.lines.join()).toContain('[warn] [Main] Config file unreadable, moved to ');
      expect(logger.lines.join()).not.toContain('secret');

      // Once the damaged file is out of the way, saving works again, and the refusal to send is
      // carried over into the new file.
      expect(store.writeFaaChartDownload(false)).toBe(true);
      expect(stored()).toMatchObject({ faaChartDownload: false, sendCrashReports: false });
    },
  );

  test('with values of the wrong type lacks these and no others', () => {
    // In `remoteAccess` only the token falls back to its default, and the valid port 9000
    // survives. A wrong type inside a group does not discard the group.
    write({ xplanePath: 7, installations: 5, remoteAccess: { port: 9000, token: 8 } });
    expect(store.activeInstallationName()).toBe('Main');
    expect(store.isXPlanePathConfigured()).toBe(false);
    expect(store.readRemoteAccessConfig()).toEqual({ enabled: false, port: 9000, token: '' });
  });

  test('that can not be read for a moment stays as it is, and holds meanwhile', () => {
    const config = { xplanePath: '/sim/12', sendCrashReports: false };
    // The leading byte order mark must not make the file count as damaged.
    writeFileSync(file(), `\uFEFF${JSON.stringify(config)}`);
    expect(store.readConfiguredXPlanePath()).toBe('/sim/12');
    // Taken after the first read, which has already added the installation entry, so these bytes
    // are the migrated file.
    const content = readFileSync(file());

    rmSync(file());
    // A folder of this name makes reading fail without the file counting as absent.
    mkdirSync(file());
    // This function remembers nothing between calls and so answers no, while the store below still
    // holds what it last read.
    expect(readCrashReportConsent(folder)).toBe(false);
    expect(store.readConfiguredXPlanePath()).toBe('/sim/12');
    // Saving is refused: merging into remembered settings could overwrite newer ones on disk.
    expect(store.writeFaaChartDownload(false)).toBe(false);
    expect(readdirSync(folder)).toEqual(['config.json']);

    rmdirSync(file());
    writeFileSync(file(), content);
    expect(store.writeFaaChartDownload(false)).toBe(true);
    expect(stored()).toMatchObject({ ...config, faaChartDownload: false });
  });

  test('that can not be read from the start on allows nothing to be sent', () => {
    mkdirSync(file());
    // Nothing was read before, so there is nothing to fall back on but the refusal to send.
    // Without a file the answer would be yes.
    expect(store.readSendCrashReports()).toBe(false);
    expect(store.ensureCrashReportId()).toBeNull();
  });

  test('that can be neither read nor moved aside is not written over', () => {
    // The backup's name ends with the time. With `Date` standing still the test can put a folder
    // in exactly that place, and the move fails.
    vi.useFakeTimers({ toFake: ['Date'] });
    writeFileSync(file(), 'not JSON');
    mkdirSync(`${file()}.corrupt-${Date.now()}`);
    expect(store.writeFaaChartDownload(false)).toBe(false);
    expect(readFileSync(file(), 'utf8')).toBe('not JSON');
    expect(logger.lines.at(-1)).toContain('[error] [Main] Failed to save config');
  });
});

describe('installations', () => {
  const main = { id: 'a', name: 'Main', path: '/sim/a' };
  const beta = { id: 'b', name: 'Beta', path: '/sim/b' };
  // Runs after the outer `beforeEach`, which has made the folder that this writes into.
  beforeEach(() =>
    write({
      xplanePath: main.path,
      installations: [main, beta],
      activeInstallationId: main.id,
      xplaneVersion: '12.1.4-r1',
      xplaneIsSteam: true,
    }),
  );

  test('are added, renamed and removed, the active one excepted', () => {
    const added = store.addInstallationEntry('Third', '/sim/c');
    expect(store.renameInstallationEntry('b', 'Stable')).toBe(true);
    expect(store.listInstallations()).toEqual([main, { ...beta, name: 'Stable' }, added]);
    expect(store.removeInstallationEntry('b')).toBe(true);
    expect(store.removeInstallationEntry('a')).toBe(false);
    expect(store.removeInstallationEntry('b')).toBe(false);
    expect(store.renameInstallationEntry('b', 'Gone')).toBe(false);
    expect(store.listInstallations()).toEqual([main, added]);
    // The cached version belongs to the active installation, so changes to the others leave it
    // alone.
    expect(store.readXPlaneVersionCache()).toEqual({ version: '12.1.4-r1', isSteam: true });
  });

  // The trailing slash in `/sim/b/` must still find the listed `/sim/b`. An unlisted folder adds
  // no entry: it replaces the path of the active one, which keeps its identifier and name.
  test.each([
    ['activating another', () => store.activateInstallationEntry('b'), [main, beta], 'b', '/sim/b'],
    [
      'choosing a listed folder',
      () => store.writeXPlanePath('/sim/b/'),
      [main, beta],
      'b',
      '/sim/b',
    ],
    [
      'choosing a new folder',
      () => store.writeXPlanePath('/sim/new'),
      [{ ...main, path: '/sim/new' }, beta],
      'a',
      '/sim/new',
    ],
  ])('%s changes the folder and forgets the version', (_name, change, list, id, path) => {
    // Activating answers with a boolean and choosing a folder with an object, hence the loose
    // check. What was really stored is checked below.
    expect(change()).toBeTruthy();
    expect(store.listInstallations()).toEqual(list);
    expect(store.findActiveInstallation()?.id).toBe(id);
    expect(store.readConfiguredXPlanePath()).toBe(path);
    expect(store.readXPlaneVersionCache()).toBeNull();
  });

  test('a folder that is no installation is refused with the reasons', () => {
    expect(store.writeXPlanePath('/home')).toEqual({ success: false, errors: ['No'] });
    expect(store.readConfiguredXPlanePath()).toBe('/sim/a');
  });

  test('a change that cannot be saved is reported as failed and changes nothing', () => {
    // Read before saving is blocked, for comparison with the file after all five failed changes.
    const before = stored();
    blockSaves();
    expect(store.addInstallationEntry('Third', '/sim/c')).toBeNull();
    expect(store.renameInstallationEntry('b', 'Stable')).toBe(false);
    expect(store.removeInstallationEntry('b')).toBe(false);
    expect(store.activateInstallationEntry('b')).toBe(false);
    expect(store.writeXPlanePath('/sim/new')).toEqual({
      success: false,
      errors: ['Failed to save configuration'],
    });
    expect(stored()).toEqual(before);
  });
});

test('turning crash reports off forgets the identifier; on again makes another when asked', () => {
  const first = store.ensureCrashReportId();
  expect(first).toMatch(UUID);
  expect(store.ensureCrashReportId()).toBe(first);

  store.writeSendCrashReports(false);
  expect(readCrashReportConsent(folder)).toBe(false);
  expect(store.ensureCrashReportId()).toBeNull();
  // The identifier is cleared by setting it to undefined, which JSON leaves out, so the key itself
  // is gone.
  expect(stored()).not.toHaveProperty('crashReportId');

  store.writeSendCrashReports(true);
  expect(store.ensureCrashReportId()).not.toBe(first);
});

test('refusing usage figures removes the identifier and all that waits to be sent', () => {
  store.writeAnalyticsConsent(true);
  const id = store.readAnalyticsInstallId();
  // Granting a second time must not make the same installation look like a new one.
  store.writeAnalyticsConsent(true);
  expect(store.readAnalyticsInstallId()).toBe(id);

  const session = { durationSeconds: 60, endedAt: '2026-01-01T00:00:00.000Z', appVersion: '1.0.0' };
  store.savePendingAnalyticsSession(session);
  expect(store.takePendingAnalyticsSession()).toEqual(session);
  // Taking also clears, so a session is not handed out twice.
  expect(store.takePendingAnalyticsSession()).toBeNull();

  store.savePendingAnalyticsSession(session);
  store.savePendingAnalyticsEvents([{ event: 'e', properties: {}, timestamp: session.endedAt }]);
  store.writeAnalyticsConsent(false);
  expect(store.readAnalyticsInstallId()).toBeNull();
  expect(store.takePendingAnalyticsSession()).toBeNull();
  expect(store.takePendingAnalyticsEvents()).toEqual([]);
});

test('an empty token is replaced by a new one, a given one is kept', () => {
  // 16 random bytes give 32 hexadecimal digits, and the 32 bytes of the assistant's token give 64.
  expect(store.writeRemoteAccessConfig({ enabled: true }).token).toMatch(/^[0-9a-f]{32}$/);
  expect(store.writeAssistantAccessConfig({ token: '' }).token).toMatch(/^[0-9a-f]{64}$/);
  store.writeRemoteAccessConfig({ token: 'given' });
  // `enabled` comes from the first write: a change of the token alone keeps the other fields.
  expect(store.readRemoteAccessConfig()).toEqual({ enabled: true, port: 8480, token: 'given' });
});
