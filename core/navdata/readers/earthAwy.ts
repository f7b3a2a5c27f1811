/*
 * Turns each row into one airway segment between two fixes. The row reader picks the fields by
 * position and converts them, and the rules then decide whether the segment is returned or a
 * message about it.
 */
import type { AirwayDirection, AirwaySegment } from '@common/nav/airway';
import { NavaidTypeCode } from '@common/nav/navaid';
import { z } from 'zod';
import type { NavParseResult } from './parseResult';
import { readHeaderedRows } from './rows';
import { checked, flightLevel, wholeNumber } from './values';

/**
 * Any other letter falls back to 0 in readSegment, so an unknown mark does not refuse the row.
 */
const DIRECTIONS = new Map<string, AirwayDirection>([
  ['F', 1],
  ['B', 2],
]);
const HIGH_CLASS = '2';

const navaidType = z.enum(NavaidTypeCode);
/**
 * Guards the numbers that have no fallback: an unknown navaid type or a bad flight level refuses
 * the whole segment.
 */
const segmentRules = z.object({
  fromNavaidType: navaidType,
  toNavaidType: navaidType,
  baseFl: flightLevel,
  topFl: flightLevel,
});

/** Reads `earth_awy.dat`. */
export function parseEarthAwy(text: string): NavParseResult<AirwaySegment[]> {
  return readHeaderedRows(text, { minFields: 11, readRow: readSegment });
}

function readSegment(fields: string[]): AirwaySegment | string {
  const [fromFix = '', fromRegion = '', fromType, toFix = '', toRegion = '', toType] = fields;
  const [direction = '', levelClass, baseFl, topFl, name = ''] = fields.slice(6);
  return checked(segmentRules, {
    name,
    fromFix,
    fromRegion,
    fromNavaidType: wholeNumber(fromType) as NavaidTypeCode, // checked by the rules
    toFix,
    toRegion,
    toNavaidType: wholeNumber(toType) as NavaidTypeCode,
    isHigh: levelClass === HIGH_CLASS,
    baseFl: wholeNumber(baseFl),
    topFl: wholeNumber(topFl),
    direction: DIRECTIONS.get(direction) ?? 0,
  });
}
