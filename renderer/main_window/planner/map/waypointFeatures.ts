/*
 * Turns the waypoints of a plan, and its tops of climb and descent, into GeoJSON points whose
 * properties carry what the layers draw and what a click reads. Waypoints stay where they are and
 * get a plate, a symbol, a label side and a placing order. The tops are first moved onto the drawn
 * segments.
 */
import { pointFeature } from '@app/map/layers/pointFeature';
import { sideOffLine } from '@app/map/lines/labelSides';
import { isBeyondMap } from '@app/map/lines/routeLine';
import type { Position } from '@common/geo/position';
import { FLIGHT_LEVELS_FROM_FT, flightLevelText } from '@common/nav/flightLevel';
import type {
  EnrichedFlightPlan,
  EnrichedWaypoint,
  ProcedurePath,
} from '@common/plan/enrichedPlan';
import { WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import { NAT_TRACK_NAME } from '@common/plan/natTracks';
import type { Feature, Point } from 'geojson';
import { nearestOnRoute } from './nearestOnRoute';
import { type PlateKind, plateImage } from './routeImages';
import type { RouteSegment } from './routeSegments';
import type { PlanTops } from './usePlanTops';
import { waypointName } from './waypointName';
import { type WaypointSymbol, waypointSymbol } from './waypointSymbols';

/**
 * About 11 m of latitude, so that rounding between two sources doesn't part the same fix.
 */
const SAME_PLACE_DEG = 1e-4;
const PLAN_ENDS = ['ADEP', 'ADES'];
const NAVAIDS: readonly number[] = [WAYPOINT_TYPES.ndb, WAYPOINT_TYPES.vor];

/** The plan's waypoints, with what a click on them tells. */
export const waypointFeatures = ({
  waypoints,
  procedurePaths = [],
}: Pick<EnrichedFlightPlan, 'waypoints' | 'procedurePaths'>) =>
  waypoints.flatMap((waypoint, index) => {
    // Dropped here and not filtered beforehand, so that index still counts in the whole plan and
    // the neighbours for the label side are the true ones.
    if (isBeyondMap(waypoint)) return [];
    const { id, latitude, longitude, type, frequency = 0, navaidType = '', name = '' } = waypoint;
    const { magneticVariation } = waypoint;
    return pointFeature(waypoint, {
      id,
      index,
      latitude,
      longitude,
      navType: type,
      frequency,
      navaidType,
      magneticVariation,
      name,
      altitudeLabel: waypoint.constraintLabel ?? altitudeText(waypoint.altitude),
      label: waypointName(waypoint),
      plate: plateImage(plateKind(waypoint, procedurePaths)),
      sortKey: sortKey(waypoint),
      side: sideOffLine(waypoints[index - 1], waypoint, waypoints[index + 1]),
      symbolType: waypointSymbol(type, waypoint.rnav),
    });
  });

/** On the plan's line, though they are reckoned straight from fix to fix. */
export function topFeatures(
  { climb, descent }: PlanTops,
  segments: readonly RouteSegment[],
): Feature<Point>[] {
  // An unknown top gives an empty list, which vanishes when both are spread into one.
  const top = (place: Position | undefined, symbolType: WaypointSymbol) =>
    place && !isBeyondMap(place)
      ? [pointFeature(nearestOnRoute(place, segments), { symbolType })]
      : [];
  return [...top(climb, 'fp-tc'), ...top(descent, 'fp-td')];
}

/**
 * Zero stands for no altitude and gives no label. Below the flight levels, feet are rounded:
 * 2499.6 becomes "2500".
 */
export function altitudeText(altitudeFt: number): string {
  if (altitudeFt === 0) return '';
  return altitudeFt >= FLIGHT_LEVELS_FROM_FT
    ? flightLevelText(altitudeFt)
    : String(Math.round(altitudeFt));
}

function plateKind(
  waypoint: EnrichedWaypoint,
  procedurePaths: readonly ProcedurePath[],
): PlateKind {
  const { via } = waypoint;
  if (PLAN_ENDS.includes(via)) return 'airport';
  if (NAT_TRACK_NAME.test(via)) return 'track';
  // The airway or procedure name is tried first. A fix filed under another name still counts as
  // part of a procedure when it lies on its path.
  const procedure =
    procedurePaths.find((path) => path.via === via) ??
    procedurePaths.find(({ path }) => path.some((place) => isSamePlace(place, waypoint)));
  return procedure?.kind ?? 'fix';
}

const isSamePlace = (a: Position, b: Position): boolean =>
  Math.abs(a.latitude - b.latitude) < SAME_PLACE_DEG &&
  Math.abs(a.longitude - b.longitude) < SAME_PLACE_DEG;

/** The lower, the sooner a label is placed where there is not enough room for all. */
function sortKey({ via, type }: EnrichedWaypoint): number {
  // Ends come first, then navaids and fixes reached by a named way, then fixes flown to directly.
  if (PLAN_ENDS.includes(via)) return 0;
  return via !== 'DRCT' || NAVAIDS.includes(type) ? 1 : 2;
}
