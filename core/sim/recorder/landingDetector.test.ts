import { expect, test } from 'vitest';
import { createLandingDetector } from './landingDetector';
import { flareQuality, landingRating, verticalRateFpm } from './rateLanding';
import type { RecorderFrame } from './recorderFrame';
import { frame } from './testFrame';

/** Descends at 1 m/s to the ground at 20 s, from where the height is told by `after`. */
function land(after: (seconds: number) => Partial<RecorderFrame>) {
  const detector = createLandingDetector();
  const reports = [];
  for (let tick = 0; tick <= 400; tick++) {
    const simTimeS = tick / 10;
    const changes = simTimeS < 20 ? { heightM: 20 - simTimeS } : after(simTimeS);
    const report = detector.push(frame({ simTimeS, ...changes }));
    if (report) reports.push({ ...report, deliveredS: simTimeS });
  }
  return reports;
}

test('a landing is told once, when the aircraft has settled', () => {
  expect(land(() => ({ gNormal: 1.3 }))).toMatchObject([
    {
      touchdownRateFpm: -197,
      rating: 'great',
      bounces: 0,
      floatSec: 15,
      peakG: 1.3,
      deliveredS: 23,
    },
  ]);
});

test.each([
  ['2 s in the air are a bounce', 22.1, { bounces: 1, peakG: 2, deliveredS: 25.1 }],
  ['more of them end the landing', 22.5, { bounces: 0, peakG: 1, deliveredS: 22.2 }],
])('%s', (_what, backS, expected) => {
  const reports = land((seconds) => ({
    heightM: seconds > 20 && seconds < backS ? 1 : 0,
    gNormal: seconds === backS ? 2 : 1,
  }));
  expect(reports).toMatchObject([expected]);
});

test('what the replay shows, and another flight, are no part of a landing', () => {
  const during = (changes: Partial<RecorderFrame>) =>
    land((seconds) => (seconds === 21 ? { gNormal: 9, ...changes } : {}));
  expect(during({ isReplay: true })).toEqual([]);
  expect(during({ simTimeS: 3 })).toMatchObject([{ peakG: 1, deliveredS: 21 }]);
  expect(during({ isPaused: true, heightM: 50 })).toMatchObject([{ peakG: 1, deliveredS: 23 }]);
});

test('landings and flares are rated up to and including their limits', () => {
  const ratings = [0, -125, -126, -250, -350, -351, -600, -601].map(landingRating);
  expect(ratings).toEqual([
    ...['butter', 'butter', 'great', 'great', 'acceptable', 'hard', 'hard', 'severe'],
  ]);
  const flares = [-1, 1, -1.5, 2, -2.01, 3].map(flareQuality);
  expect(flares).toEqual([
    ...['veryGood', 'veryGood', 'goodLate', 'goodEarly', 'poorLate', 'poorEarly'],
  ]);
});

test('a rate needs two moments', () => {
  const at = (simTimeS: number, heightM: number) => ({ simTimeS, heightM });
  expect(verticalRateFpm([at(0, 1), at(0.5, 0)])).toBeCloseTo(-393.7008);
  expect(verticalRateFpm([at(1, 1), at(1, 0)])).toBeNull();
  expect(verticalRateFpm([at(1, 1)])).toBeNull();
});
