import { rendererLogger } from '@app/logging/rendererLogger';
import type { ProcedureJoin } from '@common/plan/autoRoute';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { RouteEndpoint } from '@common/plan/routeResolution';

/** The airway that leads from one fix straight to another, one of these if it can be. */
export async function findAirwayBetween(
  from: FmsPlanWaypoint,
  to: FmsPlanWaypoint,
  likely: readonly string[],
): Promise<string | null> {
  /** An airway may also lead there by other fixes, and far round. */
  const isStraight = async (airway: string) => {
    const segments = await navAPI.getAirwaySegments(airway);
    return segments.some(
      ({ fromFix, toFix }) =>
        (fromFix === from.id && toFix === to.id) || (fromFix === to.id && toFix === from.id),
    );
  };
  try {
    for (const airway of likely) {
      if (await isStraight(airway)) return airway;
    }
    const found = await askRouter(from, to);
    return found && (await isStraight(found)) ? found : null;
  } catch (error) {
    rendererLogger.flight.warn(`Could not look up the airway from ${from.id} to ${to.id}`, error);
    return null;
  }
}

/** Only the router knows all airways of a fix. It looks for a route between two airports there. */
async function askRouter(from: FmsPlanWaypoint, to: FmsPlanWaypoint): Promise<string | null> {
  const answer = await flightPlanAPI.autoRoute({
    departure: asEnd(from),
    arrival: asEnd(to),
    routeText: '',
    cruiseAltitudeFt: from.altitude,
    routeFrom: null,
    routeTo: null,
    exits: [asJoin(from)],
    entries: [asJoin(to)],
    track: null,
    airways: 'cruise',
    directLegs: false,
    restrictedAirspace: 'cross',
  });
  const [start, airway, end, ...others] = answer?.routeText.split(' ') ?? [];
  const isOneLeg = start === from.id && end === to.id && others.length === 0;
  return isOneLeg && airway && airway !== 'DCT' ? airway : null;
}

const asEnd = ({ id, latitude, longitude }: FmsPlanWaypoint): RouteEndpoint => ({
  icao: id,
  name: '',
  latitude,
  longitude,
});

const asJoin = ({ id, latitude, longitude }: FmsPlanWaypoint): ProcedureJoin => ({
  id,
  latitude,
  longitude,
  procedure: '',
  transition: null,
});
