/*
 * Checks where glide paths and localizer courses begin and lead, and the shape of the beams built
 * from them. The two factories describe one approach at the equator, landing to the west, so the
 * beam leads out to the east and expected places can be worked out by hand. Each case overrides
 * only the fields that it is about.
 */
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Navaid } from '@common/nav/navaid';
import { expect, test } from 'vitest';
import { testNavaid } from '../testNavaids';
import { beamFaces } from './beamFaces';
import { glidePaths, ILS_RANGE_NM, localizerCourses } from './glidePaths';

/** Landing to the west; the localizer stands at the runway's western end. */
const runway = { associatedAirport: 'EDDX', associatedRunway: '27L', bearing: 270 };
/**
 * `given` is spread last, so that a case can override the runway too.
 */
const localizer = (given: Partial<Navaid> = {}) =>
  testNavaid({ type: 'ILS', id: 'IDX', latitude: 0, longitude: 8, ...runway, ...given });
/** Beside the runway's eastern end. */
const glideSlope = (given: Partial<Navaid> = {}) =>
  testNavaid({
    ...{ type: 'GS', id: 'IDX', latitude: 0.002, longitude: 8.03, elevation: 350 },
    ...{ ...runway, glidepathAngle: 3, ...given },
  });

test('a beam begins on the localizer’s course, abeam the glide slope, and so does the course line', () => {
  const [path, ...others] = glidePaths([localizer()], [glideSlope()]);
  expect(others).toEqual([]);
  // The course is 270 + 180, normalized to 90. The height is the glide slope's, though the place
  // lies on the localizer's course.
  expect(path).toMatchObject({ course: 90, angle: 3, apex: { elevationFt: 350 } });
  // The glide slope stands at latitude 0.002; its distance is projected onto the course, which
  // leaves the apex on the equator.
  expect(path?.apex.latitude).toBeCloseTo(0, 6);
  expect(path?.apex.longitude).toBeCloseTo(8.03, 4);
  const [line] = localizerCourses([localizer()], [glideSlope()]).features;
  expect(line?.geometry.coordinates[0]).toEqual([path?.apex.longitude, path?.apex.latitude]);
});

// At longitude 7.9 the glide slope lies opposite to the course, so the distance ahead is negative
// and the localizer's own place is used. An angle of 0.03 is below 0.5 and so is multiplied by
// 100.
test.each<[string, Navaid[], Navaid[], object[]]>([
  [
    'a glide slope behind the localizer leaves the beam where the localizer is',
    [localizer()],
    [glideSlope({ longitude: 7.9 })],
    [{ apex: { latitude: 0, longitude: 8, elevationFt: 300 } }],
  ],
  [
    'a glide slope alone has a beam from its own place',
    [localizer({ associatedRunway: '09R' })],
    [glideSlope()],
    [{ course: 90, apex: { latitude: 0.002, longitude: 8.03, elevationFt: 350 } }],
  ],
  ['a localizer alone has none', [localizer()], [], []],
  ['two localizers share one', [localizer(), localizer()], [glideSlope()], [{ course: 90 }]],
  [
    'hundredths of the angle',
    [localizer()],
    [glideSlope({ glidepathAngle: 0.03 })],
    [{ angle: 3 }],
  ],
])('%s', (_case, localizers, glideSlopes, expected) => {
  // Arrays must agree in length, so a surplus path fails as well.
  expect(glidePaths(localizers, glideSlopes)).toMatchObject(expected);
});

test('a course line crosses the date line the short way', () => {
  // Along the equator 18 NM are 0.3 degrees, so the line ends at 180.2 rather than -179.8.
  const [line] = localizerCourses([localizer({ longitude: 179.9 })], []).features;
  expect(line?.geometry.coordinates[1]?.[0]).toBeCloseTo(180.2, 1);
});

test.each([
  ['at sea level on a flat map', false, 0],
  ['on the runway where the map has terrain', true, 350 * 0.3048],
])('a beam is closed on all sides, and rises at its angle: %s', (_case, hasTerrain, groundM) => {
  const [path] = glidePaths([localizer()], [glideSlope()]);
  if (!path) throw new Error('No beam');
  const faces = beamFaces(path, hasTerrain);
  // Two wide faces, two sides and one far-end face for each of the 12 arc segments.
  expect(faces).toHaveLength(16);
  for (const { ring } of faces) expect(ring.at(-1)).toEqual(ring[0]);

  // The first two faces are the lower and the upper one; their rings begin at the tip, followed by
  // the first far corner.
  const anglesAt = faces.slice(0, 2).map(({ ring }) => {
    expect(ring[0]?.[2]).toBeCloseTo(groundM, 3);
    const [longitude, latitude, altitudeM] = ring[1] ?? [0, 0, 0];
    expect(greatCircleNm(path.apex, { latitude, longitude })).toBeCloseTo(ILS_RANGE_NM, 3);
    return (Math.atan((altitudeM - groundM) / (ILS_RANGE_NM * 1852)) * 180) / Math.PI;
  });
  // The glide path's 3 degrees, less and plus the half thickness of 0.7.
  expect(anglesAt[0]).toBeCloseTo(2.3, 3);
  expect(anglesAt[1]).toBeCloseTo(3.7, 3);
});
