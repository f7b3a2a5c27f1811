/*
 * Turns a typed route into points, telling them apart by the length of their names alone, and
 * takes an airport at either end out as departure or arrival. An airway is no point: it is held
 * until the next point, which carries it as `via`.
 */
import type { LoadedPlan, LoadedRoutePoint } from '@common/plan/sharedPlan';

const AIRWAY = /^([A-Z]\d+|[A-Z]{1,2}\d{1,3})$/;

/** The ends and points of a typed route; what it says nothing of is left out. */
export function parseRouteString(
  text: string,
): Partial<Pick<LoadedPlan, 'departure' | 'arrival' | 'route'>> {
  const points: LoadedRoutePoint[] = [];
  let via: string | undefined;
  for (const id of text.toUpperCase().split(/\s+/).filter(Boolean)) {
    if (AIRWAY.test(id)) {
      via = id;
      continue;
    }
    // The key is left out where no airway came before: "J80 DQO" gives `via: 'J80'`, "DQO" none.
    points.push({ id, type: pointType(id), ...(via && { via }) });
    via = undefined;
  }
  if (points.length === 0) return {};
  // A single point can't be both ends, so it stays in the route, even an airport.
  if (points.length === 1) return { route: points };

  const departure = airportAt(points[0]);
  const arrival = airportAt(points.at(-1));
  // An end that is no airport stays in the route; `undefined` makes `slice` run to the last point.
  return {
    departure,
    arrival,
    route: points.slice(departure ? 1 : 0, arrival ? -1 : undefined),
  };
}

function pointType({ length }: string): LoadedRoutePoint['type'] {
  if (length === 4) return 'airport';
  return length === 5 ? 'waypoint' : 'navaid';
}

const airportAt = (point: LoadedRoutePoint | undefined) =>
  point?.type === 'airport' ? { icao: point.id } : null;
