import type { Position } from '@common/geo/position';

/** The text of a record from one column to another, counted from 1 as ARINC 424 does. */
export const columns = (record: string, first: number, last = first): string =>
  record.slice(first - 1, last);

const COORDINATES = /^([NS])(\d\d)(\d\d)(\d{4})([EW])(\d{3})(\d\d)(\d{4})$/;

/** Latitude and longitude, written as N47265800W122182600. */
export function parseArincPosition(record: string, column: number): Position | null {
  const match = COORDINATES.exec(columns(record, column, column + 18));
  if (!match) return null;
  const [, north, latDegrees, latMinutes, latSeconds, east, lonDegrees, lonMinutes, lonSeconds] =
    match;
  return {
    latitude: toDegrees(latDegrees, latMinutes, latSeconds) * (north === 'S' ? -1 : 1),
    longitude: toDegrees(lonDegrees, lonMinutes, lonSeconds) * (east === 'W' ? -1 : 1),
  };
}

const toDegrees = (degrees?: string, minutes?: string, hundredths?: string): number =>
  Number(degrees) + Number(minutes) / 60 + Number(hundredths) / 360_000;

/**
 * The columns of a procedure's leg, in the order in which the simulator's files have them. Names are
 * trimmed, and one field is always blank.
 */
const LEG_FIELDS = [
  '27-29 20 14-19-trimmed 21-25-trimmed 30-34-trimmed 35-36 37 38 40-43 44 45-47 48-49 50',
  '51-54-trimmed 55-56 79 80 57-62 63-66 67-70 71-74 75-78 83 85-89 90-94 95-99 118 100-102',
  '103-106 blank 107-111-trimmed 113-114 115 116 112 117 119 120',
].flatMap((fields) => fields.split(' ').map((field) => field.split('-')));

const PROCEDURE_KINDS: Record<string, string> = { D: 'SID', E: 'STAR', F: 'APPCH' };

/** Writes a procedure record as the simulator's own procedure files have it. */
export function faaCifpLineToXPlane(record: string): string {
  const fields = LEG_FIELDS.map(([first, last = first, trimmed]) => {
    if (first === 'blank') return '   ';
    const field = columns(record, Number(first), Number(last));
    return trimmed ? field.trim() : field;
  });
  return `${PROCEDURE_KINDS[columns(record, 13)]}:${fields.join()};`;
}
