import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import { trueToMagnetic } from '@common/geo/magneticCourse';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { ProcedureAltitude } from '@common/nav/procedures';
import type { LevelBand } from '@common/plan/levelBand';
import type { RouteResolution } from '@common/plan/routeResolution';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { ResolvedProcedures } from './planBuilderState';

/** Cruise levels lie this far apart: odd thousands eastbound, even thousands westbound. */
export const LEVEL_STEP_FT = 1000;

const SUGGESTIONS: Record<AircraftClass, { highestFt: number; ftPerNm: number; lowestFt: number }> =
  {
    jet: { highestFt: 41_000, ftPerNm: 150, lowestFt: 6000 },
    turboprop: { highestFt: 27_000, ftPerNm: 110, lowestFt: 6000 },
    prop: { highestFt: 11_000, ftPerNm: 60, lowestFt: 3000 },
  };

/** What is wrong with a planned level; an airway is null where a procedure set the limit. */
export type LevelVerdict =
  | {
      kind: 'conflict';
      /** The airway that ends too low, and the one that begins too high for it. */
      low: string | null;
      ceilingFt: number;
      high: string | null;
      floorFt: number;
    }
  | { kind: 'belowFloor'; airway: string | null; floorFt: number }
  | { kind: 'aboveCeiling'; airway: string | null; ceilingFt: number }
  | { kind: 'parity'; eastbound: boolean };

export function suggestCruiseAltitude(
  distanceNm: number,
  aircraftClass: AircraftClass,
  eastbound: boolean,
  maximumFt: number | null,
): number {
  const { ftPerNm, lowestFt } = SUGGESTIONS[aircraftClass];
  const cap = highestSuggestionFt(aircraftClass, maximumFt);
  const wanted = Math.round((distanceNm * ftPerNm) / LEVEL_STEP_FT) * LEVEL_STEP_FT;
  const level = clamp(wanted, lowestFt, cap);
  return matchesLevelParity(level, eastbound) ? level : Math.max(level, lowestFt) - LEVEL_STEP_FT;
}

export const lowestSuggestionFt = (aircraftClass: AircraftClass): number =>
  SUGGESTIONS[aircraftClass].lowestFt - LEVEL_STEP_FT;

export function highestSuggestionFt(
  aircraftClass: AircraftClass,
  maximumFt: number | null,
): number {
  const { highestFt } = SUGGESTIONS[aircraftClass];
  return maximumFt === null ? highestFt : Math.min(highestFt, stepDown(maximumFt));
}

/** What a route asks of the level that is flown on it. */
export interface RouteLevels {
  /** Clears the ground along the whole route; null until that is known. */
  safeFt: number | null;
  /** Where its airways and procedures begin. */
  floorFt: number | null;
  /** Whether the route is long enough to climb there, fly there and come down again. */
  isReached: (ft: number) => boolean;
}

/**
 * A suggested level as a finished route lets it be flown: lifted over the ground, else brought down to
 * what is reached. The suggestion itself where no level fits.
 */
export function fitSuggestion(
  suggestedFt: number,
  { safeFt, floorFt, isReached }: RouteLevels,
  { lowestFt, highestFt, eastbound }: { lowestFt: number; highestFt: number; eastbound: boolean },
): number {
  if (safeFt !== null && suggestedFt < safeFt) {
    const raisedFt = snapCruiseLevel(safeFt, { minFt: safeFt, maxFt: null }, eastbound);
    return raisedFt > highestFt ? suggestedFt : raisedFt;
  }
  const downToFt = Math.max(lowestFt, safeFt ?? 0, floorFt ?? 0);
  for (let ft = suggestedFt; ft >= downToFt; ft -= 2 * LEVEL_STEP_FT) {
    if (isReached(ft)) return ft;
  }
  return suggestedFt;
}

/** By the magnetic course half way, which is what the rule of odd and even levels asks for. */
export function isEastboundRoute(departure: Position, arrival: Position): boolean {
  const distanceNm = greatCircleNm(departure, arrival);
  const middle = destinationPoint(departure, initialBearingDeg(departure, arrival), distanceNm / 2);
  const course = initialBearingDeg(middle, arrival);
  return trueToMagnetic(course, middle.latitude, middle.longitude) < 180;
}

export const matchesLevelParity = (ft: number, eastbound: boolean): boolean =>
  ft % LEVEL_STEP_FT === 0 && ((ft / LEVEL_STEP_FT) % 2 !== 0) === eastbound;

const clampToBand = (ft: number, { minFt, maxFt }: LevelBand): number =>
  clamp(ft, minFt ?? Number.NEGATIVE_INFINITY, maxFt ?? Number.POSITIVE_INFINITY);

/** The next level of the direction within the band; the given one where the band has none. */
export function snapCruiseLevel(ft: number | null, band: LevelBand, eastbound: boolean): number {
  const start = clampToBand(ft ?? band.minFt ?? 0, band);
  const up = matchParity(stepUp(start), eastbound, LEVEL_STEP_FT);
  if (band.maxFt === null || up <= band.maxFt) return up;
  const down = matchParity(stepDown(band.maxFt), eastbound, -LEVEL_STEP_FT);
  return band.minFt !== null && down < band.minFt ? start : down;
}

const stepUp = (ft: number) => Math.ceil(ft / LEVEL_STEP_FT) * LEVEL_STEP_FT;
const stepDown = (ft: number) => Math.floor(ft / LEVEL_STEP_FT) * LEVEL_STEP_FT;
const matchParity = (level: number, eastbound: boolean, step: number) =>
  matchesLevelParity(level, eastbound) ? level : level + step;

/** Whether the route's limits shut out every level. */
export const hasLevelConflict = ({ minFt, maxFt }: LevelBand): boolean =>
  minFt !== null && maxFt !== null && minFt > maxFt;

export const snapUnlessConflict = (ft: number, band: LevelBand, eastbound: boolean): number =>
  hasLevelConflict(band) ? ft : snapCruiseLevel(ft, band, eastbound);

/** The levels of a route's airways that its procedures allow too. */
export function raiseLevelFloor(band: LevelBand, procedures: ResolvedProcedures): LevelBand {
  const constraintFt = highestProcedureConstraintFt(procedures);
  if (constraintFt === null) return band;
  return { ...band, minFt: Math.max(band.minFt ?? constraintFt, constraintFt) };
}

/** The highest altitude that a chosen procedure asks the aircraft to reach. */
function highestProcedureConstraintFt({ sid, star, approach }: ResolvedProcedures): number | null {
  const floors = [sid, star, approach]
    .flatMap((procedure) => procedure?.waypoints ?? [])
    .map((leg) => leg.altitude && constraintFloorFt(leg.altitude))
    .filter((floor) => floor !== null);
  return floors.length > 0 ? Math.max(...floors) : null;
}

function constraintFloorFt({ descriptor, altitude1, altitude2 }: ProcedureAltitude): number | null {
  if (descriptor === '-') return null;
  return descriptor === 'B' ? (altitude2 ?? altitude1) : altitude1;
}

export function cruiseLevelVerdict(
  ft: number | null,
  band: LevelBand,
  setters: RouteResolution['levelSetters'],
  eastbound: boolean,
): LevelVerdict | null {
  if (ft === null) return null;
  const { minFt, maxFt } = band;
  const floorAirway = setters.floor ?? null;
  const ceilingAirway = setters.ceiling ?? null;
  if (minFt !== null && maxFt !== null && minFt > maxFt) {
    return {
      kind: 'conflict',
      low: ceilingAirway,
      ceilingFt: maxFt,
      high: floorAirway,
      floorFt: minFt,
    };
  }
  if (minFt !== null && ft < minFt) {
    return { kind: 'belowFloor', airway: floorAirway, floorFt: minFt };
  }
  if (maxFt !== null && ft > maxFt) {
    return { kind: 'aboveCeiling', airway: ceilingAirway, ceilingFt: maxFt };
  }
  return snapCruiseLevel(ft, band, eastbound) === ft ? null : { kind: 'parity', eastbound };
}
