import { pointFeature } from '@app/map/layers/pointFeature';
import { sideOffLine } from '@app/map/lines/labelSides';
import { routeLine } from '@app/map/lines/routeLine';
import {
  holdLabelPoint,
  type ProcedureGeometryOptions,
  procedureGeometry,
} from '@app/planner/procedures/procedureGeometry';
import type { UnitFormatters } from '@app/units/unitFormatters';
import { destinationPoint, greatCirclePoints } from '@common/geo/greatCircle';
import { magneticToTrue } from '@common/geo/magneticCourse';
import type { Position } from '@common/geo/position';
import type { PathTerminator, ProcedureLeg } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { Feature, LineString } from 'geojson';
import { constraintText } from './constraintText';

type PlacedLeg = ProcedureLeg & Position;

const isPlaced = (leg: ProcedureLeg): leg is PlacedLeg =>
  leg.latitude !== undefined && leg.longitude !== undefined;

/** The way that a procedure is flown, with its holds and turns; a SID begins where its runway ends. */
export function previewLines(
  legs: readonly ProcedureLeg[],
  runwayEnd?: RunwayEnd,
): Feature<LineString>[] {
  const { path, missedPath, overlays } = procedureGeometry(legs, runwayEnd && takeOff(runwayEnd));
  const start = runwayEnd && path.length > 0 ? [takeOff(runwayEnd).start.position] : [];
  const main = [...start, ...path];
  if (main.length < 2 && missedPath.length < 2) return [];
  return [{ points: main }, { points: missedPath, missed: true as const }, ...overlays]
    .filter(({ points }) => points.length > 1)
    .map(({ points, missed = false }) => ({
      type: 'Feature',
      geometry: { type: 'LineString', coordinates: routeLine(points) },
      properties: { missed },
    }));
}

function takeOff(runwayEnd: RunwayEnd) {
  const { headingDeg, lengthNm, elevationFt } = runwayEnd;
  const position = destinationPoint(runwayEnd, headingDeg, lengthNm);
  return {
    start: { position, trackDeg: headingDeg },
    runwayElevationFt: elevationFt,
  } satisfies ProcedureGeometryOptions;
}

interface PlanFix extends Position {
  id: string;
}

const SAME_PLACE_DEG = 0.005;

/** Without the fixes that a plan on the map shows already. */
export const withoutPlanFixes = (
  legs: readonly ProcedureLeg[],
  planFixes: readonly PlanFix[],
): ProcedureLeg[] =>
  legs.filter(
    (leg) =>
      !isPlaced(leg) ||
      !planFixes.some(
        ({ id, latitude, longitude }) =>
          id.toUpperCase() === leg.fixId.toUpperCase() &&
          Math.abs(latitude - leg.latitude) <= SAME_PLACE_DEG &&
          Math.abs(longitude - leg.longitude) <= SAME_PLACE_DEG,
      ),
  );

/** Legs that begin at their fix: their altitude is asked for at the other end. */
const LEADS_AWAY: readonly PathTerminator[] = ['FA', 'FC', 'FD', 'FM'];

/** Each fix once, with all that is asked for there: a procedure may come back to it. */
export function previewFixes(legs: readonly ProcedureLeg[]) {
  const placed = legs.filter(isPlaced);
  const byFix = Map.groupBy(placed, (leg) => [leg.fixId, leg.latitude, leg.longitude].join(' '));
  return [...byFix.values()].flatMap((atFix) => {
    const [first] = atFix;
    if (!first) return [];
    const { fixId, latitude, longitude, resolved = true } = first;
    const constraints = atFix
      .filter(({ pathTerminator }) => !LEADS_AWAY.includes(pathTerminator))
      .map(constraintText)
      .filter(Boolean);
    const constraint = [...new Set(constraints)].join('\n');
    const isFlyOver = atFix.some((leg) => leg.isFlyOver);
    const place = placed.indexOf(first);
    const side = sideOffLine(placed[place - 1], first, placed[place + 1]);
    const properties = { id: fixId, latitude, longitude, resolved, isFlyOver, constraint, side };
    return [pointFeature(first, properties)];
  });
}

/** How far and on which course each leg leads to its fix, as the procedure says. */
export function previewLegLabels(
  legs: readonly ProcedureLeg[],
  units: Pick<UnitFormatters, 'distance' | 'course'>,
) {
  const placed = legs.filter(isPlaced);
  return placed.flatMap((leg, index) => {
    const { distanceNm, courseTrue, place, to } =
      curveLabel(placed, index) ?? straightLabel(leg, placed[index - 1]);
    const parts = [
      distanceNm !== null && units.distance(distanceNm),
      courseTrue !== null && units.course(courseTrue, leg.latitude, leg.longitude),
    ].filter(Boolean);
    if (!place || parts.length === 0) return [];
    const side = sideOffLine(undefined, place, to);
    return [pointFeature(place, { label: parts.join(' / '), side })];
  });
}

const middle = (a: Position, b: Position) => greatCirclePoints(a, b, 2)[1];

/** Of arcs and procedure turns: what their legs call a course is a radial, or that of the turn. */
function curveLabel(legs: readonly PlacedLeg[], index: number) {
  const { pathTerminator } = legs[index] ?? {};
  const isArc = pathTerminator === 'AF' || pathTerminator === 'RF';
  if (isArc ? index === 0 : pathTerminator !== 'PI') return null;
  const [label] = procedureGeometry(legs.slice(isArc ? index - 1 : index)).legLabels;
  return label ? { ...label, place: middle(label.from, label.to) } : null;
}

function straightLabel(leg: PlacedLeg, previous: PlacedLeg | undefined) {
  const { distance, course, latitude, longitude } = leg;
  const courseTrue = course === null ? null : magneticToTrue(course, latitude, longitude);
  const aheadNm = middleAheadNm(leg);
  const place =
    courseTrue !== null && aheadNm !== null
      ? destinationPoint(leg, courseTrue, aheadNm)
      : (holdLabelPoint(leg) ?? (previous && middle(previous, leg)));
  return { distanceNm: distance, courseTrue, place, to: leg };
}

const OPEN_LEG_NM = 2;

/** How far beyond its fix a leg has its middle, where its course alone says how it lies. */
function middleAheadNm({ pathTerminator, distance }: ProcedureLeg): number | null {
  if (LEADS_AWAY.includes(pathTerminator)) return (distance ?? OPEN_LEG_NM) / 2;
  // However the aircraft gets there, it comes to the fix on this course.
  return pathTerminator === 'CF' && distance !== null ? -distance / 2 : null;
}
