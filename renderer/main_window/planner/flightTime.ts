import { NM_PER_DEGREE } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { suggestCruiseAltitude } from './cruiseLevels';
import type { ClassGradients } from './performance/performanceProfile';
import {
  computeVerticalProfile,
  type FlightStage,
  stageAt,
  type VerticalProfile,
  type VerticalProfilePoint,
} from './profile/verticalProfile';

/** The wind along a leg at an altitude, negative for a headwind. */
export type TailwindFunction = (from: Position, to: Position, altitudeFt: number) => number;

/** A point of the vertical profile with the leg that ends there. */
export interface TimedLeg {
  ident: string;
  /** Null for the tops of climb and descent. */
  waypointIndex: number | null;
  isTopOfClimb: boolean;
  isTopOfDescent: boolean;
  altitudeFt: number;
  /** From the start of the route. */
  totalNm: number;
  stage: FlightStage;
  distanceNm: number;
  /** Negative for a headwind; null without a forecast and on the first row. */
  tailwindKt: number | null;
  groundSpeedKt: number;
  minutes: number;
}

/** A headwind slows an aircraft to this share of its airspeed at most. */
const MIN_GROUND_SPEED_RATIO = 0.3;

/** Below this altitude, air traffic rules allow nobody more. */
const SPEED_LIMIT = { belowFt: 10_000, kt: 250 };

/** With flaps and gear out, a jet is no faster than this. */
const FASTEST_APPROACH_KT = 170;

/** What lining up with the runway takes where no approach leads there. */
const VISUAL_APPROACH_MINUTES = 4;

/** Times a flight leg by leg. The first row has no leg. */
export function timeLegs(
  { climbKt, cruiseKt, descentKt }: ClassGradients,
  { points, tocDistanceNm, todDistanceNm }: VerticalProfile,
  tailwind?: TailwindFunction | null,
): TimedLeg[] {
  const speedsKt: Record<FlightStage, number> = { CLB: climbKt, CRZ: cruiseKt, DSC: descentKt };
  const hasApproach = points.some(({ procedure }) => procedure === 'approach');
  return points.map((point, index) => {
    const previous = points[index - 1];
    if (!previous) return { ...rowOf(point), ...NO_LEG };

    const middleNm = (previous.distanceNm + point.distanceNm) / 2;
    const stage = stageAt(middleNm, tocDistanceNm ?? 0, todDistanceNm ?? 0);
    const speedKt = allowedKt(speedsKt[stage], previous, point);
    const altitudeFt = (previous.altitudeFt + point.altitudeFt) / 2;
    const tailwindKt = tailwind ? tailwind(previous, point, altitudeFt) : null;
    const groundSpeedKt = Math.max(speedKt + (tailwindKt ?? 0), MIN_GROUND_SPEED_RATIO * speedKt);
    const distanceNm = Math.max(0, point.distanceNm - previous.distanceNm);
    const isVisual = !hasApproach && index === points.length - 1;
    const minutes =
      minutesFor(distanceNm, groundSpeedKt) + (isVisual ? VISUAL_APPROACH_MINUTES : 0);
    return { ...rowOf(point), stage, distanceNm, tailwindKt, groundSpeedKt, minutes };
  });
}

const NO_LEG = { distanceNm: 0, tailwindKt: null, groundSpeedKt: 0, minutes: 0 };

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

/** What the rules leave of a speed, as the mean of a leg that may begin or end below their altitude. */
function allowedKt(speedKt: number, from: VerticalProfilePoint, to: VerticalProfilePoint): number {
  if (from.procedure === 'approach') return Math.min(speedKt, FASTEST_APPROACH_KT);
  const { belowFt, kt } = SPEED_LIMIT;
  if (speedKt <= kt) return speedKt;
  const lowestFt = Math.min(from.altitudeFt, to.altitudeFt);
  const climbedFt = Math.abs(to.altitudeFt - from.altitudeFt);
  const limitedShare = clamp((belowFt - lowestFt) / (climbedFt || 1), 0, 1);
  return 1 / (limitedShare / kt + (1 - limitedShare) / speedKt);
}

export const minutesFor = (distanceNm: number, speedKt: number): number =>
  speedKt > 0 ? (distanceNm / speedKt) * 60 : 0;

export const sumMinutes = (legs: readonly { minutes: number }[]): number =>
  legs.reduce((sum, { minutes }) => sum + minutes, 0);

/** For a flight of which only the distance is known: straight, and at the level that is usual for it. */
export function flightMinutesForDistance(
  distanceNm: number,
  aircraftClass: AircraftClass,
  gradients: ClassGradients,
): number {
  const ends = [0, distanceNm / NM_PER_DEGREE].map((longitude) => ({
    id: '',
    via: '',
    constraint: null,
    latitude: 0,
    longitude,
  }));
  const cruiseFt = suggestCruiseAltitude(distanceNm, aircraftClass, true, null);
  const minutes = sumMinutes(
    timeLegs(gradients, computeVerticalProfile(ends, cruiseFt, gradients)),
  );
  // Round the field there are no legs, but a landing.
  return Math.max(VISUAL_APPROACH_MINUTES, minutes);
}

/** Nowhere on earth lies farther away. */
const FARTHEST_NM = 180 * NM_PER_DEGREE;

/** How far a flight gets in a time, to the mile. */
export function distanceForFlightTime(
  minutes: number,
  aircraftClass: AircraftClass,
  gradients: ClassGradients,
): number {
  let [nearNm, farNm] = [0, FARTHEST_NM];
  while (farNm - nearNm > 1) {
    const middleNm = (nearNm + farNm) / 2;
    if (flightMinutesForDistance(middleNm, aircraftClass, gradients) > minutes) farNm = middleNm;
    else nearNm = middleNm;
  }
  return nearNm;
}
