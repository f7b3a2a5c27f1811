import type { ProcedureJoin } from '@common/plan/autoRoute';
import type { AutoRouteInput } from './autoRouteInput';
import { createNearestList } from './nearestList';
import { createNodeFinder } from './nodeFinder';
import {
  addEdge,
  addNode,
  isWithin,
  nmBetween,
  positionOf,
  type RouteGraph,
  type RouteNode,
} from './routeGraph';

const CONNECTOR_RADIUS_NM = 80;
const FALLBACK_CONNECTORS = 5;
const CONNECTOR_FACTOR = 2;
/** A route does without the SIDs or STARs on offer where they lead farther off the way than this. */
export const PROCEDURE_WORTH_NM = 30;
/** The fix of a procedure and that of the airways may be placed a little differently. */
export const SAME_FIX_NM = 1;

/** The ends of a route in the graph, and the procedures by which it can leave the one for the other. */
export interface RouteEnds {
  start: RouteNode;
  end: RouteNode;
  exits: ReadonlyMap<RouteNode, ProcedureJoin>;
  entries: ReadonlyMap<RouteNode, ProcedureJoin>;
}

/** Adds a way between two nodes; the first lies nearer to the airport. */
type AddWay = (near: RouteNode, far: RouteNode, weight: number) => void;

/** Adds both ends of the route, and joins them to the airways through the procedures on offer. */
export function addProcedureJoins(
  graph: RouteGraph,
  { departure, arrival, from, to, exits, entries }: AutoRouteInput,
): RouteEnds {
  const network = [...graph.edges.joined];
  const findNode = createNodeFinder(graph, network);

  function joinAirport(
    airport: RouteNode,
    joins: readonly ProcedureJoin[],
    addWay: AddWay,
  ): Map<RouteNode, ProcedureJoin> {
    connectToNetwork(airport, addWay, joins.length > 0 ? PROCEDURE_WORTH_NM : 0);
    const joinNodes = new Map<RouteNode, ProcedureJoin>();
    for (const join of joins) {
      const node = addNode(graph, join.id, join);
      joinNodes.set(node, join);
      graph.procedureEnds.add(node);
      addWay(airport, node, join.lengthNm ?? nmBetween(graph, airport, node));
      const fix = findNode(join.id, join);
      if (fix === null || nmBetween(graph, node, fix) >= SAME_FIX_NM) {
        connectToNetwork(node, addWay);
      } else {
        graph.terminal.delete(fix);
        addWay(node, fix, 0);
      }
    }
    return joinNodes;
  }

  function connectToNetwork(node: RouteNode, addWay: AddWay, extraNm = 0): void {
    const position = positionOf(graph, node);
    const fixesWithin = (radiusNm: number) =>
      network.filter((other) => isWithin(radiusNm, position, positionOf(graph, other)));
    // Where a chosen SID ends or a STAR begins, the route names the fix.
    const isChosen = (node === start && from !== departure) || (node === end && to !== arrival);
    const named = isChosen ? fixesWithin(SAME_FIX_NM) : [];
    const around = named.length > 0 ? named : fixesWithin(CONNECTOR_RADIUS_NM);
    const connectors = around.length > 0 ? around : nearestOf(network, node, FALLBACK_CONNECTORS);
    for (const other of connectors) {
      addWay(node, other, extraNm + nmBetween(graph, node, other) * CONNECTOR_FACTOR);
    }
  }

  function nearestOf(others: readonly RouteNode[], node: RouteNode, count: number): RouteNode[] {
    const nearest = createNearestList(count);
    for (const other of others) nearest.offer(other, nmBetween(graph, node, other));
    return nearest.nodes;
  }

  const start = addNode(graph, '', from);
  const end = addNode(graph, '', to);
  return {
    start,
    end,
    exits: joinAirport(start, exits, (near, far, weight) =>
      addEdge(graph, near, { to: far, weight, airway: null }),
    ),
    entries: joinAirport(end, entries, (near, far, weight) =>
      addEdge(graph, far, { to: near, weight, airway: null }),
    ),
  };
}
