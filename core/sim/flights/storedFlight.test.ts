/*
 * Parses one line of each type, with the fields that existing flight files have, and expects every
 * value back. A new required field without a default makes `parse` throw here.
 */
import { expect, test } from 'vitest';
import { flightLine } from './storedFlight';

/** As pilots have them on their disks: these stay as they are, whatever joins the records later. */
const LANDING = {
  at: 1777623770800,
  lat: 56.349525,
  lon: 9.527869,
  headingDeg: 43.6,
  groundspeedKt: 132,
  touchdownRateFpm: -150,
  indicatedRateFpm: -150,
  peakG: 1.63,
  pitchDeg: 2.36,
  rollDeg: 0,
  pitchRateDegSec: 0,
  flare: 'veryGood',
  noseRateDegSec: 0,
  floatSec: 10.2,
  bounces: 0,
  bounceRatesFpm: [],
  rating: 'great',
  runway: {
    icao: 'EKZH',
    airportName: 'Havnstad International',
    runway: '04L',
    runwayLengthM: 3402,
    distancePastThresholdM: 723,
    centerlineOffsetM: -0.2,
  },
};
/**
 * The values fit together: start and end lie 1,392,200 ms apart, which gives the 1392 s of block
 * time. `LANDING` is tested twice, inside this summary and as a line of its own.
 */
const FLIGHT = {
  id: 'mommhf8k-e0qrbh',
  startedAt: 1777622406500,
  endedAt: 1777623798700,
  status: 'complete',
  aircraft: { icao: 'B738', name: 'Boeing 737-800', livery: null },
  departure: { icao: 'EKZH', name: 'Havnstad International' },
  arrival: { icao: 'EKZH', name: 'Havnstad International' },
  blockTimeSec: 1392,
  airTimeSec: 1335,
  distanceNm: 80.7,
  maxAltFt: 9136,
  maxGroundspeedKt: 250,
  fuelStartKg: 6396.6,
  fuelEndKg: 5661.8,
  landing: LANDING,
  landingCount: 1,
  pointCount: 1338,
  preview: [[56.3451, 9.5202]],
};

test.each([
  { type: 'meta', flight: FLIGHT },
  { type: 'track', points: [[1777622411500, 56.345141, 9.520178, 82, 14, 222, 0, 0]] },
  { type: 'landing', report: LANDING },
])('a $type line of an earlier version still tells its flight', (line) => {
  // `toMatchObject` lets the result have more fields than the line, so defaults that join later do
  // no harm.
  expect(flightLine.parse(line)).toMatchObject(line);
});
