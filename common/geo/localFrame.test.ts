/*
 * Checks the flat frame around one fix at 50 degrees north, using the great-circle functions as an
 * independent measure.
 */
import { expect, test } from 'vitest';
import { destinationPoint, greatCircleNm, initialBearingDeg } from './greatCircle';
import { alongCrossTrack, offsetPosition, rayCircleIntersection } from './localFrame';

const fix = { latitude: 50, longitude: 8 };

test('a place right of the course has a positive cross-track, one behind the fix a negative along-track', () => {
  const east = offsetPosition(fix, 1, 0);
  // East is to the right of a northbound course, ahead when eastbound and behind when westbound.
  const north = alongCrossTrack(east, fix, 0);
  expect(north.alongTrackNm).toBeCloseTo(0);
  expect(north.crossTrackNm).toBeCloseTo(1);
  expect(alongCrossTrack(east, fix, 90).alongTrackNm).toBeCloseTo(1);
  expect(alongCrossTrack(east, fix, 270).alongTrackNm).toBeCloseTo(-1);
});

test('a ray meets the circle ahead of it, or not at all', () => {
  // From 2 NM east of the centre the roots are -7 and 3; only the one ahead counts.
  const inside = rayCircleIntersection(offsetPosition(fix, 2, 0), 90, fix, 5);
  expect(inside && greatCircleNm(fix, inside)).toBeCloseTo(5, 1);
  expect(inside && initialBearingDeg(fix, inside)).toBeCloseTo(90, 0);

  const outside = destinationPoint(fix, 180, 10);
  const nearSide = rayCircleIntersection(outside, 0, fix, 5);
  expect(nearSide && greatCircleNm(outside, nearSide)).toBeCloseTo(5, 1);
  // Southbound, both roots are negative, about -15 and -5: the circle lies behind.
  expect(rayCircleIntersection(outside, 180, fix, 5)).toBeNull();
  // On 060 the line passes some 8.7 NM from the centre, so the discriminant is negative.
  expect(rayCircleIntersection(outside, 60, fix, 5)).toBeNull();
});
