/*
 * Builds a function that finds the position of a procedure's fix by trying lookups in turn until
 * one answers. Runway names go to the given runway ends alone and localizers to a query of their
 * own; the rest try beacons and terminal waypoints, in an order set by the section. Both of those
 * ask by region first and, when the airport's position is known, then take the nearest namesake
 * within the distance limit.
 */
import { type Position, toPosition } from '@common/geo/position';
import type { BeaconKind } from '@common/nav/navaid';
import { BEACON_SECTIONS, type FixSection } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { NavQueries } from './navQueries';

export type FixResolver = (
  fixId: string,
  region: string,
  type: FixSection,
  /** The one that a localizer serves. */
  runway?: string | null,
) => Position | null;

interface FixResolverOptions {
  icao: string;
  airport?: Position | null;
  /** How far from the airport a fix of another region may lie. */
  maxFallbackDistanceNm?: number;
  runwayEnds?: RunwayEnd[];
}

const RUNWAY_FIX = /^RW(\d\d[LCRSTW]?)$/;

/** Places the fixes of an airport's procedures. */
export function createCifpFixResolver(
  queries: NavQueries,
  { icao, airport, maxFallbackDistanceNm = 500, runwayEnds = [] }: FixResolverOptions,
): FixResolver {
  const runwayEndsByName = new Map(runwayEnds.map((end) => [end.name.toUpperCase(), end]));
  const near = airport ?? undefined;

  const findBeacon = (id: string, region: string, kind?: BeaconKind) =>
    queries.findNavaidByIdRegion(id, region, near, kind) ??
    (near &&
      queries.getNavaidNearestById(id, near.latitude, near.longitude, maxFallbackDistanceNm, kind));
  const findWaypoint = (id: string, region: string) =>
    queries.findTerminalWaypoint(id, region, icao) ??
    (near && queries.getTerminalWaypointNearestById(id, icao, near, maxFallbackDistanceNm));

  // `RW09` arrives as `09`; if no end has that name, `9` is tried.
  const findRunwayEnd = (name: string) =>
    runwayEndsByName.get(name) ?? runwayEndsByName.get(name.replace(/^0/, ''));

  function findFix(
    ...[id, region, type, runway]: Parameters<FixResolver>
  ): Position | null | undefined {
    // A runway name ends the search here: with no matching end the answer is null, not a namesake
    // elsewhere.
    const runwayEnd = RUNWAY_FIX.exec(id.toUpperCase())?.[1];
    if (runwayEnd) return findRunwayEnd(runwayEnd);
    if (type === 'I') return queries.findLocalizer(id, region, icao, runway);
    const kind = BEACON_SECTIONS[type];
    if (!kind) return findWaypoint(id, region) ?? findBeacon(id, region);
    // The airport's own NDB goes before a beacon of the same name.
    const own = type === 'N' ? queries.findTerminalNdb(id, region, icao) : null;
    return own ?? findBeacon(id, region, kind) ?? findWaypoint(id, region);
  }

  return (...fix) => toPosition(findFix(...fix));
}
