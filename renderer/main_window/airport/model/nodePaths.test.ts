/*
 * Tests how node rows become paths and how curves become straight stretches. Most cases write rows
 * in metres around 0° N 0° E through small helpers, read them with readNodePaths, and compare the
 * points in metres again. The last group calls the Bezier functions directly to pin down their
 * segment counts.
 */
import type { LonLat } from '@common/geo/position';
import { describe, expect, it } from 'vitest';
import { cubicBezierPoints, quadraticBezierPoints } from './bezier';
import { readNodePaths } from './nodePaths';

function read(...rows: string[]) {
  const { paths, rowCount: taken } = readNodePaths(rows, 0);
  return { paths, taken };
}

/**
 * One metre in degrees. Near the equator it serves for both axes, so distances can be taken with a
 * plain hypotenuse.
 */
const METRE = 1 / 111_320;
const metres = ([longitude, latitude]: LonLat) => [longitude / METRE, latitude / METRE];
/** A node row near 0° N 0° E, with its control point and codes. */
const row = (code: number, ...[x, y, ...rest]: number[]) => [code, at(y), at(x), ...rest].join(' ');
/**
 * Arguments come as x and y, but a row holds latitude first, so each pair is written swapped.
 */
const curve = (code: number, ...[x, y, controlX, controlY, ...rest]: number[]) =>
  [code, at(y), at(x), at(controlY), at(controlX), ...rest].join(' ');
/**
 * Twelve decimals keep the rounding far below the 1e-9 degrees within which two nodes count as one
 * place.
 */
const at = (value = 0) => (value * METRE).toFixed(12);

describe('node rows', () => {
  it('closes a ring of corners, and reads the rings that follow', () => {
    const square = [row(111, 0, 0), row(111, 9, 0), row(111, 9, 9), row(113, 0, 9)];
    const { paths, taken } = read(...square, ...square, row(111, 5, 5), '110 1 0.25 0 Next');
    expect(paths).toHaveLength(2);
    expect(paths[0]?.coordinates).toHaveLength(5);
    expect(paths[0]?.coordinates[4]).toEqual(paths[0]?.coordinates[0]);
    // The open third path is lost, the row that cut it off left for others.
    expect(taken).toBe(9);
  });

  it('leaves out a corner that has no longitude', () => {
    // The third row is dropped as a node but still counts as taken: three corners and the return
    // to the first make four points.
    const { paths, taken } = read(row(111, 0, 0), row(111, 9, 0), '111 0.5', row(113, 0, 9));
    expect(paths[0]?.coordinates).toHaveLength(4);
    expect(paths[0]?.coordinates.flat().every(Number.isFinite)).toBe(true);
    expect(taken).toBe(4);
  });

  it('keeps an open chain at the end of the text', () => {
    expect(read(row(111, 0, 0), row(111, 9, 0)).paths).toHaveLength(1);
    // A lone curved node lays no point, as it waits for a curve to bring its first one, so no path
    // comes of it.
    expect(read(curve(116, 0, 0, 5, 5)).paths).toEqual([]);
  });

  it.each([
    ['51', 51, 0],
    ['102', 0, 102],
    ['51 102', 51, 102],
    ['', 0, 0],
  ])('reads the codes "%s"', (codes, lineType, lightType) => {
    // The end node has no codes, so the last point differs from all before it; points within a
    // curve carry the codes of the node they leave.
    const { paths } = read(`111 0 0 ${codes}`, `112 0 1 0 2 ${codes}`, '115 0 3');
    const { lineTypes = [] } = paths[0] ?? {};
    // Makes sure that the loop below has something to check.
    expect(lineTypes.slice(0, -1)).toSatisfy((types: unknown[]) => types.length > 1);
    for (const type of lineTypes.slice(0, -1)) expect(type).toEqual({ lineType, lightType });
    expect(lineTypes.at(-1)).toEqual({ lineType: 0, lightType: 0 });
  });

  // The expected places are the curve midpoints. A quadratic over (0, 0), (100, 0), (100, 100)
  // gives x = 50 + 25 = 75 and y = 25; the second case mirrors (100, 200) to the same control
  // point.
  it.each([
    [
      'toward the control point that it leaves',
      curve(112, 0, 0, 100, 0),
      row(115, 100, 100),
      75,
      25,
    ],
    ['away from the one that it reaches', row(111, 0, 0), curve(116, 100, 100, 100, 200), 75, 25],
    ['between two curved nodes', curve(112, 0, 0, 0, 40), curve(116, 100, 0, 100, -40), 50, 30],
  ])('bends a stretch %s', (_, from, to, x, y) => {
    const [path] = read(from, to).paths;
    const distances = path?.coordinates.map((point) => {
      const [east = 0, north = 0] = metres(point);
      return Math.hypot(east - x, north - y);
    });
    // The points need not hit the midpoint exactly, but a straight stretch would pass at least 30
    // metres from it.
    expect(Math.min(...(distances ?? []))).toBeLessThan(5);
  });

  it('lays the closing stretch of a ring as the first node was written', () => {
    // A circle of four curved nodes: every stretch is the same arc.
    const [path] = read(
      curve(112, 100, 0, 100, 55),
      curve(112, 0, 100, -55, 100),
      curve(112, -100, 0, -100, -55),
      curve(114, 0, -100, 55, -100),
    ).paths;
    // Handles of 55 on a radius of 100 come close to a circle: the middle of an arc lies at about
    // 99.9.
    const radii = path?.coordinates.map((point) => Math.hypot(...metres(point))) ?? [];
    expect(Math.min(...radii)).toBeGreaterThan(99);
    expect(Math.max(...radii)).toBeLessThan(101);
    expect(path?.coordinates[0]).toEqual(path?.coordinates.at(-1));
  });

  it('goes straight between two nodes at one place', () => {
    // Without the check for equal places, the control point would draw a loop out and back.
    const [path] = read(row(111, 0, 0), curve(112, 0, 0, 50, 0), row(115, 0, 0)).paths;
    expect(path?.coordinates).toHaveLength(3);
  });
});

describe('flattened curves', () => {
  const point = (x: number, y: number): LonLat => [x * METRE, y * METRE];

  it('takes more segments the more a curve bends', () => {
    const straight = quadraticBezierPoints(point(0, 0), point(50, 0), point(100, 0));
    expect(straight).toEqual([point(0, 0), point(100, 0)]);
    // The bend is 2 × 19.99 = 39.98 metres; over 0.4 that is about 99.95, whose root rounds up to
    // 10 segments, so 11 points.
    expect(quadraticBezierPoints(point(0, 0), point(0, 19.99), point(0, 0))).toHaveLength(11);
    // The larger bend is 39.99 metres; three times that over 0.4 is about 300, whose root rounds
    // up to 18 segments.
    expect(
      cubicBezierPoints(point(0, 0), point(0, 0), point(0, 39.99), point(0, 79.98)),
    ).toHaveLength(19);
  });

  it('caps the segments of a huge or unreadable curve', () => {
    expect(quadraticBezierPoints([0, 0], [10, 10], [20, 0])).toHaveLength(129);
    // A bend that is not a number falls back to the limit of 128 segments, as the huge curve does.
    expect(quadraticBezierPoints([0, 0], [Number.NaN, 0], [1, 0])).toHaveLength(129);
  });
});
