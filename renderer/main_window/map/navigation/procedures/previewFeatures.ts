/*
 * Turns the legs of a procedure into GeoJSON for a preview: lines for the way flown, a point for
 * each fix and a label for each leg. The lines are worked out from all legs, whereas fixes and
 * labels pass over legs without coordinates. withoutPlanFixes returns legs, not features, so it
 * has to come before the step that makes the points.
 */
import { pointFeature } from '@app/map/layers/pointFeature';
import { routeLine } from '@app/planner/map/routeLine';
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
import type { Feature, LineString, Point } from 'geojson';
import { constraintText } from './constraintText';

type PlacedLeg = ProcedureLeg & Position;

/**
 * Compares with undefined because 0 is a real coordinate, on the equator or the prime meridian.
 */
const isPlaced = (leg: ProcedureLeg): leg is PlacedLeg =>
  leg.latitude !== undefined && leg.longitude !== undefined;

/** The way that a procedure is flown, with its holds and turns; a SID begins where its runway ends. */
export function previewLines(
  legs: readonly ProcedureLeg[],
  runwayEnd?: RunwayEnd,
): Feature<LineString>[] {
  const { path, missedPath, overlays } = procedureGeometry(legs, runwayEnd && takeOff(runwayEnd));
  // With the runway's end in front, a path of a single point already makes a line.
  const start = runwayEnd && path.length > 0 ? [takeOff(runwayEnd).start.position] : [];
  const main = [...start, ...path];
  // Overlays are not drawn alone: without a main or missed path of two points there is no preview.
  if (main.length < 2 && missedPath.length < 2) return [];
  // A LineString needs two points, so shorter pieces drop out here. A piece without the missed
  // flag counts as not missed.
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
  // One runway length along the heading from the given end, which is the far end of the runway.
  const position = destinationPoint(runwayEnd, headingDeg, lengthNm);
  return {
    start: { position, trackDeg: headingDeg },
    runwayElevationFt: elevationFt,
  } satisfies ProcedureGeometryOptions;
}

interface PlanFix extends Position {
  id: string;
}

/**
 * For latitude and longitude separately; in latitude it is 0.3 nautical miles.
 */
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
export function previewFixes(legs: readonly ProcedureLeg[]): Feature<Point>[] {
  const placed = legs.filter(isPlaced);
  // The coordinates are part of the key, so two fixes that share an ident but not a place stay
  // apart.
  const byFix = Map.groupBy(placed, (leg) => [leg.fixId, leg.latitude, leg.longitude].join(' '));
  return [...byFix.values()].flatMap((atFix) => {
    const [first] = atFix;
    if (!first) return [];
    // The first leg speaks for the fix, and one without the flag counts as resolved.
    const { fixId, latitude, longitude, resolved = true } = first;
    const constraints = atFix
      .filter(({ pathTerminator }) => !LEADS_AWAY.includes(pathTerminator))
      .map(constraintText)
      .filter(Boolean);
    // Legs that ask for the same thing at a fix give one line, not two.
    const constraint = [...new Set(constraints)].join('\n');
    const isFlyOver = atFix.some((leg) => leg.isFlyOver);
    const properties = { id: fixId, latitude, longitude, resolved, isFlyOver, constraint };
    return [pointFeature(first, properties)];
  });
}

/** How far and on which course each leg leads to its fix, as the procedure says. */
export function previewLegLabels(
  legs: readonly ProcedureLeg[],
  units: Pick<UnitFormatters, 'distance' | 'course'>,
): Feature<Point>[] {
  const placed = legs.filter(isPlaced);
  return placed.flatMap((leg, index) => {
    // The previous leg that has a place, which need not be the one just before in the procedure.
    const previous = placed[index - 1];
    const { distance, course, latitude, longitude } = leg;
    // Tests for null, since a course of 0 counts too. The course is turned from magnetic to true
    // before the formatter gets it.
    const parts = [
      distance !== null && units.distance(distance),
      course !== null &&
        units.course(magneticToTrue(course, latitude, longitude), latitude, longitude),
    ].filter(Boolean);
    // A hold has a label point of its own. Otherwise the place comes from the great circle between
    // the two fixes, so the first placed leg, with none before it, gets no label.
    const place = holdLabelPoint(leg) ?? (previous && greatCirclePoints(previous, leg, 2)[1]);
    return place && parts.length > 0 ? [pointFeature(place, { label: parts.join(' / ') })] : [];
  });
}
