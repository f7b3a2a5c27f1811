/*
 * Invents the pilots of a network evening as a pure function of time. Each pilot is an index, and
 * drawShare turns that index and a second seed, one number for each decision, into the same choice
 * on every call; only positions and what follows from them change with the seconds. About 8 % of
 * the pilots circle near an airport, and the others are parked or fly between two airports. A new
 * decision needs a seed number of its own, or it will move in step with an existing one.
 */
import { destinationPoint, greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { flyBetween } from '../../simulator/world/traffic';
import { drawShare, EVENING_AIRPORTS, type EveningAirport } from './airports';

/** A pilot on a network, with a plan as pilots write them. */
export interface NetworkFlight {
  callsign: string;
  icaoType: string;
  position: Position;
  altitudeFt: number;
  headingDeg: number;
  speedKt: number;
  departure: string;
  arrival: string;
  /** In one of the many ways in which a level is filed. */
  level: string;
  route: string;
  flightRules: 'I' | 'V';
}

const PILOTS = 1491;

/**
 * By the first letter of the departure airport's code; other letters use the list below.
 */
const AIRLINES: Record<string, string[]> = {
  E: ['DLH', 'BAW', 'SAS', 'KLM', 'EZY', 'RYR', 'LOT'],
  L: ['AFR', 'SWR', 'AUA', 'IBE', 'VLG', 'THY', 'TAP'],
  K: ['AAL', 'DAL', 'UAL', 'SWA', 'JBU', 'ASA', 'FDX'],
};
const OTHER_AIRLINES = ['UAE', 'QTR', 'SIA', 'QFA', 'CPA', 'ANA', 'ACA', 'TAM'];
const SHORT_HAUL = ['A320', 'A20N', 'B738', 'A319', 'E190', 'CRJ9', 'B38M', 'AT76', 'DH8D'];
const LONG_HAUL = ['B77W', 'A359', 'B789', 'A333', 'B744', 'A388', 'MD11'];
const LIGHT = ['C172', 'SR22', 'DA40', 'P28A', 'BE58'];

/** Routes begin and end with whatever the pilot's planning tool has put there. */
const ROUTES: ((level: number, speed: number) => string)[] = [
  (level, speed) => `N0${speed}F${level} BENOT1N/04 BENOT DCT SOBRA DCT BITBU`,
  () => '+LGA7 DCT MERIT DCT',
  (level, speed) => `SOBRA DCT BITBU/N0${speed}F${level} DCT`,
  () => 'DCT',
];
/**
 * Level 340 is filed as 34000, FL340, 340 or F340.
 */
const LEVELS: ((level: number) => string)[] = [
  (level) => `${level}00`,
  (level) => `FL${level}`,
  (level) => `${level}`,
  (level) => `F${level}`,
];

/**
 * The share must stay below 1, since 1 would point just past the last item. The cast relies on
 * this and on a list that is not empty.
 */
const pick = <Item>(items: readonly Item[], share: number): Item =>
  items[Math.floor(share * items.length)] as Item;

/** The busy ones come first in the list, and more often than the others. */
const drawAirport = (...seeds: number[]) => pick(EVENING_AIRPORTS, drawShare(...seeds) ** 2);

/** Everybody who is online at this moment of a busy evening. */
export const eveningFlights = (seconds: number): NetworkFlight[] =>
  Array.from({ length: PILOTS }, (_, index) =>
    drawShare(index, 1) < 0.08 ? localFlight(index, seconds) : airlineFlight(index, seconds),
  );

function airlineFlight(index: number, seconds: number): NetworkFlight {
  // drawAirport squares its share, so half of the draws fall into the first quarter of the list:
  // 0.5 becomes 0.25.
  const start = drawAirport(index, 2);
  const end = destinationFrom(start, index);
  const lengthNm = greatCircleNm(start, end);
  const isLong = lengthNm > 2200;
  // The draw adds 0 to 50 in steps of 10, which gives 310 to 360 for short flights and 350 to 400
  // for long ones. A share of 0.5 on a short flight gives 340, flown at 34,000 feet.
  const level = (isLong ? 350 : 310) + 10 * Math.floor(drawShare(index, 3) * 6);
  const speedKt = (isLong ? 470 : 430) + Math.floor(drawShare(index, 4) * 20);
  const airlines = AIRLINES[start.icao.charAt(0)] ?? OTHER_AIRLINES;
  const flying = { start, end, speedKt, cruiseFt: level * 100, headStart: drawShare(index, 5) };
  return {
    callsign: `${pick(airlines, drawShare(index, 6))}${10 + (index % 890)}`,
    icaoType: pick(isLong ? LONG_HAUL : SHORT_HAUL, drawShare(index, 7)),
    ...(drawShare(index, 8) < 0.2
      ? parkedAt(drawShare(index, 9) < 0.6 ? start : end, index)
      : flyBetween(flying, seconds)),
    departure: start.icao,
    arrival: end.icao,
    level: pick(LEVELS, drawShare(index, 10))(level),
    route: pick(ROUTES, drawShare(index, 11))(level, speedKt),
    flightRules: 'I',
  };
}

/** Mostly not far away: an evening is short. */
function destinationFrom(start: EveningAirport, index: number): EveningAirport {
  // Three quarters of the pilots look for an airport within 1300 miles, the others within 9000.
  const mostNm = drawShare(index, 12) < 0.75 ? 1300 : 9000;
  for (let draw = 0; ; draw++) {
    const end = drawAirport(index, 13, draw);
    // Both airports come from the same list, so comparing the objects is enough to rule out a
    // flight to its own start. Each try has its own seed. After 31 tries without success the
    // distance no longer counts, which keeps a remote start from looping forever.
    if (end !== start && (draw > 30 || greatCircleNm(start, end) <= mostNm)) return end;
  }
}

const parkedAt = (airport: Position, index: number) => ({
  position: destinationPoint(airport, 360 * drawShare(index, 14), 0.2 + 0.4 * drawShare(index, 15)),
  altitudeFt: 300,
  headingDeg: Math.floor(360 * drawShare(index, 16)),
  speedKt: 0,
});

/** Round and round, and back to where it began. */
function localFlight(index: number, seconds: number): NetworkFlight {
  const home = drawAirport(index, 17);
  // One circle takes 1800 seconds. With a drawn share of 0.25, after 900 seconds the bearing from
  // home is 360 * 0.75 = 270, and the heading, a quarter turn further, is 0.
  const bearing = (360 * (drawShare(index, 18) + seconds / 1800)) % 360;
  return {
    callsign: `N${100 + index}CV`,
    icaoType: pick(LIGHT, drawShare(index, 19)),
    position: destinationPoint(home, bearing, 4 + 20 * drawShare(index, 20)),
    altitudeFt: 2500,
    headingDeg: (bearing + 90) % 360,
    speedKt: 105,
    departure: home.icao,
    arrival: home.icao,
    level: 'VFR',
    route: '',
    flightRules: 'V',
  };
}
