import { degToRad, EARTH_RADIUS_NM, radToDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { createNearestList } from './nearestList';
import { positionOf, type RouteGraph, type RouteNode } from './routeGraph';

/** Cells of one degree by their south-western corners; all bounds are included. */
interface CellRange {
  south: number;
  north: number;
  /** Either may lie beyond the date line. */
  west: number;
  east: number;
}

/** A node and its place on a sphere of radius 1, where distances cost no trigonometry. */
interface GridNode {
  node: RouteNode;
  x: number;
  y: number;
  z: number;
}

export interface Neighbour {
  node: RouteNode;
  distanceNm: number;
}

/** Sorts nodes into cells, so that a search around one of them looks at few others. */
export function createNodeGrid(graph: RouteGraph, nodes: Iterable<RouteNode>) {
  const cells = new Map<number, GridNode[]>();
  for (const node of nodes) {
    const position = positionOf(graph, node);
    const cell = cellOf(Math.floor(position.latitude), Math.floor(position.longitude));
    const others = cells.get(cell);
    if (others) others.push(toGridNode(node, position));
    else cells.set(cell, [toGridNode(node, position)]);
  }

  /** The nodes of these cells nearest to one, of those that are `minNm` to `maxNm` away. */
  return function findNearest(
    node: RouteNode,
    { south, north, west, east }: CellRange,
    { count, minNm, maxNm }: { count: number; minNm: number; maxNm: number },
  ): Neighbour[] {
    const { x, y, z } = toGridNode(node, positionOf(graph, node));
    const minimum = squaredChord(minNm);
    const maximum = squaredChord(maxNm);
    const nearest = createNearestList(count);
    for (let latitude = south; latitude <= north; latitude += 1) {
      for (let longitude = west; longitude <= east; longitude += 1) {
        for (const other of cells.get(cellOf(latitude, longitude)) ?? []) {
          const distance = (other.x - x) ** 2 + (other.y - y) ** 2 + (other.z - z) ** 2;
          if (distance >= minimum && distance <= maximum && other.node !== node) {
            nearest.offer(other.node, distance);
          }
        }
      }
    }
    return nearest.nodes.map((neighbour, index) => ({
      node: neighbour,
      distanceNm: nmOfSquaredChord(nearest.distances[index] ?? 0),
    }));
  };
}

const cellOf = (latitude: number, longitude: number): number =>
  latitude * 360 + ((longitude + 540) % 360);

function toGridNode(node: RouteNode, { latitude, longitude }: Position): GridNode {
  const phi = degToRad(latitude);
  const lambda = degToRad(longitude);
  return {
    node,
    x: Math.cos(phi) * Math.cos(lambda),
    y: Math.cos(phi) * Math.sin(lambda),
    z: Math.sin(phi),
  };
}

/** The straight way through a sphere of radius 1, squared: it grows with the way around it. */
const squaredChord = (nm: number): number => (2 * Math.sin(nm / EARTH_RADIUS_NM / 2)) ** 2;

const nmOfSquaredChord = (squared: number): number =>
  2 * Math.asin(Math.sqrt(squared) / 2) * EARTH_RADIUS_NM;

/** The cells that a circle touches. */
export function cellsWithin({ latitude, longitude }: Position, radiusNm: number): CellRange {
  const radius = radiusNm / EARTH_RADIUS_NM;
  const height = radToDeg(radius);
  const ratio = Math.sin(radius) / Math.cos(degToRad(latitude));
  const width = ratio < 1 ? radToDeg(Math.asin(ratio)) : 180;
  const west = Math.floor(longitude - width);
  return {
    south: Math.floor(latitude - height),
    north: Math.floor(latitude + height),
    west,
    east: Math.min(west + 359, Math.floor(longitude + width)),
  };
}
