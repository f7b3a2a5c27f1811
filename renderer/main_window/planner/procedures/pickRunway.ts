import {
  isMoreInto,
  isWindAcceptable,
  longRunways,
  runwaysForWind,
  runwayTowards,
  steadyWindDeg,
} from '@app/weather/windFavouredRunway';
import { metresToNm } from '@common/geo/lengths';
import { filterProceduresByRunway, procedureRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { IWind } from 'metar-taf-parser';

interface RunwayWishes {
  /** In knots. */
  wind: IWind | undefined;
  /** The true course of the flight, which decides where the wind doesn't. */
  courseDeg: number;
  hasProcedures: (runway: string) => boolean;
  /** The length that the aircraft needs. */
  neededM?: number;
}

/** A runway shorter than this share of the longest one is used only for the wind, if at all. */
const SHARE_WITHOUT_WIND = 0.8;

/** The runway that a pilot would expect: into the wind, long enough and with procedures. */
export function pickRunway(
  ends: readonly RunwayEnd[],
  { wind, courseDeg, hasProcedures, neededM = 0 }: RunwayWishes,
): RunwayEnd | null {
  const windDeg = steadyWindDeg(wind);
  const long = windDeg === null ? longRunways(ends, SHARE_WITHOUT_WIND) : runwaysForWind(ends);
  const enough = long.filter(({ lengthNm }) => lengthNm >= metresToNm(neededM));
  const suitable = enough.length > 0 ? enough : longRunways(ends, SHARE_WITHOUT_WIND);
  const equipped = ifAny(suitable, (end) => hasProcedures(end.name) && isWindAcceptable(end, wind));
  return runwayTowards(equipped, windDeg ?? courseDeg);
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

/** Whether some procedure is for this runway, and not for all. */
export const hasOwnProcedures = (procedures: readonly Procedure[], runway: string): boolean =>
  filterProceduresByRunway(procedures, runway).some((one) => procedureRunway(one) !== null);
