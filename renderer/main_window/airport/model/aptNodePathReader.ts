import type { LonLat } from '@common/geo/position';
import type { NodePath, PathLineType } from './airportData';
import { AptRowCode } from './aptCodes';
import { readInteger, readNumber, splitRow } from './aptFields';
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
 * Reads the node rows that follow a pavement, a painted line or a boundary. Several rings may
 * follow one another: a pavement's outline, then its holes.
 */
export class AptNodePathReader {
  private linesConsumed = 0;

  constructor(
    private readonly rows: readonly string[],
    private currentIndex: number,
  ) {}

  getPaths(): NodePath[] {
    const firstIndex = this.currentIndex;
    const paths: NodePath[] = [];
    let path = new OpenPath();
    const close = () => {
      if (path.coordinates.length > 0) {
        paths.push({ coordinates: path.coordinates, lineTypes: path.lineTypes });
      }
      path = new OpenPath();
    };

    for (;;) {
      const row = this.rows[this.currentIndex];
      const node = row === undefined ? null : readNode(row);
      if (!node) {
        // A path that another row cuts off was never finished; one at the end of the text may be.
        if (row === undefined) close();
        break;
      }
      this.currentIndex++;
      path.add(node);
      if (node.ending === 'open') continue;
      if (node.ending === 'ring') path.returnToStart();
      close();
      if (node.ending === 'chain') break;
    }
    this.linesConsumed = this.currentIndex - firstIndex;
    return paths;
  }

  /** How many rows the last `getPaths` took. */
  getLinesConsumed(): number {
    return this.linesConsumed;
  }
}

class OpenPath implements NodePath {
  readonly coordinates: LonLat[] = [];
  readonly lineTypes: PathLineType[] = [];
  private first: PathNode | null = null;
  private previous: PathNode | null = null;

  add(node: PathNode): void {
    const { previous } = this;
    if (previous) this.appendStretch(previous, node);
    // A curve brings its own first point, with the codes of the node it leaves.
    else if (!node.control) this.append(node.position, node.lineType);
    this.first ??= node;
    this.previous = node;
  }

  /** Lays the stretch from the last node to the first. */
  returnToStart(): void {
    if (this.first) this.add(this.first);
  }

  private appendStretch(from: PathNode, to: PathNode): void {
    const [start, ...between] = curvePoints(from, to).slice(0, -1);
    const last = this.coordinates.at(-1);
    if (start && !(last && isSamePosition(start, last))) this.append(start, from.lineType);
    for (const point of between) this.append(point, from.lineType);
    this.append(to.position, to.lineType);
  }

  private append(position: LonLat, lineType: PathLineType): void {
    this.coordinates.push(position);
    this.lineTypes.push(lineType);
  }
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
    control: kind.curved ? readPosition(fields, 3) : null,
    lineType: readLineType(fields.slice(kind.curved ? 5 : 3)),
    ending: kind.ending,
  };
}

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
