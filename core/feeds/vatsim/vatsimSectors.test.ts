/*
 * Takes the sector cache through its life: first download, ageing, failure, damage and clearing.
 * The services are local, the folder is temporary and the clock moves only when a test moves it. A
 * second `open()` on the same folder plays the next start, since it shares the files but not the
 * memory.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { SERVICES } from '@core/http/services';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startTestServices } from '../testServices';
import { createVatsimSectors } from './vatsimSectors';

const HOUR_MS = 60 * 60 * 1000;
const MAP_DATA = `${SERVICES.vatsimMapData}/api/map_data/`;

let outside: Awaited<ReturnType<typeof startTestServices>>;
let folder: string;
let time: number;
const onUpdated = vi.fn();

beforeEach(async () => {
  outside = await startTestServices();
  folder = mkdtempSync(join(tmpdir(), 'corvane-sectors-'));
  time = Date.UTC(2026, 0, 1);
  onUpdated.mockClear();
});
afterEach(() => {
  outside.services.close();
  rmSync(folder, { recursive: true });
});

const open = () =>
  createVatsimSectors({
    ...outside,
    userDataFolder: folder,
    onUpdated,
    // Reads the variable at each call, so a later change of `time` also reaches sectors that are
    // already open.
    now: () => time,
  });
const cached = (name: string) => join(folder, 'vatsim-sectors', name);
/**
 * Each download asks for the index once, so these requests count the attempts.
 */
const downloads = () => outside.services.requests.filter((address) => address === MAP_DATA).length;

test('the first to ask waits for the download, the next start has it at hand', async () => {
  const sectors = open();
  expect(await sectors.getVatsimSectorStatus()).toBe('empty');
  // The refresh starts at once, while the first call is still looking for its file; that call then
  // joins the running refresh instead of starting another.
  const answers = [sectors.getVatsimSectorData(), sectors.refreshVatsimSectors()];
  expect(await sectors.getVatsimSectorStatus()).toBe('loading');
  const [answer] = await Promise.all(answers);
  expect(answer).toMatchObject({ state: 'ready', lastError: null });
  expect(answer?.dataset?.version).toMatchObject({ simaware: 'v1.4.2' });
  const codes = answer?.dataset?.firs.map(({ icao }) => icao);
  expect(codes).toEqual(expect.arrayContaining(['EKZZ', 'ESZZ']));
  expect(onUpdated).toHaveBeenCalledTimes(1);

  // The new instance has to read both files from disk, and the unchanged count below proves that
  // it didn't download.
  expect(await open().getVatsimSectorData()).toEqual(answer);
  expect(downloads()).toBe(1);
});

test('after a day the old sectors are answered at once, with one refresh behind them', async () => {
  const sectors = open();
  await sectors.refreshVatsimSectors();
  // Exactly 24 hours still count as fresh; the one millisecond added below tips it over.
  time += 24 * HOUR_MS;
  expect(await sectors.getVatsimSectorStatus()).toBe('ready');
  time += 1;
  expect(await sectors.getVatsimSectorStatus()).toBe('stale');

  // Both calls find the sectors stale and ask for a refresh, but they share one, which makes two
  // downloads with the first.
  const [first, second] = await Promise.all([
    sectors.getVatsimSectorData(),
    sectors.getVatsimSectorData(),
  ]);
  expect([first.state, second.state]).toEqual(['stale', 'stale']);
  expect(first.dataset?.firs.length).toBeGreaterThan(0);
  // The refresh outlives the answers, so its end shows only in the second notice.
  await vi.waitFor(() => expect(onUpdated).toHaveBeenCalledTimes(2), { timeout: 10_000 });
  expect(downloads()).toBe(2);
  expect((await sectors.getVatsimSectorData()).state).toBe('ready');
});

test.each([
  ['failing', `HTTP 503 for ${MAP_DATA}`],
  ['silent', `Timeout after 50ms for ${MAP_DATA}`],
  ['damaged', `Not JSON for ${MAP_DATA}`],
] as const)(
  'a service that is %s leaves the old sectors for another day',
  async (trouble, error) => {
    const sectors = open();
    outside.services.trouble(SERVICES.vatsimMapData, trouble);
    expect(await sectors.getVatsimSectorData()).toEqual({
      state: 'error',
      dataset: null,
      lastError: error,
    });
    expect(onUpdated).not.toHaveBeenCalled();

    outside.services.trouble(SERVICES.vatsimMapData, null);
    // With no dataset to fall back on, the failure just recorded doesn't hold back the next
    // attempt.
    const { dataset } = await sectors.getVatsimSectorData();
    expect(dataset).not.toBeNull();

    outside.services.trouble(SERVICES.vatsimMapData, trouble);
    time += 25 * HOUR_MS;
    const failed = { dataset, lastError: error };
    expect(await sectors.refreshVatsimSectors()).toEqual({ state: 'stale', ...failed });
    // The failed attempt has renewed `checkedAt`, so the old sectors count as ready for another
    // day, with the error still beside them.
    expect(await sectors.getVatsimSectorData()).toEqual({ state: 'ready', ...failed });
    // Versions and build time stay those of the last success; only the time of the check and the
    // error are new.
    expect(JSON.parse(readFileSync(cached('manifest.json'), 'utf8'))).toEqual({
      vatspyVersion: dataset?.version.vatspy,
      simawareVersion: 'v1.4.2',
      builtAt: dataset?.version.builtAt,
      checkedAt: new Date(time).toISOString(),
      lastError: error,
    });
  },
);

test.each(['manifest.json', 'normalized.json'])('a damaged %s counts as missing', async (name) => {
  await open().refreshVatsimSectors();
  writeFileSync(cached(name), '{"firs":[{"id":"EK');
  const sectors = open();
  expect(await sectors.getVatsimSectorStatus()).toBe('empty');
  expect((await sectors.getVatsimSectorData()).state).toBe('ready');
  // One download filled the cache, the other replaced what was damaged.
  expect(downloads()).toBe(2);
});

test('cleared, there is nothing', async () => {
  const sectors = open();
  await sectors.refreshVatsimSectors();
  expect(await sectors.clearVatsimSectorCache()).toEqual({ success: true });
  expect(existsSync(cached(''))).toBe(false);
  // Once for the refresh and once for the clearing.
  expect(onUpdated).toHaveBeenCalledTimes(2);
  expect(await sectors.getVatsimSectorStatus()).toBe('empty');
});
