import { formatGrouped } from '@app/units/formatNumber';
import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { FLIGHT_LEVELS_FROM_FT, flightLevelText } from '@common/nav/flightLevel';
import type { ProcedureAltitude } from '@common/nav/procedures';
import type { ProcedurePath } from '@common/plan/enrichedPlan';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { ClassGradients } from '../performance/performanceProfile';

/** One point of a plan as the profile reads it. */
export interface ProfileInputPoint extends Position {
  id: string;
  via: string;
  /** The kind of the procedure that leads here. */
  procedure?: ProcedurePath['kind'];
  constraint: ProcedureAltitude | null;
  /** Only of the two airports. */
  elevationFt?: number;
}

export type FlightStage = 'CLB' | 'CRZ' | 'DSC';
export type ProfileError = 'tooShort' | 'cruiseTooLow' | 'cruiseNotReached';

export interface VerticalProfilePoint extends Position {
  /** From the first point, as every distance here. */
  distanceNm: number;
  altitudeFt: number;
  /** The waypoint's name, or "TOC", "TOD" or "TOC/TOD". */
  ident: string;
  stage: FlightStage;
  procedure?: ProcedurePath['kind'];
  isTopOfClimb: boolean;
  isTopOfDescent: boolean;
  /** Null for a point that the profile adds. */
  waypointIndex: number | null;
}

export interface VerticalProfile {
  /** In order of distance, with the tops of climb and descent; empty when there is no profile. */
  points: VerticalProfilePoint[];
  /** These two have an entry for each waypoint of the plan. */
  altitudesFt: number[];
  distancesNm: number[];
  tocDistanceNm: number | null;
  todDistanceNm: number | null;
  totalDistanceNm: number;
  cruiseReached: boolean;
  errors: ProfileError[];
}

export interface LegSafeAltitudes {
  /** Null for a leg whose terrain is not known. */
  perLegFt: (number | null)[];
  routeFt: number | null;
}

const MIN_ROUTE_NM = 0.5;
const MIN_CRUISE_FT = 100;
const CLEARANCE_FT = 1000;
const SAFE_STEP_FT = 500;

/** The altitude that a procedure leaves of the given one. */
export function applyAltitudeConstraint(
  altitudeFt: number,
  constraint: ProcedureAltitude | null,
): number {
  if (!constraint) return altitudeFt;
  const { descriptor, altitude1, altitude2 } = constraint;
  switch (descriptor) {
    case '@':
      return altitude1;
    case '+':
      return Math.max(altitudeFt, altitude1);
    case '-':
      return Math.min(altitudeFt, altitude1);
    case 'B':
      return Math.min(altitude1, Math.max(altitude2 ?? altitude1, altitudeFt));
  }
}

/** A point on the climb out or, seen from its end, the descent. */
interface EnvelopePoint {
  /** What the gradient alone comes to. */
  reachFt: number;
  /** What the cruise and the procedures leave of that. */
  altitudeFt: number;
}

/** A place on the route where climb, cruise and descent meet. */
interface Apex {
  distanceNm: number;
  altitudeFt: number;
}

/** The altitudes from one airport on, in the order of the points. */
function envelope(
  points: readonly ProfileInputPoint[],
  distancesNm: readonly number[],
  cruiseFt: number,
  ftPerNm: number,
): EnvelopePoint[] {
  const fieldFt = points[0]?.elevationFt ?? 0;
  let previous: EnvelopePoint = { reachFt: fieldFt, altitudeFt: fieldFt };
  return points.map(({ constraint }, index) => {
    if (index === 0) return previous;
    const legNm = Math.abs(at(distancesNm, index) - at(distancesNm, index - 1));
    const reachFt = previous.altitudeFt + legNm * ftPerNm;
    const altitudeFt = applyAltitudeConstraint(Math.min(cruiseFt, reachFt), constraint);
    previous = { reachFt, altitudeFt };
    return previous;
  });
}

/** Where an envelope first meets the cruise altitude; null when it stays below. */
function cruiseDistanceNm(
  points: readonly EnvelopePoint[],
  distancesNm: readonly number[],
  cruiseFt: number,
): number | null {
  for (const [index, { reachFt, altitudeFt }] of points.entries()) {
    const before = points[index - 1];
    if (!before || before.altitudeFt >= cruiseFt || altitudeFt < cruiseFt) continue;
    const climbFt = reachFt - before.altitudeFt;
    // Where a procedure lifts the aircraft above its own climb, it gets there at the fix.
    const share = climbFt > 0 ? Math.min(1, (cruiseFt - before.altitudeFt) / climbFt) : 0;
    const start = at(distancesNm, index - 1);
    return start + share * (at(distancesNm, index) - start);
  }
  return null;
}

/** Where the cruise begins and ends. */
interface Cruise {
  startNm: number;
  endNm: number;
}

/** The cruise on legs long enough for it, where procedures keep the waypoints around them lower. */
function cruiseBetweenWaypoints(
  points: readonly ProfileInputPoint[],
  climb: readonly EnvelopePoint[],
  descent: readonly EnvelopePoint[],
  distancesNm: readonly number[],
  cruiseFt: number,
): Cruise | null {
  const stretches = points.flatMap(({ procedure }, index): Cruise[] => {
    const climbStart = climb[index - 1];
    const climbEnd = climb[index];
    const descentStart = descent[index - 1];
    const descentEnd = descent[index];
    // A SID holds the climb back: nobody climbs higher before its next fix.
    if (!climbStart || !climbEnd || !descentStart || !descentEnd || procedure === 'sid') return [];
    const climbShare = shareToCruise(climbStart.altitudeFt, climbEnd.reachFt, cruiseFt);
    const descentShare = shareToCruise(descentEnd.altitudeFt, descentStart.reachFt, cruiseFt);
    if (climbShare === null || descentShare === null || climbShare + descentShare > 1) return [];
    const start = at(distancesNm, index - 1);
    const end = at(distancesNm, index);
    return [
      {
        startNm: start + climbShare * (end - start),
        endNm: end - descentShare * (end - start),
      },
    ];
  });
  const [first] = stretches;
  const last = stretches.at(-1);
  return first && last ? { startNm: first.startNm, endNm: last.endNm } : null;
}

/** Of a leg, until the cruise altitude is reached from below; null when it is not. */
const shareToCruise = (fromFt: number, reachFt: number, cruiseFt: number): number | null =>
  fromFt < cruiseFt && reachFt >= cruiseFt ? (cruiseFt - fromFt) / (reachFt - fromFt) : null;

/**
 * Where the climb meets the descent on a route too short for the cruise altitude. They also meet
 * where a procedure holds both down, so the highest such place counts.
 */
function findCrossing(
  climb: readonly EnvelopePoint[],
  descent: readonly EnvelopePoint[],
  distancesNm: readonly number[],
  cruiseFt: number,
): Apex {
  let highest: Apex | null = null;
  for (const [index, climbEnd] of climb.entries()) {
    const climbStart = climb[index - 1];
    const descentStart = descent[index - 1];
    const descentEnd = descent[index];
    if (!climbStart || !descentStart || !descentEnd) continue;
    const gapFt = descentStart.reachFt - climbStart.altitudeFt;
    if (gapFt < 0 || climbEnd.reachFt < descentEnd.altitudeFt) continue;
    const climbedFt = climbEnd.reachFt - climbStart.altitudeFt;
    const closingFt = climbedFt - (descentEnd.altitudeFt - descentStart.reachFt);
    const share = closingFt === 0 ? 0 : gapFt / closingFt;
    const start = at(distancesNm, index - 1);
    const altitudeFt = Math.min(cruiseFt, climbStart.altitudeFt + share * climbedFt);
    if (highest && altitudeFt <= highest.altitudeFt) continue;
    highest = { distanceNm: start + share * (at(distancesNm, index) - start), altitudeFt };
  }
  return highest ?? { distanceNm: 0, altitudeFt: cruiseFt };
}

/** The planned altitude at every point of a plan, and where climb and descent end and begin. */
export function computeVerticalProfile(
  input: readonly ProfileInputPoint[],
  cruiseFt: number,
  { climbFtPerNm, descentFtPerNm }: ClassGradients,
): VerticalProfile {
  const distancesNm = cumulativeDistancesNm(input);
  const totalDistanceNm = distancesNm.at(-1) ?? 0;
  const errors: ProfileError[] = [];
  if (input.length < 2 || totalDistanceNm < MIN_ROUTE_NM) errors.push('tooShort');
  if (cruiseFt < MIN_CRUISE_FT) errors.push('cruiseTooLow');
  if (errors.length > 0) {
    return {
      points: [],
      altitudesFt: [],
      distancesNm,
      tocDistanceNm: null,
      todDistanceNm: null,
      totalDistanceNm,
      cruiseReached: false,
      errors,
    };
  }

  const backwardNm = distancesNm.toReversed();
  const climb = envelope(input, distancesNm, cruiseFt, climbFtPerNm);
  const descentBackward = envelope(input.toReversed(), backwardNm, cruiseFt, descentFtPerNm);
  const descent = descentBackward.toReversed();
  const climbEndNm = cruiseDistanceNm(climb, distancesNm, cruiseFt);
  const descentStartNm = cruiseDistanceNm(descentBackward, backwardNm, cruiseFt);
  const cruise =
    climbEndNm !== null && descentStartNm !== null && climbEndNm <= descentStartNm
      ? { startNm: climbEndNm, endNm: descentStartNm }
      : cruiseBetweenWaypoints(input, climb, descent, distancesNm, cruiseFt);

  const cruiseReached = cruise !== null;
  if (!cruiseReached) errors.push('cruiseNotReached');
  const apex = cruise
    ? { distanceNm: cruise.startNm, altitudeFt: cruiseFt }
    : findCrossing(climb, descent, distancesNm, cruiseFt);
  const tocDistanceNm = apex.distanceNm;
  const todDistanceNm = cruise ? cruise.endNm : tocDistanceNm;

  const altitudesFt: number[] = [];
  for (const [index, { constraint, elevationFt }] of input.entries()) {
    const altitudeFt = Math.min(
      climb[index]?.altitudeFt ?? cruiseFt,
      descent[index]?.altitudeFt ?? cruiseFt,
    );
    // Held low early in its descent, an aircraft stays there: it does not climb back to its path.
    const beforeFt = altitudesFt[index - 1] ?? altitudeFt;
    const isHeldLow =
      beforeFt < altitudeFt &&
      elevationFt === undefined &&
      at(distancesNm, index - 1) >= todDistanceNm;
    altitudesFt.push(isHeldLow ? applyAltitudeConstraint(beforeFt, constraint) : altitudeFt);
  }
  const waypoints = input.map((point, index): VerticalProfilePoint => {
    const { id, latitude, longitude, procedure } = point;
    const distanceNm = at(distancesNm, index);
    return {
      latitude,
      longitude,
      distanceNm,
      altitudeFt: at(altitudesFt, index),
      ident: id,
      stage: stageAt(distanceNm, tocDistanceNm, todDistanceNm),
      procedure,
      isTopOfClimb: false,
      isTopOfDescent: false,
      waypointIndex: index,
    };
  });
  const tops = [topPoint(cruiseReached ? 'TOC' : 'TOC/TOD', apex, input, distancesNm)];
  if (todDistanceNm !== tocDistanceNm) {
    const descentStart = { distanceNm: todDistanceNm, altitudeFt: cruiseFt };
    tops.push(topPoint('TOD', descentStart, input, distancesNm));
  }
  // A top that falls on a waypoint is that waypoint.
  const inserted = tops.filter(({ distanceNm }) => !distancesNm.includes(distanceNm));

  return {
    points: [...inserted, ...waypoints].sort((a, b) => a.distanceNm - b.distanceNm),
    altitudesFt,
    distancesNm,
    tocDistanceNm,
    todDistanceNm,
    totalDistanceNm,
    cruiseReached,
    errors,
  };
}

/** From the first point, for each of them. */
export function cumulativeDistancesNm(points: readonly Position[]): number[] {
  let distanceNm = 0;
  return points.map((point, index) => {
    const previous = points[index - 1];
    if (previous) distanceNm += greatCircleNm(previous, point);
    return distanceNm;
  });
}

export function stageAt(distanceNm: number, tocNm: number, todNm: number): FlightStage {
  if (distanceNm < tocNm) return 'CLB';
  return distanceNm > todNm ? 'DSC' : 'CRZ';
}

function topPoint(
  ident: 'TOC' | 'TOD' | 'TOC/TOD',
  apex: Apex,
  route: readonly Position[],
  distancesNm: readonly number[],
): VerticalProfilePoint {
  return {
    ...positionAlong(route, distancesNm, apex.distanceNm),
    ...apex,
    ident,
    stage: 'CRZ',
    isTopOfClimb: ident !== 'TOD',
    isTopOfDescent: ident !== 'TOC',
    waypointIndex: null,
  };
}

function positionAlong(
  route: readonly Position[],
  distancesNm: readonly number[],
  distanceNm: number,
): Position {
  const end = Math.max(
    1,
    distancesNm.findIndex((legEnd, index) => index > 0 && legEnd >= distanceNm),
  );
  const from = route[end - 1];
  const to = route[end];
  if (!from || !to) return { latitude: 0, longitude: 0 };
  return destinationPoint(from, initialBearingDeg(from, to), distanceNm - at(distancesNm, end - 1));
}

/** A list of figures that is as long as the plan has points. */
const at = (figures: readonly number[], index: number): number => figures[index] ?? 0;

/** The lowest safe altitudes over the highest ground of each leg. */
export function legSafeAltitudes(highestTerrainFt: readonly (number | null)[]): LegSafeAltitudes {
  const perLegFt = highestTerrainFt.map((terrainFt) =>
    terrainFt === null ? null : Math.ceil((terrainFt + CLEARANCE_FT) / SAFE_STEP_FT) * SAFE_STEP_FT,
  );
  const known = perLegFt.filter((altitudeFt) => altitudeFt !== null);
  const isComplete = known.length > 0 && known.length === perLegFt.length;
  return { perLegFt, routeFt: isComplete ? Math.max(...known) : null };
}

/** The stored cruise altitude, else the highest of the waypoints. */
export function planCruiseAltitudeFt(
  { waypoints }: Pick<FmsPlan, 'waypoints'>,
  storedFt: number | null,
): number | null {
  if (storedFt !== null && storedFt > 0) return storedFt;
  const highestFt = waypoints
    .filter(({ via }) => via !== 'ADEP' && via !== 'ADES')
    .reduce((highest, { altitude }) => Math.max(highest, altitude), 0);
  return highestFt > 0 ? highestFt : null;
}

/** Levels from 18,000 ft on as "FL370", and feet below. */
export function formatFlightLevel(altitudeFt: number | null): string {
  if (altitudeFt === null) return '—';
  if (altitudeFt >= FLIGHT_LEVELS_FROM_FT) return flightLevelText(altitudeFt);
  return `${formatGrouped(Math.round(altitudeFt))} ft`;
}
