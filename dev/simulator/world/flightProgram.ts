import { bearingDeg, degToRad, destinationPoint, greatCircleNm } from '@common/geo/greatCircle';
import { nmToMetres } from '@common/geo/lengths';
import { alongCrossTrack } from '@common/geo/localFrame';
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
const GLIDE_SLOPE = Math.tan(degToRad(3));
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

/** Down the glide path to the runway, and along it to a stop. */
export function land(runway: Place, type: AircraftType): FlightLeg[] {
  const onCentreLine = (now: Motion) => {
    const { crossTrackNm } = alongCrossTrack(now.position, runway.position, runway.headingDeg);
    const cut = clamp(60 * crossTrackNm, -STEEREST_CUT_DEG, STEEREST_CUT_DEG);
    return runway.headingDeg - cut;
  };
  const distanceM = ({ position }: Motion) =>
    -nmToMetres(alongCrossTrack(position, runway.position, runway.headingDeg).alongTrackNm);

  return [
    {
      aim: (now) => ({
        headingDeg: onCentreLine(now),
        altitudeM: Math.min(now.altitudeM, runway.elevationM + distanceM(now) * GLIDE_SLOPE),
        speedMs: ktToMs(type.approachKt),
      }),
      isDone: (now) => distanceM(now) <= 0,
    },
    {
      aim: (now) => ({
        headingDeg: onCentreLine(now),
        // A little below the runway, so that the descent does not end above it.
        altitudeM: runway.elevationM - 3,
        speedMs: isOnGround(now) ? 0 : ktToMs(type.approachKt),
      }),
      isDone: (now) => now.speedMs === 0,
    },
  ];
}
