import type { ChartScales } from './chartScales';

interface Place {
  distance: number;
}

type Scales = Pick<ChartScales, 'x' | 'y' | 'bottom'>;
type Point = readonly [x: number, y: number];

/** What a chart draws of a series, as SVG paths: empty when fewer than two rows have a value. */
export interface SeriesPaths {
  line: string;
  /** Down to the bottom of the plot. */
  area: string;
}

export function seriesPaths<Row extends Place>(
  rows: readonly Row[],
  read: (row: Row) => number | null,
  { x, y, bottom }: Scales,
): SeriesPaths {
  const points = rows.flatMap((row): Point[] => {
    const value = read(row);
    return isKnown(value) ? [[tenths(x(row.distance)), tenths(y(value))]] : [];
  });
  const first = points[0];
  const last = points.at(-1);
  if (!first || !last || points.length < 2) return { line: '', area: '' };
  const line = `M${points.map((point) => point.join()).join('L')}`;
  return { line, area: `${line}L${last[0]},${tenths(bottom)}L${first[0]},${tenths(bottom)}Z` };
}

/** The ground, with a gap wherever it is not known: a line across it would hide mountains. */
export function groundPaths(
  rows: readonly (Place & { groundHeight: number | null })[],
  scales: Scales,
): SeriesPaths {
  const paths: SeriesPaths = { line: '', area: '' };
  let start = 0;
  for (let end = 0; end <= rows.length; end++) {
    if (isKnown(rows[end]?.groundHeight ?? null)) continue;
    const known = seriesPaths(rows.slice(start, end), ({ groundHeight }) => groundHeight, scales);
    paths.line += known.line;
    paths.area += known.area;
    start = end + 1;
  }
  return paths;
}

/** A line that keeps each value up to the next row. It breaks where nothing is known. */
export function stepPath<Row extends Place>(
  rows: readonly Row[],
  read: (row: Row) => number | null,
  { x, y }: Scales,
): string {
  let path = '';
  let isDrawing = false;
  for (const row of rows) {
    const value = read(row);
    const across = tenths(x(row.distance));
    // The value before a gap holds up to where the gap begins.
    if (!isKnown(value)) path += isDrawing ? `H${across}` : '';
    else if (isDrawing) path += `H${across}V${tenths(y(value))}`;
    else path += `M${across},${tenths(y(value))}`;
    isDrawing = isKnown(value);
  }
  return path;
}

const isKnown = (value: number | null): value is number => value !== null && Number.isFinite(value);

const tenths = (value: number): number => Math.round(value * 10) / 10;
