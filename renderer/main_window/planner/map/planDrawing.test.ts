/*
 * Checks the shapes and texts that a plan puts on the map: segments, leg labels, tops, bounds and
 * names. The helpers build small plans from bare coordinates, and the tests pass them straight to
 * the drawing functions, so no map is needed. Expected distances follow from the coordinates and
 * can be worked out by hand.
 */
import { en } from '@app/locales/en';
import { legAnchor } from '@app/map/lines/lineLabels';
import { routeLine, splitAtMapEdge } from '@app/map/lines/routeLine';
import { CLASS_PROFILE_DEFAULTS } from '@app/planner/performance/performanceProfile';
import { computeVerticalProfile } from '@app/planner/profile/verticalProfile';
import { createUnitFormatters } from '@app/units/unitFormatters';
import { DEFAULT_UNITS } from '@app/units/unitSettings';
import { destinationPoint, greatCircleNm } from '@common/geo/greatCircle';
import { fromLonLat, type LonLat, type Position } from '@common/geo/position';
import type { EnrichedWaypoint, ProcedurePath } from '@common/plan/enrichedPlan';
import i18next from 'i18next';
import { beforeAll, expect, test } from 'vitest';
import { legLabelFeatures } from './legLabels';
import { planBounds } from './planBounds';
import { routeSegments } from './routeSegments';
import { minZoomForText } from './routeStyle';
import { planTops } from './usePlanTops';
import { altitudeText, topFeatures } from './waypointFeatures';
import { waypointName } from './waypointName';

// Formatted texts take their words from i18next, which has to be ready before the first test asks
// for one.
beforeAll(async () => {
  await i18next.init({ lng: 'en', resources: { en: { translation: en } } });
});

/**
 * True courses leave magnetic variation out of the expected texts.
 */
const UNITS = createUnitFormatters({ ...DEFAULT_UNITS, course: 'true' }, i18next.t);
const at = (latitude: number, longitude: number): Position => ({ latitude, longitude });
const waypoint = (
  via: string,
  latitude: number,
  longitude: number,
  more: Partial<EnrichedWaypoint> = {},
): EnrichedWaypoint => ({
  id: `${latitude}/${longitude}`,
  type: 11,
  via,
  altitude: 0,
  latitude,
  longitude,
  found: true,
  ...more,
});
const runway = (latitude: number, longitude: number, headingDeg: number) => ({
  name: '09',
  latitude,
  longitude,
  headingDeg,
  lengthNm: 2,
  elevationFt: 0,
});
const AIRPORTS = [waypoint('ADEP', 50, 10), waypoint('ADES', 50, 12)];
const RUNWAYS = { departure: runway(50, 10, 90), arrival: runway(50, 12, 90) };

test('a plan without procedures leads from runway to runway', () => {
  const [segment, ...others] = routeSegments({ waypoints: AIRPORTS, runwayEnds: RUNWAYS });
  expect(others).toEqual([]);
  const points = segment?.points ?? [];
  // The slice shifts the index by one, so points[index] is the point before this one.
  const steps = points.slice(1).map((point, index) => greatCircleNm(points[index] ?? point, point));
  expect(points[0]).toEqual(at(50, 10));
  expect(points.at(-1)).toEqual(at(50, 12));
  // The runway's 2 nm, 3 nm straight out, the way across and 3 nm straight in. Together they make
  // 77 nm, which is 2° of longitude at 50° north.
  expect(steps.map((nm) => Math.round(nm))).toEqual([2, 3, 69, 3]);
});

test('labels and tops stand on the line where it turns off a runway', () => {
  // The runway heads east but the first fix lies 18 nm due north, so the drawn line leaves the
  // straight way between the two. A label placed on that straight way would fail here.
  const waypoints = [
    waypoint('ADEP', 50, 10),
    waypoint('DRCT', 50.3, 10),
    waypoint('ADES', 50.3, 10.3),
  ];
  const plan = { waypoints, runwayEnds: { departure: RUNWAYS.departure } };
  const segments = routeSegments(plan);
  const [label] = legLabelFeatures(plan, UNITS);
  const [top] = topFeatures({ climb: at(50.2, 10) }, segments);
  // The two points skipped are the runway's ends; the third is where the line turns toward the
  // fix.
  const [, , climbEnd = at(0, 0), fix = at(0, 0)] = segments[0]?.points ?? [];
  for (const feature of [label, top]) {
    const place = fromLonLat(feature?.geometry.coordinates as LonLat);
    // A place on the line makes the way through it no longer than the direct one, while any place
    // beside it adds to the sum.
    const detourNm = greatCircleNm(climbEnd, place) + greatCircleNm(place, fix);
    expect(detourNm).toBeCloseTo(greatCircleNm(climbEnd, fix), 2);
  }
  expect(top?.geometry.coordinates[1]).toBeCloseTo(50.2, 1);
});

test('where the level is never reached, one mark stands for both tops', () => {
  // From ground to ground over 100 nm there is room to level off at 10,000 ft, but not at 38,000
  // ft, where the climb runs straight into the descent.
  const points = [0, 100].map((nm) => ({
    ...destinationPoint(at(50, 10), 90, nm),
    id: `${nm}`,
    via: 'DRCT',
    elevationFt: 0,
    constraint: null,
  }));
  const marks = (cruiseFt: number) =>
    Object.values(planTops(computeVerticalProfile(points, cruiseFt, CLASS_PROFILE_DEFAULTS.jet)));
  expect(marks(10_000).filter(Boolean)).toHaveLength(2);
  expect(marks(38_000).filter(Boolean)).toHaveLength(1);
});

test('procedures take the place of their fixes, and the line stays in one piece', () => {
  const sid: ProcedurePath = { via: 'OUT1A', kind: 'sid', path: [at(50, 10.1), at(50.2, 10.4)] };
  const star: ProcedurePath = { via: 'IN1A', kind: 'star', path: [at(50.2, 11.5), at(50, 11.8)] };
  const segments = routeSegments({
    waypoints: [
      waypoint('ADEP', 50, 10),
      waypoint('OUT1A', 50.2, 10.4),
      waypoint('NATB', 50.3, 11),
      waypoint('IN1A', 50, 11.8),
      waypoint('ADES', 50, 12),
    ],
    runwayEnds: RUNWAYS,
    procedurePaths: [sid, star],
  });
  // The last piece has no via, so its kind stands in. The two ends of a procedure don't show up as
  // pieces of their own.
  expect(segments.map(({ kind, via }) => via ?? kind)).toEqual([
    'OUT1A',
    'NATB',
    'IN1A',
    'enroute',
  ]);
  // With a SID drawn, its path follows the runway's first point directly, without the straight
  // piece that a plan without procedures gets.
  expect(segments[0]?.points).toEqual([at(50, 10), ...sid.path]);
  for (const [index, { points }] of segments.entries()) {
    // Each piece starts at the very point where the one before it ended; otherwise the line would
    // show a gap.
    if (index > 0) expect(points[0]).toEqual(segments[index - 1]?.points.at(-1));
  }
});

test('what crosses the date line goes the short way', () => {
  const waypoints = [waypoint('ADEP', 35.8, 140.4), waypoint('ADES', 33.9, -118.4)];
  const [[west, south], [east, north]] = planBounds({ waypoints }) ?? [[], []];
  // 241.6 is -118.4 + 360. Counting on past 180 keeps west below east and the box 101.2° wide,
  // where the long way round would take 258.8°.
  expect([west, east]).toEqual([140.4, 241.6]);
  // The great circle leads far to the north of both ends.
  expect([Math.round(south ?? 0), Math.round(north ?? 0)]).toEqual([34, 48]);

  const anchor = legAnchor(at(50, 179), at(50, -179));
  // 180 and -180 are the same meridian, so either sign will do.
  expect(Math.abs(anchor.longitude)).toBeCloseTo(180);
  expect(anchor.direction).toBeCloseTo(90);
});

test('a line over the pole is cut where the map ends', () => {
  const line = routeLine([at(80, 0), at(80, 180)]);
  const { onMap, beyond } = splitAtMapEdge(line);
  // The line goes up on one side of the map and comes down on the other; the piece over the pole,
  // between the two, is off the map.
  expect([onMap.length, beyond.length]).toEqual([2, 1]);
  // The cuts share their points, so the pieces still join up.
  expect(onMap[0]?.at(-1)).toEqual(beyond[0]?.[0]);
  expect(onMap[1]?.[0]).toEqual(beyond[0]?.at(-1));
  expect(line.at(-1)).toEqual([180, 80]);
});

test('each leg has its label, and each airway its name once, on the longest leg', () => {
  // Eastward along the equator a great circle keeps its course, so each leg reads 090°.
  const start = at(0, 0);
  const along = (nm: number) => destinationPoint(start, 90, nm);
  // The legs are 40, 55, 54 and 0.04 nm long. The last is below the least length for a label, so
  // four legs give three texts.
  const waypoints = [0, 40, 95, 149, 149.04].map((nm, index) => {
    const { latitude, longitude } = along(nm);
    return waypoint(index === 0 ? 'ADEP' : 'UL620', latitude, longitude);
  });
  const labels = legLabelFeatures({ waypoints }, UNITS).map(({ properties }) => properties);
  expect(labels.map(({ detail }) => detail)).toEqual([
    'UL620 40.0 nm 090°T',
    'UL620 55.0 nm 090°T',
    'UL620 54.0 nm 090°T',
  ]);
  // Of the whole stretch just the 55 nm leg shows the airway's name, though each detail text
  // contains it.
  expect(labels.map(({ showAirway }) => showAirway)).toEqual([false, true, false]);
});

test('a short leg shows its text only from near', () => {
  expect(minZoomForText(100_000, 50, 20)).toBeLessThan(minZoomForText(10_000, 50, 20));
  // Even a leg of one metre gets a finite zoom, with 23 as the ceiling.
  expect(minZoomForText(1, 50, 20)).toBe(23);
});

// An altitude of 0 gives no text, and 18,000 ft is the first to read as a flight level.
test.each([
  [0, ''],
  [17_999, '17999'],
  [18_000, 'FL180'],
])('an altitude of %i ft reads "%s"', (altitude, text) => {
  expect(altitudeText(altitude)).toBe(text);
});

// The position is the same in each case, so the form of the id alone decides: names stay as they
// are, and the signed decimal form is shortened to one decimal.
test.each([
  ['5720N', '5720N'],
  ['57N020W', '57N020W'],
  ['+57.000_-020.000', '57.0/-20.0'],
])('a point over the ocean that the plan calls %s is named %s', (id, name) => {
  expect(waypointName({ id, ...at(57, -20) })).toBe(name);
});
