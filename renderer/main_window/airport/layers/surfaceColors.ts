/*
 * Gives each surface code a colour and builds style expressions that look it up by the 'surface'
 * property of a feature. Fills use the colours as they are, outlines a lightened version from the
 * same table.
 */
import { SurfaceType } from '@common/airports/aptCodes';
import { matchExpression } from './matchExpression';

/** X-Plane 12 has a code for each shade of asphalt and of concrete, from light to dark. */
const SHADES: [first: number, last: number, color: string][] = [
  [20, 23, '#6e6e6e'],
  [24, 26, '#5a5a5a'],
  [27, 30, '#474747'],
  [31, 34, '#363636'],
  [35, 38, '#252525'],
  [50, 52, '#acacac'],
  [53, 54, '#999999'],
  [55, 57, '#868686'],
];

/**
 * Both ends of a shade range count, so [20, 23] becomes four entries, 20 to 23, with one colour.
 */
const surfaceColors: Readonly<Record<number, string>> = {
  [SurfaceType.ASPHALT]: '#2a2a2a',
  [SurfaceType.CONCRETE]: '#a0a0a0',
  [SurfaceType.TURF_OR_GRASS]: '#3d6b35',
  [SurfaceType.DIRT]: '#8b6914',
  [SurfaceType.GRAVEL]: '#9e9e9e',
  [SurfaceType.DRY_LAKEBED]: '#c4a35a',
  [SurfaceType.WATER_RUNWAY]: '#1e5799',
  [SurfaceType.SNOW_OR_ICE]: '#e8e8e8',
  [SurfaceType.TRANSPARENT]: 'transparent',
  ...Object.fromEntries(
    SHADES.flatMap(([first, last, color]) =>
      Array.from({ length: last - first + 1 }, (_, index) => [first + index, color]),
    ),
  ),
};

const OUTLINE_LIGHTENING_PERCENT = 15;

export const buildSurfaceColorExpression = (fallback: string) =>
  bySurface((color) => color, fallback);

/**
 * Only the colours of the table are lightened; the fallback is used as given.
 */
export const buildSurfaceOutlineColorExpression = (fallback: string) =>
  bySurface(surfaceOutlineColor, fallback);

/**
 * Object keys come back as strings, but the style compares codes by type as well, hence the
 * conversion to numbers.
 */
const bySurface = (value: (color: string) => string, fallback: string) =>
  matchExpression(
    'surface',
    Object.entries(surfaceColors).map(([code, color]) => [Number(code), value(color)] as const),
    fallback,
  );

const surfaceOutlineColor = (color: string): string =>
  color === 'transparent' ? color : lightenHexColor(color, OUTLINE_LIGHTENING_PERCENT);

/** A colour of the form #rrggbb, each channel raised by this share of full white. */
function lightenHexColor(color: string, percent: number): string {
  // 15 percent give a lift of 38, so #2a2a2a becomes #505050. The cap at 255 turns #e8e8e8 into
  // #ffffff.
  const lift = Math.round(2.55 * percent);
  return color.replace(/[0-9a-f]{2}/gi, (channel) =>
    Math.min(255, Number.parseInt(channel, 16) + lift)
      .toString(16)
      .padStart(2, '0'),
  );
}
