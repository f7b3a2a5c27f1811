import { getDemSource } from '@app/map/basemap/demSource';
import { TERRAIN_MAX_ZOOM } from '@app/map/basemap/elevationTile';
import { metresToFeet } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import { MercatorCoordinate } from 'maplibre-gl';

const TILES_ACROSS = 2 ** TERRAIN_MAX_ZOOM;

/** How high the ground is at a place, from the tile that the map draws there. */
export async function readGroundElevationFt(
  { latitude, longitude }: Position,
  abort: AbortController,
): Promise<number> {
  const { x, y } = MercatorCoordinate.fromLngLat([longitude, latitude]);
  const [column, row] = [x * TILES_ACROSS, y * TILES_ACROSS];
  const { width, height, data } = await getDemSource().getDemTile(
    TERRAIN_MAX_ZOOM,
    Math.floor(column),
    Math.floor(row),
    abort,
  );
  const pixel = Math.floor((row % 1) * height) * width + Math.floor((column % 1) * width);
  return Math.round(metresToFeet(data[pixel] ?? 0));
}
