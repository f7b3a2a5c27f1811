import {
  crosswindKt,
  isMoreInto,
  isWindAcceptable,
  longRunways,
  runwaysForWind,
  runwayTowards,
  steadyWindDeg,
} from '@app/weather/windFavouredRunway';
import { nmToMetres } from '@common/geo/lengths';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { IWind } from 'metar-taf-parser';
import type { AircraftFacts } from '../decisions/planFacts';
import { neededRunwayM } from '../performance/neededRunwayM';
import { ownProcedures } from './procedureSelection';

interface RunwayWishes {
  /** In knots. */
  wind: IWind | undefined;
  /** The true course of the flight, which decides where the wind doesn't. */
  courseDeg: number;
  aircraft: Pick<AircraftFacts, 'aircraftClass' | 'type'>;
  isDeparture: boolean;
  /** The SIDs, or the approaches. */
  procedures: readonly Procedure[];
}

/** With full tanks an aircraft needs so much more runway than at the end of its flight. */
const TAKE_OFF_SHARE = 1.15;

/** With more wind from the side a pilot takes another runway, be it short or without procedures. */
const MOST_CROSSWIND_KT: Record<AircraftClass, number> = { prop: 15, turboprop: 25, jet: 30 };

/** A runway shorter than this share of the longest one is used only for the wind, if at all. */
const SHARE_WITHOUT_WIND = 0.8;

/** Where none is long enough, the longest one is used, or one that is hardly shorter. */
const SHARE_WHERE_SHORT = 0.95;

/** The runway that a pilot would expect: long enough, into the wind and with procedures. */
export function pickRunway(
  ends: readonly RunwayEnd[],
  { wind, courseDeg, aircraft, isDeparture, procedures }: RunwayWishes,
): RunwayEnd | null {
  const windDeg = steadyWindDeg(wind);
  const usable = usableRunways(ends, aircraft, isDeparture);
  const mostKt = MOST_CROSSWIND_KT[aircraft.aircraftClass];
  const suitable =
    windDeg === null
      ? longRunways(usable, SHARE_WITHOUT_WIND)
      : runwaysForWind(ifAny(usable, (end) => crosswindKt(end, wind) <= mostKt));
  const equipped = ifAny(
    suitable,
    (end) => ownProcedures(procedures, end.name).length > 0 && isWindAcceptable(end, wind),
  );
  return runwayTowards(equipped, windDeg ?? courseDeg);
}

/** Those that are firm and long enough for an aircraft, or the best that there are. */
function usableRunways(
  ends: readonly RunwayEnd[],
  { aircraftClass, type }: RunwayWishes['aircraft'],
  isDeparture: boolean,
): readonly RunwayEnd[] {
  const firm = aircraftClass === 'prop' ? ends : ifAny(ends, ({ isSoft }) => !isSoft);
  const share = isDeparture ? TAKE_OFF_SHARE : 1;
  const long = firm.filter(
    ({ lengthNm, elevationFt }) =>
      nmToMetres(lengthNm) >= share * neededRunwayM(aircraftClass, type, elevationFt ?? 0),
  );
  return long.length > 0 ? long : longRunways(firm, SHARE_WHERE_SHORT);
}

/** The runway that the wind favours over the chosen one. */
export function findBetterRunway(
  ends: readonly RunwayEnd[],
  chosenName: string | undefined,
  wishes: Omit<RunwayWishes, 'courseDeg'>,
): RunwayEnd | null {
  const windDeg = steadyWindDeg(wishes.wind);
  if (windDeg === null) return null;
  const favoured = pickRunway(ends, { ...wishes, courseDeg: windDeg });
  const chosen = ends.find(({ name }) => name === chosenName);
  return favoured && chosen && !isMoreInto(windDeg, favoured, chosen) ? null : favoured;
}

/** Those that fulfil a wish, or all where none does. */
function ifAny(
  ends: readonly RunwayEnd[],
  fulfils: (end: RunwayEnd) => boolean,
): readonly RunwayEnd[] {
  const found = ends.filter(fulfils);
  return found.length > 0 ? found : ends;
}
