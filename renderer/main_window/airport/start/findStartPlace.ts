/*
 * Looks up a runway end by name, or a stand or helipad by its position in the airport's list, and
 * answers null when there is none. Each result carries two indexes: one for the app's own lists
 * and one in X-Plane's numbering, which can differ.
 */
import type { AirportData } from '@common/airports/airportData';
import { normalizeRunwayDesignator } from '@common/nav/readRunwayEnds';
import { sameName } from '@common/text/sameName';
import { runwaysWithWater } from './runwaysWithWater';
import type { StartPlace } from './startPlace';
import { runwayXPlaneIndex, startLocationXPlaneIndexes } from './xplaneStartIndexes';

/** The places of an airport where a flight can start; null where it has no such place. */

/** Finds 09L as "9L" too. */
export function findRunwayEnd(airport: AirportData, name: string): StartPlace | null {
  // A name that can't be normalized is compared as it stands, on both sides.
  const wanted = normalizeRunwayDesignator(name) ?? name;
  for (const [runwayIndex, { ends, startRow }] of runwaysWithWater(airport).entries()) {
    const endIndex = ends.findIndex((end) =>
      sameName(normalizeRunwayDesignator(end.name) ?? end.name, wanted),
    );
    // No match gives -1, which reads undefined from the array and moves on to the next runway.
    const end = ends[endIndex];
    if (!end) continue;
    // Two indexes go to each runway: the second end of the second runway gets 1 * 2 + 1 = 3.
    // X-Plane's index uses the runway's startRow instead, so with startRow 2 that same end is
    // "2_1".
    return {
      name: end.name,
      latitude: end.latitude,
      longitude: end.longitude,
      index: runwayIndex * 2 + endIndex,
      xplaneIndex: runwayXPlaneIndex(startRow, endIndex),
    };
  }
  return null;
}

export function findStand({ startupLocations }: AirportData, index: number): StartPlace | null {
  const stand = startupLocations[index];
  // The rank of one stand depends on the names of the others, so the whole list is ranked first.
  const xplaneIndex = startLocationXPlaneIndexes(startupLocations)[index];
  if (!stand || xplaneIndex === undefined) return null;
  const { name, latitude, longitude, heading } = stand;
  return { name, latitude, longitude, heading, index, xplaneIndex };
}

export function findHelipad({ helipads }: AirportData, index: number): StartPlace | null {
  const helipad = helipads[index];
  if (!helipad) return null;
  const { name, latitude, longitude, heading, startRow } = helipad;
  return {
    name,
    latitude,
    longitude,
    heading,
    index,
    xplaneIndex: runwayXPlaneIndex(startRow),
  };
}
