/*
 * Reads one waypoint per row, with latitude and longitude ahead of the name. A row whose
 * coordinates or id break the rules gives a message instead.
 */
import type { Waypoint } from '@common/nav/waypoint';
import { z } from 'zod';
import type { NavParseResult } from './parseResult';
import { readHeaderedRows } from './rows';
import { checked, latitude, longitude, realNumber } from './values';

const waypointRules = z.object({ id: z.string().min(1), latitude, longitude });

/** Reads `earth_fix.dat` and `user_fix.dat`. */
export function parseEarthFix(text: string): NavParseResult<Waypoint[]> {
  return readHeaderedRows(text, { minFields: 5, readRow: readWaypoint });
}

function readWaypoint(fields: string[]): Waypoint | string {
  // The words from the sixth field on form the description, joined by single spaces; it is empty
  // when there are only five fields.
  const [latitude, longitude, id = '', region = '', areaCode = ''] = fields;
  return checked(waypointRules, {
    id,
    latitude: realNumber(latitude),
    longitude: realNumber(longitude),
    region,
    areaCode,
    description: fields.slice(5).join(' '),
  });
}
