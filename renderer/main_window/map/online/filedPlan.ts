/*
 * Turns the loosely typed text of a filed plan into an OnlinePilotPlan, whichever network it came
 * from. Each field is trimmed or checked on its own, so one unreadable entry becomes null and the
 * others are kept; a missing route becomes an empty string.
 */
import type { OnlinePilotPlan } from '@app/stores/onlineRecords';

type FiledText = string | null | undefined;

/** A plan's fields as the pilot filed them. */
export interface FiledFields {
  flightRules: FiledText;
  aircraft: FiledText;
  departure: FiledText;
  arrival: FiledText;
  alternate: FiledText;
  altitude: FiledText;
  route: FiledText;
}

const FLIGHT_RULES: Record<string, OnlinePilotPlan['flightRules']> = {
  I: 'IFR',
  IFR: 'IFR',
  V: 'VFR',
  VFR: 'VFR',
};

export function readFiledPlan(filed: FiledFields): OnlinePilotPlan {
  return {
    flightRules: FLIGHT_RULES[upperCase(filed.flightRules)] ?? null,
    aircraft: filed.aircraft || null,
    departure: airportCode(filed.departure),
    arrival: airportCode(filed.arrival),
    alternate: airportCode(filed.alternate),
    cruiseAltitudeFt: parseFiledAltitude(filed.altitude),
    route: filed.route?.trim() ?? '',
  };
}

/**
 * The limit up to which a bare number is a level: 600 gives 60,000 ft, while 650 stays 650 ft.
 */
const HIGHEST_LEVEL = 600;

/**
 * Feet of a level such as FL350, A045, 350 or 35000; null for any other form, metric levels included.
 * Nobody cruises at 350 ft.
 */
export function parseFiledAltitude(filed: FiledText): number | null {
  // Without a match digits is undefined, so value is 0 and the answer null, the same as for a
  // filed 0.
  const [, unit, digits] = /^(FL|F|A)?(\d+)$/.exec(upperCase(filed)) ?? [];
  const value = Number(digits ?? 0);
  if (value === 0) return null;
  // With a prefix 2 or 3 digits are needed: FL35 is 3,500 ft, but FL3500 is null.
  if (unit) return digits?.length === 2 || digits?.length === 3 ? value * 100 : null;
  return value <= HIGHEST_LEVEL ? value * 100 : value;
}

function airportCode(filed: FiledText): string | null {
  const code = upperCase(filed);
  return /^[A-Z\d]{3,4}$/.test(code) ? code : null;
}

const upperCase = (text: FiledText) => text?.trim().toUpperCase() ?? '';
