import { SurfaceType } from './aptCodes';

/** X-Plane 12 has a code for every shade of asphalt and concrete, from light to dark. */
const SHADES = [
  { first: 20, last: 38, surface: SurfaceType.ASPHALT },
  { first: 50, last: 57, surface: SurfaceType.CONCRETE },
];

/** The code of the surface itself, whatever its shade. */
export const withoutShade = (code: number): number =>
  SHADES.find(({ first, last }) => code >= first && code <= last)?.surface ?? code;

type SurfaceName = 'asphalt' | 'concrete' | 'grass' | 'dirt' | 'gravel' | 'water' | 'snow';

const NAMES = new Map<number, SurfaceName>([
  [SurfaceType.ASPHALT, 'asphalt'],
  [SurfaceType.CONCRETE, 'concrete'],
  [SurfaceType.TURF_OR_GRASS, 'grass'],
  [SurfaceType.DIRT, 'dirt'],
  [SurfaceType.GRAVEL, 'gravel'],
  [SurfaceType.WATER_RUNWAY, 'water'],
  [SurfaceType.SNOW_OR_ICE, 'snow'],
]);

/** What runways of that surface are said to be of. */
export const surfaceName = (code: number) => NAMES.get(withoutShade(code));

const SOFT: readonly number[] = [
  SurfaceType.TURF_OR_GRASS,
  SurfaceType.DIRT,
  SurfaceType.GRAVEL,
  SurfaceType.DRY_LAKEBED,
  SurfaceType.SNOW_OR_ICE,
];

/** Whether airliners avoid it. See-through runways are not: sceneries draw their own above them. */
export const isSoft = (surface: number): boolean => SOFT.includes(surface);

/** Takes a code without its shade. */
export const isPaved = (surface: number): boolean =>
  surface === SurfaceType.ASPHALT || surface === SurfaceType.CONCRETE;
