/*
 * Draws the plan's symbols as SVG text and picks one for a waypoint's type. The keys of the table
 * of drawings are also the type of the symbol names, so a name without a drawing doesn't compile.
 */
import { degToRad } from '@common/geo/greatCircle';
import { WAYPOINT_TYPES } from '@common/plan/fmsPlan';

const HALO = '#1f2937';

/** An outline on 40 by 40 units, seen against its halo, and what is filled within it. */
function symbol(color: string, outline: string, filled = ''): string {
  // The outline is drawn twice, 5 units wide in the halo's colour and then 2.5 in its own, which
  // leaves 1.25 units of halo on either side. Reversed, the halo would cover the colour.
  return `
<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20" viewBox="0 0 40 40">
  <g fill="none" stroke="${HALO}" stroke-width="5" stroke-linejoin="round">${outline}</g>
  <g fill="none" stroke="${color}" stroke-width="2.5" stroke-linejoin="round">${outline}</g>
  <g fill="${color}">${filled}</g>
</svg>`;
}

/** The top of climb or of descent. */
const pill = (text: string, color: string) => `
<svg xmlns="http://www.w3.org/2000/svg" width="36" height="20">
  <rect x="1" y="1" width="34" height="18" rx="9" fill="#1e293b" stroke="${color}" stroke-width="1.5"/>
  <text x="18" y="14" text-anchor="middle" font-family="sans-serif" font-weight="bold" font-size="10"
    fill="${color}">${text}</text>
</svg>`;

/**
 * Six corners, 12 units from the centre at 20,20. As y grows downwards in SVG, -90 degrees is the
 * top corner, at about 20,8.
 */
const hexagon = [-90, -30, 30, 90, 150, 210]
  .map((angle) => degToRad(angle))
  .map((angle) => `${20 + 12 * Math.cos(angle)},${20 + 12 * Math.sin(angle)}`)
  .join(' ');

export const WAYPOINT_SYMBOLS = {
  'fp-fix': symbol('#e5e7eb', '<polygon points="20,8 31,30 9,30"/>'),
  'fp-rnav': symbol(
    '#e5e7eb',
    '<polygon points="20,6 23.5,16.5 34,20 23.5,23.5 20,34 16.5,23.5 6,20 16.5,16.5"/>',
  ),
  'fp-airport': symbol(
    '#f3f4f6',
    '<circle cx="20" cy="20" r="12"/>',
    '<rect x="9" y="17.5" width="22" height="5" rx="1" transform="rotate(-45 20 20)"/>',
  ),
  'fp-vor': symbol(
    '#60a5fa',
    `<polygon points="${hexagon}"/>`,
    '<circle cx="20" cy="20" r="2.5"/>',
  ),
  'fp-ndb': symbol(
    '#c084fc',
    '<circle cx="20" cy="20" r="11" stroke-dasharray="2.5 3"/><circle cx="20" cy="20" r="5"/>',
    '<circle cx="20" cy="20" r="1.8"/>',
  ),
  'fp-latlon': symbol('#9ca3af', '<circle cx="20" cy="20" r="6"/>'),
  'fp-tc': pill('T/C', '#22c55e'),
  'fp-td': pill('T/D', '#f59e0b'),
};

export type WaypointSymbol = keyof typeof WAYPOINT_SYMBOLS;

/**
 * Partial, as types without a symbol of their own fall through to the RNAV star or the plain
 * triangle.
 */
const SYMBOL_OF_TYPE: Partial<Record<number, WaypointSymbol>> = {
  [WAYPOINT_TYPES.airport]: 'fp-airport',
  [WAYPOINT_TYPES.ndb]: 'fp-ndb',
  [WAYPOINT_TYPES.vor]: 'fp-vor',
  [WAYPOINT_TYPES.latLon]: 'fp-latlon',
};

export const waypointSymbol = (type: number, isRnav = false): WaypointSymbol =>
  SYMBOL_OF_TYPE[type] ?? (isRnav ? 'fp-rnav' : 'fp-fix');
