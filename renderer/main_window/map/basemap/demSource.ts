import contour from 'maplibre-contour';
import { addProtocol } from 'maplibre-gl';
import { TERRAIN_MAX_ZOOM, TERRAIN_TILE_URL } from './elevationTile';
import { startElevationWorker } from './elevationWorker';

let demSource: InstanceType<typeof contour.DemSource> | undefined;

/** The one source of elevations, whose tiles the map's layers and the route's profile share. */
export function getDemSource() {
  if (!demSource) {
    demSource = new contour.DemSource({
      url: TERRAIN_TILE_URL,
      encoding: 'terrarium',
      maxzoom: TERRAIN_MAX_ZOOM,
      worker: false,
    });
    // The library's own worker never lets go of a picture that it has read.
    demSource.manager = startElevationWorker();
    demSource.setupMaplibre({ addProtocol });
  }
  return demSource;
}
