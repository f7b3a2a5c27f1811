import type { RouteNode } from './routeGraph';

/** What is told of each way that leaves a node. */
export type VisitEdge = (to: RouteNode, weight: number, airway: string | null) => void;

export interface RouteEdges {
  /** The nodes that ways leave, and those that were only joined, in the order in which they came. */
  readonly joined: ReadonlySet<RouteNode>;
  /** Makes a node part of the network, though ways may only lead there. */
  join(node: RouteNode): void;
  add(from: RouteNode, to: RouteNode, weight: number, airway: string | null): void;
  /** Goes through the ways that leave a node, in the order in which they were added. */
  visit(from: RouteNode, visitEdge: VisitEdge): void;
}

const NONE = -1;
const FIRST_CAPACITY = 1 << 12;

/**
 * The ways between the nodes of a graph. There are hundreds of thousands: they lie in plain arrays,
 * since records would take several times the memory, and the search twice the time.
 */
export function createRouteEdges(): RouteEdges {
  const joined = new Set<RouteNode>();
  const airways: (string | null)[] = [null];
  const airwayNumbers = new Map<string | null, number>([[null, 0]]);
  let arrays = emptyArrays();

  function numberOf(airway: string | null): number {
    const known = airwayNumbers.get(airway);
    if (known !== undefined) return known;
    airwayNumbers.set(airway, airways.length);
    return airways.push(airway) - 1;
  }

  return {
    joined,
    join: (node: RouteNode) => void joined.add(node),

    add(from: RouteNode, to: RouteNode, weight: number, airway: string | null): void {
      joined.add(from);
      if (from >= arrays.first.length) arrays = withRoomForNodes(arrays, from);
      if (arrays.count === arrays.to.length) arrays = withRoomForEdges(arrays);
      const edge = arrays.count++;
      arrays.to[edge] = to;
      arrays.weight[edge] = weight;
      arrays.airway[edge] = numberOf(airway);
      arrays.next[edge] = NONE;
      const last = arrays.last[from] ?? NONE;
      if (last === NONE) arrays.first[from] = edge;
      else arrays.next[last] = edge;
      arrays.last[from] = edge;
    },

    visit(from: RouteNode, visitEdge: VisitEdge): void {
      const { first, next, to, weight, airway } = arrays;
      for (let edge = first[from] ?? NONE; edge !== NONE; edge = next[edge] ?? NONE) {
        visitEdge(to[edge] ?? NONE, weight[edge] ?? 0, airways[airway[edge] ?? 0] ?? null);
      }
    },
  };
}

interface EdgeArrays {
  count: number;
  /** By node: the first and the last of its edges. */
  first: Int32Array;
  last: Int32Array;
  /** By edge: the next one of the same node, and what it is. */
  next: Int32Array;
  to: Int32Array;
  weight: Float64Array;
  airway: Uint32Array;
}

const emptyArrays = (): EdgeArrays => ({
  count: 0,
  first: new Int32Array(FIRST_CAPACITY).fill(NONE),
  last: new Int32Array(FIRST_CAPACITY).fill(NONE),
  next: new Int32Array(FIRST_CAPACITY),
  to: new Int32Array(FIRST_CAPACITY),
  weight: new Float64Array(FIRST_CAPACITY),
  airway: new Uint32Array(FIRST_CAPACITY),
});

function withRoomForNodes(arrays: EdgeArrays, node: RouteNode): EdgeArrays {
  const grown = (old: Int32Array) => {
    const larger = new Int32Array(2 * node + 1).fill(NONE);
    larger.set(old);
    return larger;
  };
  return { ...arrays, first: grown(arrays.first), last: grown(arrays.last) };
}

function withRoomForEdges(arrays: EdgeArrays): EdgeArrays {
  const length = 2 * arrays.to.length;
  const grown = <Numbers extends { set(old: Numbers): void }>(larger: Numbers, old: Numbers) => {
    larger.set(old);
    return larger;
  };
  return {
    ...arrays,
    next: grown(new Int32Array(length), arrays.next),
    to: grown(new Int32Array(length), arrays.to),
    weight: grown(new Float64Array(length), arrays.weight),
    airway: grown(new Uint32Array(length), arrays.airway),
  };
}
