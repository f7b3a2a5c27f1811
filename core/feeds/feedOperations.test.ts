/*
 * Registers the feed operations once, over test services, then calls them by name and checks both
 * the answer and the exact addresses that were asked. Registry, services, logger and temporary
 * folder are shared by the whole run, so requests and log lines are emptied before each test, and
 * a test that puts a service in trouble has to take the trouble back. Order counts as well:
 * answers about whole networks are shared for ten seconds, so an operation that was just answered
 * well would not reach its service again.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { OperationName } from '@common/bridge/table';
import { readFms } from '@common/plan/readFms';
import { simbriefOfpSchema } from '@common/plan/simbriefOfpSchema';
import { SERVICES } from '@core/http/services';
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerFeedOperations } from './feedOperations';
import { createPilotFeeds } from './pilotFeeds';
import { startTestServices } from './testServices';
import { createVatsimSectors } from './vatsim/vatsimSectors';

/**
 * Made while the module loads and not in `beforeAll`: the `describe` block on flight plan files
 * builds its paths from this folder when the tests are collected, which is before a hook runs.
 */
const folder = mkdtempSync(join(tmpdir(), 'corvane-feeds-'));
const { registry, call } = createTestRegistry();
/**
 * Filled in by `beforeAll`, as the start has to be awaited. Test bodies can read it, but the
 * tables of `test.each` can't, since they are built earlier.
 */
let outside: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  outside = await startTestServices();
  const { http, logger } = outside;
  const vatsimSectors = createVatsimSectors({
    userDataFolder: folder,
    http,
    onUpdated: () => undefined,
    logger,
  });
  const pilotFeeds = createPilotFeeds(http, logger);
  // Knows a single airport, so that a row with XDK0001 must ask for EKZH. For other codes it
  // answers null, and the operation keeps the code that it was given.
  const getAirportCodes = (icao: string) =>
    icao === 'XDK0001' ? { icaoCode: 'EKZH', faaCode: null } : null;
  registerFeedOperations(registry, {
    ...{ http, pilotFeeds, vatsimSectors, logger },
    getAirportCodes,
  });
});
afterAll(() => {
  outside.services.close();
  rmSync(folder, { recursive: true });
});
beforeEach(() => {
  // Setting the length empties the same array, so whoever holds on to it goes on writing where the
  // tests read.
  outside.services.requests.length = 0;
  outside.logger.lines.length = 0;
});

const POINT = { latitude: 56.35, longitude: 9.55 };

// The rows also show how arguments are rewritten: 'ekzh' is asked for as EKZH, and XDK0001 by its
// ICAO code. The row of ESXX holds that an empty report is an answer, '' with no error, and not a
// failure.
test.each<[OperationName, unknown[], address: string, answer: unknown]>([
  [
    'fetch-metar',
    ['ekzh'],
    `${SERVICES.aviationWeather}/api/data/metar?ids=EKZH&format=raw`,
    expect.stringMatching(/^EKZH \d{6}Z/),
  ],
  [
    'fetch-taf',
    ['EKZH'],
    `${SERVICES.aviationWeather}/api/data/taf?ids=EKZH&format=raw`,
    expect.stringMatching(/^TAF EKZH/),
  ],
  ['fetch-taf', ['ESXX'], `${SERVICES.aviationWeather}/api/data/taf?ids=ESXX&format=raw`, ''],
  [
    'fetch-vatsim-metar',
    ['XDK0001'],
    `${SERVICES.vatsimMetar}/EKZH`,
    expect.stringMatching(/^EKZH/),
  ],
  [
    'fetch-vatsim-metars-all',
    [],
    `${SERVICES.vatsimMetar}/metar.php?id=all`,
    expect.stringMatching(/^EKZH.*\nEKZV/),
  ],
  [
    'fetch-vatsim-data',
    [],
    `${SERVICES.vatsimData}/v3/vatsim-data.json`,
    expect.objectContaining({ pilots: expect.any(Array) }),
  ],
  [
    'fetch-ivao-data',
    [],
    `${SERVICES.ivao}/v2/tracker/whazzup`,
    expect.objectContaining({ clients: expect.any(Object) }),
  ],
  [
    'fetch-gateway-releases',
    [],
    `${SERVICES.sceneryGateway}/apiv1/releases`,
    expect.stringContaining('12.1.4'),
  ],
  [
    'fetch-gateway-release-packs',
    ['12.1'],
    `${SERVICES.sceneryGateway}/apiv1/release/12.1`,
    expect.stringContaining('SceneryPacks'),
  ],
  [
    'fetch-gateway-airport',
    ['ekzh'],
    `${SERVICES.sceneryGateway}/apiv1/airport/EKZH`,
    expect.stringContaining('recommendedSceneryId'),
  ],
  [
    'fetch-gateway-scenery',
    [90001],
    `${SERVICES.sceneryGateway}/apiv1/scenery/90001`,
    expect.stringContaining('masterZipBlob'),
  ],
])('%s of %j asks %s', async (operation, args, address, data) => {
  expect(await call(operation, ...args)).toMatchObject({ data, error: null });
  // Exactly one request. The three whole-network operations stand in the table once each for this
  // reason: a second row within ten seconds would get the shared answer and find no request here.
  expect(outside.services.requests).toEqual([address]);
});

test('the forecast of the winds covers all points and the levels that the planner reads', async () => {
  // The same point twice still counts as two, and both appear in the address. The answer is JSON
  // text that holds a list with one entry for a point.
  const { data } = (await call('performance:windsAloft', [POINT, POINT])) as { data: string };
  const [place] = JSON.parse(data);
  // Two forecast days of hourly values are 2 × 24 = 48.
  expect(place.hourly.wind_speed_150hPa).toHaveLength(48);
  // `URLSearchParams` writes the commas as %2C, so the address is decoded before it is compared.
  expect(decodeURIComponent(outside.services.requests[0] ?? '')).toMatch(
    /\/v1\/forecast\?latitude=56.35,56.35&longitude=9.55,9.55&hourly=wind_speed_850hPa,wind_direction_850hPa,.*&wind_speed_unit=kn&timezone=GMT&forecast_days=2$/,
  );
});

// One row holds several argument lists that must all end in the same error. The version 12.1 is
// refused as a number though '12.1' is fine as text; 21 points are one more than allowed, and an
// empty list is one too few.
test.each<[OperationName, unknown[][], error: string]>([
  ['fetch-metar', [['EK-H'], [undefined]], 'Invalid ICAO code'],
  ['fetch-gateway-release-packs', [['12'], ['12.x'], [12.1]], 'Invalid version format'],
  ['fetch-gateway-scenery', [[0], [1.5], ['12']], 'Invalid scenery ID'],
  [
    'performance:windsAloft',
    [
      [[]],
      [Array(21).fill(POINT)],
      [[{ ...POINT, latitude: 91 }]],
      [[{ ...POINT, latitude: '56' }]],
    ],
    'Invalid points',
  ],
])('%s refuses what it cannot ask for', async (operation, calls, error) => {
  for (const args of calls) expect(await call(operation, ...args)).toEqual({ data: null, error });
  // A refusal comes before the network: no service may have heard of these calls.
  expect(outside.services.requests).toEqual([]);
});

// Only `Date` is faked. The jump of 60 seconds outlives the ten for which answers are shared,
// while the timers stay real, so that the timeout of 50 ms can still run out. The faked clock also
// stands still between the calls of this group.
describe('a service in trouble', () => {
  // What was answered before is no longer shared by then.
  beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 }));
  afterAll(() => void vi.useRealTimers());

  test.each<[OperationName, string, string]>([
    ['fetch-vatsim-data', SERVICES.vatsimData, 'VATSIM'],
    ['fetch-ivao-data', SERVICES.ivao, 'IVAO'],
  ])('%s', async (operation, address, network) => {
    const { services } = outside;
    // The troubles come first and the good answer last. Failures aren't shared, so each call
    // reaches the service again; after a success the next call would be answered without it.
    services.trouble(address, 'failing');
    // The status is passed on as it came. Only an error that arrives with status 200, as for the
    // damaged answer below, becomes a parsing error.
    expect(await call(operation)).toEqual({ data: null, error: 'HTTP 503', statusCode: 503 });
    services.trouble(address, 'silent');
    expect(await call(operation)).toEqual({ data: null, error: 'Timeout after 50ms' });
    services.trouble(address, 'damaged');
    expect(await call(operation)).toEqual({
      data: null,
      error: `Failed to parse ${network} data`,
    });
    services.trouble(address, null);
    expect(await call(operation)).toMatchObject({ error: null });
  });

  test.each<[OperationName, string, unknown[]]>([
    ['fetch-metar', SERVICES.aviationWeather, ['EKZH']],
    ['fetch-taf', SERVICES.aviationWeather, ['EKZH']],
    ['fetch-vatsim-metar', SERVICES.vatsimMetar, ['EKZH']],
    ['fetch-vatsim-metars-all', SERVICES.vatsimMetar, []],
  ])('%s takes no page for a report', async (operation, address, args) => {
    const { services } = outside;
    services.trouble(address, 'damaged');
    const error = 'Not a weather report';
    // Matched loosely, since a report's answer keeps the other fields that came with it, such as a
    // status code.
    expect(await call(operation, ...args)).toMatchObject({ data: null, error });
    services.trouble(address, 'failing');
    expect(await call(operation, ...args)).toMatchObject({ data: null, error: 'HTTP 503' });
    services.trouble(address, null);
  });
});

describe('the latest briefing of SimBrief', () => {
  test('lists are lists, whatever SimBrief made of them', async () => {
    // The blanks around the Pilot ID must be gone from the address.
    const { data } = (await call('simbrief:fetchLatest', ' 123456 ')) as { data: object };
    expect(outside.services.requests).toEqual([
      `${SERVICES.simbrief}/api/xml.fetcher.php?userid=123456&json=v2`,
    ]);
    // `alternate`, `notam`, `sigmets` and `runway` have one entry here and must still be lists, so
    // that a reader can loop over them without asking what they are.
    expect(data).toMatchObject({
      navlog: expect.arrayContaining([expect.objectContaining({ ident: 'TOC' })]),
      alternate: [{ icao_code: 'ESZL', notam: [{ notam_id: 'B0142/26' }] }],
      sigmets: [{ hazard: 'ICE' }],
      tlr: { takeoff: { runway: [{ identifier: '22R' }] } },
    });
    // The dotted name is a path: it is `file` within `files` that must not be there.
    expect(data).not.toHaveProperty('files.file');
    // The page shares it with the others as part of its plan.
    expect(simbriefOfpSchema.parse(data)).toEqual(data);
    expect(data).not.toHaveProperty('origin.atis');
  });

  test('lists of several stay as they are, and none is an empty one', async () => {
    const { data } = (await call('simbrief:fetchLatest', 'longhaul')) as { data: object };
    expect(data).toMatchObject({
      general: { stepclimb_string: expect.stringContaining('/BALIX/0360/') },
      alternate: [{ icao_code: 'KZYR' }, { icao_code: 'EKZS' }],
      sigmets: [{ hazard: 'TURB' }, { hazard: 'TS' }, { qualifier: '', hazard: 'VA CLD' }],
      destination: { notam: [{ notam_id: 'A0031/26' }, { notam_id: 'A0033/26' }] },
    });
    expect(data).not.toHaveProperty('etops');
    // A flight without alternates gives empty lists, not missing ones.
    expect(await call('simbrief:fetchLatest', 'noalternate')).toMatchObject({
      data: { alternate: [], sigmets: [], tlr: undefined },
    });
  });

  // These answers carry `success`, `code` and `error`, unlike the `data` and `error` of the feeds.
  // A blank inside a name makes it invalid, while the dot of 'ann.b' below is accepted.
  test.each([
    ['ann b', 'invalid_user', 'Invalid Pilot ID or username'],
    ['nobody', 'unknown_user', 'Unknown UserID'],
    ['newcomer', 'no_plan', 'No flight plan on file for the specified user'],
    ['broken', 'bad_response', 'HTTP 200: not JSON'],
  ])('%s: %s', async (user, code, error) => {
    expect(await call('simbrief:fetchLatest', user)).toEqual({ success: false, code, error });
  });

  test.each([
    ['failing', 'bad_response', 'HTTP 503'],
    ['silent', 'network', 'Timeout after 50ms'],
    ['damaged', 'bad_response', 'HTTP 200: not JSON'],
  ] as const)('from a service that is %s: %s', async (trouble, code, error) => {
    outside.services.trouble(SERVICES.simbrief, trouble);
    expect(await call('simbrief:fetchLatest', 'ann.b')).toEqual({ success: false, code, error });
    // The duration differs from run to run, so the line is matched by pattern.
    expect(outside.logger.lines.at(-1)).toMatch(/SimBrief fetch failed in \d+ms: /);
    outside.services.trouble(SERVICES.simbrief, null);
  });
});

describe('a flight plan file of SimBrief', () => {
  // A request that passes as it stands. Its target folder doesn't exist yet, nor does the one
  // above it.
  const request = {
    url: `${SERVICES.simbrief}/ofp/flightplans/EKZHESZN_XPE_1.fms`,
    targetDir: join(folder, 'aircraft', 'plans'),
    filename: 'EKZHESZN.fms',
  };

  test('is written to its folder, which is made for it', async () => {
    const path = join(request.targetDir, request.filename);
    expect(await call('simbrief:downloadFmsFile', request)).toEqual({ success: true, path });
    // Reading the file back as a plan, from the departure to the last waypoint, shows that the
    // contents arrived whole.
    const plan = readFms(readFileSync(path, 'utf8')).data;
    expect(plan?.departure).toEqual({ icao: 'EKZH', runway: '22R' });
    expect(plan?.waypoints.at(-1)).toMatchObject({ id: 'ESZN', via: 'ADES' });
  });

  test.each([
    [{ url: 'http://www.simbrief.com/a.fms' }, 'Invalid URL'],
    [{ url: 'https://' }, 'Malformed URL'],
    [{ url: 'https://notsimbrief.com/a.fms' }, 'Refusing to download from notsimbrief.com'],
    [{ targetDir: 'plans' }, 'targetDir must be an absolute path'],
    [{ filename: '' }, 'Invalid filename: empty'],
    [{ filename: '..' }, 'Invalid filename: ..'],
    [{ filename: '../a.fms' }, 'Invalid filename: "../a.fms"'],
    [{ targetDir: join(process.execPath, 'plans') }, /^Couldn't create folder: /],
  ])('with %j is refused', async (change, error) => {
    expect(await call('simbrief:downloadFmsFile', { ...request, ...change })).toEqual({
      success: false,
      error: typeof error === 'string' ? error : expect.stringMatching(error),
    });
  });

  test('is not there while the service fails', async () => {
    outside.services.trouble(SERVICES.simbrief, 'failing');
    const error = 'HTTP 503';
    expect(await call('simbrief:downloadFmsFile', request)).toEqual({ success: false, error });
    outside.services.trouble(SERVICES.simbrief, null);
  });

  test('is for windows only', async () => {
    // The request itself is valid, so the refusal can only come from the sender being a remote
    // one.
    const sender = { id: 'remote:1', send: () => undefined, isDestroyed: () => false };
    expect(
      await registry.serveRemoteInvoke(sender, 'simbrief:downloadFmsFile', [request]),
    ).toMatchObject({ ok: false, error: { code: 'desktop-only' } });
  });
});
