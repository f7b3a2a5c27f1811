import { SurfaceType } from './aptCodes';

/** X-Plane 12 has a code for every shade of asphalt and concrete, from light to dark. */
const SHADES = [
  { first: 20, last: 38, surface: SurfaceType.ASPHALT },
  { first: 50, last: 57, surface: SurfaceType.CONCRETE },
];

/** The code of the surface itself, whatever its shade. */
export const withoutShade = (code: number): number =>
  SHADES.find(({ first, last }) => code >= first && code <= last)?.surface ?? code;

/** Takes a code without its shade. */
export const isPaved = (surface: number): boolean =>
  surface === SurfaceType.ASPHALT || surface === SurfaceType.CONCRETE;
