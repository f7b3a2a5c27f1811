/*
 * Reads the rows of runways, water runways and helipads from fields that are already split. A land
 * runway is put together from parts: parseRunwaySurface takes the shared fields, and
 * parseRunwayEnd gets the fields of one end, counted from 0. Results that lack startRow leave it
 * to the caller to add.
 */
import type {
  AirportHelipad,
  AirportRunway,
  AirportRunwayEnd,
  AirportWaterRunway,
  AirportWaterRunwayEnd,
} from '@common/airports/airportData';
import { runwayKey } from '@common/nav/runwayKey';
import {
  type Fields,
  isOnEarth,
  readFlag,
  readHeading,
  readInteger,
  readNumber,
  readPosition,
  readPositive,
} from './aptFields';

/**
 * Stands in where a row gives no usable width, on land and on water.
 */
const DEFAULT_RUNWAY_WIDTH_M = 30;
const DEFAULT_HELIPAD_SIZE_M = 1;

/** The runway without its ends, which are read one by one. */
export function parseRunwaySurface(fields: Fields): Omit<AirportRunway, 'ends' | 'startRow'> {
  // Hundreds of the shoulder code are its width in metres.
  const shoulder = readInteger(fields[3]);
  // A shoulder code of 1202 means surface 2 and a width of 12 m; a plain 2 has width 0, which
  // later selects the default width.
  return {
    width: readPositive(fields[1], DEFAULT_RUNWAY_WIDTH_M),
    surface_type: readInteger(fields[2]),
    shoulder_surface_type: shoulder >= 100 ? shoulder % 100 : shoulder,
    shoulder_width: shoulder >= 100 ? Math.floor(shoulder / 100) : 0,
    smoothness: readNumber(fields[4]),
    centerline_lights: readFlag(fields[5]),
    edge_lights: readFlag(fields[6]),
    auto_distance_remaining_signs: readFlag(fields[7]),
  };
}

/** The nine fields of one end. */
export function parseRunwayEnd(fields: Fields): AirportRunwayEnd | null {
  const end: AirportRunwayEnd = {
    // Some files write 9 for 09, here or in the taxi network.
    name: runwayKey(fields[0] ?? ''),
    ...readPosition(fields, 1),
    dthr_length: readPositive(fields[3], 0),
    overrun_length: readPositive(fields[4], 0),
    marking: readInteger(fields[5]),
    lighting: readInteger(fields[6]),
    tdz_lighting: readFlag(fields[7]),
    reil: readInteger(fields[8]),
  };
  // An end with too few fields shows up as NaN in one of these codes and is refused.
  const isComplete = ![end.marking, end.lighting, end.reil].some(Number.isNaN);
  return isComplete && isOnEarth(end) ? end : null;
}

export function parseWaterRunway(fields: Fields): Omit<AirportWaterRunway, 'startRow'> | null {
  // The second end takes fields 6 to 8, so nine are needed.
  if (fields.length < 9) return null;
  const ends: AirportWaterRunway['ends'] = [waterRunwayEnd(fields, 3), waterRunwayEnd(fields, 6)];
  // One end off the Earth discards the whole runway.
  if (!ends.every(isOnEarth)) return null;
  return {
    width: readPositive(fields[1], DEFAULT_RUNWAY_WIDTH_M),
    perimeter_buoys: readFlag(fields[2]),
    ends,
  };
}

/**
 * Three fields from start: the name, then the position.
 */
const waterRunwayEnd = (fields: Fields, start: number): AirportWaterRunwayEnd => ({
  name: fields[start] ?? '',
  ...readPosition(fields, start + 1),
});

export function parseHelipad(fields: Fields): Omit<AirportHelipad, 'startRow'> | null {
  const position = readPosition(fields, 2);
  // Only the position is required; a missing name becomes empty, and missing sizes fall back to
  // the default.
  if (!isOnEarth(position)) return null;
  return {
    name: fields[1] ?? '',
    ...position,
    heading: readHeading(fields[4]),
    length: readPositive(fields[5], DEFAULT_HELIPAD_SIZE_M),
    width: readPositive(fields[6], DEFAULT_HELIPAD_SIZE_M),
    surface_type: readInteger(fields[7]),
  };
}
