/*
 * Tests the live flight store through its public actions: which events reach the live flight, how
 * a replay begins, and how gaps in a track are shortened. The store is a module-wide singleton, so
 * it is put back to its initial state before each test.
 */
import type { FlightDetail, FlightRecord, TrackPoint } from '@common/sim/flights';
import { beforeEach, expect, test } from 'vitest';
import { useLiveFlightStore } from './useLiveFlightStore';

/**
 * Reads the state anew on each call, as an update replaces the state object and a kept one would
 * go stale.
 */
const store = () => useLiveFlightStore.getState();
/**
 * The cast lets a record stand with the two fields that these tests need.
 */
const flight = (id: string) => ({ id, startedAt: 1_000 }) as FlightRecord;
/**
 * The first entry is the time in milliseconds, which the replay cursor starts from.
 */
const point: TrackPoint = [5_000, 52, 13, 120, 0, 70, 0, 0];

beforeEach(() => useLiveFlightStore.setState(useLiveFlightStore.getInitialState(), true));

test('only the events of the live flight change it', () => {
  store().applyEvent({ type: 'flightStarted', flight: flight('a') });
  store().applyEvent({ type: 'track', flightId: 'a', points: [point] });
  // Flight b was never started here, so neither its points nor its end may touch flight a.
  store().applyEvent({ type: 'track', flightId: 'b', points: [point] });
  store().applyEvent({ type: 'flightEnded', flight: flight('b') });
  expect(store().live).toEqual({ flight: flight('a'), phase: 'taxi-out', track: [point] });

  store().applyEvent({ type: 'flightEnded', flight: { ...flight('a'), status: 'complete' } });
  expect(store().live).toMatchObject({ flight: { status: 'complete' }, phase: 'parked' });
});

test('a replay starts with the track, or with the flight where there is none', () => {
  // Without a replay the speed is dropped, not remembered: the replay started below has speed 4,
  // not 60.
  store().setReplaySpeed(60);
  expect(store().replay).toBeNull();

  const detail: FlightDetail = { ...flight('a'), track: [point], landings: [] };
  store().startReplay(detail);
  expect(store().replay).toMatchObject({ cursorMs: 5_000, playing: false, speed: 4, follow: true });

  // With an empty track the cursor falls back to `startedAt`, 1,000.
  store().startReplay({ ...detail, track: [] }, { playing: true });
  expect(store().replay).toMatchObject({ cursorMs: 1_000, playing: true });
});

test('a replay does not wait where nothing was recorded', () => {
  // At the gate until it taxied, and a pause of an hour.
  const seconds = [0, 422, 423, 424, 4024, 4025];
  // Drops the time and keeps the other entries, so the points differ in time alone.
  const [, ...place] = point;
  const track = seconds.map((second): TrackPoint => [1000 * second, ...place]);
  store().startReplay({ ...flight('a'), track, landings: [] });
  const replayed = store().replay?.track.map(([at]) => at / 1000);
  // The steps of 422 s and 3,600 s each shrink to 10 s. That skips 412 s and then 4,002 s in all,
  // so 4,024 becomes 22, while the steps of one second stay.
  expect(replayed).toEqual([0, 10, 11, 12, 22, 23]);
});
