import { unwrapLine } from '@common/geo/angles';
import { greatCircleNm, greatCirclePoints } from '@common/geo/greatCircle';
import { type LonLat, type Position, toLonLat } from '@common/geo/position';

/** Short enough for the map's straight lines to follow the great circle, also near the poles. */
const STRETCH_NM = 30;

/** The way from place to place along great circles, in one piece across the date line. */
export function routeLine(places: readonly Position[]): LonLat[] {
  const steps = places.flatMap((place, index) => {
    const previous = places[index - 1];
    return previous ? stretches(previous, place).slice(1) : [place];
  });
  return unwrapLine(steps.map(toLonLat));
}

/** Where the map's ground ends: lines that lead on would run along its edge. */
const MAP_EDGE_DEG = 85.05;

/** The map would draw such a place at its edge, hundreds of miles away. */
export const isBeyondMap = ({ latitude }: Pick<Position, 'latitude'>): boolean =>
  Math.abs(latitude) > MAP_EDGE_DEG;

/** The pieces of a line that the map can draw, and those over the poles. */
export function splitAtMapEdge(line: readonly LonLat[]): { onMap: LonLat[][]; beyond: LonLat[][] } {
  const split = { onMap: [] as LonLat[][], beyond: [] as LonLat[][] };
  let piece: LonLat[] = [];
  let isBeyond: boolean | null = null;
  for (const point of line) {
    const isPointBeyond = isBeyondMap({ latitude: point[1] });
    if (isPointBeyond !== isBeyond) {
      const last = piece.at(-1);
      if (isPointBeyond || !last) piece = last ? [last, point] : [point];
      else {
        piece.push(point);
        piece = [point];
      }
      split[isPointBeyond ? 'beyond' : 'onMap'].push(piece);
      isBeyond = isPointBeyond;
    } else piece.push(point);
  }
  return split;
}

/** The piece of a leg that holds its middle. */
export function middleOfLeg(a: Position, b: Position): [Position, Position] {
  const points = stretches(a, b);
  // An odd number of pieces has one in the middle.
  const pieces = points.length % 2 === 0 ? points : greatCirclePoints(a, b, points.length);
  const middle = pieces.length / 2;
  return [pieces[middle - 1] ?? a, pieces[middle] ?? b];
}

const stretches = (a: Position, b: Position): Position[] =>
  greatCirclePoints(a, b, Math.ceil(greatCircleNm(a, b) / STRETCH_NM));
