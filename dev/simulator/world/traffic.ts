/*
 * Works out the other aircraft from the elapsed seconds alone: nothing is kept between calls, so
 * the same second gives the same picture. A flight goes through enRoute to flyBetween, which folds
 * the time into a share of one lap and derives place, height and climb from it. Parked aircraft
 * are worked out once at load and appended.
 */
import { destinationPoint, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { sampleAirfield, standPlace } from './places';

/** Another aircraft as the simulator's collision warning tells of it. */
export interface TrafficAircraft {
  callsign: string;
  icaoType: string;
  position: Position;
  altitudeFt: number;
  headingDeg: number;
  speedKt: number;
  verticalSpeedFpm: number;
}

export type FlightLine = [
  callsign: string,
  type: string,
  from: string,
  to: string,
  ft: number,
  kt: number,
];

/** Lines between the airports of the sample installation. */
const FLIGHTS: FlightLine[] = [
  ['NLY204', 'A320', 'EKZV', 'ESZN', 34_000, 440],
  ['NLY77', 'A388', 'ESZR', 'EKZK', 38_000, 480],
  ['HVA31', 'B738', 'EKZH', 'ESZL', 29_000, 420],
  ['HVA58', 'AT76', 'ESZL', 'EKZH', 17_000, 270],
  ['OYSOL', 'C172', 'EKZK', 'EKZS', 3500, 110],
  ['OYHEM', 'EC35', 'EKZH', 'EKZV', 1500, 130],
];
const PARKED: [callsign: string, type: string, stand: string][] = [
  ['HVA12', 'B738', 'Gate A1'],
  ['NLY9', 'A321', 'Gate B2'],
  ['DUN4', 'B77W', 'Gate C3'],
];

/** Climb and descent per mile. */
const SLOPE_FT_PER_NM = 320;
/** So that the aircraft are not all at the beginning of their lines at once. */
const HEAD_START = 0.17;

export function trafficAt(seconds: number): TrafficAircraft[] {
  return [...FLIGHTS.map((flight, index) => enRoute(flight, index, seconds)), ...parked];
}

/** Where an aircraft is that flies a line again and again. */
export function enRoute(
  [callsign, icaoType, from, to, cruiseFt, speedKt]: FlightLine,
  index: number,
  seconds: number,
): TrafficAircraft {
  const [start, end] = [sampleAirfield(from).position, sampleAirfield(to).position];
  // Index 0 begins at 17 % of its line; index 5 would begin at 102 %, which the remainder in
  // flyBetween turns into 2 %.
  const headStart = HEAD_START * (index + 1);
  return {
    callsign,
    icaoType,
    ...flyBetween({ start, end, cruiseFt, speedKt, headStart }, seconds),
  };
}

interface Leg {
  start: Position;
  end: Position;
  cruiseFt: number;
  speedKt: number;
  /** The share of the way that was flown at second 0. */
  headStart: number;
}

export function flyBetween({ start, end, cruiseFt, speedKt, headStart }: Leg, seconds: number) {
  const lengthNm = greatCircleNm(start, end);
  // Knots times hours over the length: 440 kt for 900 s are 110 nm, half a lap on a line of 220
  // nm, and 0.67 with a head start of 0.17. The two ends must lie apart, as their distance
  // divides.
  const lapsFlown = (speedKt * seconds) / 3600 / lengthNm + headStart;
  // Only the fraction of the lap counts, so an aircraft at the end starts over from the beginning
  // and does not fly back.
  const flownNm = (lapsFlown % 1) * lengthNm;
  const leftNm = lengthNm - flownNm;
  const position = destinationPoint(start, initialBearingDeg(start, end), flownNm);
  // The nearer end decides: 34,000 ft need 106.25 nm to both ends. On a line shorter than twice
  // that, the aircraft climbs to the middle and then descends.
  const isCruising = Math.min(flownNm, leftNm) * SLOPE_FT_PER_NM >= cruiseFt;
  const slopeFpm = (SLOPE_FT_PER_NM * speedKt) / 60;
  // The heading is taken from the present position, because the bearing of a great circle changes
  // along the way.
  return {
    position,
    altitudeFt: Math.min(cruiseFt, SLOPE_FT_PER_NM * flownNm, SLOPE_FT_PER_NM * leftNm),
    headingDeg: initialBearingDeg(position, end),
    speedKt,
    verticalSpeedFpm: isCruising ? 0 : slopeFpm * (flownNm < leftNm ? 1 : -1),
  };
}

/**
 * A stand that is not found leaves its aircraft out instead of failing.
 */
const parked = PARKED.flatMap(([callsign, icaoType, standName]): TrafficAircraft[] => {
  const home = sampleAirfield('EKZH');
  const stand = standPlace(home, standName);
  return stand
    ? [
        {
          callsign,
          icaoType,
          position: stand.position,
          altitudeFt: home.elevationFt,
          headingDeg: stand.headingDeg,
          speedKt: 0,
          verticalSpeedFpm: 0,
        },
      ]
    : [];
});
