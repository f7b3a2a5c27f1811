/*
 * Tests the chart downloads against simulated services and a temporary cache folder, both new for
 * each test. The simulated services record the requests they get, which shows whether a chart came
 * from the network or from the disk. Calling open again gives a fresh instance over the same
 * folder, much like a restart of the program.
 */
import { existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { SERVICES } from '@core/http/services';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { startTestServices } from '../testServices';
import { createFaaChartPdfs } from './faaChartPdfs';

const CHART = `${SERVICES.faaCharts}/d-tpp/2601/09915IL16.PDF`;

let outside: Awaited<ReturnType<typeof startTestServices>>;
let cacheDir: string;
beforeEach(async () => {
  outside = await startTestServices();
  cacheDir = mkdtempSync(join(tmpdir(), 'corvane-charts-'));
});
afterEach(() => {
  outside.services.close();
  rmSync(cacheDir, { recursive: true });
});

const open = () => createFaaChartPdfs({ ...outside.http, cacheDir, logger: outside.logger });

test('a chart is downloaded once, and takes the place of those of earlier cycles', async () => {
  // One folder is named like an earlier cycle and must go; the other is not named like a cycle and
  // must stay.
  mkdirSync(join(cacheDir, '2513'));
  mkdirSync(join(cacheDir, 'notes'));
  const getChart = open();
  // Asked for at the same time, so the second call finds the first one's download still running.
  const [first, second] = await Promise.all([getChart(CHART), getChart(CHART)]);
  // An error result makes the left side false, which fails the match as well.
  expect('pdf' in first && Buffer.from(first.pdf, 'base64').toString()).toMatch(/^%PDF-/);
  expect(second).toEqual(first);
  expect(['2513', 'notes', '2601'].map((name) => existsSync(join(cacheDir, name)))).toEqual([
    false,
    true,
    true,
  ]);
  // The new instance has no download to share, so this answer comes from the disk, and the list of
  // requests stays at one.
  expect(await open()(CHART)).toEqual(first);
  expect(outside.services.requests).toEqual([CHART]);

  // What a full disk has left of a chart is none.
  writeFileSync(join(cacheDir, '2601', '09915IL16.PDF'), '');
  expect(await open()(CHART)).toEqual(first);
});

test.each([
  [CHART.replace('aeronav.faa.gov', 'example.com'), 'invalidUrl'],
  [`${SERVICES.faaCharts}/d-tpp/2601/../../secret.PDF`, 'invalidUrl'],
  [`${SERVICES.faaCharts}/d-tpp/2601/page.html`, 'invalidUrl'],
])('%s is no chart', async (address, error) => {
  expect(await open()(address)).toEqual({ error });
  // The address is turned down before anything is sent.
  expect(outside.services.requests).toEqual([]);
});

test.each([
  ['failing', 'network'],
  ['silent', 'network'],
  ['damaged', 'invalid'],
] as const)('from a service that is %s: %s', async (trouble, error) => {
  outside.services.trouble(SERVICES.faaCharts, trouble);
  expect(await open()(CHART)).toEqual({ error });
  outside.services.trouble(SERVICES.faaCharts, null);
  // A failure leaves nothing behind that would stand in the way of the next attempt.
  expect(await open()(CHART)).toHaveProperty('pdf');
});

test('of a chart that came by half, nothing is kept', async () => {
  const download = outside.http.proxyDownload;
  // The first half still begins like a PDF but lacks the end marker, so only the check of the end
  // can tell.
  const half: typeof download = async (...request) => {
    const { data, ...answer } = await download(...request);
    return { ...answer, data: data?.subarray(0, data.length / 2) ?? null };
  };
  const logger = outside.logger;
  const getChart = createFaaChartPdfs({ proxyDownload: half, cacheDir, logger });
  expect(await getChart(CHART)).toEqual({ error: 'invalid' });
  // The cycle's folder is made when a chart is kept, and this one is rejected before that.
  expect(existsSync(join(cacheDir, '2601'))).toBe(false);
  expect(await open()(CHART)).toHaveProperty('pdf');
});

test('a chart that the FAA does not have is missing', async () => {
  expect(await open()(CHART.replace('IL16', 'GONE'))).toEqual({ error: 'missing' });
});
