/*
 * Plays made-up flights through createFlightPhases, frame by frame, and compares what it tells
 * with what is expected. Most cases are rows of a table, played by fly at one frame a second. The
 * last two tests push their own frames, because they need gaps in the simulator's clock or a clock
 * that starts over.
 */
import { expect, test } from 'vitest';
import { createFlightPhases } from './flightPhases';
import type { RecorderFrame } from './recorderFrame';
import { frame } from './testFrame';

/**
 * These are changes to the frame that testFrame makes; a stretch with no changes at all uses that
 * frame as it is, which the cases take for standing still.
 */
const TAXIING = { speedMs: 8 };
const FLYING = { heightM: 2000, speedMs: 100 };

/** Tells what a flight goes through, second by second. */
function fly(...stretches: [seconds: number, changes: Partial<RecorderFrame>][]): string[] {
  const phases = createFlightPhases(() => Number.POSITIVE_INFINITY);
  const heard: string[] = [];
  // The clock runs on from one stretch to the next. A stretch of n frames spans n - 1 seconds
  // between its first and last, which is why 90 s of rest takes 91 frames and half an hour takes
  // 1801.
  let simTimeS = 0;
  for (const [seconds, changes] of stretches) {
    for (let second = 0; second < seconds; second++) {
      // The phase is read before the push so that only a change is heard. When one push brings
      // both, the boundary comes first and the new phase after it, so the order of the expected
      // words matters.
      const before = phases.current();
      const boundary = phases.push(frame({ simTimeS: simTimeS++, ...changes }));
      if (boundary) heard.push(boundary);
      if (phases.current() !== before) heard.push(phases.current());
    }
  }
  return heard;
}

// Each row has a name, its stretches and the words heard, boundaries and phases mixed in one list.
// An empty list means that neither came up. Several rows differ from a neighbour only in how long
// a stop lasts or whether the engines are off, so a changed time limit may show in more than one.
test.each<[what: string, stretches: Parameters<typeof fly>, expected: string[]]>([
  ['slow movement is none', [[60, { speedMs: 2.9 }]], []],
  ['taxiing starts a flight', [[3, TAXIING]], ['flightStart', 'taxi-out']],
  ['a start in the air', [[60, FLYING]], ['flightStart', 'climb']],
  [
    'a start on the approach',
    [[5, { heightM: 900, verticalSpeedFpm: -301 }]],
    ['flightStart', 'approach'],
  ],
  [
    'cruise needs a minute of level flight',
    [
      [2, FLYING],
      [20, { ...FLYING, verticalSpeedFpm: 800 }],
      [61, { ...FLYING, verticalSpeedFpm: 300 }],
    ],
    ['flightStart', 'climb', 'cruise'],
  ],
  [
    'a flight ends 90 s after the aircraft came to a stop',
    [
      [3, TAXIING],
      [5, FLYING],
      [3, TAXIING],
      [91, {}],
    ],
    [
      ...['flightStart', 'taxi-out', 'takeoff', 'climb', 'landed', 'taxi-in', 'parked'],
      'flightEnd',
    ],
  ],
  [
    'a flight ends where a seaplane drifts with its engines off',
    [
      [2, FLYING],
      [3, TAXIING],
      [91, { speedMs: 2, isShutDown: true }],
    ],
    ['flightStart', 'climb', 'landed', 'taxi-in', 'parked', 'flightEnd'],
  ],
  [
    'a flight ends on a ship that sails on',
    [
      [2, FLYING],
      [3, TAXIING],
      [600, { ...TAXIING, isShutDown: true }],
    ],
    ['flightStart', 'climb', 'landed', 'taxi-in', 'parked', 'flightEnd'],
  ],
  [
    'who taxis slowly with running engines is not at rest',
    [
      [2, FLYING],
      [3, TAXIING],
      [92, { speedMs: 2 }],
    ],
    ['flightStart', 'climb', 'landed', 'taxi-in'],
  ],
  [
    'a short stop after the landing ends nothing',
    [
      [2, FLYING],
      [3, TAXIING],
      [60, {}],
      [3, TAXIING],
    ],
    ['flightStart', 'climb', 'landed', 'taxi-in', 'parked', 'taxi-in'],
  ],
  [
    'a flight that has ended goes on when the aircraft does so soon',
    [
      [2, FLYING],
      [3, TAXIING],
      [280, {}],
      [3, TAXIING],
    ],
    [
      ...['flightStart', 'climb', 'landed', 'taxi-in', 'parked', 'flightEnd'],
      ...['flightResumed', 'taxi-in'],
    ],
  ],
  [
    'a stop that is longer than the one before it may have been the last',
    [
      [2, FLYING],
      [3, TAXIING],
      [100, {}],
      [3, TAXIING],
      [110, {}],
    ],
    [
      ...['flightStart', 'climb', 'landed', 'taxi-in', 'parked', 'flightEnd'],
      ...['flightResumed', 'taxi-in', 'parked', 'flightEnd'],
    ],
  ],
  [
    'who moves on after a long stop is on the way out, and may wait for the take-off',
    [
      [2, FLYING],
      [3, TAXIING],
      [800, {}],
      [3, TAXIING],
      [400, {}],
      [2, FLYING],
    ],
    [
      ...['flightStart', 'climb', 'landed', 'taxi-in', 'parked', 'flightEnd'],
      ...['flightResumed', 'taxi-out', 'takeoff'],
    ],
  ],
  [
    'who never takes off is given up after half an hour at rest',
    [
      [3, TAXIING],
      [1801, {}],
    ],
    ['flightStart', 'taxi-out', 'flightEnd', 'parked'],
  ],
  [
    'an aircraft put elsewhere has left its flight',
    [
      [3, TAXIING],
      [1, { ...TAXIING, position: { latitude: 50.2, longitude: 10 } }],
    ],
    ['flightStart', 'taxi-out', 'flightLeft', 'preflight'],
  ],
  [
    'what a pause or a replay shows does not count',
    [
      [3, TAXIING],
      [5, { ...FLYING, isPaused: true }],
      [5, { ...FLYING, isReplay: true, position: { latitude: 0, longitude: 0 } }],
      [3, TAXIING],
    ],
    ['flightStart', 'taxi-out'],
  ],
])('%s', (_what, stretches, expected) => {
  expect(fly(...stretches)).toEqual(expected);
});

test('who flies on unheard for a while is still on the same flight', () => {
  const phases = createFlightPhases(() => Number.POSITIVE_INFINITY);
  const cruise = (simTimeS: number, latitude: number) =>
    phases.push(
      frame({ simTimeS, heightM: 9000, speedMs: 250, position: { latitude, longitude: 10 } }),
    );
  // At 250 m/s the 88 unheard seconds cover about 22 km, which is what 0.2 degrees of latitude
  // amount to, so the jump is believable. The same distance within the next single second is not,
  // and the flight counts as left.
  cruise(0, 50);
  expect(cruise(2, 50)).toBe('flightStart');
  expect(cruise(90, 50.2)).toBeNull();
  expect(cruise(91, 50.4)).toBe('flightLeft');
});

test('another flight near the last one counts its times anew', () => {
  const phases = createFlightPhases(() => Number.POSITIVE_INFINITY);
  // The clock reaches 104 here and then starts again at 0, while the position stays the same.
  for (let simTimeS = 100; simTimeS < 105; simTimeS++) phases.push(frame({ simTimeS, ...TAXIING }));
  // Without that, its clock would lag behind the moment since when it stands.
  for (let simTimeS = 0; simTimeS < 3; simTimeS++) {
    phases.push(frame({ simTimeS, heightM: 3, speedMs: 50 }));
  }
  // Reaching takeoff within three frames shows that the times were counted from the new clock. The
  // last push sets the clock back once more, this time with true as second argument, and that
  // alone turns the restart into a flight that was left.
  expect(phases.current()).toBe('takeoff');
  // The same with another aircraft is another flight.
  expect(phases.push(frame({ simTimeS: 0, heightM: 3, speedMs: 50 }), true)).toBe('flightLeft');
});
