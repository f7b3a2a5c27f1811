/*
 * Runs the flight store against real files in a temporary folder, where opening a second store on
 * the same folder plays a restart of the program. Flights come from a simulated recorder or are
 * made by hand, and damage is done straight to the files between two stores. The folder, timers,
 * logger and list of faults are made anew before each test. Some writes go on in the background,
 * so tests await a call to the store or poll the index before they judge what is on disk.
 */
import {
  appendFileSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestDelay } from '@common/async/testDelay';
import type { FlightRecord, LogbookFault } from '@common/sim/flights';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { homeFlight } from '../../../dev/simulator/world/plannedFlight';
import { comeDown, fly, framesOf, roll, stand } from '../recorder/testFlight';
import { createRecorderInFlight } from '../recorder/testRecorder';
import { flightEdit, newManualFlight } from './editFlight';
import { createFlightStore, type FlightStore } from './flightStore';

/**
 * Lies one level below the temporary folder, which leaves room for a neighbouring file and is why
 * the cleanup removes the parent.
 */
let folder: string;
let timers: ReturnType<typeof createTestDelay>;
let logger: ReturnType<typeof createTestLogger>;
let faults: (LogbookFault | null)[];

beforeEach(() => {
  folder = join(mkdtempSync(join(tmpdir(), 'corvane-flights-')), 'flights');
  timers = createTestDelay();
  logger = createTestLogger();
  faults = [];
});
afterEach(() => rmSync(join(folder, '..'), { recursive: true, maxRetries: 5 }));

/** The logbook as the next start of the program finds it. It may write on when its test is over. */
function openStore(): FlightStore {
  // Holds on to this test's own array, so that a fault reported late can't land in the array of
  // the next test.
  const heard = faults;
  const onFault = (fault: LogbookFault | null) => void heard.push(fault);
  return createFlightStore({ folder, logger, delay: timers.delay, onFault });
}
const inFolder = (file: string) => join(folder, file);
const readIndex = () => JSON.parse(readFileSync(inFolder('index.json'), 'utf8'));

/** Records a flight for so long, with a pause in the middle, and then no more. */
async function record(store: FlightStore, seconds: number): Promise<FlightRecord> {
  const sim = createRecorderInFlight(store);
  sim.load(homeFlight());
  sim.fly(seconds / 2);
  sim.pause(3600);
  sim.fly(seconds / 2);
  const [flight] = await store.list();
  if (!flight) throw new Error('No flight was recorded');
  await store.get(flight.id);
  // The index is written in the background, so it is polled until it names the flight.
  await vi.waitFor(() => expect(readIndex().flights).toMatchObject([{ id: flight.id }]));
  // The store lists the very object the recorder handed over. The copy fixes its figures as they
  // stand now, should the recorder go on changing it.
  return structuredClone(flight);
}

/**
 * The short id becomes the file name, as in a.jsonl, and the start time decides the place in the
 * list.
 */
const manual = (id: string, startedAt: number): FlightRecord =>
  newManualFlight(flightEdit.parse({ startedAt }), { id });

test('a flight that the program could not finish is whole but for its last second', async () => {
  const flown = await record(openStore(), 900);
  expect(readIndex()).toMatchObject({ version: 1, flights: [{ status: 'active' }] });

  // The first store was never stopped, so the index still says "active", and that is how loading
  // recognises an interrupted flight.
  const store = openStore();
  const [found] = await store.list();
  expect(found).toMatchObject({ id: flown.id, status: 'aborted', departure: { icao: 'EKZH' } });
  expect(flown.pointCount - (found?.pointCount ?? 0)).toBeLessThanOrEqual(1);
  expect(found?.distanceNm).toBeCloseTo(flown.distanceNm, 0);
  // The recovered flight may lack the last point, so its preview is compared with the beginning of
  // the other one.
  expect(found?.preview).toEqual(flown.preview.slice(0, found?.preview.length));
  // A precision of p allows a difference of 10^-p / 2: here about 1.6 seconds, and about 16 for
  // the air time below.
  expect(found?.blockTimeSec).toBeCloseTo(flown.blockTimeSec, -0.5);
  expect(found?.airTimeSec).toBeCloseTo(flown.airTimeSec, -1.5);
  expect((await store.get(flown.id))?.track).toHaveLength(found?.pointCount ?? 0);
  // Loading an unfinished flight makes the index due, so the new status reaches the disk without
  // another change.
  await vi.waitFor(() => expect(readIndex()).toMatchObject({ flights: [{ status: 'aborted' }] }));
  expect(logger.lines).toContain('[info] [Tracker] Marked 1 interrupted flight(s) as aborted');
});

test('a landing counts when the program dies a moment after it', async () => {
  const store = openStore();
  const sim = createRecorderInFlight(store);
  sim.load(homeFlight());
  sim.fly(3600, () => sim.recorder.liveState().phase === 'landed');
  const [flying] = await store.list();
  await store.get(flying?.id ?? '');
  // The record itself counts no landing yet, so the 1 found below has to come from the flight's
  // log during recovery.
  expect(flying).toMatchObject({ status: 'active', landingCount: 0 });

  const next = openStore();
  const [found] = await next.list();
  expect(found).toMatchObject({ status: 'aborted', landingCount: 1, arrival: { icao: 'EKZH' } });
  // The first store records on after the second has recovered the flight. The log must still hold
  // the landing once, not twice.
  sim.fly(5);
  await store.get(flying?.id ?? '');
  expect(await openStore().get(found?.id ?? '')).toMatchObject({ landings: { length: 1 } });
});

test('a flight that ends with the program is written before that is gone', async () => {
  const store = openStore();
  const sim = createRecorderInFlight(store);
  sim.load(homeFlight());
  sim.fly(120);
  const { flight } = sim.recorder.liveState();
  sim.recorder.stop();
  store.stop();
  // Nothing in this test awaits, so the closing summary can be here only if it was written
  // synchronously.
  const lines = readFileSync(inFolder(`${flight?.id}.jsonl`), 'utf8')
    .trim()
    .split('\n');
  expect(JSON.parse(lines.at(-1) ?? '')).toMatchObject({
    flight: { status: 'aborted', pointCount: flight?.pointCount },
  });
});

test('a deleted flight does not come back when the aircraft taxis on from its end', async () => {
  const store = openStore();
  const sim = createRecorderInFlight(store);
  const flown = [roll(20, 40), fly(180, 0, 300), fly(180, 300, 5), comeDown(200, { fromM: 5 })];
  const frames = framesOf([...flown, stand(100), roll(60), stand(200)]);
  // Splits the flight just after 478 seconds: the frames before this complete it, and the rest,
  // with more taxiing, follow once it is deleted.
  const restAt = frames.findIndex(({ simTimeS }) => simTimeS > 478);
  sim.tell(frames.slice(0, restAt));
  const [flight] = await store.list();
  expect(flight).toMatchObject({ status: 'complete' });
  await store.delete(flight?.id ?? '');
  sim.tell(frames.slice(restAt));
  // Saving the flight once more would list it again, as the store puts in whatever it is handed.
  // The recorder can learn from holds() that it is gone.
  expect(await store.list()).toEqual([]);
});

test('a line that was cut off costs itself alone', async () => {
  const { id } = await record(openStore(), 60);
  const path = inFolder(`${id}.jsonl`);
  const before = await openStore().get(id);
  // Takes the end of the last line together with its line break, so that line no longer parses,
  // while those before it stay whole.
  truncateSync(path, readFileSync(path).length - 7);

  const store = openStore();
  expect((await store.get(id))?.track).toEqual(before?.track.slice(0, -1));
  // What follows begins on a line of its own.
  const [flight] = await store.list();
  // Replacing appends a summary behind the torn line. Once the index is removed, the distance of
  // 42 can be read from that summary alone.
  if (flight) await store.replace({ ...flight, distanceNm: 42 });
  rmSync(inFolder('index.json'));
  expect(await openStore().list()).toMatchObject([{ id, distanceNm: 42 }]);
});

test('what a full disk refuses is written once there is room', async () => {
  const store = openStore();
  const sim = createRecorderInFlight(store);
  sim.load(homeFlight());
  // Folders in their place stand in for files that can't be written.
  mkdirSync(inFolder('index.json.tmp'), { recursive: true });
  sim.fly(60);
  const [flight] = await store.list();
  if (!flight) throw new Error('No flight was recorded');
  const path = inFolder(`${flight.id}.jsonl`);
  await store.get(flight.id);
  // A folder under the file's name makes each append fail with EISDIR, while the blocked temporary
  // file does the same to the index.
  rmSync(path);
  mkdirSync(path);
  sim.fly(60);
  await vi.waitFor(() => expect(logger.lines.join()).toContain('EISDIR'));
  // Several writes fail, but one fault is reported, since further failures only restart the timer
  // while a fault stands.
  expect(faults).toEqual([{ code: 'WRITE_FAILED', folder }]);

  rmSync(path, { recursive: true });
  rmSync(inFolder('index.json.tmp'), { recursive: true });
  // Matches the store's retry interval, so the timer fires now.
  timers.pass(10_000);
  await vi.waitFor(() => expect(faults).toHaveLength(2));
  // Null is reported only when the index is no longer due and no line is left unwritten.
  expect(faults[1]).toBeNull();
  expect(logger.lines.filter((line) => line.includes('trying again'))).toHaveLength(1);
  expect(readIndex()).toMatchObject({ flights: [{ id: flight.id }] });
  const { track } = (await openStore().get(flight.id)) ?? {};
  // Points written earlier went with the removed file, so these were held in memory until the disk
  // took them.
  expect(track?.length).toBeGreaterThan(50);
});

// The last value tells whether a damaged index is kept under another name; one that is gone leaves
// nothing to keep.
test.each([
  ['is gone', () => rmSync(inFolder('index.json')), false],
  ['is cut off', () => truncateSync(inFolder('index.json'), 300), true],
  ['is of another version', () => writeFileSync(inFolder('index.json'), '{"version":2}'), true],
])('an index that %s is made anew from the flights', async (_how, damage, isKept) => {
  const store = openStore();
  await store.add([manual('a', 1000), manual('b', 3000), manual('c', 2000)]);
  const flights = await store.list();
  damage();

  const next = openStore();
  expect(await next.list()).toEqual(flights);
  await next.delete('a');
  // Start times of 1000, 3000 and 2000 list as b, c, a, so b and c remain in that order.
  expect(readIndex().flights.map(({ id }: FlightRecord) => id)).toEqual(['b', 'c']);
  expect(readdirSync(folder).some((file) => file.startsWith('index.json.corrupt-'))).toBe(isKept);
});

test('a change that can not be written does not show', async () => {
  const store = openStore();
  await store.add([manual('a', 1000)]);
  // Blocks the index alone; the flights' own files can still be written.
  mkdirSync(inFolder('index.json.tmp'));
  await expect(store.delete('a')).rejects.toThrow('EISDIR');
  await expect(store.clear()).rejects.toThrow('EISDIR');
  // Deleting writes the index before it touches the flight's file, so a failure there leaves the
  // track alone.
  expect(readdirSync(folder)).toContain('a.jsonl');
  await expect(store.add([manual('b', 2000)])).rejects.toThrow('EISDIR');
  await expect(store.replace(manual('a', 5000))).rejects.toThrow('EISDIR');
  expect(await store.list()).toMatchObject([{ id: 'a', startedAt: 1000 }]);
  // Adding creates b.jsonl before the index is written and removes it on failure. If it stayed,
  // this store would find it as an unlisted flight.
  expect(await openStore().list()).toMatchObject([{ id: 'a', startedAt: 1000 }]);
});

test('a flight whose file can not be removed stays', async () => {
  const store = openStore();
  await store.add([manual('a', 1000), manual('b', 2000), manual('c', 3000)]);
  rmSync(inFolder('b.jsonl'));
  mkdirSync(inFolder('b.jsonl'));
  await expect(store.clear()).rejects.toThrow();
  // Files go newest first: c is removed, b fails, and a is not tried. Those left over, b and a,
  // return to the list.
  expect(await store.list()).toMatchObject([{ id: 'b' }, { id: 'a' }]);
  await vi.waitFor(() => expect(readIndex().flights).toHaveLength(2));
});

test('only flights of the logbook are deleted', async () => {
  const store = openStore();
  await store.add([manual('a', 1000), manual('b', 2000)]);
  appendFileSync(join(folder, '..', 'other.jsonl'), '{}\n');
  // As a path this would reach the neighbouring file, but no flight has that id, so nothing is
  // removed.
  await store.delete('../other');
  expect(readdirSync(join(folder, '..'))).toContain('other.jsonl');
  await store.delete('a');
  expect(readdirSync(folder).sort()).toEqual(['b.jsonl', 'index.json']);
  await store.clear();
  expect(readdirSync(folder)).toEqual(['index.json']);
  expect(await openStore().list()).toEqual([]);
});
