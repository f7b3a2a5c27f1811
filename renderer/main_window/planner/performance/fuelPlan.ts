/*
 * Turns a vertical profile and an aircraft's figures into the fuel and time of a flight. The
 * profile is first split into timed legs, each leg gets fuel from its minutes and the flow of its
 * stage, and the legs are summed by stage. Where the profile yields no legs, the stages are
 * estimated from distances in still air. Contingency, alternate and the fixed amounts are then
 * added to the trip to give the block fuel, from which the remaining fuel of the legs is counted
 * down.
 */
import { minutesFor, type TailwindFunction, type TimedLeg, timeLegs } from '../flightTime';
import type { FlightStage, VerticalProfile } from '../profile/verticalProfile';
import {
  type AircraftPerformanceProfile,
  gradientsFromProfile,
  type StageFigures,
} from './performanceProfile';

export interface StageTotals {
  distanceNm: number;
  minutes: number;
  fuelLbs: number;
}

/**
 * Elapsed time and remaining fuel hold at the end of the leg, with the leg itself included.
 */
export interface NavLogLeg extends TimedLeg {
  fuelLbs: number;
  elapsedMinutes: number;
  fuelRemainingLbs: number;
}

export interface FuelPlan {
  climb: StageTotals;
  cruise: StageTotals;
  descent: StageTotals;
  /**
   * Covers climb, cruise and descent, without taxiing or the way to the alternate.
   */
  tripMinutes: number;
  tripFuelLbs: number;
  /**
   * A share of the trip fuel alone; the alternate and the reserve don't raise it.
   */
  contingencyFuelLbs: number;
  /** From the arrival to the alternate. */
  alternate: StageTotals | null;
  reserveFuelLbs: number;
  extraFuelLbs: number;
  taxiFuelLbs: number;
  /** To be loaded. */
  blockFuelLbs: number;
  /**
   * Stays false when the usable fuel is 0, since that means the tanks are not known.
   */
  exceedsUsableFuel: boolean;
  legs: NavLogLeg[];
  /** By distance; null without a forecast. */
  averageTailwindKt: number | null;
}

/**
 * A leg before the running sums, which need the block fuel and so can't be filled in until all
 * stages are added up.
 */
type FuelledLeg = Omit<NavLogLeg, 'elapsedMinutes' | 'fuelRemainingLbs'>;

function stillAirStage(distanceNm: number, { speedKt, fuelFlowLbsPerHour }: StageFigures) {
  const minutes = minutesFor(distanceNm, speedKt);
  return { distanceNm, minutes, fuelLbs: (minutes / 60) * fuelFlowLbsPerHour };
}

/** The fuel for a flight along a profile, with the alternate at the given distance from its end. */
export function computeFuelPlan(
  performance: AircraftPerformanceProfile,
  profile: VerticalProfile,
  alternateNm: number | null = null,
  tailwind?: TailwindFunction | null,
): FuelPlan {
  const { totalDistanceNm } = profile;
  // Without a top of climb the whole way counts as climb. Without a top of descent, the descent
  // starts where the climb ends, so the cruise has no length.
  const tocNm = profile.tocDistanceNm ?? totalDistanceNm;
  const todNm = profile.todDistanceNm ?? tocNm;
  const { climb, cruise, descent } = performance;
  const figures: Record<FlightStage, StageFigures> = { CLB: climb, CRZ: cruise, DSC: descent };
  // Fuel follows from minutes, not distance, so wind that changes the time of a leg changes its
  // fuel too.
  const legs = timeLegs(gradientsFromProfile(performance), profile, tailwind).map((leg) => ({
    ...leg,
    fuelLbs: (leg.minutes / 60) * figures[leg.stage].fuelFlowLbsPerHour,
  }));
  // An empty list means that the profile has no points to time. The estimate ignores wind, and its
  // lower bound of 0 keeps a descent that begins before the top of climb from giving a negative
  // cruise.
  const stages =
    legs.length > 0
      ? { climb: sumLegs(legs, 'CLB'), cruise: sumLegs(legs, 'CRZ'), descent: sumLegs(legs, 'DSC') }
      : {
          climb: stillAirStage(tocNm, climb),
          cruise: stillAirStage(Math.max(0, todNm - tocNm), cruise),
          descent: stillAirStage(Math.max(0, totalDistanceNm - todNm), descent),
        };
  const trip = sumStages([stages.climb, stages.cruise, stages.descent]);

  const contingencyFuelLbs = (trip.fuelLbs * performance.contingencyPercent) / 100;
  // No alternate is null and adds nothing to the block fuel, while a distance of 0 still gives an
  // entry.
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

/**
 * Both figures must be above 0, else both are taken from the cruise. A half-filled alternate
 * therefore never mixes with cruise figures.
 */
const alternateFigures = ({ alternate, cruise }: AircraftPerformanceProfile): StageFigures =>
  alternate.speedKt > 0 && alternate.fuelFlowLbsPerHour > 0 ? alternate : cruise;

/** The first row has no leg. */
const sumLegs = (legs: readonly FuelledLeg[], stage: FlightStage): StageTotals =>
  sumStages(legs.slice(1).filter((leg) => leg.stage === stage));

/**
 * An empty list gives zeros, so a flight without a cruise still has totals for it.
 */
function sumStages(stages: readonly StageTotals[]): StageTotals {
  const sum: StageTotals = { distanceNm: 0, minutes: 0, fuelLbs: 0 };
  for (const { distanceNm, minutes, fuelLbs } of stages) {
    sum.distanceNm += distanceNm;
    sum.minutes += minutes;
    sum.fuelLbs += fuelLbs;
  }
  return sum;
}

/**
 * The legs must be in the order of flight, since both sums carry over from row to row. With 10,000
 * lb at takeoff and legs of 0, 1500 and 2000 lb, the rows show 10,000, 8500 and 6500.
 */
function addRunningSums(legs: readonly FuelledLeg[], takeoffFuelLbs: number): NavLogLeg[] {
  let elapsedMinutes = 0;
  let fuelRemainingLbs = takeoffFuelLbs;
  return legs.map((leg) => {
    elapsedMinutes += leg.minutes;
    fuelRemainingLbs -= leg.fuelLbs;
    return { ...leg, elapsedMinutes, fuelRemainingLbs };
  });
}

/**
 * Weighs wind by distance: 100 nm at +20 kt and 300 nm at −20 kt average −10 kt.
 */
function averageTailwindKt(legs: readonly FuelledLeg[]): number | null {
  let windMiles = 0;
  let distanceNm = 0;
  for (const leg of legs) {
    // A leg without a forecast is left out of both sums, so it doesn't pull the average towards 0.
    if (leg.tailwindKt === null) continue;
    windMiles += leg.tailwindKt * leg.distanceNm;
    distanceNm += leg.distanceNm;
  }
  return distanceNm > 0 ? windMiles / distanceNm : null;
}
