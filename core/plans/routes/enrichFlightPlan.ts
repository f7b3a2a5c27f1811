/*
 * Compares the waypoints of a flight plan with the navigation data and counts how many are found
 * there. The type of a waypoint decides which table is asked, and the facts found are laid over a
 * copy of the waypoint. The counts and the comparison of cycles go into the resolution.
 */
import { decodeWaypointType } from '@common/nav/waypoint';
import type { EnrichedFlightPlan, EnrichedWaypoint } from '@common/plan/enrichedPlan';
import { type FmsPlan, type FmsPlanWaypoint, WAYPOINT_TYPES } from '@common/plan/fmsPlan';
import type { NavQueries } from '@core/navdata/cache/navQueries';

type FixQueries = Pick<NavQueries, 'getWaypointNearestById' | 'getNavaidNearestById'>;

type WaypointFacts = Omit<EnrichedWaypoint, keyof FmsPlanWaypoint>;

/**
 * Names occur more than once in the world, so a match must lie this near to the place in the plan.
 */
const SEARCH_RADIUS_NM = 100;

/** Adds what the navigation data know of each waypoint, and whether they are of the plan's cycle. */
export function enrichFlightPlan(
  { version, cycle, departure, arrival, waypoints }: FmsPlan,
  ourCycle: string | null,
  queries: FixQueries,
): EnrichedFlightPlan {
  const enriched = waypoints.map((waypoint) => ({ ...waypoint, ...factsOf(waypoint, queries) }));
  const found = enriched.filter((waypoint) => waypoint.found).length;
  // A cycle missing on either side counts as a match, as there is nothing to compare.
  return {
    version,
    cycle,
    departure,
    arrival,
    waypoints: enriched,
    resolution: {
      total: enriched.length,
      found,
      notFound: enriched.length - found,
      ourCycle,
      fmsCycle: cycle,
      cycleMatch: !cycle || !ourCycle || cycle === ourCycle,
    },
  };
}

function factsOf(
  { type, id, latitude, longitude }: FmsPlanWaypoint,
  queries: FixQueries,
): WaypointFacts {
  // Airports and coordinates count as found without a query, and an unknown type as not found.
  switch (type) {
    case WAYPOINT_TYPES.airport:
    case WAYPOINT_TYPES.latLon:
      return { found: true };
    case WAYPOINT_TYPES.ndb:
    case WAYPOINT_TYPES.vor: {
      const kind = type === WAYPOINT_TYPES.ndb ? 'NDB' : 'VOR';
      const navaid = queries.getNavaidNearestById(id, latitude, longitude, SEARCH_RADIUS_NM, kind);
      if (!navaid) return { found: false };
      const { name, type: navaidType, region, magneticVariation } = navaid;
      const facts = { found: true, name, navaidType, region };
      // VOR frequencies are stored in hundredths, so 11530 becomes 115.3. Those of NDBs are passed
      // on as they are.
      return type === WAYPOINT_TYPES.vor
        ? { ...facts, frequency: navaid.frequency / 100, magneticVariation }
        : { ...facts, frequency: navaid.frequency };
    }
    case WAYPOINT_TYPES.fix: {
      const fix = queries.getWaypointNearestById(id, latitude, longitude, SEARCH_RADIUS_NM);
      if (!fix) return { found: false };
      const rnav = decodeWaypointType(fix.description) === 'rnav';
      return { found: true, region: fix.region, rnav };
    }
    default:
      return { found: false };
  }
}
