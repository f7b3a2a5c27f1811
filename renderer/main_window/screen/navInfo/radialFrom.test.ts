/*
 * Checks that a radial is the true bearing less the variation, wrapped into the circle.
 */
import { expect, test } from 'vitest';
import { radialFrom } from './radialFrom';

const seattle = { latitude: 47.44, longitude: -122.31 };

test.each([
  ['its own north', 19, 341],
  // There the compass points some 15° to the east these days.
  ['that of the compass where it has none', undefined, 345],
])('a place due north of a station lies on a radial from %s', (_, magneticVariation, radial) => {
  // On the same meridian the true bearing is 0, so 0 - 19 gives 341.
  const place = { latitude: 48.5, longitude: -122.31 };
  expect(Math.abs(radialFrom({ ...seattle, magneticVariation }, place) - radial)).toBeLessThan(1);
});
