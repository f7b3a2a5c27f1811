/*
 * Turns the separate fields of one row into a startup location, windsock, sign, tower, beacon or
 * frequency. Coordinates are read from index 1 on, and the functions share no state. Startup
 * locations, windsocks and signs come back as null when fields are missing or the position is not
 * on Earth; the other parsers return an object for whatever they are given. For a frequency, the
 * caller looks up the type by row code first and passes both to parseFrequency, which needs the
 * code again for the unit.
 */
import type {
  AirportBeacon,
  AirportFrequency,
  AirportSign,
  AirportStartupLocation,
  AirportTower,
  AirportWindsock,
} from '@common/airports/airportData';
import { AptRowCode, FrequencyType } from '@common/airports/aptCodes';
import { mhzOfTenKhzSteps } from '@common/nav/radioChannel';
import {
  type Fields,
  isOnEarth,
  readFlag,
  readHeading,
  readInteger,
  readNumber,
  readPosition,
  restFrom,
  textAfterFields,
} from './aptFields';

/** The row is needed too, for a name that keeps its blanks. */
export function parseStartupLocation(fields: Fields, row: string): AirportStartupLocation | null {
  const position = readPosition(fields, 1);
  if (fields.length < 6 || !isOnEarth(position)) return null;
  return {
    ...position,
    heading: readHeading(fields[3]),
    location_type: fields[4] ?? '',
    airplane_types: fields[5] ?? '',
    name: textAfterFields(row, 6),
  };
}

/**
 * These rows carry no location type or airplane types, so both get fixed values. The name starts
 * at field 4, which may be absent: four fields are enough, and an empty name becomes "Startup".
 */
export function parseStartupLocationLegacy(
  fields: Fields,
  row: string,
): AirportStartupLocation | null {
  const position = readPosition(fields, 1);
  if (fields.length < 4 || !isOnEarth(position)) return null;
  return {
    ...position,
    heading: readHeading(fields[3]),
    location_type: 'misc',
    airplane_types: 'ABCDEF',
    name: textAfterFields(row, 4) || 'Startup',
  };
}

export function parseWindsock(fields: Fields): AirportWindsock | null {
  const position = readPosition(fields, 1);
  if (fields.length < 4 || !isOnEarth(position)) return null;
  return { ...position, illuminated: readFlag(fields[3]), name: restFrom(fields, 4) };
}

export function parseSign(fields: Fields): AirportSign | null {
  const position = readPosition(fields, 1);
  // The text is at index 6, so a sign with fewer than seven fields has nothing to show.
  if (fields.length < 7 || !isOnEarth(position)) return null;
  // A heading outside 0 to 360 becomes 0, and so does NaN, because it fails both comparisons. 360
  // itself is kept.
  const heading = readNumber(fields[3]);
  return {
    ...position,
    heading: heading >= 0 && heading <= 360 ? heading : 0,
    size: readInteger(fields[5]),
    text: fields[6] ?? '',
  };
}

/**
 * A height that is not a number becomes 0.
 */
export const parseTower = (fields: Fields): AirportTower => ({
  ...readPosition(fields, 1),
  height: readNumber(fields[3]) || 0,
  name: restFrom(fields, 4),
});

export const parseBeacon = (fields: Fields): AirportBeacon => ({
  ...readPosition(fields, 1),
  type: readInteger(fields[3]),
  name: restFrom(fields, 4),
});

/**
 * Two row codes lead to each type, so the type alone doesn't tell the unit of the number; is833Row
 * has to be asked with the row code.
 */
const FREQUENCY_TYPES = new Map<number, FrequencyType>([
  [AptRowCode.FREQUENCY_AWOS, FrequencyType.AWOS],
  [AptRowCode.FREQUENCY_CTAF, FrequencyType.CTAF],
  [AptRowCode.FREQUENCY_DELIVERY, FrequencyType.DELIVERY],
  [AptRowCode.FREQUENCY_GROUND, FrequencyType.GROUND],
  [AptRowCode.FREQUENCY_TOWER, FrequencyType.TOWER],
  [AptRowCode.FREQUENCY_APPROACH, FrequencyType.APPROACH],
  [AptRowCode.FREQUENCY_DEPARTURE, FrequencyType.DEPARTURE],
  [AptRowCode.FREQUENCY_AWOS_833, FrequencyType.AWOS],
  [AptRowCode.FREQUENCY_CTAF_833, FrequencyType.CTAF],
  [AptRowCode.FREQUENCY_DELIVERY_833, FrequencyType.DELIVERY],
  [AptRowCode.FREQUENCY_GROUND_833, FrequencyType.GROUND],
  [AptRowCode.FREQUENCY_TOWER_833, FrequencyType.TOWER],
  [AptRowCode.FREQUENCY_APPROACH_833, FrequencyType.APPROACH],
  [AptRowCode.FREQUENCY_DEPARTURE_833, FrequencyType.DEPARTURE],
]);

/** Nothing for the code of any other row. */
export const getFrequencyType = (rowCode: number): FrequencyType | undefined =>
  FREQUENCY_TYPES.get(rowCode);

/** Rows from 1050 on count in kHz, for channels 8.33 kHz apart; the others in steps of 10 kHz. */
export const is833Row = (rowCode: number): boolean => rowCode >= AptRowCode.FREQUENCY_AWOS_833;

/**
 * In an 8.33 kHz row, 118305 becomes 118.305 MHz. The name is whatever follows from field 2 on.
 */
export const parseFrequency = (
  rowCode: number,
  type: FrequencyType,
  fields: Fields,
): AirportFrequency => ({
  type,
  frequency: is833Row(rowCode)
    ? readNumber(fields[1]) / 1000
    : mhzOfTenKhzSteps(readNumber(fields[1])),
  name: restFrom(fields, 2),
});
