import { createTestMap } from '@app/map/testMap';
import { radToDeg } from '@common/geo/greatCircle';
import { LngLat, Point } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { angleOfHeading, headingTowards } from './headingOnScreen';

test.each([
  [90, 0],
  [360, -90],
  [45, -63.4],
  [225, 116.6],
])('on a tilted map with east at its top, a heading of %i° points to %f°', (heading, angle) => {
  // The tilt makes the way up the screen half as long.
  const map = Object.assign(createTestMap().map, {
    // East goes up and north to the left: heading 45° moves twice as far left as up, and atan2(-2,
    // 1) gives -63.4°.
    project: ([lng, lat]: [number, number]) => new Point(-lat * 1000, -lng * 500),
    unproject: ([x, y]: [number, number]) => new LngLat(-y / 500, -x / 1000),
  });
  const place = { latitude: 0, longitude: 0 };
  const radians = angleOfHeading(map, place, heading);
  expect(radToDeg(radians)).toBeCloseTo(angle, 1);
  const handle = { x: 28 * Math.sin(radians), y: -28 * Math.cos(radians) };
  expect(headingTowards(map, place, handle)).toBe(heading);
});
