import { getDemSource } from '@app/map/basemap/demSource';
import { isMissingTile, TERRAIN_MAX_ZOOM } from '@app/map/basemap/elevationTile';
import { elevationFtAt, placeOnTile } from '@app/map/basemap/tilePlace';
import type { Position } from '@common/geo/position';
import { toError } from '@common/text/errors';

/** How high the ground is at a place, from the tile that the map draws there. */
export async function readGroundElevationFt(
  position: Position,
  abort: AbortController,
): Promise<number> {
  const place = placeOnTile(position, TERRAIN_MAX_ZOOM);
  try {
    const tile = await getDemSource().getDemTile(TERRAIN_MAX_ZOOM, place.x, place.y, abort);
    return Math.round(elevationFtAt(tile, place));
  } catch (error) {
    if (isMissingTile(toError(error))) return 0;
    throw error;
  }
}
