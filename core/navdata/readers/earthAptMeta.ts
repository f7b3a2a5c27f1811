/*
 * Reads one row per airport into a map keyed by the upper-case ICAO code. Each row is split into
 * fields, converted with fallbacks for numbers that may be missing, and checked against the rules;
 * a row that fails gives a message in place of a record.
 */
import type { AptMetaRecord } from '@common/nav/airportMeta';
import { z } from 'zod';
import type { NavParseResult } from './parseResult';
import { readVersionedRows } from './rows';
import {
  altitudeFt,
  checked,
  latitude,
  longitude,
  nonNegative,
  realNumber,
  wholeNumber,
} from './values';

/**
 * Used when the field is 0 or unreadable. A value of -1 is not replaced but raised to 0.
 */
const DEFAULT_TRANSITION_ALTITUDE_FT = 18_000;

const aptMetaRules = z.object({
  icao: z.string().min(3).max(4),
  latitude,
  longitude,
  longestRunway: nonNegative,
  transitionAlt: altitudeFt,
});

/** Reads `earth_aptmeta.dat`. The last row of an airport holds. */
export function parseEarthAptMeta(text: string): NavParseResult<Map<string, AptMetaRecord>> {
  const { data, errors, stats } = readVersionedRows(text, { minFields: 10, readRow: readAptMeta });
  // A Map built from pairs lets later ones overwrite earlier ones, which makes the last row hold.
  const byIcao = new Map(data.map((record) => [record.icao, record]));
  // Counts airports, not rows: three rows of which two share a code give 2.
  return { data: byIcao, errors, stats: { ...stats, parsed: byIcao.size } };
}

function readAptMeta(fields: string[]): AptMetaRecord | string {
  const [icao = '', region = '', latitude, longitude, elevation] = fields;
  const [airportClass = '', longestRunway, ifrMark, transitionAlt, transitionLevel = ''] =
    fields.slice(5);
  return checked(aptMetaRules, {
    icao: icao.toUpperCase(),
    region,
    latitude: realNumber(latitude),
    longitude: realNumber(longitude),
    elevation: wholeNumber(elevation) || 0,
    airportClass: airportClass.toUpperCase() === 'P' ? 'P' : 'C',
    longestRunway: wholeNumber(longestRunway) || 0,
    ifrCapable: ifrMark === 'I',
    // Below zero stands for none.
    transitionAlt: Math.max(0, wholeNumber(transitionAlt) || DEFAULT_TRANSITION_ALTITUDE_FT),
    transitionLevel,
  });
}
