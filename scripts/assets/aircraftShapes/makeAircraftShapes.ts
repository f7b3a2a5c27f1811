/*
 * Writes one square SVG file per aircraft type, named by the type's key. The figures of airplanes,
 * helicopters and others are merged into one map, and the folder is emptied before they are
 * written. Each drawing is centred and scaled by its longer side, with the differences in size
 * damped.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawAirplane } from './airplane';
import { AIRPLANES } from './airplanes';
import type { Figure, Point } from './figure';
import { HELICOPTERS } from './helicopters';
import { OTHERS } from './others';

/** Draws the silhouettes of aircraft types from their proportions. To be run after those changed. */
const FOLDER = 'renderer/main_window/public/aircraft-shapes';
const SIDE = 48;
const MARGIN = 4;
/** Sizes differ less than in life, so that a small aircraft can still be seen beside a large one. */
const LARGEST_M = 80;
const SIZE_CONTRAST = 0.15;

/**
 * Of two entries with the same key, the later one wins.
 */
const shapes = new Map([
  ...Object.entries(AIRPLANES).map(([type, airplane]) => [type, drawAirplane(airplane)] as const),
  ...Object.entries(HELICOPTERS),
  ...Object.entries(OTHERS),
]);

// Without this, files of types that have since been dropped would stay.
rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });
for (const [type, figures] of shapes) {
  writeFileSync(join(FOLDER, `${type}.svg`), toSvg(figures));
}

function toSvg(figures: Figure[]): string {
  const points = figures.flatMap((figure) => figure.points);
  // Points that steer curves count too, so a curved outline may end short of the margin.
  const [x, y] = [extent(points.map(([x]) => x)), extent(points.map(([, y]) => y))];
  const sizeM = Math.max(x.length, y.length);
  // At 80 m or more the share is 1 and the drawing spans 40 units; at 10 m it is 0.125 ** 0.15,
  // about 0.73, or 29 units.
  const share = Math.min(1, sizeM / LARGEST_M) ** SIZE_CONTRAST;
  const scale = ((SIDE - 2 * MARGIN) * share) / sizeM;
  const place = ([right, back]: Point) =>
    [right - x.middle, back - y.middle]
      .map((metres) => Number((SIDE / 2 + metres * scale).toFixed(2)))
      .join(' ');
  // A curved figure needs its points after the first in threes, as "C" takes two control points
  // and an end. A figure without points gives no path.
  const paths = figures.map(({ points: [start, ...rest], isCurved }) => {
    const line = rest.map(place).join(' ');
    return start ? `<path d="M${place(start)}${isCurved ? 'C' : 'L'}${line}Z"/>` : '';
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIDE} ${SIDE}">${paths.join('')}</svg>\n`;
}

function extent(values: number[]): { middle: number; length: number } {
  const [least, most] = [Math.min(...values), Math.max(...values)];
  return { middle: (least + most) / 2, length: most - least };
}
