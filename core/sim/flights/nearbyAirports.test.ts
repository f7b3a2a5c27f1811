/*
 * Checks the search for airports around a position against five made-up ones whose `apt.dat` rows
 * go through the real parsing. The source picks airports by latitude alone and puts each reference
 * point at longitude 10.01, so a reference point can lie far from the ground that the rows
 * describe.
 */
import { createTestLogger } from '@core/logging/testLogger';
import { expect, test } from 'vitest';
import { createNearbyAirports } from './nearbyAirports';

const AIRPORTS = [
  {
    icao: 'EKZH',
    latitude: 50,
    data: [
      '100 45.00 1 0 0.25 0 2 1 04L 49.98 10.00 300 0 2 0 0 1 22R 50.02 10.00 0 0 2 0 0 1',
      '1300 50.015 10.01 90.0 gate jets Gate A1',
    ],
  },
  { icao: 'XPAD', latitude: 50.02, data: ['102 H1 50.02 10.01 0.00 20.00 20.00 2 0 0 0.25 0'] },
  { icao: 'XTOP', latitude: 50, data: ['102 H1 50.00 10.01 0.00 20.00 20.00 2 0 0 0.25 0'] },
  { icao: 'XSEA', latitude: 50.04, data: ['101 49.00 0 09 50.04 9.99 27 50.04 10.01'] },
  { icao: 'XOLD', latitude: 50.01, data: ['1 300 0 0 XOLD Without a place'] },
];

const { nearestAirport, metresToStand, airportsNear } = createNearbyAirports(
  {
    getAirportsInBounds: (south, north) =>
      AIRPORTS.filter(({ latitude }) => latitude >= south && latitude <= north).map(
        ({ icao, latitude }) => ({ icao, name: icao, latitude, longitude: 10.01 }),
      ),
    getAirportData(icao) {
      const { data = [] } = AIRPORTS.find((airport) => airport.icao === icao) ?? {};
      return { data: data.join('\n'), sourceFile: '' };
    },
  },
  createTestLogger(),
);

test('who stands at a gate is at its airport, however near another one lies', () => {
  // The gate is about 110 m away and the pad of XPAD about 440 m, though the reference point of
  // XPAD is nearer than that of EKZH.
  expect(nearestAirport(50.016, 10.01)?.icao).toBe('EKZH');
  // Both runway ends are some 2.2 km off and the pad of XTOP only about 640 m, so EKZH wins by the
  // points between its ends.
  expect(nearestAirport(50, 10.001)?.icao).toBe('EKZH');
  expect(nearestAirport(50.02, 10.009)?.icao).toBe('XPAD');
  expect(nearestAirport(50.04, 10.0)?.icao).toBe('XSEA');
  expect(nearestAirport(51, 10)).toBeNull();
});

test('the runways near a touchdown are told with their displaced thresholds', () => {
  // EKZH and XTOP tie here, and the stable sort leaves them in the order of `AIRPORTS`.
  const [airport] = airportsNear(50, 10);
  expect(airport).toMatchObject({
    icao: 'EKZH',
    runways: [
      {
        widthM: 45,
        ends: [
          { name: '04L', latitude: 49.98, longitude: 10, displacedM: 300 },
          { name: '22R', latitude: 50.02, longitude: 10, displacedM: 0 },
        ],
      },
    ],
  });
});

test('helipads count as stands, and runways do not', () => {
  expect(metresToStand({ latitude: 50.015, longitude: 10.01 })).toBe(0);
  expect(metresToStand({ latitude: 50.02, longitude: 10.01 })).toBe(0);
  // A runway end lies exactly here, yet the pad of XPAD counts, 0.01 degrees of longitude away.
  // The -1 allows 5 m either way.
  expect(metresToStand({ latitude: 50.02, longitude: 10 })).toBeCloseTo(715, -1);
  expect(metresToStand({ latitude: 51, longitude: 10 })).toBe(Number.POSITIVE_INFINITY);
});
