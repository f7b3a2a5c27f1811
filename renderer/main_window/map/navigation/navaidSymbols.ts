/*
 * Draws an SVG symbol for each kind of navaid and hands it to setNavSymbol under the id that
 * navaidFeatures gives its features. Small helpers return pieces of markup, DRAWINGS joins them
 * into one shape per kind, and navaidSvg adds the halo and the theme's colour. The shapes name no
 * colour themselves but take it from the group around them, so one drawing serves all themes.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { degToRad } from '@common/geo/greatCircle';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { NAVAID_KINDS, type NavaidKind, navaidColor } from './navaidKinds';
import { NAV_COLORS } from './navColors';
import { setNavSymbol } from './setNavSymbol';

/** What a symbol's shape is drawn on: a square with its centre at 0, 0 and north at the top. */
interface Drawing {
  /**
   * Width and height alike: 48 leaves 24 units on each side of the centre.
   */
  size: number;
  shape: string;
}

/**
 * The step has to divide 360. A step of 60 gives 0 to 300, six angles, without 360 as a second
 * north.
 */
const everyDegrees = (step: number, start = 0): number[] =>
  Array.from({ length: 360 / step }, (_, index) => start + index * step);

/** The point at a distance from the centre, clockwise from north. */
function at(degrees: number, radius: number): string {
  const angle = degToRad(degrees);
  // In SVG y grows downwards, hence the minus: at(0, 10) is "0.00,-10.00", straight up.
  return `${(radius * Math.sin(angle)).toFixed(2)},${(-radius * Math.cos(angle)).toFixed(2)}`;
}

const circle = (radius: number, width: number, more = '') =>
  `<circle r="${radius}" stroke-width="${width}" ${more}/>`;
/**
 * Takes its centre as the text that at() returns. It sets its own fill because the group around
 * the shapes has none.
 */
const dot = (radius: number, center = '0,0', more = '') => {
  const [x, y] = center.split(',');
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="currentColor" stroke="none" ${more}/>`;
};
const polygon = (points: string[], width: number) =>
  `<polygon points="${points.join(' ')}" stroke-width="${width}"/>`;
const line = (from: string, to: string, width: number) =>
  `<path d="M${from}L${to}" stroke-width="${width}"/>`;

const HEXAGON_RADIUS = 22;
const hexagon = (width: number) =>
  polygon(
    everyDegrees(60).map((angle) => at(angle, HEXAGON_RADIUS)),
    width,
  );
/**
 * The corners of a square lie its side / √2 from the centre, so a side of 24 puts them 16.97 away,
 * to the north, east, south and west.
 */
const diamond = (side: number, width: number) =>
  polygon(
    everyDegrees(90).map((angle) => at(angle, side / Math.SQRT2)),
    width,
  );

const ROSE_RADIUS = 15.4;
/**
 * The ticks start on the ring. At 0, 90, 180 and 270 the remainder is 0 and they are 6 long; the
 * other eight are 4 long.
 */
const compassRose =
  circle(ROSE_RADIUS, 1.5) +
  everyDegrees(30)
    .map((angle) => line(at(angle, ROSE_RADIUS), at(angle, ROSE_RADIUS + (angle % 90 ? 4 : 6)), 2))
    .join('');

/**
 * Later pieces are painted over earlier ones. The TACAN's corners lie at 16 for 0, 120 and 240
 * degrees and at 6.4 between them, which makes a star with three points.
 */
const DRAWINGS: Record<NavaidKind, Drawing> = {
  vor: { size: 48, shape: hexagon(2) + compassRose + dot(3) },
  vortac: {
    size: 48,
    shape:
      hexagon(2.5) +
      everyDegrees(120)
        .map((angle) => line('0,0', at(angle, HEXAGON_RADIUS), 2))
        .join('') +
      circle(13.2, 1.5) +
      dot(4),
  },
  'vor-dme': { size: 48, shape: hexagon(2) + diamond(13.2, 1.5) + dot(3) },
  ndb: {
    size: 40,
    shape:
      circle(16, 1.5, 'stroke-dasharray="4 3"') +
      dot(5) +
      everyDegrees(45)
        .map((angle) => dot(2, at(angle, 11)) + dot(2, at(angle, 17), 'opacity="0.6"'))
        .join(''),
  },
  dme: { size: 40, shape: diamond(24, 2) + circle(6, 1.5) + dot(2) },
  tacan: {
    size: 40,
    shape:
      polygon(
        everyDegrees(60).map((angle) => at(angle, angle % 120 ? 6.4 : 16)),
        2,
      ) + dot(4),
  },
};

export const navaidSymbolId = (kind: NavaidKind) => `navaid-${kind}`;

function navaidSvg(kind: NavaidKind, theme: BaseStyleKind): string {
  const { size, shape } = DRAWINGS[kind];
  // The halo is the symbol's own outline, widened by 1.2, filled with the halo colour and merged
  // beneath the symbol.
  return `
<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}"
  viewBox="${-size / 2} ${-size / 2} ${size} ${size}">
  <filter id="halo" x="-10%" y="-10%" width="120%" height="120%">
    <feMorphology in="SourceAlpha" operator="dilate" radius="1.2" result="wide"/>
    <feFlood flood-color="${NAV_COLORS[theme].halo}"/>
    <feComposite in2="wide" operator="in"/>
    <feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge>
  </filter>
  <g filter="url(#halo)" color="${navaidColor(kind, theme)}" stroke="currentColor" fill="none"
    stroke-linejoin="round">${shape}</g>
</svg>`;
}

/** Puts the symbols of all kinds on the map, in colours that stand out from its ground. */
export async function loadNavaidSymbols(map: MapLibreMap, theme: BaseStyleKind): Promise<void> {
  // Settles once all kinds are done; if one fails, the whole promise rejects.
  await Promise.all(
    NAVAID_KINDS.map((kind) =>
      setNavSymbol(map, navaidSymbolId(kind), navaidSvg(kind, theme), navaidColor(kind, theme)),
    ),
  );
}
