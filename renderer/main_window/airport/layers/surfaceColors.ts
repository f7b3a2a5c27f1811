import { SurfaceType } from '@common/airports/aptCodes';
import { matchExpression } from './matchExpression';

/** Codes from 20 on are shades and wear of the named surfaces; they have no names of their own. */
export const surfaceColors: Readonly<Record<number, string>> = {
  [SurfaceType.ASPHALT]: '#2a2a2a',
  [SurfaceType.CONCRETE]: '#a0a0a0',
  [SurfaceType.TURF_OR_GRASS]: '#3d6b35',
  [SurfaceType.DIRT]: '#8b6914',
  [SurfaceType.GRAVEL]: '#9e9e9e',
  [SurfaceType.DRY_LAKEBED]: '#c4a35a',
  [SurfaceType.WATER_RUNWAY]: '#1e5799',
  [SurfaceType.SNOW_OR_ICE]: '#e8e8e8',
  [SurfaceType.TRANSPARENT]: 'transparent',
  20: '#252525',
  21: '#2f2f2f',
  22: '#3a3a3a',
  23: '#5e5e5e',
  24: '#707070',
  25: '#7a7a7a',
  26: '#3d6b35',
  27: '#4a7d40',
  28: '#5c8f4c',
  29: '#7a5c3a',
  30: '#8b6914',
  31: '#a8a8a8',
  32: '#8e8e8e',
  33: '#787878',
  34: '#c4a35a',
  35: '#b39550',
  36: '#d4d4d4',
  37: '#c0c0c0',
  38: '#b8d4e8',
  50: '#2a2a2a',
  51: '#6a6a6a',
  52: '#2a2a2a',
  53: '#333333',
  54: '#5a5a5a',
  55: '#4a4a4a',
  56: '#656565',
  57: '#2e2e2e',
};

const OUTLINE_LIGHTENING_PERCENT = 15;

export const buildSurfaceColorExpression = (fallback: string) =>
  bySurface((color) => color, fallback);

export const buildSurfaceOutlineColorExpression = (fallback: string) =>
  bySurface(surfaceOutlineColor, fallback);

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
  const lift = Math.round(2.55 * percent);
  return color.replace(/[0-9a-f]{2}/gi, (channel) =>
    Math.min(255, Number.parseInt(channel, 16) + lift)
      .toString(16)
      .padStart(2, '0'),
  );
}
