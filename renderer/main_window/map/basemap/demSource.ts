import { MAP_SERVICES } from '@common/settings/mapStyles';
import contour from 'maplibre-contour';
import { addProtocol } from 'maplibre-gl';

export const TERRAIN_TILE_URL = `${MAP_SERVICES.terrain}/{z}/{x}/{y}.webp`;
export const TERRAIN_MAX_ZOOM = 10;

let demSource: InstanceType<typeof contour.DemSource> | undefined;

/** The one source of elevations, whose tiles the map's layers and the route's profile share. */
export function getDemSource() {
  if (!demSource) {
    demSource = new contour.DemSource({
      url: TERRAIN_TILE_URL,
      encoding: 'terrarium',
      maxzoom: TERRAIN_MAX_ZOOM,
    });
    demSource.setupMaplibre({ addProtocol });
  }
  return demSource;
}
