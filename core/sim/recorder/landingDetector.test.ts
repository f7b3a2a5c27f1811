/*
 * Feeds the landing detector with made-up flights, whose touchdown rates are known beforehand, and
 * checks what it reports and when. Stretches of flight are joined and cut into frames, some with
 * gaps, pauses or replays put in, and each list runs through a fresh detector. The last test
 * checks the rating limits alone.
 */
import { expect, test } from 'vitest';
import { createLandingDetector } from './landingDetector';
import { flareQuality, landingRating } from './rateLanding';
import type { RecorderFrame } from './recorderFrame';
import { bounce, comeDown, fly, framesOf, roll, type Stretch, stand } from './testFlight';
import { frame } from './testFrame';

/** Feeds a detector, and answers what it reports and when. */
function watch(frames: readonly RecorderFrame[]) {
  const detector = createLandingDetector();
  return frames.flatMap((one) => {
    const report = detector.push(one);
    return report ? [{ ...report, toldS: one.simTimeS }] : [];
  });
}

/**
 * Starts at 60 m, since the detector arms only above 15 m, and ends at 10 m, where the descent
 * takes over.
 */
const APPROACH = fly(10, 60, 10);
const ROLL_OUT = roll(10, 40);
/** Messages of the simulator come at any moment of a touchdown. */
const MOMENTS = [0, 0.02, 0.04, 0.06, 0.08];

test.each<[what: string, fpm: number, errorFpm: number, stretches: Stretch[]]>([
  ['flared', 150, 10, [APPROACH, comeDown(150, { pullMs2: 0.6 })]],
  ['flown onto the runway', 586, 1, [APPROACH, comeDown(586)]],
  ['1.2 m/s', 236, 1, [APPROACH, comeDown(236.22)]],
  ['dropped in', 420, 20, [APPROACH, fly(3, 10, 1.1), comeDown(420, { fromM: 1.1, pullMs2: -2 })]],
  ['floated', 90, 1, [APPROACH, fly(20, 10, 1), comeDown(90, { fromM: 1 })]],
  ['hovered', 100, 1, [fly(10, 60, 5), fly(120, 5, 5, 0), comeDown(100, { fromM: 5 })]],
])('a touchdown, %s, is as fast as it was', (_what, fpm, errorFpm, stretches) => {
  for (const fromS of MOMENTS) {
    const reports = watch(framesOf([...stretches, ROLL_OUT], { fromS }));
    expect(reports).toHaveLength(1);
    // Descent rates are negative, so adding the expected fpm leaves the error: -585 + 586 = 1. A
    // rate of null counts as 0 and fails.
    expect(Math.abs((reports[0]?.touchdownRateFpm ?? 0) + fpm)).toBeLessThanOrEqual(errorFpm);
  }
});

test('hardly a landing gets another rating than it deserves, also while time runs faster', () => {
  const shareOfOthers = (everyS: number) => {
    let landings = 0;
    let others = 0;
    for (let fpm = 40; fpm <= 700; fpm += 20) {
      for (let pullMs2 = -0.5; pullMs2 <= 1.5; pullMs2 += 0.5) {
        for (const moment of MOMENTS) {
          // A descent that speeds up can't begin higher than v² / 2a, or it would have to climb
          // first. At 200 fpm (1.016 m/s) and -0.5 m/s² that is 1.03 m.
          const fromM = pullMs2 < 0 ? Math.min(10, (fpm * 0.00508) ** 2 / -2 / pullMs2) : 10;
          const stretches = [APPROACH, fly(5, 10, fromM), comeDown(fpm, { fromM, pullMs2 })];
          // Scales the moment to the frame interval, so that the touchdown falls at the same
          // fractions of it at either rate.
          const fromS = (moment * everyS) / 0.1;
          const [report] = watch(framesOf([...stretches, ROLL_OUT], { everyS, fromS }));
          landings++;
          if (report?.rating !== landingRating(-fpm)) others++;
        }
      }
    }
    return others / landings;
  };
  // 34 rates, 5 pulls and 5 moments make 850 landings, so fewer than 17 may differ here, and fewer
  // than 85 below. Near a limit, a small error is enough to change the rating.
  expect(shareOfOthers(0.1)).toBeLessThan(0.02);
  expect(shareOfOthers(0.4)).toBeLessThan(0.1);
});

test('each bounce has a rate of its own, and the rating is that of the first touch', () => {
  const down = [APPROACH, comeDown(200), roll(0.2, 50)];
  const reports = (...bounces: Stretch[]) => watch(framesOf([...down, ...bounces, ROLL_OUT]));
  // A precision of -2 lets closeTo pass within 10² / 2 = 50 fpm. The second touch alone would rate
  // as hard; great comes from the first, at 200 fpm.
  expect(reports(bounce(586, 4))).toMatchObject([
    { rating: 'great', bounces: 1, bounceRatesFpm: [expect.closeTo(-586, -2)] },
  ]);
  // On a ship's deck, high above the water.
  const onDeck = framesOf([...down, bounce(586, 4), ROLL_OUT]).map((one) => ({
    ...one,
    heightM: one.heightM + 21,
  }));
  // The hop is measured from the deck's height. Measured from the water, it would be above 15 m,
  // arm the detector again and split the landing.
  expect(watch(onDeck)).toMatchObject([{ rating: 'great', bounces: 1 }]);
  // The second touch: 10 s of approach, 9.84 s of descent, 0.2 s of rolling and a hop of 1.49 s.
  // The 0.4 s gap just before it clears the collected heights, so the bounce counts without a
  // rate.
  const touchedS = 10 + 10 / (200 * 0.00508) + 0.2 + 1.49;
  const missing: [number, number][] = [[touchedS - 0.5, touchedS - 0.1]];
  expect(watch(framesOf([...down, bounce(586, 4), ROLL_OUT], { missing }))).toMatchObject([
    { bounces: 1, bounceRatesFpm: [null] },
  ]);
  // However long it takes: it balloons, floats and is dropped in.
  const balloon = [fly(1.5, 0, 2), fly(8, 2), comeDown(700, { fromM: 2, pullMs2: -2 })];
  expect(reports(...balloon)).toMatchObject([
    { rating: 'great', bounces: 1, bounceRatesFpm: [expect.closeTo(-700, -2)] },
  ]);
  // Climbing more than 15 m above the ground ends the first landing, so the next touch is a
  // landing of its own and no bounce.
  expect(reports(fly(3, 0, 20), fly(3, 20, 0))).toMatchObject([{ bounces: 0 }, { bounces: 0 }]);
});

test('a rough runway makes no bounces, and nobody waits for its end', () => {
  const hops = Array.from({ length: 40 }, () => [roll(0.6, 30), fly(0.1, 0.02)]).flat();
  const down = comeDown(200);
  const [report] = watch(framesOf([APPROACH, down, ...hops, ROLL_OUT]));
  expect(report?.bounces).toBe(0);
  // Hops of 0.1 s are below the 300 ms that make a bounce, so they don't restart the 3 s of
  // settling, though they go on for 28 s.
  expect((report?.toldS ?? 0) - 10 - down.seconds).toBeCloseTo(3, 0);
});

test('who leaves a roof and comes down beside it has landed', () => {
  const onRoof = { isOnGround: true, isAllOnGround: true, heightM: 50 };
  const frames = framesOf([stand(5), fly(5, 52), comeDown(200, { fromM: 52 }), ROLL_OUT]);
  // The aircraft stands at 50 m and flies off at 52 m, so it is armed only on the way down, once
  // it is below 35 m.
  const flight = frames.map((one) => (one.simTimeS < 5 ? { ...one, ...onRoof } : one));
  expect(watch(flight)).toMatchObject([{ rating: 'great' }]);
});

test('a touchdown that nobody saw counts, but has no rate', () => {
  const down = comeDown(98, { pullMs2: 0.6 });
  const flight = [APPROACH, down, roll(40, 40)];
  const touchedS = 10 + down.seconds;
  for (const [missing, rating] of [
    [[9, 40], null],
    [[touchedS - 0.15, touchedS + 0.15], null],
    [[9, 13], 'butter'],
  ] as const) {
    // A gap over the touch clears the heights and leaves no rate. The one that ends at 13 s leaves
    // time to collect new ones before the touch.
    const reports = watch(framesOf(flight, { missing: [[...missing]] }));
    expect(reports).toMatchObject([{ rating }]);
  }
});

test('a float begins when the aircraft comes below 15 m for the last time', () => {
  const goAround = [fly(20, 10, 300), fly(300, 300), fly(40, 300, 10)];
  const [report] = watch(framesOf([APPROACH, ...goAround, comeDown(200), ROLL_OUT]));
  // The last descent covers 290 m in 40 s, or 7.25 m/s: 0.7 s from 15 m to 10 m, then 9.8 s to the
  // ground.
  expect(report?.floatSec).toBeCloseTo(5 / 7.25 + 10 / (200 * 0.00508), 0);
});

test('a landing is told once: when the aircraft has settled, or when something ends it', () => {
  const touchedS = 10 + 10 / (200 * 0.00508);
  const landing = [APPROACH, comeDown(200)];
  const hard = { gNormal: 9 };
  const after = (changes: Partial<RecorderFrame>) =>
    watch([
      ...framesOf([...landing, roll(1, 40)]),
      frame({ simTimeS: touchedS + 1.1, ...hard, ...changes }),
      ...framesOf([...landing, ROLL_OUT]).slice(-85),
    ]).map(({ toldS, peakG }) => [Math.round(toldS - touchedS), peakG]);
  expect(after({ gNormal: 1 })).toEqual([[3, 1]]);
  // A paused frame is passed over entirely, so its 50 m neither end the landing nor arm the
  // detector.
  expect(after({ isPaused: true, heightM: 50 })).toEqual([[3, 1]]);
  expect(after({ isReplay: true })).toEqual([[1, 1]]);
  // A clock that goes back means another flight, which ends the landing at once. It is told at 3
  // s, some 17 s before the touch.
  expect(after({ simTimeS: 3 })).toEqual([[3 - Math.round(touchedS), 1]]);
});

test('who looks at the replay on final approach still lands', () => {
  const [first, ...rest] = framesOf([APPROACH, comeDown(200), ROLL_OUT]);
  const middle = rest.findIndex(({ heightM }) => heightM < 12);
  const replay = frame({ isReplay: true, simTimeS: 2, heightM: 500 });
  const frames = [first, ...rest.slice(0, middle), replay, ...rest.slice(middle)];
  // The replay's clock and height must not reach the detector's state: it stays armed, and the
  // jump back to 2 s isn't taken for another flight.
  expect(watch(frames.filter((one) => one !== undefined))).toMatchObject([{ rating: 'great' }]);
  expect(watch(framesOf([stand(60)]))).toEqual([]);
});

test('landings and flares are rated up to and including their limits', () => {
  const ratings = [0, -125, -126, -250, -350, -351, -600, -601].map(landingRating);
  expect(ratings).toEqual([
    ...['butter', 'butter', 'great', 'great', 'acceptable', 'hard', 'hard', 'severe'],
  ]);
  // The sign decides between late and early, the size between the grades: 2 is still good, while
  // -2.01 is poor.
  const flares = [-1, 1, -1.5, 2, -2.01, 3].map(flareQuality);
  expect(flares).toEqual([
    ...['veryGood', 'veryGood', 'goodLate', 'goodEarly', 'poorLate', 'poorEarly'],
  ]);
});
