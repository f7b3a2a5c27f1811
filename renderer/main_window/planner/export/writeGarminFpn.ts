/*
 * Writes a plan as a single FPN line: departure, route, then arrival, each part bringing its own
 * leading separators. Parts that the plan lacks become empty strings and take their separators
 * with them, so the pieces can simply be joined. The whole line is put in capitals at the end.
 */
import { garminCoordinate } from '@common/plan/coordinateText';
import type { FmsPlan } from '@common/plan/fmsPlan';
import { enrouteWords, plainRunway } from './enrouteWords';

/** A plan as Garmin's trainers read it. */
export function writeGarminFpn(plan: FmsPlan): string {
  const { departure } = plan;
  const sid = withTransition(departure.sid, departure.sidTransition);
  // Appears only behind a SID; without one the runway is left out.
  const departureRunway = departure.runway ? `:R:${garminRunway(departure.runway)}` : '';
  const start = sid
    ? `FPN/RI:DA:${departure.icao}:D:${sid}${departureRunway}`
    : `FPN/RI:F:${departure.icao}`;
  const route = routePart(plan);
  return `${start}${route && `:F:${route}`}${arrivalPart(plan)}`.toUpperCase();
}

/** Every second word says how the next fix is reached. */
const routePart = (plan: FmsPlan): string =>
  enrouteWords(plan, garminCoordinate)
    .map((word, index) => {
      // Even places hold fixes, odd ones the links: A, AW1, B, DCT, C becomes A.AW1.B:F:C.
      if (index % 2 === 0) return word;
      return word === 'DCT' ? ':F:' : `.${word}.`;
    })
    .join('');

function arrivalPart({ arrival }: FmsPlan): string {
  const { icao, runway } = arrival;
  const star = withTransition(arrival.star, arrival.starTransition);
  const approach = withTransition(arrival.approach, arrival.approachTransition);
  if (!star && !approach) return `:F:${icao}`;
  const starRunway = runway ? `(${garminRunway(runway)})` : '';
  return `:AA:${icao}${star && `:A:${star}${starRunway}`}${approach && `:AP:${approach}`}`;
}

/**
 * A transition without a procedure name gives an empty string.
 */
const withTransition = (name: string | undefined, transition: string | undefined): string =>
  [name, name && transition].filter(Boolean).join('.');

function garminRunway(runway: string): string {
  const plain = plainRunway(runway);
  // 25C stays as it is, 27 becomes 27O.
  return /[LCR]$/.test(plain) ? plain : `${plain}O`;
}
