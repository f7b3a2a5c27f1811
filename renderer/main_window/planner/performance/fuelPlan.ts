import type { Position } from '@common/geo/position';
import type {
  FlightStage,
  VerticalProfile,
  VerticalProfilePoint,
} from '../profile/verticalProfile';
import type { AircraftPerformanceProfile, StageFigures } from './performanceProfile';

export interface StageTotals {
  distanceNm: number;
  minutes: number;
  fuelLbs: number;
}

/** A point of the vertical profile with the leg that ends there. */
export interface NavLogLeg extends StageTotals {
  ident: string;
  /** Null for the tops of climb and descent. */
  waypointIndex: number | null;
  isTopOfClimb: boolean;
  isTopOfDescent: boolean;
  altitudeFt: number;
  /** From the start of the route. */
  totalNm: number;
  stage: FlightStage;
  /** Negative for a headwind; null without a forecast and on the first row. */
  tailwindKt: number | null;
  groundSpeedKt: number;
  elapsedMinutes: number;
  fuelRemainingLbs: number;
}

export interface FuelPlan {
  climb: StageTotals;
  cruise: StageTotals;
  descent: StageTotals;
  tripMinutes: number;
  tripFuelLbs: number;
  contingencyFuelLbs: number;
  /** From the arrival to the alternate. */
  alternate: StageTotals | null;
  reserveFuelLbs: number;
  extraFuelLbs: number;
  taxiFuelLbs: number;
  /** To be loaded. */
  blockFuelLbs: number;
  exceedsUsableFuel: boolean;
  legs: NavLogLeg[];
  /** By distance; null without a forecast. */
  averageTailwindKt: number | null;
}

/** The wind along a leg at an altitude, negative for a headwind. */
export type TailwindFunction = (from: Position, to: Position, altitudeFt: number) => number;

type TimedLeg = Omit<NavLogLeg, 'elapsedMinutes' | 'fuelRemainingLbs'>;

/** A headwind slows an aircraft to this share of its airspeed at most. */
const MIN_GROUND_SPEED_RATIO = 0.3;

export function stillAirStage(
  distanceNm: number,
  { speedKt, fuelFlowLbsPerHour }: StageFigures,
): StageTotals {
  const hours = speedKt > 0 ? distanceNm / speedKt : 0;
  return { distanceNm, minutes: hours * 60, fuelLbs: hours * fuelFlowLbsPerHour };
}

export function buildNavLogLegs(
  { climb, cruise, descent }: AircraftPerformanceProfile,
  { points }: Pick<VerticalProfile, 'points'>,
  tocDistanceNm: number,
  todDistanceNm: number,
  tailwind?: TailwindFunction | null,
): TimedLeg[] {
  const figures: Record<FlightStage, StageFigures> = { CLB: climb, CRZ: cruise, DSC: descent };
  return points.map((point, index) => {
    const previous = points[index - 1];
    if (!previous) return { ...rowOf(point), ...NO_LEG };

    const middleNm = (previous.distanceNm + point.distanceNm) / 2;
    const stage = middleNm < tocDistanceNm ? 'CLB' : middleNm > todDistanceNm ? 'DSC' : 'CRZ';
    const { speedKt, fuelFlowLbsPerHour } = figures[stage];
    const altitudeFt = (previous.altitudeFt + point.altitudeFt) / 2;
    const tailwindKt = tailwind ? tailwind(previous, point, altitudeFt) : null;
    const groundSpeedKt = Math.max(speedKt + (tailwindKt ?? 0), MIN_GROUND_SPEED_RATIO * speedKt);
    const distanceNm = Math.max(0, point.distanceNm - previous.distanceNm);
    const totals = stillAirStage(distanceNm, { speedKt: groundSpeedKt, fuelFlowLbsPerHour });
    return { ...rowOf(point), stage, tailwindKt, groundSpeedKt, ...totals };
  });
}

const NO_LEG = { distanceNm: 0, minutes: 0, fuelLbs: 0, tailwindKt: null, groundSpeedKt: 0 };

const rowOf = ({
  ident,
  waypointIndex,
  isTopOfClimb,
  isTopOfDescent,
  altitudeFt,
  distanceNm,
  stage,
}: VerticalProfilePoint) => ({
  ident,
  waypointIndex,
  isTopOfClimb,
  isTopOfDescent,
  altitudeFt,
  totalNm: distanceNm,
  stage,
});

/** The fuel for a flight along a profile, with the alternate at the given distance from its end. */
export function computeFuelPlan(
  performance: AircraftPerformanceProfile,
  profile: VerticalProfile,
  alternateNm: number | null = null,
  tailwind?: TailwindFunction | null,
): FuelPlan {
  const { totalDistanceNm } = profile;
  const tocNm = profile.tocDistanceNm ?? totalDistanceNm;
  const todNm = profile.todDistanceNm ?? tocNm;
  const legs =
    profile.points.length > 1 ? buildNavLogLegs(performance, profile, tocNm, todNm, tailwind) : [];
  const stages =
    legs.length > 0
      ? { climb: sumLegs(legs, 'CLB'), cruise: sumLegs(legs, 'CRZ'), descent: sumLegs(legs, 'DSC') }
      : {
          climb: stillAirStage(tocNm, performance.climb),
          cruise: stillAirStage(Math.max(0, todNm - tocNm), performance.cruise),
          descent: stillAirStage(Math.max(0, totalDistanceNm - todNm), performance.descent),
        };
  const trip = sumStages([stages.climb, stages.cruise, stages.descent]);

  const contingencyFuelLbs = (trip.fuelLbs * performance.contingencyPercent) / 100;
  const alternate =
    alternateNm === null ? null : stillAirStage(alternateNm, alternateFigures(performance));
  const { reserveFuelLbs, extraFuelLbs, taxiFuelLbs, usableFuelLbs } = performance;
  const blockFuelLbs =
    trip.fuelLbs +
    contingencyFuelLbs +
    (alternate?.fuelLbs ?? 0) +
    reserveFuelLbs +
    extraFuelLbs +
    taxiFuelLbs;

  return {
    ...stages,
    tripMinutes: trip.minutes,
    tripFuelLbs: trip.fuelLbs,
    contingencyFuelLbs,
    alternate,
    reserveFuelLbs,
    extraFuelLbs,
    taxiFuelLbs,
    blockFuelLbs,
    exceedsUsableFuel: usableFuelLbs > 0 && blockFuelLbs > usableFuelLbs,
    legs: addRunningSums(legs, blockFuelLbs - taxiFuelLbs),
    averageTailwindKt: averageTailwindKt(legs),
  };
}

const alternateFigures = ({ alternate, cruise }: AircraftPerformanceProfile): StageFigures =>
  alternate.speedKt > 0 && alternate.fuelFlowLbsPerHour > 0 ? alternate : cruise;

/** The first row has no leg. */
const sumLegs = (legs: readonly TimedLeg[], stage: FlightStage): StageTotals =>
  sumStages(legs.slice(1).filter((leg) => leg.stage === stage));

function sumStages(stages: readonly StageTotals[]): StageTotals {
  const sum: StageTotals = { distanceNm: 0, minutes: 0, fuelLbs: 0 };
  for (const { distanceNm, minutes, fuelLbs } of stages) {
    sum.distanceNm += distanceNm;
    sum.minutes += minutes;
    sum.fuelLbs += fuelLbs;
  }
  return sum;
}

function addRunningSums(legs: readonly TimedLeg[], takeoffFuelLbs: number): NavLogLeg[] {
  let elapsedMinutes = 0;
  let fuelRemainingLbs = takeoffFuelLbs;
  return legs.map((leg) => {
    elapsedMinutes += leg.minutes;
    fuelRemainingLbs -= leg.fuelLbs;
    return { ...leg, elapsedMinutes, fuelRemainingLbs };
  });
}

function averageTailwindKt(legs: readonly TimedLeg[]): number | null {
  let windMiles = 0;
  let distanceNm = 0;
  for (const leg of legs) {
    if (leg.tailwindKt === null) continue;
    windMiles += leg.tailwindKt * leg.distanceNm;
    distanceNm += leg.distanceNm;
  }
  return distanceNm > 0 ? windMiles / distanceNm : null;
}
