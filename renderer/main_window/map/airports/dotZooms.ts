import type { AirportSummary } from '@common/airports/airport';
import { oncePerObject } from '@common/collections/oncePerObject';
import { clamp } from '@common/math/clamp';

/** Closer together, small dots run into one. */
const DOT_SPACING_PX = 5;
/** From here on there is room for all of them. */
const ALL_DOTS_ZOOM = 4;
/** The width of the whole world at zoom 0. */
const WORLD_PX = 512;

/**
 * The zoom from which each airport has a dot of its own; below it, the dot of one beside it stands
 * for both. Of 37,000 dots the whole globe needs 16,000.
 */
export const dotZooms = oncePerObject((airports: readonly AirportSummary[]): Uint8Array => {
  const takenByGroup = new Map<string, Set<number>>();
  return Uint8Array.from(airports, (airport) => {
    const group = filterGroup(airport);
    const taken = takenByGroup.get(group) ?? new Set();
    takenByGroup.set(group, taken);
    const { x, y } = worldShare(airport);
    let zoom = ALL_DOTS_ZOOM;
    while (zoom > 0) {
      const place = placeAt(zoom - 1, x, y);
      if (taken.has(place)) break;
      taken.add(place);
      zoom--;
    }
    return zoom;
  });
});

/** A filter must not hide the airport that stands for others and leave those. */
const filterGroup = ({ type, surfaceType, country, hasProcedures }: AirportSummary) =>
  [type, surfaceType, country, hasProcedures].join();

const BOTTOM = 1 - Number.EPSILON;

/**
 * How far right and down on a map of the whole world, whose right edge is its left one. It ends before
 * the poles: what lies beyond stands at its edge.
 */
export const worldShare = ({ longitude, latitude }: AirportSummary) => ({
  x: (0.5 + longitude / 360) % 1,
  y: clamp(0.5 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / (2 * Math.PI), 0, BOTTOM),
});

/** One number for each place that a dot can have, at all zooms together. */
function placeAt(zoom: number, x: number, y: number): number {
  const places = (WORLD_PX * 2 ** zoom) / DOT_SPACING_PX;
  return (zoom * 2 ** 12 + Math.floor(x * places)) * 2 ** 12 + Math.floor(y * places);
}
