/*
 * Turns the legs of a procedure into the lines, labels and overlays that the map shows. The walk
 * takes the legs in order and picks a drawing function for each by its path terminator. Each
 * function gets a new pen that holds the shared drawing and the place and track where the previous
 * leg ended; what it leaves in the pen is where the next leg begins. So the order of the legs
 * matters, and a leg that can't be drawn leaves the pen as it was. Departures begin at the far
 * runway end, arrivals at no place at all.
 */
import { headingDelta, normalizeDegrees } from '@common/geo/angles';
import {
  courseIntersection,
  degToRad,
  destinationPoint,
  greatCircleNm,
  initialBearingDeg,
  pathLengthNm,
} from '@common/geo/greatCircle';
import { alongCrossTrack, rayCircleIntersection } from '@common/geo/localFrame';
import type { Position } from '@common/geo/position';
import type { FixSection, PathTerminator, Procedure, ProcedureLeg } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { ProcedurePath } from '@common/plan/enrichedPlan';
import type { ResolvedProcedures } from '../planBuilderState';
import { arcLegPoints } from './geometry/arcs';
import { holdingOverlay } from './geometry/holds';
import { drawInterceptLeg, MANUAL_LEG_NM } from './geometry/interceptLeg';
import { arcCentreOf, courseTrueAt, fixOf, navaidOf } from './geometry/legPlaces';
import { isAhead, meetAhead } from './geometry/meetAhead';
import {
  addLabel,
  addOverlay,
  append,
  flyTo,
  type Pen,
  type ProcedureGeometry,
  SAME_PLACE_NM,
} from './geometry/pen';
import { procedureTurnHand, procedureTurnShape } from './geometry/procedureTurn';

export { arcPoints } from './geometry/arcs';
export { holdingRacetrack, holdLabelPoint } from './geometry/holds';
export type { ProcedureGeometry } from './geometry/pen';
export { bezierPoints } from './geometry/turns';

export interface ProcedureGeometryOptions {
  /** Where the drawing begins: the far end of the runway, for a departure. */
  start?: { position: Position; trackDeg: number };
  /**
   * Null counts as sea level when the first climb is measured.
   */
  runwayElevationFt?: number | null;
}

/** What a leg may need beside the pen: its neighbours and how the drawing began. */
interface Walk extends ProcedureGeometryOptions {
  legs: readonly ProcedureLeg[];
  /**
   * The walk's own loop counter: a leg that draws later legs along with itself moves it forward.
   */
  index: number;
  legStart: Position | null;
  previousLegStart: Position | null;
}

type DrawLeg = (pen: Pen, walk: Walk) => void;
type FlyOn = (pen: Pen, position: Position, trackDeg: number, walk: Walk) => void;

/**
 * Legs with these fix types are taken out before the walk, so a leg never sees them as neighbours
 * either.
 */
const UNDRAWN_SECTIONS: readonly FixSection[] = ['A', 'C'];

const CLIMB_FT_PER_NM = 600;
const ALTITUDE_LEG_NM = 2;
const MAX_CF_OFFSET_NM = 1;
const CF_INTERCEPT_DEG = 45;
const REVERSAL_DEG = 150;
const MAX_OFF_ARC_NM = 0.5;
const MAX_OFF_MANUAL_LEG_NM = 0.1;
const RADIAL_TURN_RADIUS_NM = 1;
const RADIAL_TRIES = 5;
const RADIAL_RANGE_NM = { min: 1.5, max: 200 };
const PROCEDURE_TURN_RUN_NM = 1.5;

/**
 * Without a fix nothing is drawn, and the next leg starts from the same place.
 */
const toFix: DrawLeg = (pen) => {
  const fix = fixOf(pen.leg);
  if (fix) flyTo(pen, fix);
};

/** Legs that begin wherever the one before has brought the aircraft. */
const onward =
  (fly: FlyOn): DrawLeg =>
  (pen, walk) => {
    // The track is compared with null because 0, due north, is a real track.
    if (pen.position && pen.trackDeg !== null) fly(pen, pen.position, pen.trackDeg, walk);
  };

/**
 * An AF leg turns about its navaid, an RF leg about its arc centre. Where the centre, the starting
 * place or the arc itself is missing, a straight line to the fix stands in.
 */
const alongArc: DrawLeg = (pen, walk) => {
  const { leg, position } = pen;
  const fix = fixOf(leg);
  if (!fix) return;
  const isDmeArc = leg.pathTerminator === 'AF';
  const centre = isDmeArc ? navaidOf(leg) : arcCentreOf(leg);
  if (!position || !centre) return toFix(pen, walk);

  // A rho of zero or null gives way to the measured distance from the centre to the fix.
  const radiusNm = (isDmeArc && leg.rho) || greatCircleNm(centre, fix);
  const isOffArc = Math.abs(greatCircleNm(centre, position) - radiusNm) > MAX_OFF_ARC_NM;
  // An aircraft too far off the circle joins it on its own bearing from the centre: at 12 NM on
  // bearing 090 from the centre of a 10 NM arc, the arc begins 10 NM out on 090.
  const arcStart = isOffArc
    ? destinationPoint(centre, initialBearingDeg(centre, position), radiusNm)
    : position;
  const arc = arcLegPoints(arcStart, fix, centre, leg.turnDirection);
  if (arc.length === 0) return toFix(pen, walk);

  const points = [arcStart, ...arc];
  // On the arc, the first point is where the pen already stands, so it is not added again.
  append(pen, isOffArc ? points : arc);
  // The label sits on the middle piece but gives the length of the whole arc: of nine points, it
  // goes between the fourth and the fifth.
  const middle = Math.max(1, Math.floor(points.length / 2));
  const [from, to] = points.slice(middle - 1, middle + 1);
  if (from && to) addLabel(pen, from, to, { distanceNm: pathLengthNm(points) });
  pen.position = fix;
  pen.trackDeg = initialBearingDeg(points.at(-2) ?? arcStart, fix);
};

/**
 * Flies straight to the fix when nearly on the course, else cuts into the course at 45 degrees, or
 * goes round by the start of the course when no sensible cut exists.
 */
const onCourseToFix: DrawLeg = (pen, walk) => {
  const { leg, position, trackDeg } = pen;
  const fix = fixOf(leg);
  const course = fix && courseTrueAt(leg.course, fix);
  if (!fix || course === null || !position) return toFix(pen, walk);

  // A missing or zero distance would put the start of the course on the fix itself, so 1 NM is
  // taken.
  const lengthNm = leg.distance || 1;
  const courseStart = destinationPoint(fix, course + 180, lengthNm);
  const offset = alongCrossTrack(position, courseStart, course);
  if (Math.abs(offset.crossTrackNm) <= MAX_CF_OFFSET_NM) return flyTo(pen, fix);

  // With no track yet, the aircraft is taken to head for the middle of the course line.
  const heading =
    trackDeg ?? initialBearingDeg(position, destinationPoint(courseStart, course, lengthNm / 2));
  // Heading 350 against course 170 differs by 180 degrees: such a reversal goes by the start of
  // the course instead.
  const canIntercept = Math.abs(headingDelta(heading, course)) < REVERSAL_DEG;
  // The sign turns the cut towards the course: for course 090, a positive offset gives 045 and a
  // negative one 135.
  const interceptCourse = course - Math.sign(offset.crossTrackNm) * CF_INTERCEPT_DEG;
  const meeting = canIntercept
    ? courseIntersection(courseStart, course, position, interceptCourse)
    : null;
  if (!meeting) return flyTo(pen, fix, { via: courseStart });

  const { alongTrackNm } = alongCrossTrack(meeting, courseStart, course);
  if (alongTrackNm < 0) return flyTo(pen, fix, { via: courseStart });
  // The course would be met only beyond the fix. The line then goes straight there, unless the leg
  // names a turn, which needs the way round by the start.
  if (alongTrackNm > lengthNm) {
    return flyTo(pen, fix, { via: leg.turnDirection ? courseStart : null });
  }
  flyTo(pen, meeting, { isLabelled: false });
  // The turn that the leg names is behind the aircraft: it joins the course the shorter way.
  const joiningTurn = headingDelta(interceptCourse, course) < 0 ? 'L' : 'R';
  // A copy, because the leg belongs to the procedure's data and must not change.
  pen.leg = { ...leg, turnDirection: leg.turnDirection && joiningTurn };
  flyTo(pen, fix);
};

const fromFixForDistance: DrawLeg = (pen, walk) => {
  const { leg, position } = pen;
  const fix = fixOf(leg);
  const course = fix && courseTrueAt(leg.course, fix);
  if (!fix || course === null || leg.distance === null) return toDmeDistance(pen, walk);
  // Only the first place of a drawing needs the fix itself. The end is measured from the fix and
  // not from the aircraft.
  if (!position) flyTo(pen, fix, { endTrackDeg: course });
  flyTo(pen, destinationPoint(fix, course, leg.distance), { endTrackDeg: course });
};

const toProcedureTurn: DrawLeg = (pen, walk) => {
  const { leg } = pen;
  const fix = fixOf(leg);
  if (!fix) return;
  toFix(pen, walk);
  const course = courseTrueAt(leg.course, fix);
  if (course === null) return;
  const turn = procedureTurnHand(leg, walk.legs.slice(walk.index + 1));
  const shape = procedureTurnShape(fix, course, turn, leg.distance);
  const { points, turnPoint, outboundCourse } = shape;
  // The full shape is an overlay; the flown line gets only the turn point.
  addOverlay(pen, { fixId: leg.fixId, kind: 'procedureTurn', points });
  append(pen, [turnPoint]);
  addLabel(pen, fix, turnPoint);
  // The pen moves on along the outbound course without drawing, so that the next leg comes back
  // from there.
  pen.position = destinationPoint(turnPoint, outboundCourse, PROCEDURE_TURN_RUN_NM);
  pen.trackDeg = outboundCourse;
};

/**
 * The line ends at the fix and the racetrack is laid over it, so the next leg leaves from the fix.
 * Without a course there is no racetrack.
 */
const toHold: DrawLeg = (pen, walk) => {
  const fix = fixOf(pen.leg);
  if (!fix) return;
  toFix(pen, walk);
  const inboundCourse = courseTrueAt(pen.leg.course, fix);
  if (inboundCourse !== null) addOverlay(pen, holdingOverlay(pen.leg, fix, inboundCourse));
};

const toAltitude = onward((pen, position, trackDeg, walk) => {
  const course = courseTrueAt(pen.leg.course, position) ?? trackDeg;
  const end = destinationPoint(position, course, altitudeLegLengthNm(pen, walk));
  flyTo(pen, end, { endTrackDeg: course });
});

/** Only the climb from the runway says how far an altitude is away. */
function altitudeLegLengthNm({ drawn, leg }: Pen, { start, runwayElevationFt }: Walk): number {
  if (!start || drawn.path.length > 0 || !leg.altitude) return ALTITUDE_LEG_NM;
  // An altitude of 3600 ft from a runway at 600 ft is 3000 / 600 = 5 NM away. An altitude at or
  // below the runway gives no usable length and falls back to 2 NM.
  const climbNm = (leg.altitude.altitude1 - (runwayElevationFt ?? 0)) / CLIMB_FT_PER_NM;
  return climbNm > 0 ? climbNm : ALTITUDE_LEG_NM;
}

const toDmeDistance = onward((pen, position, trackDeg) => {
  const { leg } = pen;
  const fix = fixOf(leg);
  const origin = (leg.pathTerminator === 'FD' && fix) || position;
  const centre = navaidOf(leg) ?? fix;
  if (!centre || leg.distance === null) return;
  const course = courseTrueAt(leg.course, origin) ?? trackDeg;
  const meeting = rayCircleIntersection(origin, course, centre, leg.distance);
  // With the centre 10 NM away and a distance of 5 NM, a crossing counts up to 30 NM out. Without
  // one that near, the line goes to the centre, so that it still goes on.
  const reachNm = greatCircleNm(origin, centre) + 4 * leg.distance;
  const isNear = meeting !== null && greatCircleNm(origin, meeting) <= reachNm;
  flyTo(pen, isNear ? meeting : centre, { endTrackDeg: course });
});

const toRadial = onward((pen, position, trackDeg) => {
  const { leg } = pen;
  const navaid = navaidOf(leg);
  const radial = navaid && courseTrueAt(leg.theta, navaid);
  if (!navaid || radial === null) return;
  const heading = courseTrueAt(leg.course, position) ?? trackDeg;
  const hand = leg.turnDirection === 'R' ? 1 : -1;
  // Measured in the direction the leg names: from track 350 to heading 020 is 30 degrees to the
  // right but 330 to the left. Without a named turn the offset is zero, so the side chosen above
  // has no effect.
  const turnDeg = leg.turnDirection ? normalizeDegrees((heading - trackDeg) * hand) : 0;
  // A turn carries the aircraft off to the side, by the most when it turns back.
  const offsetNm = RADIAL_TURN_RADIUS_NM * (1 - Math.cos(degToRad(turnDeg)));

  for (let attempt = 0; attempt < RADIAL_TRIES; attempt++) {
    // The shift is away from the side of the turn and grows by a fifth with each try: 2, 2.4, 2.88
    // NM and so on after a full reversal.
    const start = destinationPoint(position, heading - 90 * hand, offsetNm * 1.2 ** attempt);
    const meeting = meetAhead(start, heading, navaid, radial);
    if (!meeting || !isAhead(navaid, radial, meeting)) continue;
    const rangeNm = greatCircleNm(navaid, meeting);
    // A crossing almost over the navaid or very far from it is passed over. When no try succeeds,
    // the leg draws nothing.
    if (rangeNm >= RADIAL_RANGE_NM.min && rangeNm <= RADIAL_RANGE_NM.max) {
      return flyTo(pen, meeting, { endTrackDeg: heading, via: start });
    }
  }
});

const toNextCourse = onward((pen, position, trackDeg, walk) => {
  const takenIn = drawInterceptLeg(pen, position, trackDeg, {
    previous: walk.legs[walk.index - 1],
    later: walk.legs.slice(walk.index + 1),
    previousLegStart: walk.previousLegStart,
  });
  // The leg drawn along with this one must be an object from this list, as it is found by
  // identity. The loop then goes on with the leg after it.
  if (takenIn) walk.index = walk.legs.indexOf(takenIn);
});

/** Vectors take over at its end. */
const toManualEnd = onward((pen, position, trackDeg) => {
  const { leg } = pen;
  const origin = fixOf(leg) ?? position;
  const course = courseTrueAt(leg.course, origin) ?? trackDeg;
  const lengthNm = leg.distance ?? MANUAL_LEG_NM;
  const end = destinationPoint(origin, course, lengthNm);
  const { alongTrackNm, crossTrackNm } = alongCrossTrack(position, origin, course);
  // An aircraft already on the leg flies on to its end; otherwise the line goes to the origin
  // first. Without a fix the origin is the aircraft's own place, so it counts as on the leg.
  const isOnLeg =
    Math.abs(crossTrackNm) < MAX_OFF_MANUAL_LEG_NM && alongTrackNm >= 0 && alongTrackNm <= lengthNm;
  append(pen, isOnLeg ? [end] : [origin, end]);
  addLabel(pen, isOnLeg ? position : origin, end);
  pen.position = end;
  pen.trackDeg = course;
});

/**
 * The record type makes the compiler ask for an entry when a path terminator is added.
 */
const DRAW_LEG: Record<PathTerminator, DrawLeg> = {
  IF: toFix,
  TF: toFix,
  DF: toFix,
  CF: onCourseToFix,
  RF: alongArc,
  AF: alongArc,
  CA: toAltitude,
  VA: toAltitude,
  FA: toAltitude,
  CD: toDmeDistance,
  VD: toDmeDistance,
  FD: toDmeDistance,
  FC: fromFixForDistance,
  CR: toRadial,
  VR: toRadial,
  CI: toNextCourse,
  VI: toNextCourse,
  FM: toManualEnd,
  VM: toManualEnd,
  HA: toHold,
  HF: toHold,
  HM: toHold,
  PI: toProcedureTurn,
};

/**
 * The way that the legs of one procedure are flown. Legs that end without a fix get a likely end, so
 * that the line goes on.
 */
export function procedureGeometry(
  allLegs: readonly ProcedureLeg[],
  options: ProcedureGeometryOptions = {},
): ProcedureGeometry {
  const legs = allLegs.filter(({ fixType }) => !UNDRAWN_SECTIONS.includes(fixType));
  const drawn: ProcedureGeometry = { path: [], missedPath: [], overlays: [], legLabels: [] };
  const start = options.start ?? null;
  const walk: Walk = {
    ...options,
    legs,
    index: 0,
    legStart: start?.position ?? null,
    previousLegStart: null,
  };
  let { position, trackDeg }: Pick<Pen, 'position' | 'trackDeg'> = {
    position: start?.position ?? null,
    trackDeg: start?.trackDeg ?? null,
  };
  for (; walk.index < legs.length; walk.index++) {
    const leg = legs[walk.index];
    if (!leg) break;
    // A leg that moved the aircraft no real distance does not count as a start, so the previous
    // start stays that of a leg with some length.
    if (position && (!walk.legStart || greatCircleNm(position, walk.legStart) > SAME_PLACE_NM)) {
      walk.previousLegStart = walk.legStart;
      walk.legStart = position;
    }
    const isAfterProcedureTurn = legs[walk.index - 1]?.pathTerminator === 'PI';
    const pen: Pen = { drawn, leg, isAfterProcedureTurn, position, trackDeg };
    DRAW_LEG[leg.pathTerminator](pen, walk);
    // Only place and track outlive the pen; a leg replaced inside it is dropped.
    ({ position, trackDeg } = pen);
  }
  return drawn;
}

/** The chosen procedures of a plan as the map draws them. */
export function procedurePathsFor(
  { sid, star, approach }: ResolvedProcedures,
  departure?: RunwayEnd | null,
): ProcedurePath[] {
  return [
    ...(sid && departure ? sidPath(sid, departure) : []),
    ...(star ? arrivalPath(star, 'star') : []),
    ...(approach ? arrivalPath(approach, 'approach') : []),
  ];
}

function sidPath(sid: Procedure, runwayEnd: RunwayEnd): ProcedurePath[] {
  const { headingDeg, lengthNm, elevationFt } = runwayEnd;
  const position = destinationPoint(runwayEnd, headingDeg, lengthNm);
  const geometry = procedureGeometry(sid.waypoints, {
    start: { position, trackDeg: headingDeg },
    runwayElevationFt: elevationFt,
  });
  if (geometry.path.length === 0) return [];
  // The path comes after the spread to replace the one in the geometry, putting the runway end
  // before it.
  return [{ via: sid.name, kind: 'sid', ...geometry, path: [position, ...geometry.path] }];
}

function arrivalPath(procedure: Procedure, kind: 'star' | 'approach'): ProcedurePath[] {
  const geometry = procedureGeometry(procedure.waypoints);
  // An arrival has no starting place to add, so a single point makes no line.
  return geometry.path.length > 1 ? [{ via: procedure.name, kind, ...geometry }] : [];
}
