import { metresToFeet } from '../geo/lengths';
import { STAND_CODES, type StandCode } from './airport';

/** The largest wingspan that a stand of each code takes. */
export const STAND_CODE_WINGSPAN_M: Record<StandCode, number> = {
  A: 15,
  B: 24,
  C: 36,
  D: 52,
  E: 65,
  F: 80,
};

/** The smallest code that holds the wingspan; none does above the limit of F. */
export const standCodeForWingspan = (wingspanM: number): StandCode | undefined =>
  STAND_CODES.find((code) => wingspanM <= STAND_CODE_WINGSPAN_M[code]);

export const standCodeSpanFeet = (code: StandCode): number =>
  metresToFeet(STAND_CODE_WINGSPAN_M[code]);

export const standCodeAtLeast = (code: StandCode | null | undefined, minimum: StandCode): boolean =>
  Boolean(code && code >= minimum);

export function smallerStandCode(
  a: StandCode | null | undefined,
  b: StandCode | null | undefined,
): StandCode | undefined {
  if (!a || !b) return undefined;
  return a < b ? a : b;
}

export function normalizeStandSize(text: string | undefined): StandCode | undefined {
  const letter = text?.trim().toUpperCase();
  return STAND_CODES.find((code) => code === letter);
}

/** For wide-body aircraft. */
export const isLargeStandCode = (code: StandCode | undefined): boolean =>
  code === 'E' || code === 'F';
