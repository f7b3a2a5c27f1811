import type { NodePath, PathLineType } from '@common/airports/airportData';
import { AptRowCode } from '@common/airports/aptCodes';
import type { LonLat } from '@common/geo/position';
import { isOnEarth, readInteger, readNumber, splitRow } from './aptFields';
import { cubicBezierPoints, quadraticBezierPoints } from './bezier';

const FIRST_LIGHTING_CODE = 100;
const SAME_POSITION_DEGREES = 1e-9;

type NodeEnding = 'open' | 'ring' | 'chain';

const NODE_KINDS = new Map<number, { curved: boolean; ending: NodeEnding }>([
  [AptRowCode.LINE_SEGMENT, { curved: false, ending: 'open' }],
  [AptRowCode.LINE_CURVE, { curved: true, ending: 'open' }],
  [AptRowCode.RING_SEGMENT, { curved: false, ending: 'ring' }],
  [AptRowCode.RING_CURVE, { curved: true, ending: 'ring' }],
  [AptRowCode.END_SEGMENT, { curved: false, ending: 'chain' }],
  [AptRowCode.END_CURVE, { curved: true, ending: 'chain' }],
]);

interface PathNode {
  position: LonLat;
  /** Where the curve that leaves the node is drawn to; null for a corner. */
  control: LonLat | null;
  lineType: PathLineType;
  ending: NodeEnding;
}

/**
 * Reads the node rows from `start` on, which follow a pavement, a painted line or a boundary, and
 * says how many they are. Several rings may follow one another: a pavement's outline, then its holes.
 */
export function readNodePaths(
  rows: readonly string[],
  start: number,
): { paths: NodePath[]; rowCount: number } {
  const paths: NodePath[] = [];
  let nodes: PathNode[] = [];
  const close = () => {
    const path = layPath(nodes);
    if (path.coordinates.length > 0) paths.push(path);
    nodes = [];
  };

  let index = start;
  for (;;) {
    const row = rows[index];
    const node = row === undefined ? null : readNode(row);
    if (!node) {
      // A path that another row cuts off was never finished; one at the end of the text may be.
      if (row === undefined) close();
      break;
    }
    index++;
    // A row with half a place would tear the shape.
    if (isPlaced(node.position)) nodes.push(node);
    if (node.ending === 'open') continue;
    if (node.ending === 'ring') nodes.push(...nodes.slice(0, 1));
    close();
    if (node.ending === 'chain') break;
  }
  return { paths, rowCount: index - start };
}

function layPath(nodes: readonly PathNode[]): NodePath {
  const path: NodePath = { coordinates: [], lineTypes: [] };
  const append = (position: LonLat, lineType: PathLineType) => {
    path.coordinates.push(position);
    path.lineTypes.push(lineType);
  };
  let previous: PathNode | null = null;
  for (const node of nodes) {
    if (previous) {
      const { lineType } = previous;
      const [start, ...between] = curvePoints(previous, node).slice(0, -1);
      const last = path.coordinates.at(-1);
      if (start && !(last && isSamePosition(start, last))) append(start, lineType);
      for (const point of between) append(point, lineType);
    }
    // A curve brings its own first point, with the codes of the node it leaves.
    if (previous || !node.control) append(node.position, node.lineType);
    previous = node;
  }
  return path;
}

/**
 * The curve between two nodes, both included; nothing where the way is straight. A node's control
 * point shapes the curve that leaves it, and mirrored the one that arrives.
 */
function curvePoints(from: PathNode, to: PathNode): LonLat[] {
  if (isSamePosition(from.position, to.position)) return [];
  const arriving = to.control && mirror(to.control, to.position);
  if (from.control && arriving) {
    return cubicBezierPoints(from.position, from.control, arriving, to.position);
  }
  const control = from.control ?? arriving;
  return control ? quadraticBezierPoints(from.position, control, to.position) : [];
}

const mirror = (point: LonLat, centre: LonLat): LonLat => [
  2 * centre[0] - point[0],
  2 * centre[1] - point[1],
];

const isSamePosition = (a: LonLat, b: LonLat): boolean =>
  Math.abs(a[0] - b[0]) < SAME_POSITION_DEGREES && Math.abs(a[1] - b[1]) < SAME_POSITION_DEGREES;

function readNode(row: string): PathNode | null {
  const fields = splitRow(row);
  const kind = NODE_KINDS.get(readInteger(fields[0]));
  if (!kind) return null;
  return {
    position: readPosition(fields, 1),
    control: kind.curved ? readControl(fields) : null,
    lineType: readLineType(fields.slice(kind.curved ? 5 : 3)),
    ending: kind.ending,
  };
}

function readControl(fields: readonly string[]): LonLat | null {
  const control = readPosition(fields, 3);
  return isPlaced(control) ? control : null;
}

const isPlaced = ([longitude, latitude]: LonLat): boolean => isOnEarth({ latitude, longitude });

const readPosition = (fields: readonly string[], latitudeField: number): LonLat => [
  readNumber(fields[latitudeField + 1]),
  readNumber(fields[latitudeField]),
];

/** A painted line, then lights; a single code tells by its size which of them it is. */
function readLineType(codes: readonly string[]): PathLineType {
  if (codes.length === 0) return { lineType: 0, lightType: 0 };
  const first = readInteger(codes[0]);
  if (codes.length > 1) return { lineType: first, lightType: readInteger(codes[1]) };
  return first >= FIRST_LIGHTING_CODE
    ? { lineType: 0, lightType: first }
    : { lineType: first, lightType: 0 };
}
