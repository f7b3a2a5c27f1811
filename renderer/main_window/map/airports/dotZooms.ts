import type { AirportSummary } from '@common/airports/airport';
import { oncePerObject } from '@common/collections/oncePerObject';

/** Closer together, small dots run into one. */
const DOT_SPACING_PX = 5;
/** From here on there is room for all of them. */
const ALL_DOTS_ZOOM = 6;
/** The width of the whole world at zoom 0. */
const WORLD_PX = 512;

/**
 * The zoom from which each airport has a dot of its own; below it, the dot of an airport beside it
 * stands for both. Nine in ten dots are spared that way where the whole world shows.
 */
export const dotZooms = oncePerObject((airports: readonly AirportSummary[]): Uint8Array => {
  const takenByGroup = new Map<string, Set<number>>();
  return Uint8Array.from(airports, (airport) => {
    const group = filterGroup(airport);
    const taken = takenByGroup.get(group) ?? new Set();
    takenByGroup.set(group, taken);
    let zoom = ALL_DOTS_ZOOM;
    while (zoom > 0) {
      const place = placeAt(airport, zoom - 1);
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

/** One number for each place on the map, at all zooms together. */
function placeAt({ lon, lat }: AirportSummary, zoom: number): number {
  const side = (WORLD_PX * 2 ** zoom) / DOT_SPACING_PX;
  const column = Math.floor(side * (lon / 360 + 0.5));
  const row = Math.floor(
    side * (0.5 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / (2 * Math.PI)),
  );
  return (zoom * 2 ** 12 + column) * 2 ** 12 + row;
}
