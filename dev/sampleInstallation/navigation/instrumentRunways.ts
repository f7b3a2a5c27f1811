import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { AirfieldDesign, RunwayEndDesign } from '../airfields/design';
import { placeOnEarth } from '../airfields/frame';

/** One direction in which a runway is flown by instruments, from its landing threshold on. */
export interface InstrumentRunway extends RunwayEnd {
  airport: AirfieldDesign;
  elevationFt: number;
  magneticCourse: number;
  displacedM: number;
  ils: RunwayEndDesign['ils'];
}

const NON_PRECISION_MARKING = 2;

export function instrumentRunways(airport: AirfieldDesign): InstrumentRunway[] {
  return airport.runways
    .filter(({ marking }) => marking >= NON_PRECISION_MARKING)
    .flatMap(({ ends: [first, second] }) =>
      [[first, second] as const, [second, first] as const].map(([end, opposite]) => {
        const start = placeOnEarth(airport, end.at);
        const far = placeOnEarth(airport, opposite.at);
        const headingDeg = initialBearingDeg(start, far);
        const displacedM = end.displacedM ?? 0;
        const threshold = destinationPoint(start, headingDeg, metresToNm(displacedM));
        return {
          ...threshold,
          name: end.name,
          headingDeg,
          lengthNm: greatCircleNm(threshold, far),
          elevationFt: airport.elevationFt,
          airport,
          magneticCourse: magneticCourse(headingDeg, threshold.longitude),
          displacedM,
          ils: end.ils,
        };
      }),
    );
}

/** Places on the line that aircraft follow down to the runway. */
export const onFinal = (runway: InstrumentRunway, distanceNm: number) =>
  destinationPoint(runway, runway.headingDeg + 180, distanceNm);

/** East of true north, which in this part of the world grows steadily toward the east. */
export const magneticVariation = (longitude: number) => 4 + (longitude - 9.5) * 0.34;

export const magneticCourse = (trueCourse: number, longitude: number) =>
  (trueCourse - magneticVariation(longitude) + 360) % 360;
