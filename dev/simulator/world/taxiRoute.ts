/*
 * Finds the shortest taxi path with Dijkstra's search over the airfield's taxi graph. The nodes
 * are placed on the earth once, and from then on those very objects serve as keys of the maps and
 * sets, so identity counts and not equal coordinates. Both given places are snapped to their
 * nearest node and put back around the route at the end.
 */
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { AirfieldDesign } from '../../sampleInstallation/airfields/design';
import { placeOnEarth } from '../../sampleInstallation/airfields/frame';
import { buildTaxiGraph } from '../../sampleInstallation/airfields/taxiGraph';

/** The shortest way on the taxiways between two places at an airfield, ends included. */
export function taxiRoute(airfield: AirfieldDesign, from: Position, to: Position): Position[] {
  const { nodes, edges } = buildTaxiGraph(airfield.taxiways, airfield.holdDistanceM);
  const places = nodes.map((node) => placeOnEarth(airfield, node));
  const nearest = (position: Position) =>
    places.toSorted((a, b) => greatCircleNm(a, position) - greatCircleNm(b, position))[0];
  const [start, end] = [nearest(from), nearest(to)];
  // Without nodes there is nothing to snap to, and the answer is a straight line.
  if (!start || !end) return [from, to];

  const routes = new Map([[start, { route: [start], lengthNm: 0 }]]);
  const open = new Set([start]);
  for (;;) {
    const [next] = [...open].sort(
      (a, b) => (routes.get(a)?.lengthNm ?? 0) - (routes.get(b)?.lengthNm ?? 0),
    );
    const known = next && routes.get(next);
    // The nearest open place is final, so the search may stop at the end; an exhausted search
    // gives the straight line too.
    if (!known || next === end) return [from, ...(known?.route ?? []), to];
    open.delete(next);
    for (const edge of edges) {
      const ends = [places[edge.from], places[edge.to]];
      // For an edge that does not touch next this picks an arbitrary end, which the includes test
      // below discards.
      const neighbour = ends[ends.indexOf(next) === 0 ? 1 : 0];
      if (!ends.includes(next) || !neighbour) continue;
      const lengthNm = known.lengthNm + greatCircleNm(next, neighbour);
      if (lengthNm >= (routes.get(neighbour)?.lengthNm ?? Number.POSITIVE_INFINITY)) continue;
      routes.set(neighbour, { route: [...known.route, neighbour], lengthNm });
      open.add(neighbour);
    }
  }
}
