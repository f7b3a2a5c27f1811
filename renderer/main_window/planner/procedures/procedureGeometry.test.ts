/*
 * Checks the lines, labels and overlays drawn for procedure legs. Fixes are placed around one
 * field by bearing and distance, so that expected points follow from plane trigonometry, with
 * tolerances for the curved earth. Most tests pass a list of legs to procedureGeometry, with a
 * starting position and track where the first leg has no fix to begin from. The results are then
 * measured again as distances, bearings and turn angles, because points on a sphere seldom come
 * out as round coordinates.
 */
import { headingDelta } from '@common/geo/angles';
import {
  destinationPoint,
  greatCircleNm,
  initialBearingDeg,
  pathLengthNm,
} from '@common/geo/greatCircle';
import { trueToMagnetic } from '@common/geo/magneticCourse';
import type { Position } from '@common/geo/position';
import type { PathTerminator, Procedure, ProcedureLeg } from '@common/nav/procedures';
import { expect, test } from 'vitest';
import {
  arcPoints,
  holdingRacetrack,
  holdLabelPoint,
  procedureGeometry,
  procedurePathsFor,
} from './procedureGeometry';
import { EMPTY_LEG } from './testProcedures';

const FIELD = { latitude: 50, longitude: 10 };
const from = (bearing: number, distanceNm: number, start: Position = FIELD) =>
  destinationPoint(start, bearing, distanceNm);
/**
 * The start isn't part of the returned path, so tests that measure turns or lengths from the
 * beginning put FIELD in front of it.
 */
const EASTBOUND = { start: { position: FIELD, trackDeg: 90 } };

/** Courses are given as true ones here. */
function leg(
  pathTerminator: PathTerminator,
  { fix, course, ...rest }: Partial<ProcedureLeg> & { fix?: Position } = {},
): ProcedureLeg {
  const { latitude, longitude } = fix ?? FIELD;
  // The course is turned into a magnetic one at the leg's own fix, or at FIELD without one. The
  // loose null check lets a course of 0, due north, through. The rest comes last, so a test can
  // override the fix's values.
  return {
    ...EMPTY_LEG,
    pathTerminator,
    course: course == null ? null : trueToMagnetic(course, latitude, longitude),
    ...(fix && { ...fix, fixId: 'FIX', resolved: true }),
    ...rest,
  };
}

const climbTo = (altitude1: number) => ({
  altitude: { descriptor: '+' as const, altitude1, altitude2: null, isFlightLevel: false },
});

const procedure = (waypoints: ProcedureLeg[]): Procedure => ({
  type: 'SID',
  name: 'TEST1A',
  runway: '09',
  transition: null,
  waypoints,
});

/**
 * A missing point counts as infinitely far away, so it fails a toBeLessThan check instead of
 * slipping through.
 */
const missNm = (a: Position | undefined, b: Position) =>
  a ? greatCircleNm(a, b) : Number.POSITIVE_INFINITY;
/**
 * Needs at least three points: with fewer, Math.max gets no values and returns minus infinity.
 */
const sharpestTurn = (path: Position[]) =>
  Math.max(
    ...path.slice(2).map((point, index) => {
      // Since slice(2) shifts the index by two, these are the two points before the current one.
      // The defaults only satisfy the type checker.
      const [a = point, b = point] = path.slice(index, index + 2);
      return Math.abs(headingDelta(initialBearingDeg(a, b), initialBearingDeg(b, point)));
    }),
  );

test('a departure climbs from the far end of the runway, at first as far as its altitude takes', () => {
  const runwayEnd = { ...FIELD, name: '09', headingDeg: 90, lengthNm: 1.5, elevationFt: 400 };
  const sid = procedure([
    leg('CA', { course: 90, ...climbTo(1600) }),
    leg('CA', { course: 90, ...climbTo(9000) }),
  ]);
  const [drawn] = procedurePathsFor({ sid }, runwayEnd);
  expect(drawn).toMatchObject({ via: 'TEST1A', kind: 'sid' });
  // The line starts 1.5 NM out, at the far end of the runway. Both legs then add 2 NM, although
  // the second climbs to 9000 ft.
  expect(drawn?.path.map((point) => greatCircleNm(FIELD, point))).toEqual([
    expect.closeTo(1.5),
    expect.closeTo(3.5),
    expect.closeTo(5.5),
  ]);
  expect(drawn?.legLabels?.map(({ distanceNm }) => distanceNm)).toEqual([null, null]);

  // Without a runway a SID that names no fix has nowhere to start, and a single fix makes no line.
  expect(procedurePathsFor({ sid })).toEqual([]);
  expect(procedurePathsFor({ star: procedure([leg('IF', { fix: FIELD })]) })).toEqual([]);
});

test('named turns and turns back are rounded, others are corners', () => {
  const corner = from(90, 10);
  const target = from(180, 10, corner);
  const pathWith = (options: Partial<ProcedureLeg>) =>
    procedureGeometry(
      [leg('TF', { fix: corner }), leg('TF', { fix: target, ...options })],
      EASTBOUND,
    ).path;
  expect(pathWith({})).toEqual([corner, target]);

  const rounded = pathWith({ turnDirection: 'R' });
  // The corner itself, eight points of the turn, then the target; index 8 is therefore where the
  // turn ends.
  expect(rounded).toHaveLength(1 + 8 + 1);
  const turnEnd = rounded[8] ?? FIELD;
  expect(greatCircleNm(corner, turnEnd)).toBeCloseTo(0.5);
  // A quarter turn from east to south has its chord halfway between the two, at 135 degrees.
  expect(initialBearingDeg(corner, turnEnd)).toBeCloseTo(135, 0);

  const back = [leg('CA', { course: 90 }), leg('DF', { fix: from(270, 10) })];
  expect(sharpestTurn([FIELD, ...procedureGeometry(back, EASTBOUND).path])).toBeLessThan(90);

  // Half a degree is too little to round, even with a named turn.
  const ahead = leg('TF', { fix: from(90.5, 10, corner), turnDirection: 'R' });
  expect(procedureGeometry([leg('TF', { fix: corner }), ahead], EASTBOUND).path).toHaveLength(2);
});

test('a heading is held until it meets the next course, and no farther than its fix', () => {
  const fix = from(45, 20);
  const north = leg('CF', { fix, course: 0, distance: 8 });
  const { path } = procedureGeometry([leg('VI', { course: 90 }), north], EASTBOUND);
  expect(initialBearingDeg(path[0] ?? fix, fix)).toBeCloseTo(0, 0);
  expect(path.at(-1)).toEqual(fix);
  // Both sides of the right angle measure 20 × 0.707 = 14.1 NM, so the way is 28.3 NM. The leg's
  // own distance of 8 doesn't shorten it.
  expect(pathLengthNm([FIELD, ...path])).toBeCloseTo(2 * 20 * Math.SQRT1_2, 0);

  // The course is only met beyond its fix.
  const passed = leg('CF', { fix: from(135, 20), course: 0, distance: 8 });
  // Flying east meets the northbound course some 14 NM north of its fix, which is already past it,
  // so the line goes straight to the fix.
  const beyond = procedureGeometry([leg('VI', { course: 90 }), passed], EASTBOUND);
  expect(missNm(beyond.path[0], from(135, 20))).toBeLessThan(0.001);
});

test('a turn back swings out, and a heading without a course to meet stops short of the next fix', () => {
  const turnBack = [
    leg('CA', { course: 90 }),
    leg('VI', { course: 270, turnDirection: 'L' }),
    leg('CF', { fix: from(320, 12), course: 315, turnDirection: 'R', distance: 5 }),
  ];
  expect(sharpestTurn([FIELD, ...procedureGeometry(turnBack, EASTBOUND).path])).toBeLessThan(60);

  const near = [
    leg('VI', { course: 90 }),
    leg('DF', { fix: from(90, 1) }),
    leg('HM', { fix: from(90, 1), course: 0 }),
  ];
  const { path, legLabels } = procedureGeometry(near, EASTBOUND);
  // The fix is 1 NM ahead, and the heading is drawn for half of that. The hold at the same fix
  // adds no point.
  expect(path.map((point) => greatCircleNm(FIELD, point))).toEqual([
    expect.closeTo(0.5),
    expect.closeTo(1),
  ]);
  expect(legLabels.at(-1)).toMatchObject({ distanceNm: expect.closeTo(0.5), courseTrue: null });
});

test('a course to a fix is joined at an angle from beside it, turning the shorter way', () => {
  const fix = from(110, 20);
  // The course line runs about 20 × sin 20° = 6.8 NM south of the start. The path turns right
  // towards it and then left onto it, although only R is named; 46 allows for joins at 45 degrees.
  const joined = leg('CF', { fix, course: 90, distance: 12, turnDirection: 'R' });
  const { path } = procedureGeometry([leg('CA', { course: 90 }), joined], EASTBOUND);
  expect(sharpestTurn([FIELD, ...path])).toBeLessThan(46);
  expect(path.at(-1)).toEqual(fix);
});

test('a radial is flown to where the heading meets it, and left alone where it never does', () => {
  const station = from(180, 10);
  const onRadial = (theta: number, course: number) =>
    procedureGeometry(
      [
        leg('VR', {
          course,
          theta: trueToMagnetic(theta, station.latitude, station.longitude),
          recNavaidLatitude: station.latitude,
          recNavaidLongitude: station.longitude,
        }),
      ],
      EASTBOUND,
    ).path;
  // From a station 10 NM south, radial 45 crosses the eastbound track. Radial 225 leads away from
  // it and radial 90 runs parallel, so neither adds a point.
  const [meeting] = onRadial(45, 90);
  expect(initialBearingDeg(station, meeting ?? station)).toBeCloseTo(45, 0);
  expect(onRadial(225, 90)).toEqual([]);
  expect(onRadial(90, 90)).toEqual([]);
});

test('arcs run around their centre, straight after the first fix too', () => {
  const station = { recNavaidLatitude: FIELD.latitude, recNavaidLongitude: FIELD.longitude };
  const arc = [
    leg('IF', { fix: from(0, 10) }),
    leg('AF', { fix: from(90, 10), turnDirection: 'R', rho: 10, ...station }),
  ];
  const { path, legLabels } = procedureGeometry(arc);
  expect(path).toHaveLength(33);
  for (const point of path) expect(greatCircleNm(FIELD, point)).toBeCloseTo(10, 2);
  // A quarter of a circle with a radius of 10 NM is 5π, or 15.7 NM. An arc has no single course,
  // so its label has none.
  expect(legLabels).toEqual([
    expect.objectContaining({ distanceNm: expect.closeTo(5 * Math.PI, 1), courseTrue: null }),
  ]);

  const fix = from(90, 10);
  // With its centre on the fix itself the arc has no radius to the end, so a straight line
  // replaces it.
  const noCentre = leg('RF', {
    fix,
    centerFixLatitude: fix.latitude,
    centerFixLongitude: fix.longitude,
  });
  expect(procedureGeometry([leg('IF', { fix: FIELD }), noCentre]).path).toEqual([FIELD, fix]);

  const leftward = arcPoints([10, 50], [10, 50], 0, 5, 'L', 4);
  expect(leftward).toHaveLength(5);
});

test('a procedure turn leads out against the final course, whichever turn the data name', () => {
  const final = leg('CF', { fix: from(270, 5), course: 90 });
  // The final course is 90, so the way out is 270. 225 and 315 branch off 45 degrees to either
  // side of it, and 225 is tried with both turn directions.
  for (const [sideCourse, turnDirection] of [
    [225, 'R'],
    [225, 'L'],
    [315, 'L'],
  ] as const) {
    const turn = leg('PI', { fix: FIELD, course: sideCourse, turnDirection, distance: 10 });
    const { path, overlays, legLabels } = procedureGeometry([
      leg('IF', { fix: FIELD }),
      turn,
      final,
    ]);
    // The outbound line ends 6.5 NM west of the fix, short of the leg's distance of 10.
    expect(missNm(path[1], from(270, 6.5))).toBeLessThan(0.01);
    expect(overlays).toMatchObject([{ kind: 'procedureTurn', fixId: 'FIX' }]);
    expect(overlays[0]?.points).toHaveLength(13);
    expect(legLabels.map(({ distanceNm }) => distanceNm)).toEqual([expect.closeTo(6.5), null]);
  }
});

test('the missed approach goes on from where the approach ends, to its hold', () => {
  const threshold = from(90, 5);
  const isMissedApproach = true;
  const hold = leg('HM', { fix: from(90, 15), course: 90, holdTimeMin: 1.5, isMissedApproach });
  const { path, missedPath, overlays, legLabels } = procedureGeometry([
    leg('IF', { fix: FIELD }),
    leg('CF', { fix: threshold, course: 90 }),
    leg('CA', { course: 90, isMissedApproach }),
    leg('DF', { fix: from(90, 15), isMissedApproach }),
    hold,
  ]);
  expect(path).toEqual([FIELD, threshold]);
  expect(missedPath).toHaveLength(3);
  // The threshold ends one line and starts the other, so the two meet without a gap.
  expect(missedPath[0]).toEqual(threshold);
  expect(legLabels.map(({ missed }) => missed)).toEqual([undefined, true, true]);
  expect(overlays).toMatchObject([{ kind: 'holding', missed: true }]);
  // The label lies back along the inbound course. 2.625 NM is what half of the 1.5 minutes covers
  // at 210 knots.
  expect(missNm(holdLabelPoint(hold) ?? undefined, from(270, 2.625, from(90, 15)))).toBeLessThan(
    0.01,
  );
  expect(holdLabelPoint(leg('TF', { fix: FIELD, course: 90 }))).toBeNull();
});

test('a racetrack is closed and lies on its side', () => {
  // Points are longitude first. With an inbound course of north and left turns, the track reaches
  // two radii to the west, and nothing lies east of the fix's meridian.
  const racetrack = holdingRacetrack([10, 50], 0, 5.25, 'L', 1.3125);
  expect(racetrack).toHaveLength(35);
  expect(racetrack.at(-1)).toEqual(racetrack[0]);
  const west = Math.min(...racetrack.map(([longitude]) => longitude));
  expect(greatCircleNm(FIELD, { latitude: 50, longitude: west })).toBeCloseTo(2 * 1.3125, 1);
  expect(Math.max(...racetrack.map(([longitude]) => longitude))).toBeCloseTo(10, 3);
});

test('legs of other sections and legs without a place leave no mark', () => {
  // This leg has a position, 50 NM away, and is left out for its fix type alone; the next has a
  // name but no position.
  const skipped = leg('TF', { fix: from(0, 50), fixType: 'C' });
  const unplaced = leg('TF', { fixId: 'NOWHERE' });
  const { path } = procedureGeometry([leg('IF', { fix: FIELD }), skipped, unplaced]);
  expect(path).toEqual([FIELD]);
});
