import {
  bearingDeg,
  degToRad,
  destinationPoint,
  greatCircleNm,
  initialBearingDeg,
} from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import { alongCrossTrack } from '@common/geo/localFrame';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import { unitConstants } from '@common/units/unitConstants';
import type { AircraftType } from './fleet';
import { type Aim, isOnGround, type Motion } from './motion';
import type { Place } from './places';

const { metresPerFoot, knotsPerMetrePerSecond } = unitConstants;
export const ktToMs = (kt: number) => kt / knotsPerMetrePerSecond;

/** One part of a flight: what the pilot aims for until it is done. */
export interface FlightLeg {
  aim: (now: Motion) => Aim;
  isDone: (now: Motion, secondsInLeg: number) => boolean;
  enginesOff?: true;
}

/** Corners of an airliner's tour: nautical miles ahead and right of the runway, and feet above. */
const TOUR: [aheadNm: number, rightNm: number, heightFt: number][] = [
  [6, 0, 3000],
  [13, 7, 6000],
  [9, 19, 9000],
  [-7, 19, 8000],
  [-17, 9, 4500],
  [-14, 1, 3000],
];
export const GLIDE_SLOPE = Math.tan(degToRad(3));
const STEEREST_CUT_DEG = 30;

/** Stands still for a while, or for good. */
export const wait = (seconds = Number.POSITIVE_INFINITY): FlightLeg => ({
  aim: ({ headingDeg, altitudeM }) => ({ headingDeg, altitudeM, speedMs: 0 }),
  isDone: (_now, secondsInLeg) => secondsInLeg >= seconds,
});

export function takeOff({ headingDeg, elevationM }: Place, type: AircraftType): FlightLeg {
  const altitudeM = elevationM + 400;
  const speedMs = ktToMs(1.25 * type.liftOffKt);
  return {
    aim: () => ({ headingDeg, altitudeM, speedMs }),
    isDone: (now) => now.altitudeM >= altitudeM - 50,
  };
}

/** A wide circle back to the runway's final approach. */
export const tour = (runway: Place, type: AircraftType): FlightLeg[] =>
  TOUR.map(([aheadNm, rightNm, heightFt]) => {
    const abeam = destinationPoint(runway.position, runway.headingDeg, aheadNm * type.tourScale);
    const corner = destinationPoint(abeam, runway.headingDeg + 90, rightNm * type.tourScale);
    const altitudeM = runway.elevationM + heightFt * type.tourScale * metresPerFoot;
    const speedMs = ktToMs(type.cruiseKt);
    return {
      aim: ({ position }) => ({
        headingDeg: bearingDeg(
          position.latitude,
          position.longitude,
          corner.latitude,
          corner.longitude,
        ),
        altitudeM,
        speedMs,
      }),
      isDone: ({ position }) => greatCircleNm(position, corner) < 1.5 * type.tourScale,
    };
  });

const LONGEST_RECOIL_S = 1;

interface Touchdown {
  /** The descent at which the wheels touch. */
  sinkFpm?: number;
  bounces?: boolean;
}

/** Down the glide path to the runway, and along it to a stop. */
export const land = (runway: Place, type: AircraftType, touchdown?: Touchdown): FlightLeg[] => [
  descend(runway, type),
  ...touchDown(runway, type, touchdown),
  {
    aim: (now) => ({ ...onto(runway, now), speedMs: 0 }),
    isDone: (now) => now.speedMs === 0,
  },
];

/** Along the glide path as far as the runway's beginning, or down to a height where that ends. */
export const descend = (runway: Place, type: AircraftType, toHeightM = 0): FlightLeg => ({
  aim: (now) => ({
    ...onto(runway, now),
    altitudeM: Math.min(now.altitudeM, runway.elevationM + distanceM(runway, now) * GLIDE_SLOPE),
    speedMs: ktToMs(type.approachKt),
  }),
  isDone: (now) => distanceM(runway, now) <= 0 || now.altitudeM - runway.elevationM < toHeightM,
});

/** From the runway's beginning until the wheels stay on it. */
export function touchDown(
  runway: Place,
  type: AircraftType,
  { sinkFpm = 150, bounces = false }: Touchdown = {},
): FlightLeg[] {
  const speedMs = ktToMs(type.approachKt);
  const sinkMs = (sinkFpm * metresPerFoot) / 60;
  const until = (isDone: FlightLeg['isDone'], hasBounce = false): FlightLeg => ({
    aim: (now) => ({ ...onto(runway, now), speedMs, sinkMs, bounces: hasBounce }),
    isDone,
  });
  // Too soft a touchdown throws nobody back.
  const bounce = until((now, seconds) => !isOnGround(now) || seconds > LONGEST_RECOIL_S, true);
  return bounces ? [until(isOnGround), bounce, until(isOnGround)] : [until(isOnGround)];
}

function onto(runway: Place, { position }: Motion) {
  const { crossTrackNm } = alongCrossTrack(position, runway.position, runway.headingDeg);
  const cut = clamp(60 * crossTrackNm, -STEEREST_CUT_DEG, STEEREST_CUT_DEG);
  return { headingDeg: runway.headingDeg - cut, altitudeM: runway.elevationM };
}

/** From the runway's beginning; negative past it. */
const distanceM = (runway: Place, { position }: Motion) =>
  -nmToMetres(alongCrossTrack(position, runway.position, runway.headingDeg).alongTrackNm);

const TAXI_MS = 10;

/** Along these points on the ground, and to a stop at the last. */
export const taxi = (route: readonly Position[]): FlightLeg[] =>
  route.map((point, index) => {
    const leftM = ({ position }: Motion) => nmToMetres(greatCircleNm(position, point));
    return {
      aim: (now) => ({
        headingDeg: initialBearingDeg(now.position, point),
        altitudeM: now.groundM,
        speedMs: index < route.length - 1 ? TAXI_MS : clamp(leftM(now) / 4, 1, TAXI_MS),
      }),
      isDone: (now) => leftM(now) < 2,
    };
  });
