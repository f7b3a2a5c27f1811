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

/** Nothing of its class gets higher: Concorde, the Avanti and light aircraft with a pressure cabin. */
export const UTMOST_LEVELS_FT: Record<AircraftClass, number> = {
  jet: 60_000,
  turboprop: 41_000,
  prop: 30_000,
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

export function highestSuggestionFt(
  aircraftClass: AircraftClass,
  maximumFt: number | null,
): number {
  const { highestFt } = SUGGESTIONS[aircraftClass];
  return Math.min(highestFt, stepDown(maximumFt ?? highestFt));
}

export const highestLiftedFt = (aircraftClass: AircraftClass, maximumFt: number | null): number =>
  Math.min(SUGGESTIONS[aircraftClass].highestFt + LIFT_FT, maximumFt ?? Number.POSITIVE_INFINITY);

/** Nobody flies level closer above an airport. */
const aboveAirportFt = (elevationFt: number) => Math.ceil((elevationFt + 1000) / 100) * 100;

/** High ground lifts an aircraft this much above the levels that are usual for its class. */
const LIFT_FT = 2 * LEVEL_STEP_FT;

/** What the level of a flight has to clear, whoever chooses it. */
export const neededLevelFt = (
  elevationsFt: readonly number[],
  groundFt: number | null,
  procedures: ResolvedProcedures,
): number =>
  Math.max(
    ...elevationsFt.map(aboveAirportFt),
    groundFt ?? 0,
    highestProcedureConstraintFt(procedures) ?? 0,
  );

interface LevelLimits {
  /** Clears the airports, the ground and what the procedures ask for. */
  neededFt: number;
  /** The highest that is usual for the aircraft, or that it reaches. */
  highestFt: number;
  /** The highest to which the ground may lift it. */
  liftedFt: number;
  eastbound: boolean;
}

/** What a route asks of the level that is flown on it. */
interface RouteLevels {
  /** Of its airways. */
  band: LevelBand;
  /** Whether the route is long enough to climb there, fly there and come down again. */
  isReached: (ft: number) => boolean;
  /** Whether the aircraft gets there at all, be it to come down again at once. */
  isTouched: (ft: number) => boolean;
}

/**
 * The level for a route: the usual one for its distance, else the next below that the route has room
 * for, on its airways where that can be. Never one that does not clear what is needed, as far as the
 * aircraft climbs.
 */
export function fitSuggestion(
  usualFt: number,
  aircraftClass: AircraftClass,
  { band, isReached, isTouched }: RouteLevels,
  { neededFt, highestFt, liftedFt, eastbound }: LevelLimits,
): number {
  const lowestFt = levelAtLeast(neededFt, eastbound);
  /** Where none of the direction will do, one of the other is better than none. */
  const clearing = [lowestFt, levelAtLeast(neededFt, !eastbound)];
  if (lowestFt > highestFt) {
    return clearing.find((ft) => ft <= liftedFt) ?? levelAtMost(highestFt, eastbound);
  }
  const leastUsualFt = levelAtLeast(SUGGESTIONS[aircraftClass].lowestFt - LEVEL_STEP_FT, eastbound);
  const floorFt = Math.min(Math.max(lowestFt, leastUsualFt), levelAtMost(highestFt, eastbound));
  const startFt = Math.max(usualFt, floorFt);
  const reachedDown = levelsBetween(startFt, floorFt).filter(isReached);
  const isOnAirways = (ft: number) => isWithinBand(ft, band);
  return (
    reachedDown.find(isOnAirways) ??
    levelsBetween(startFt, highestFt).find((ft) => isOnAirways(ft) && isReached(ft)) ??
    reachedDown[0] ??
    // A hop to the next island, or round the field.
    levelsBetween(floorFt, lowestFt).find(isReached) ??
    [...clearing, neededFt].find(isTouched) ??
    lowestFt
  );
}

/** The levels of one direction from the first on, up or down to the last. */
function levelsBetween(firstFt: number, lastFt: number): number[] {
  const step = 2 * LEVEL_STEP_FT * Math.sign(lastFt - firstFt);
  const steps = Math.floor(Math.abs(lastFt - firstFt) / (2 * LEVEL_STEP_FT));
  return Array.from({ length: steps + 1 }, (_, index) => firstFt + index * step);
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
  const up = levelAtLeast(start, eastbound);
  if (band.maxFt === null || up <= band.maxFt) return up;
  const down = levelAtMost(band.maxFt, eastbound);
  return band.minFt !== null && down < band.minFt ? start : down;
}

const stepUp = (ft: number) => Math.ceil(ft / LEVEL_STEP_FT) * LEVEL_STEP_FT;
const stepDown = (ft: number) => Math.floor(ft / LEVEL_STEP_FT) * LEVEL_STEP_FT;
const matchParity = (level: number, eastbound: boolean, step: number) =>
  matchesLevelParity(level, eastbound) ? level : level + step;
export const levelAtLeast = (ft: number, eastbound: boolean): number =>
  matchParity(stepUp(ft), eastbound, LEVEL_STEP_FT);
const levelAtMost = (ft: number, eastbound: boolean) =>
  matchParity(stepDown(ft), eastbound, -LEVEL_STEP_FT);

/** Whether the limits shut out every level. */
export const hasLevelConflict = ({ minFt, maxFt }: LevelBand): boolean =>
  minFt !== null && maxFt !== null && minFt > maxFt;

export const isWithinBand = (ft: number, { minFt, maxFt }: LevelBand): boolean =>
  (minFt === null || ft >= minFt) && (maxFt === null || ft <= maxFt);

/** The levels of a route's airways from a higher floor on. */
export const raiseLevelFloor = ({ minFt, maxFt }: LevelBand, floorFt: number): LevelBand => ({
  minFt: Math.max(minFt ?? floorFt, floorFt),
  maxFt,
});

/** The highest altitude that a chosen procedure asks the aircraft to reach. */
export function highestProcedureConstraintFt({
  sid,
  star,
  approach,
}: ResolvedProcedures): number | null {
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
