import { degToRad, unitVector, type Vector } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { positionOf, type RouteGraph, type RouteNode } from './routeGraph';

/** A node and its place on a sphere of radius 1, where distances cost no trigonometry. */
export interface GridNode {
  node: RouteNode;
  place: Vector;
}

/** Sorts nodes into cells of one degree, so that a search around one of them looks at few others. */
export function createNodeGrid(graph: RouteGraph, nodes: Iterable<RouteNode>) {
  const cells = new Map<number, GridNode[]>();
  for (const node of nodes) {
    const position = positionOf(graph, node);
    const cell = cellOf(Math.floor(position.latitude), Math.floor(position.longitude));
    const others = cells.get(cell);
    const placed = { node, place: unitVector(position) };
    if (others) others.push(placed);
    else cells.set(cell, [placed]);
  }

  /** Visits the nodes up to so many degrees to each side of a place, and some just beyond. */
  return function visitAround(
    { latitude, longitude }: Position,
    reachDeg: number,
    visit: (node: GridNode) => void,
  ): void {
    const width = Math.ceil(reachDeg / Math.cos(degToRad(latitude)));
    if (width >= 180) {
      for (const nodesOfCell of cells.values()) nodesOfCell.forEach(visit);
      return;
    }
    const [south, west] = [Math.floor(latitude), Math.floor(longitude)];
    for (let row = south - reachDeg; row <= south + reachDeg; row += 1) {
      for (let column = west - width; column <= west + width; column += 1) {
        cells.get(cellOf(row, column))?.forEach(visit);
      }
    }
  };
}

const cellOf = (latitude: number, longitude: number): number =>
  latitude * 360 + ((longitude + 540) % 360);
