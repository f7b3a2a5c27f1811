/*
 * Checks the text and the features that a procedure preview is drawn from, without a map. Legs
 * come from the leg and altitude helpers, and the results are compared by text, by properties or
 * by distance from a known point.
 */
import { altitude, leg } from '@app/planner/procedures/testProcedures';
import { destinationPoint, greatCircleNm } from '@common/geo/greatCircle';
import { fromLonLat, type LonLat } from '@common/geo/position';
import { expect, test } from 'vitest';
import { constraintText } from './constraintText';
import { previewFixes, previewLegLabels, previewLines, withoutPlanFixes } from './previewFeatures';

// The 19000 row sets no flight level flag and still reads FL190, because its height alone is
// enough. Its speed of 0 leaves no second line.
test.each([
  [altitude('+', 3000), 210, "↑3000'\n210KT"],
  [altitude('-', 5000), null, "↓5000'"],
  [altitude('B', 15_000, 12_000, true), null, 'FL120-FL150'],
  [altitude('@', 19_000), 0, 'FL190'],
  [null, null, ''],
])('a constraint reads as on a chart', (at, speed, text) => {
  expect(constraintText({ altitude: at, speed })).toBe(text);
});

test('a fix that the plan shows at the same place is not shown twice', () => {
  const legs = [
    leg('KOSUL', { latitude: 50 }),
    leg('SOMKO', { latitude: 51 }),
    leg('', { latitude: undefined }),
  ];
  // The first differs by 0.004 degrees of latitude, within the 0.005 allowed, and by case, which
  // does not count. The second has the right name but lies a whole degree away, so SOMKO stays.
  const planFixes = [
    { id: 'kosul', latitude: 50.004, longitude: 10 },
    { id: 'SOMKO', latitude: 50, longitude: 10 },
  ];
  // The leg without a latitude can't be compared with a place, so it is kept as well.
  expect(withoutPlanFixes(legs, planFixes).map(({ fixId }) => fixId)).toEqual(['SOMKO', '']);
});

test('a fix that a procedure comes back to is shown once, with all that is asked for there', () => {
  const fixes = previewFixes([
    leg('OCK', { altitude: altitude('+', 4000) }),
    leg('RW27R', { altitude: altitude('@', 128), latitude: 51 }),
    leg('RW27R', { altitude: altitude('+', 878), latitude: 51, pathTerminator: 'FA' }),
    leg('OCK', { altitude: altitude('+', 3000), pathTerminator: 'HM', isFlyOver: true }),
    leg('OCK', { altitude: altitude('+', 4000), pathTerminator: 'HM' }),
  ]);
  // OCK asks for 4000 twice and shows it once. The 878 of RW27R is left out because an FA leg
  // starts at its fix and reaches that altitude elsewhere. One fly-over leg is enough to mark the
  // whole fix.
  expect(fixes.map(({ properties }) => properties)).toMatchObject([
    { id: 'OCK', constraint: "↑4000'\n↑3000'", isFlyOver: true },
    { id: 'RW27R', constraint: "128'", isFlyOver: false },
  ]);
});

test('the label of each leg stands on its line', () => {
  const field = { latitude: 50, longitude: 10 };
  const from = (bearing: number, nm: number) => destinationPoint(field, bearing, nm);
  const station = { recNavaidLatitude: 50, recNavaidLongitude: 10, rho: 10 };
  const labels = previewLegLabels(
    [
      leg('ARC', { ...from(0, 10), pathTerminator: 'IF' }),
      leg('OUT', {
        ...from(90, 10),
        ...station,
        pathTerminator: 'AF',
        turnDirection: 'R',
        course: 270,
      }),
      leg('TURN', {
        ...field,
        pathTerminator: 'PI',
        turnDirection: 'R',
        course: 225,
        distance: 10,
      }),
      leg('END', { ...field, pathTerminator: 'CF', course: 90, distance: 6 }),
      leg('END', { ...field, pathTerminator: 'FM', course: 90 }),
    ],
    { distance: (nm) => nm.toFixed(1), course: () => 'course' },
  );
  const middlesNm = labels.map(({ geometry }) =>
    Math.round(greatCircleNm(field, fromLonLat(geometry.coordinates as LonLat))),
  );
  // Miles from the field. The arc's middle lies on its radius of 10, the CF leg of 6 has its
  // middle 3 before the fix, and the FM leg without a distance is taken as 2 long, so 1 beyond.
  // The IF leg gets no label, hence four for five legs.
  expect(middlesNm).toEqual([10, 3, 3, 1]);
  // What the data call the course of an arc is a radial.
  expect(labels.map(({ properties }) => properties?.label)).toEqual([
    '15.7',
    '6.5 / course',
    '6.0 / course',
    'course',
  ]);
});

test('a SID begins at the far end of its runway, and a missed approach is marked', () => {
  const runwayEnd = {
    name: '09',
    latitude: 50,
    longitude: 9,
    headingDeg: 90,
    lengthNm: 2,
    elevationFt: 0,
  };
  // One fix is enough for a line here, since the runway's far end is the other point.
  const [line] = previewLines([leg('KOSUL')], runwayEnd);
  // Two miles east at latitude 50 are 2 / 60 / cos 50°, about 0.052 degrees of longitude.
  expect(line?.geometry.coordinates[0]?.[0]).toBeCloseTo(9.052, 3);
  const missed = previewLines([
    leg('FI25L'),
    leg('RW25L', { latitude: 50.1 }),
    leg('BERAV', { latitude: 50.4, isMissedApproach: true }),
  ]);
  expect(missed.map(({ properties }) => properties?.missed)).toEqual([false, true]);
  expect(previewLines([leg('', { latitude: undefined })])).toEqual([]);
});
