import type { MeasuredLanding } from '@common/sim/landing';

/** A landing for tests, on a runway that is known. */
export const testLanding: MeasuredLanding = {
  at: 0,
  lat: 56,
  lon: 9,
  headingDeg: 40,
  groundspeedKt: 60,
  touchdownRateFpm: -125,
  indicatedRateFpm: -140,
  peakG: 1.234,
  pitchDeg: 3.14,
  rollDeg: 0,
  pitchRateDegSec: 0,
  flare: 'goodLate',
  noseRateDegSec: -1.26,
  floatSec: 2.04,
  bounces: 0,
  bounceRatesFpm: [],
  rating: 'butter',
  runway: {
    icao: 'EKZH',
    airportName: 'Havnstad',
    runway: '04R',
    runwayLengthM: 2400,
    distancePastThresholdM: -20,
    centerlineOffsetM: -3.4,
  },
};
