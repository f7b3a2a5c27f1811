import { greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { PathTerminator, ProcedureLeg } from '@common/nav/procedures';
import type { LegLabel, ProcedureOverlay } from '@common/plan/enrichedPlan';
import { isOneOf } from './legPlaces';
import { interceptFillet, turnFillet } from './turns';

/** What the map draws of a procedure. */
export interface ProcedureGeometry {
  path: Position[];
  /** Begins where the path ends. */
  missedPath: Position[];
  overlays: ProcedureOverlay[];
  legLabels: LegLabel[];
}

/** Draws leg after leg from where the aircraft has got to. */
export interface Pen {
  drawn: ProcedureGeometry;
  leg: ProcedureLeg;
  isAfterProcedureTurn: boolean;
  /** Null until the first leg has a place. */
  position: Position | null;
  /** Null until the aircraft has flown somewhere. */
  trackDeg: number | null;
}

interface FlyOptions {
  /** The course on which the target is reached, where it isn't the way there. */
  endTrackDeg?: number;
  /** Where the aircraft turns toward the target. */
  via?: Position | null;
  isLabelled?: boolean;
}

const SAME_POINT_DEG = 1e-7;
export const SAME_PLACE_NM = 0.001;
const MIN_INTERCEPT_NM = 0.02;
const WITHOUT_DISTANCE: readonly PathTerminator[] = ['CA', 'VA', 'FA'];

export const isSamePoint = (a: Position, b: Position): boolean =>
  Math.abs(a.latitude - b.latitude) < SAME_POINT_DEG &&
  Math.abs(a.longitude - b.longitude) < SAME_POINT_DEG;

const missedMark = ({ leg }: Pen) => (leg.isMissedApproach ? { missed: true as const } : {});

export const lineOf = ({ drawn, leg }: Pen): Position[] =>
  leg.isMissedApproach ? drawn.missedPath : drawn.path;

export function append(pen: Pen, points: readonly Position[]): void {
  const line = lineOf(pen);
  const approachEnd = pen.drawn.path.at(-1);
  if (pen.leg.isMissedApproach && line.length === 0 && approachEnd) line.push(approachEnd);
  for (const point of points) {
    const last = line.at(-1);
    if (!last || !isSamePoint(last, point)) line.push(point);
  }
}

export function addOverlay(pen: Pen, overlay: ProcedureOverlay): void {
  pen.drawn.overlays.push({ ...overlay, ...missedMark(pen) });
}

/** A label for the line from one place to another; a given distance says that the line is no course. */
export function addLabel(
  pen: Pen,
  from: Position,
  to: Position,
  { measuredFrom = from, distanceNm }: { measuredFrom?: Position; distanceNm?: number } = {},
): void {
  if (greatCircleNm(from, to) < SAME_PLACE_NM) return;
  const hasDistance = !isOneOf(WITHOUT_DISTANCE, pen.leg) && !pen.isAfterProcedureTurn;
  const hasCourse = distanceNm === undefined && pen.leg.pathTerminator !== 'DF';
  pen.drawn.legLabels.push({
    from,
    to,
    distanceNm: hasDistance ? (distanceNm ?? greatCircleNm(measuredFrom, to)) : null,
    courseTrue: hasCourse ? initialBearingDeg(measuredFrom, to) : null,
    ...missedMark(pen),
  });
}

export function flyTo(pen: Pen, target: Position, options: FlyOptions = {}): void {
  const { position, trackDeg, leg } = pen;
  const { endTrackDeg, via = null, isLabelled = true } = options;
  pen.position = target;
  if (!position) {
    append(pen, [target]);
    pen.trackDeg = endTrackDeg ?? null;
    return;
  }
  // A fix that is there already gives no bearing.
  if (greatCircleNm(position, target) < SAME_PLACE_NM) {
    append(pen, [target]);
    pen.trackDeg = endTrackDeg ?? trackDeg;
    return;
  }

  const meeting = via && greatCircleNm(position, via) > MIN_INTERCEPT_NM ? via : null;
  const turn = turnToward(position, trackDeg, target, meeting, leg);
  append(pen, [...turn, target]);
  const turnEnd = turn.at(-1) ?? position;
  if (isLabelled) addLabel(pen, turnEnd, target, { measuredFrom: meeting ?? position });
  pen.trackDeg = endTrackDeg ?? initialBearingDeg(turnEnd, target);
}

function turnToward(
  position: Position,
  trackDeg: number | null,
  target: Position,
  meeting: Position | null,
  leg: ProcedureLeg,
): Position[] {
  if (meeting) return interceptFillet(position, trackDeg, meeting, target, leg);
  return trackDeg === null ? [] : turnFillet(position, trackDeg, target, leg);
}
