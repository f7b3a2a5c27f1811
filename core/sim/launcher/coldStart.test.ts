import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createSampleInstallation } from '../../../dev/sampleInstallation/createSampleInstallation';
import { findFreePort } from '../../../dev/simulator/findFreePort';
import {
  putScriptInPlace,
  putStandInPlace,
  readStandInReport,
} from '../../../dev/simulator/program/standIn';
import { startSimulator } from '../../../dev/simulator/startSimulator';
import { createXPlaneService } from '../xplaneService';
import { type ColdStartDeps, startCold } from './coldStart';
import { mergeEnvironment } from './launchArguments';
import { classifySpawnError } from './spawnFailure';

const { platform } = process;
/**
 * A complete flight: an aircraft and exactly one place to start from.
 */
const flight = {
  aircraft: { path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf' },
  ramp_start: { airport_id: 'EKZH', ramp: 'Gate A1' },
};

let folder: string;
beforeEach(() => {
  // The blanks in the name make each test pass paths with blanks through files, arguments and
  // scripts.
  folder = mkdtempSync(join(tmpdir(), 'X-Plane 12 '));
  mkdirSync(join(folder, 'Output'));
  // Where other systems than Linux keep the flight.
  vi.stubEnv('TMPDIR', folder);
});
afterEach(() => {
  // The stubbed variables outlive a test unless they are put back, and `TMPDIR` would then name a
  // folder that is gone.
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

/**
 * Whatever a test wants to differ: the dependencies themselves, or the arguments of `startCold`,
 * which `start` sorts out.
 */
interface Surroundings extends Partial<ColdStartDeps> {
  port?: number;
  wanted?: unknown;
  args?: string[];
  environment?: Record<string, string>;
  signal?: AbortSignal;
}

function start({
  port = 8086,
  wanted = flight,
  args = [],
  environment = {},
  signal,
  ...deps
}: Surroundings) {
  // `deps` is spread last, so what a test gives replaces the default. `port` only matters while
  // the default service is in use.
  const surroundings: ColdStartDeps = {
    xplaneService: {
      getPort: () => port,
      isPortNew: () => false,
      isTooOld: async () => false,
      expectXPlane: () => undefined,
    },
    isProcessRunning: async () => false,
    cliFlags: { xpArgs: [] },
    crashReporter: { withDetails: (_details, run) => run() },
    logger: createTestLogger(),
    platform,
    ...deps,
  };
  return startCold(folder, wanted, args, environment, surroundings, signal);
}

test.skipIf(platform === 'win32')('X-Plane starts on its own with the flight', async () => {
  const port = await findFreePort();
  // The real service, since the test asks it whether the started program answers on the free port.
  const xplane = createXPlaneService({
    port,
    logger: createTestLogger(),
    crashReporter: { addBreadcrumb: () => undefined },
  });
  createSampleInstallation(folder);
  putStandInPlace(folder, 0);
  // Holds things that must not get through: an unknown key in the flight, a second web server port
  // behind a leading blank, and a second flight file among the session arguments.
  const started = start({
    xplaneService: xplane,
    wanted: { ...flight, colour: 'red' },
    args: ['--no_sprites', ' --web_server_port=1'],
    cliFlags: { xpArgs: ['--pref:name=two words', '--new_flight_json=x', '--no_sprites'] },
    environment: { SIM_COLOUR: 'blue' },
  });
  // The start succeeds before the web API answers, hence the wait of up to 30 seconds below.
  expect(await started).toEqual({ success: true, method: 'direct' });
  await vi.waitFor(async () => expect(await xplane.isAPIAvailable()).toBe(true), 30_000);

  const report = readStandInReport(folder);
  if (!report) throw new Error('It left no report');
  try {
    expect(report).toMatchObject({ environment: { SIM_COLOUR: 'blue' }, flights: [flight] });
    // The flight file and the port come first, then the extra arguments, then those of the
    // session. `--no_sprites` was given in both and stays twice.
    expect(report.arguments).toEqual([
      expect.stringMatching(/^--new_flight_json=.*corvane-flight\.json$/),
      `--web_server_port=${port}`,
      '--no_sprites',
      '--pref:name=two words',
      '--no_sprites',
    ]);
    // Whatever ends this program and its group does not reach it.
    const group = execFileSync('ps', ['-o', 'pgid=', '-p', String(report.pid)]);
    // A process whose group has its own number leads that group.
    expect(Number(group)).toBe(report.pid);
    // The program was started with another port, so the service now reports its port as new.
    xplane.setPort(1);
    expect(xplane.isPortNew()).toBe(true);
  } finally {
    // The program runs on its own and would outlive the tests, so it is ended even where an
    // expectation fails.
    process.kill(report.pid);
  }
});

test('a flight that X-Plane could not read is not written', async () => {
  // The start location is missing here.
  expect(await start({ wanted: { aircraft: flight.aircraft } })).toEqual({
    success: false,
    code: 'INVALID_CONFIG',
    error: 'Invalid flight configuration: flight: Provide exactly one start location',
  });
  // The flight is checked before anything is written.
  expect(existsSync(join(folder, 'Output', 'corvane-flight.json'))).toBe(false);
});

test('an X-Plane without the web API that is needed is too old', async () => {
  const simulator = await startSimulator();
  const xplaneService = createXPlaneService({
    port: simulator.port,
    logger: createTestLogger(),
    crashReporter: { addBreadcrumb: () => undefined },
  });
  // A process is said to be running, so each call ends in the refusal and only the reason differs.
  const startAgain = () => start({ isProcessRunning: async () => true, xplaneService });
  expect(await startAgain()).toMatchObject({ code: 'ALREADY_RUNNING', isTooOld: false });
  simulator.setVersion('12.1.4');
  expect(await xplaneService.isAPIAvailable()).toBe(false);
  expect(await startAgain()).toMatchObject({
    code: 'ALREADY_RUNNING',
    isTooOld: true,
    error: 'Corvane needs X-Plane 12.4 or newer.',
  });
  // With nobody to ask for a version, X-Plane doesn't count as too old.
  await simulator.close();
  expect(await startAgain()).toMatchObject({ isTooOld: false });
});

test('a start that fails says why', async () => {
  expect(await start({ isProcessRunning: async () => true })).toMatchObject({
    code: 'ALREADY_RUNNING',
    error: 'X-Plane is running but its web API is not reachable on port 8086. Restart X-Plane.',
  });
  // The folder holds no program at all.
  expect(await start({})).toMatchObject({ code: 'EXE_NOT_FOUND' });

  rmSync(join(folder, 'Output'), { recursive: true });
  // A folder in the place of the flight file makes the write fail. The platform is set to Linux
  // below because only there the file goes to `Output`.
  mkdirSync(join(folder, 'Output', 'corvane-flight.json'), { recursive: true });
  expect(await start({ platform: 'linux' })).toMatchObject({
    code: 'SPAWN_FAILED',
    error: expect.stringContaining('The flight could not be written to '),
  });
});

test.skipIf(platform === 'win32')('an X-Plane that ends at once has not started', async () => {
  // Even exit code 0 is a failure if it comes at once and nothing follows. In the last script the
  // shell ends itself by a signal, which is then named instead of a code.
  for (const [script, end] of [
    ['exit 127', 'exit code 127'],
    ['exit 0', 'exit code 0'],
    ['kill -SEGV $$', 'SIGSEGV'],
  ] as const) {
    putScriptInPlace(folder, script);
    // With 0 ms to return, one look for a running process is enough to give up.
    expect(await start({ returnMs: 0 })).toMatchObject({
      code: 'SPAWN_FAILED',
      error: `X-Plane ended right after its start (${end}). Its Log.txt may say why.`,
    });
  }
  // Nor is one started for a pilot who has closed the dialog meanwhile.
  putScriptInPlace(folder, 'touch started');
  // The signal is looked at just before the launch, so the script never runs and leaves no
  // `started` file.
  expect(await start({ signal: AbortSignal.abort() })).toMatchObject({ success: false });
  expect(existsSync(join(folder, 'started'))).toBe(false);
  // Steam's has Steam start it once more.
  const isProcessRunning = vi.fn(async () => isProcessRunning.mock.calls.length > 2);
  // The first call comes before the launch and the second right after the program has ended; both
  // say no. The third, after a pause, says yes, and the start counts as a success.
  expect(await start({ isProcessRunning })).toMatchObject({ success: true });
});

test.each([
  ['ENOENT', 'linux', false, 'EXE_NOT_FOUND'],
  ['EPERM', 'win32', false, 'NEEDS_ADMIN'],
  ['EACCES', 'win32', true, 'ACCESS_BLOCKED'],
  ['EACCES', 'darwin', false, 'ACCESS_BLOCKED'],
  [null, 'win32', false, 'SPAWN_FAILED'],
] as const)('%s on %s (administrator: %s) means %s', (errno, system, isElevated, code) => {
  // A null stands for an error that carries no code.
  expect(classifySpawnError(errno, system, isElevated)).toBe(code);
});

/** As Steam reads arguments: they end at blanks, unless quotes hold them together. */
const takeApart = (line: string) =>
  [...line.matchAll(/"((?:\\.|[^"])*)"|\S+/g)].map(
    ([word, quoted]) => quoted?.replace(/\\(["\\])/g, '$1') ?? word,
  );

test.skipIf(platform === 'win32')('Steam starts its own X-Plane, but on Windows', async () => {
  const opened = join(folder, 'opened');
  const opener = join(folder, 'xdg-open');
  // It writes down the link it is given instead of opening it.
  writeFileSync(opener, `#!/bin/sh\nprintf %s "$1" > "${opened}"\n`, { mode: 0o755 });
  // The folder goes first in `PATH`, so this opener is found before a real one.
  vi.stubEnv('PATH', folder + delimiter + process.env.PATH);
  // This makes the folder count as Steam's; an empty file is enough.
  writeFileSync(join(folder, 'steam_appid.txt'), '');

  // A blank, a shell substitution and a quote: each would come out changed if it were not escaped
  // on the way.
  const steam = { args: ['--a b', '$(c)"'], environment: { LANG: 'C' } };
  expect(await start({ platform: 'linux', ...steam })).toEqual({
    success: true,
    method: 'steam_url',
  });
  const flightFile = join(folder, 'Output', 'corvane-flight.json');
  // The start doesn't wait for the opener. Until the file is there reading it throws, and
  // `waitFor` tries again.
  await vi.waitFor(() => {
    const [, id, line] =
      /^steam:\/\/rungameid\/(\d+)\/\/(\S+)\/$/.exec(readFileSync(opened, 'utf8')) ?? [];
    expect([id, ...takeApart(decodeURIComponent(line ?? ''))]).toEqual([
      '2014780',
      `--new_flight_json=${flightFile}`,
      ...steam.args,
    ]);
  });
  // Windows has no opener, so the program is started directly, and this folder has none.
  expect(await start({ platform: 'win32', ...steam })).toMatchObject({ code: 'EXE_NOT_FOUND' });
});

test('Windows knows each variable once, however its name is written', () => {
  const base = { Path: 'C:\\Windows', LANG: 'da' };
  const overlay = { PATH: 'D:\\' };
  // `PATH` replaces `Path` as the same variable, while Linux, below, keeps both.
  expect(mergeEnvironment(base, overlay, 'win32')).toEqual({ LANG: 'da', PATH: 'D:\\' });
  expect(mergeEnvironment(base, overlay, 'linux')).toEqual({ ...base, ...overlay });
});
