import { normalizeDegrees, unwrapLongitude } from '@common/geo/angles';
import { destinationPoint } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type {
  EnrichedFlightPlan,
  EnrichedWaypoint,
  ProcedurePath,
} from '@common/plan/enrichedPlan';
import { NAT_TRACK_NAME } from '@common/plan/natTracks';
import type { RouteKind } from './routeStyle';

/** A piece of the plan's line that is drawn alike. */
export interface RouteSegment {
  kind: RouteKind;
  /** The procedure or the ocean track that it follows. */
  via?: string;
  points: Position[];
}

/** What says how the line leaves one runway and comes to the other. */
export type RunwayLines = Pick<EnrichedFlightPlan, 'runwayEnds' | 'initialClimbNm'>;

const DEFAULT_CLIMB_NM = 3;
const MIN_CLIMB_NM = 0.1;
const FINAL_NM = 3;
const SAME_POINT_DEG = 1e-7;

/** The plan's line from runway to runway: procedures as they are flown, the rest from fix to fix. */
export function routeSegments({
  waypoints,
  runwayEnds = {},
  initialClimbNm = DEFAULT_CLIMB_NM,
  procedurePaths = [],
}: RunwayLines & Pick<EnrichedFlightPlan, 'waypoints' | 'procedurePaths'>): RouteSegment[] {
  const { departure, arrival } = runwayEnds;
  const paths = procedurePaths.filter(({ path }) => path.length > 1);
  const hasApproach = paths.some(({ kind }) => kind === 'approach');
  const drawn = new Set<ProcedurePath['path']>();
  const segments: RouteSegment[] = [];
  /** The runway that the line has yet to leave. */
  let runway: RunwayEnd | undefined;

  function add(kind: RouteKind, via: string | undefined, added: readonly Position[]): void {
    const last = segments.at(-1);
    const isSame = last?.kind === kind && last.via === via;
    const segment = isSame ? last : { kind, via, points: last?.points.slice(-1) ?? [] };
    if (!isSame) segments.push(segment);
    appendPoints(segment.points, added);
  }

  function takeOff(): void {
    if (runway) add('enroute', undefined, climbOut(runway, initialClimbNm));
    runway = undefined;
  }

  function follow({ kind, via, path }: ProcedurePath): void {
    if (drawn.has(path)) return;
    drawn.add(path);
    // A SID begins with its runway, at whose far end its path sets out.
    if (kind === 'sid' && runway) add(kind, via, [runway]);
    else takeOff();
    runway = undefined;
    add(kind, via, path);
  }

  for (const waypoint of waypoints) {
    const { via } = waypoint;
    if (via === 'ADEP' && departure) {
      runway = departure;
      continue;
    }
    if (via === 'ADES') {
      for (const path of paths) if (path.kind !== 'sid') follow(path);
      if (hasApproach) continue;
    }
    const procedure = paths.find((path) => path.via === via);
    if (procedure) {
      follow(procedure);
      continue;
    }
    takeOff();
    const points = via === 'ADES' && arrival ? finalApproach(arrival) : [waypoint];
    if (NAT_TRACK_NAME.test(via)) add('track', via, points);
    else add('enroute', undefined, points);
  }
  return segments.filter(({ points }) => points.length > 1);
}

/** Between which places the line leads straight from one waypoint to the next. */
export function legOnLine(
  from: EnrichedWaypoint,
  to: EnrichedWaypoint,
  { runwayEnds = {}, initialClimbNm = DEFAULT_CLIMB_NM }: RunwayLines,
): [Position, Position] {
  const { departure, arrival } = runwayEnds;
  const start = from.via === 'ADEP' && departure && climbOut(departure, initialClimbNm).at(-1);
  const end = to.via === 'ADES' && arrival && finalApproach(arrival)[0];
  return [start || from, end || to];
}

/** Longitudes go on from point to point, beyond ±180 if need be. */
function appendPoints(points: Position[], added: readonly Position[]): void {
  for (const { latitude, longitude } of added) {
    const last = points.at(-1);
    const point = { latitude, longitude: unwrapLongitude(last?.longitude ?? longitude, longitude) };
    if (!last || !isSamePoint(last, point)) points.push(point);
  }
}

const isSamePoint = (a: Position, b: Position): boolean =>
  Math.abs(a.latitude - b.latitude) < SAME_POINT_DEG &&
  Math.abs(a.longitude - b.longitude) < SAME_POINT_DEG;

function climbOut(runway: RunwayEnd, climbNm: number): Position[] {
  const { headingDeg, lengthNm } = runway;
  const farEnd = destinationPoint(runway, headingDeg, lengthNm);
  const climb = climbNm < MIN_CLIMB_NM ? [] : [destinationPoint(farEnd, headingDeg, climbNm)];
  return [runway, farEnd, ...climb];
}

const finalApproach = (runway: RunwayEnd): Position[] => [
  destinationPoint(runway, normalizeDegrees(runway.headingDeg + 180), FINAL_NM),
  runway,
];
