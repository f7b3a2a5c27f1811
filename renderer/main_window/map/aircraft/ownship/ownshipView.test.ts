/*
 * Checks the shadow, the label and the interpolation with fixed numbers, each time as a change to
 * one base position.
 */
import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import { bearingDeg, haversineMetres } from '@common/geo/greatCircle';
import { expect, test } from 'vitest';
import { ownshipBetween, ownshipLabel, shadowPosition } from './ownshipView';

const position: OwnshipPosition = {
  latitude: 56,
  longitude: 9,
  altitude: 3480,
  altitudeAGL: 0,
  heading: 350,
  groundspeed: 141.6,
  verticalSpeed: 0,
  aircraftCategory: 'airliner',
  icaoType: 'E190',
  tailNumber: '',
  wingspanM: null,
};

test('the shadow falls to the south-west, the farther the higher the aircraft is', () => {
  // The shadow's place holds the longitude first, while the helpers here take the latitude first.
  const distanceM = (altitudeAGL: number) => {
    const at = shadowPosition({ ...position, altitudeAGL });
    if (!at) return null;
    expect(bearingDeg(56, 9, at[1], at[0])).toBeCloseTo(225, 3);
    return haversineMetres(56, 9, at[1], at[0]);
  };
  expect(distanceM(49)).toBeNull();
  // 50 ft are 15.24 m, and times tan 30° that gives 8.8 m. From 30,000 ft it would be about 5,279
  // m, which the upper limit cuts to 4,000.
  expect(distanceM(50)).toBeCloseTo(8.8, 1);
  expect(distanceM(30_000)).toBeCloseTo(4000, 1);
});

test.each([
  [{ verticalSpeed: 299 }, ['E190', 'FL035  142 kt']],
  [{ verticalSpeed: 300, tailNumber: 'SE-RGN' }, ['SE-RGN', 'FL035 ▲  142 kt']],
  [{ verticalSpeed: -300 }, ['E190', 'FL035 ▼  142 kt']],
])('an aircraft with %j is labelled %j', (change, label) => {
  expect(ownshipLabel({ ...position, ...change })).toEqual(label);
});

// Halfway from 179.9 to -179.9 lies 180, and from 350° to 10° lies 0°; plain averages would give 0
// and 180°.
test('turns and crosses the date line the short way', () => {
  const next = { ...position, longitude: -179.9, heading: 10 };
  const { longitude, heading } = ownshipBetween({ ...position, longitude: 179.9 }, next, 0.5);
  expect(longitude).toBeCloseTo(180);
  expect(heading).toBeCloseTo(0);
});
