/*
 * Runs the FAA data feed against test services that start afresh for each test, with a temporary
 * folder for settings and caches and a clock that stands still until a test adds to it. Asking for
 * charts starts a download in the background and answers at once, so the tests ask, wait for the
 * change callback and then ask again. Calling open() a second time in one test stands for the next
 * start of the program, since it finds the same folder. The last group puts the procedure source
 * on top and checks what it makes of both downloads.
 */
import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AirportProcedures, Procedure } from '@common/nav/procedures';
import { createConfigStore } from '@core/config/configStore';
import { SERVICES } from '@core/http/services';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { startTestServices } from '../testServices';
import { createFaaData } from './faaData';
import { createFaaProcedureSource } from './faaProcedureSource';

const MINUTE_MS = 60 * 1000;
const CYCLE_MS = 28 * 24 * 60 * MINUTE_MS;
/**
 * Both addresses belong to cycle 2601, which begins on 22 January 2026. One names the cycle by
 * number, the other by that date as 260122.
 */
const CHART_LIST = `${SERVICES.faaCharts}/d-tpp/2601/xml_data/d-tpp_Metafile.xml`;
const PROCEDURES = `${SERVICES.faaCifp}/Upload_313-d/cifp/CIFP_260122.zip`;

let outside: Awaited<ReturnType<typeof startTestServices>>;
let folder: string;
let time: number;
const onChanged = vi.fn();

beforeEach(async () => {
  outside = await startTestServices();
  folder = mkdtempSync(join(tmpdir(), 'corvane-faa-'));
  // One day into cycle 2601, so that adding CYCLE_MS lands one day into 2602.
  time = Date.UTC(2026, 0, 23);
  onChanged.mockClear();
});
afterEach(() => {
  outside.services.close();
  rmSync(folder, { recursive: true });
});

function open() {
  const config = createConfigStore({ folder, logger: outside.logger, validateXPlanePath });
  // Knows one airport alone, so any other code has to be recognised by its form.
  const getAirportCodes = (icao: string) =>
    icao === 'XUS0001' ? { icaoCode: null, faaCode: '1Z9' } : null;
  return createFaaData({ ...outside, config, getAirportCodes, onChanged, now: () => time });
}
/**
 * Counts all calls since the test began, not since the last wait. A second wait in the same test
 * therefore needs the higher total.
 */
const downloadEnds = (count: number) =>
  vi.waitFor(() => expect(onChanged).toHaveBeenCalledTimes(count), { timeout: 10_000 });

test('the first US airport brings the chart list, for it and for later starts', async () => {
  const faa = open();
  // EKZH neither looks like a US code nor has an FAA code here, so asking for it must not cause a
  // request.
  expect(faa.getCharts('EKZH')).toBeNull();
  expect(outside.services.requests).toEqual([]);
  // The blank and the small letters are there to show that the code is trimmed and put in capitals
  // before it is looked up. The answer is still null, because the download has only just begun.
  expect(faa.getCharts(' kzhh')).toBeNull();
  expect(faa.getStatus()).toMatchObject({ source: 'none', downloading: true });
  await downloadEnds(1);

  const chart = {
    code: 'IAP',
    name: 'ILS OR LOC RWY 16',
    url: `${SERVICES.faaCharts}/d-tpp/2601/09915IL16.PDF`,
    overlay: true,
  };
  const list = faa.getCharts('KZHH');
  expect(list).toMatchObject({ cycle: '2601', expired: false });
  expect(list?.charts).toContainEqual(chart);
  // A new instance reads the list from the cache file, which is why the requests below still
  // number one.
  expect(open().getCharts('KZHH')).toEqual(list);
  expect(outside.services.requests).toEqual([CHART_LIST]);
  expect(faa.getStatus()).toEqual({
    ...{ enabled: true, source: 'download', cycle: '2601', expired: false, error: null },
    validUntil: '2026-02-19T00:00:00.000Z',
    fetchedAt: new Date(time).toISOString(),
    downloading: false,
    procedures: { cycle: null, fetchedAt: null, downloading: false, error: null, fixCount: 0 },
  });

  // With the next cycle, the old list goes on until the new one has come.
  time += CYCLE_MS;
  // The clock now stands at 20 February, past the end of 2601 on the 19th. The call starts the
  // download of 2602 and still answers with the old list, marked as expired.
  expect(faa.getCharts('KZHH')).toMatchObject({ cycle: '2601', expired: true });
  await downloadEnds(2);
  expect(faa.getCharts('KZHH')).toMatchObject({ cycle: '2602', expired: false });
});

// 1Z9 passes as a US code by its three characters. XUS0001 does not, and gets its charts through
// the FAA code that getAirportCodes gives for it.
test.each(['1Z9', 'XUS0001'])('a field without an ICAO code, %s, has charts too', async (icao) => {
  const faa = open();
  expect(faa.getCharts(icao)).toBeNull();
  await downloadEnds(1);
  expect(faa.getCharts(icao)?.charts).toMatchObject([{ name: 'TAKEOFF MINIMUMS' }]);
});

// Each row has the trouble, then the error expected for the chart list and the one for the
// procedure file. An error is 'network' when a download brings nothing, and 'invalid' when it
// throws or brings another cycle.
test.each([
  ['failing', 'invalid', 'network'],
  ['silent', 'network', 'network'],
  ['damaged', 'invalid', 'invalid'],
] as const)('a service that is %s is left alone for half an hour', async (trouble, list, file) => {
  const faa = open();
  outside.services.trouble(SERVICES.faaCharts, trouble);
  const refresh = () => {
    faa.charts.refreshIfDue('KZHH');
    faa.procedures.refreshIfDue();
  };
  refresh();
  // Two publications each report their end once, so one round makes two calls and the second round
  // makes four.
  await downloadEnds(2);
  expect(faa.getStatus()).toMatchObject({ error: list, procedures: { error: file } });

  // One millisecond short of the pause nothing may start. At exactly 30 minutes the pause is over,
  // because the comparison is a strict "less than".
  time += 30 * MINUTE_MS - 1;
  refresh();
  expect(faa.getStatus()).toMatchObject({ downloading: false, procedures: { downloading: false } });
  time += 1;
  refresh();
  await downloadEnds(4);

  // Whoever asks for it does not wait.
  outside.services.trouble(SERVICES.faaCharts, null);
  // The clock has not moved since the second failure, so a background refresh would still be
  // pausing here.
  expect(await faa.downloadNow()).toMatchObject({
    ...{ source: 'download', error: null },
    procedures: { cycle: '2601', error: null, fixCount: 4 },
  });
});

test('an edition of another cycle is refused', async () => {
  const { proxyFetch } = outside.http;
  // Has to be replaced before open(), which takes the function out of the http object when it
  // builds the feed.
  outside.http.proxyFetch = (address, options) =>
    proxyFetch(address.replace('/2601/', '/2513/'), options);
  expect(await open().downloadNow()).toMatchObject({ source: 'none', error: 'invalid' });
  expect(outside.logger.lines).toContain(
    '[warn] [Data] FAA chart list for 2601 came back as cycle 2513',
  );
});

test('switched off, nothing is kept, not even what is on its way', async () => {
  const faa = open();
  await faa.downloadNow();
  const files = ['faa-charts.json', 'faa-copter-procedures.json'].map((name) => join(folder, name));
  expect(files.map(existsSync)).toEqual([true, true]);

  // Deliberately not awaited: the switch goes off while this download is under way. Clearing the
  // data also drops the running promise, by which the download later sees that its result is
  // unwanted.
  const late = faa.downloadNow();
  const off = { enabled: false, source: 'none', cycle: null, downloading: false };
  expect(faa.setDownload(false)).toMatchObject(off);
  await late;
  expect(faa.getStatus()).toMatchObject({ ...off, procedures: { cycle: null, fixCount: 0 } });
  expect(files.map(existsSync)).toEqual([false, false]);
  expect(faa.getCharts('KZHH')).toBeNull();
  expect(await faa.downloadNow()).toMatchObject(off);
  // Two complete downloads of two files each. The late one did send its requests, though its data
  // were dropped, and the call while switched off sent none.
  expect(outside.services.requests).toHaveLength(4);

  faa.setDownload(true);
  expect(await faa.downloadNow()).toMatchObject({ source: 'download' });
});

test('what could not be switched off is not thrown away', async () => {
  const faa = open();
  await faa.downloadNow();
  // A folder in the place of the temporary file lets every save fail.
  mkdirSync(join(folder, `config.json.${process.pid}.tmp`));
  // The data are cleared only after the setting has been saved, so a failed save leaves both the
  // switch and the data as they were.
  expect(faa.setDownload(false)).toMatchObject({ enabled: true, source: 'download' });
});

test('a cache file of another shape counts as none', () => {
  const index = { cycle: '2601', charts: { KZHH: [['IAP', 'ILS', '../x.pdf', true]] } };
  writeFileSync(join(folder, 'faa-charts.json'), JSON.stringify({ fetchedAt: '', index }));
  // Reading the status does not start a download, so this shows the cache alone: data that fail
  // their schema give null and no exception.
  expect(open().getStatus()).toMatchObject({ source: 'none', cycle: null });
});

describe('procedures', () => {
  // Finds no fix at all, so a waypoint that comes out resolved must have its place from the FAA's
  // own data.
  const nowhere = () => null;
  const procedure = (type: Procedure['type'], name: string): Procedure => ({
    ...{ type, name, runway: null, transition: null, waypoints: [] },
  });

  test('an airport with charts for helicopters gets their procedures, placed', async () => {
    const faa = open();
    const source = createFaaProcedureSource(faa);
    // It takes three calls. The first starts the chart list, the second finds a helicopter chart
    // in it and starts the procedure file, and the third has the procedures.
    expect(source.getHelicopterProcedures('KZHH', nowhere)).toBeNull();
    await downloadEnds(1);
    expect(source.getHelicopterProcedures('KZHH', nowhere)).toBeNull();
    await downloadEnds(2);
    expect(outside.services.requests).toEqual([CHART_LIST, PROCEDURES]);

    const [approach] = source.getHelicopterProcedures('KZHH', nowhere)?.approaches ?? [];
    expect(approach).toMatchObject({ name: 'R215', helicopter: true, faaOnly: true });
    expect(approach?.waypoints.map(({ fixId, resolved }) => [fixId, resolved])).toEqual([
      ['HARBR', true],
      ['HOVRR', true],
      ['SKIDS', true],
    ]);
    expect(source.lookupFix('harbr', { latitude: 0, longitude: 0 })).toEqual({
      latitude: expect.closeTo(44.53, 1),
      longitude: expect.closeTo(-69.5, 1),
    });
    expect(source.lookupFix('NOFIX', { latitude: 0, longitude: 0 })).toBeNull();
  });

  test('are marked with what the chart list says of them', async () => {
    const faa = open();
    const { markAttributes } = createFaaProcedureSource(faa);
    const airport: AirportProcedures = {
      icao: 'KZHH',
      sids: [procedure('SID', 'HLD1A'), procedure('SID', 'HLD1B')],
      stars: [procedure('STAR', 'HLD2A')],
      approaches: [procedure('APPROACH', 'I16'), procedure('APPROACH', 'R16')],
    };
    // Without a chart list the very same object comes back, and no download is started.
    expect(markAttributes(airport)).toBe(airport);
    await faa.downloadNow();
    const [sid, otherSid] = airport.sids;
    const [approach, otherApproach] = airport.approaches;
    // The second SID and the second approach are in none of the lists and must stay without marks.
    expect(markAttributes(airport)).toEqual({
      icao: 'KZHH',
      sids: [{ ...sid, obstacle: true, rnav: true }, otherSid],
      stars: [{ ...airport.stars[0], rnav: true }],
      approaches: [{ ...approach, orLocalizer: true }, otherApproach],
    });
  });
});
