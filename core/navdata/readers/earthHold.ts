/*
 * Reads one holding pattern per row. Fields are taken by position, some get a fallback when they
 * are 0 or unreadable, and the rules check the outcome, so that a row yields either a pattern or a
 * message.
 */
import { HOLD_FIX_TYPES, type HoldFixType, type HoldingPattern } from '@common/nav/hold';
import { z } from 'zod';
import type { NavParseResult } from './parseResult';
import { readVersionedRows } from './rows';
import { altitudeFt, checked, course, nonNegative, realNumber, wholeNumber } from './values';

/**
 * These rules run after the fallbacks, so they see a leg time of 1 where the row had 0. The turn
 * must be a capital L or R.
 */
const holdRules = z.object({
  fixId: z.string().min(1),
  fixType: z.literal(HOLD_FIX_TYPES),
  inboundCourse: course,
  legTime: nonNegative,
  legDistance: nonNegative,
  turnDirection: z.enum(['L', 'R']),
  minAlt: altitudeFt,
  maxAlt: altitudeFt,
  speedKts: nonNegative,
});

/** Reads `earth_hold.dat`. */
export function parseEarthHold(text: string): NavParseResult<HoldingPattern[]> {
  return readVersionedRows(text, { minFields: 10, readRow: readHold });
}

function readHold(fields: string[]): HoldingPattern | string {
  const [fixId = '', fixRegion = '', airport = '', fixType, inboundCourse] = fields;
  // Ten fields are enough for a row, so the eleventh, the speed, may be absent and then counts as
  // 0.
  const [legTime, legDistance, turnDirection, minAlt, maxAlt, speedKts = '0'] = fields.slice(5);
  return checked(holdRules, {
    fixId,
    fixRegion,
    airport,
    fixType: wholeNumber(fixType) as HoldFixType, // checked by the rules
    inboundCourse: realNumber(inboundCourse),
    legTime: realNumber(legTime) || 1,
    legDistance: realNumber(legDistance) || 0,
    turnDirection: turnDirection as 'L' | 'R',
    minAlt: wholeNumber(minAlt) || 0,
    maxAlt: wholeNumber(maxAlt) || 0,
    speedKts: wholeNumber(speedKts),
  });
}
