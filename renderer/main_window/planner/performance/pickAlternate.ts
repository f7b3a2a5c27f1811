import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { standCodeAtLeast } from '@common/airports/standCodes';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { hasRunwayFor } from './neededRunwayM';
import { type JetStandCode, standCodeOfType } from './standCodeOfType';

const MIN_DISTANCE_NM = 20;
const DEFAULT_MAX_NM = 150;
/** Only by such a code can a flight plan name an alternate. */
const OFFICIAL_CODE = /^[A-Z]{4}$/;
/** Light aircraft go by those of their country too, but not by X-Plane's own. */
const LOCAL_CODE = /^[A-Z\d]{3,4}$/;
/** In the United States, two figures beside the letters of the state tell a private field. */
const PRIVATE_CODE = /^(\d\d[A-Z]{2}|\d[A-Z]{2}\d|[A-Z]{2}\d\d)$/;
const MILITARY =
  /\b(AAF|AB|AFB|ARB|Air ?[Bb]ase|Air Force|Air Station|Army|Base|CFB|MCAS|NAS|Naval|RAAF|RAF|RNAS)\b/;
/** Some airports serve both. */
const CIVIL = /Airport|Intl|International|Muni|Regional/;
/** For ever larger airliners. */
const AIRLINER_STANDS = ['C', 'D', 'E', 'F'] as const;
/** A jet goes this much farther for a second runway. */
const SINGLE_RUNWAY_NM = 30;
/** And everybody this much farther rather than across a border, which may be closed. */
const BORDER_NM = 50;

/** The nearest suitable airport to the destination; null when none lies within reach. */
export function pickAlternate(
  airports: readonly AirportSummary[],
  destination: Position & { icao: string },
  departureIcao: string | null,
  aircraftClass: AircraftClass,
  maxDistanceNm = DEFAULT_MAX_NM,
  aircraftType: string | null = null,
): AirportSummary | null {
  const standCode = standCodeOfType(aircraftType);
  const country = findAirport(airports, destination.icao)?.country;
  let best: AirportSummary | null = null;
  let bestScore = Number.POSITIVE_INFINITY;
  for (const airport of airports) {
    if (airport.icao === destination.icao || airport.icao === departureIcao) continue;
    if (!hasRunwayFor(airport, aircraftClass, aircraftType)) continue;
    if (aircraftClass === 'jet' && isForLightAircraft(airport, standCode)) continue;
    const distanceNm = greatCircleNm(destination, airport);
    if (distanceNm < MIN_DISTANCE_NM || distanceNm > maxDistanceNm) continue;
    const handicaps = countHandicaps(airport, aircraftClass, standCode);
    const hasOneRunway = aircraftClass === 'jet' && airport.runwayCount < 2;
    const score =
      distanceNm +
      (hasOneRunway ? SINGLE_RUNWAY_NM : 0) +
      (isBorderBetween(country, airport.country) ? BORDER_NM : 0) +
      handicaps * maxDistanceNm;
    if (score >= bestScore) continue;
    best = airport;
    bestScore = score;
  }
  return best;
}

/** Whether an airliner finds no stand there that would take any. Not all scenery tells of its stands. */
const isForLightAircraft = ({ maxStandCode }: AirportSummary, standCode: JetStandCode): boolean =>
  standCode >= 'C' && (maxStandCode ?? 'C') < 'C';

/** Not all scenery names its country. */
const isBorderBetween = (country: string | undefined, other: string): boolean =>
  Boolean(country && other) && country !== other;

/** An airport with fewer of them is better, however far it lies within reach. */
function countHandicaps(
  airport: AirportSummary,
  aircraftClass: AircraftClass,
  standCode: JetStandCode,
): number {
  if (aircraftClass === 'prop') {
    return LOCAL_CODE.test(codeOf(airport)) && !isPrivate(airport) && !isMilitary(airport) ? 0 : 1;
  }
  // In clouds, nothing leads down to it.
  const visualOnly = airport.hasProcedures ? 0 : 1;
  const notPublic = isPublic(airport) ? 0 : 1;
  if (aircraftClass === 'turboprop') return visualOnly + notPublic;
  // Where none has a stand for it, one for the next smaller airliners does.
  const missingStands = AIRLINER_STANDS.filter(
    (code) => code <= standCode && !standCodeAtLeast(airport.maxStandCode, code),
  );
  return visualOnly + notPublic + 2 * missingStands.length;
}

const codeOf = ({ icao, icaoCode }: AirportSummary): string => icaoCode ?? icao;

const isPublic = (airport: AirportSummary): boolean =>
  OFFICIAL_CODE.test(codeOf(airport)) && !isMilitary(airport);

const isPrivate = (airport: AirportSummary): boolean =>
  airport.country === 'United States' && PRIVATE_CODE.test(codeOf(airport));

const isMilitary = ({ name }: AirportSummary): boolean => MILITARY.test(name) && !CIVIL.test(name);
