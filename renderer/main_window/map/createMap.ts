import type { LonLat } from '@common/geo/position';
import { type ErrorEvent, Map as MapLibreMap, NavigationControl } from 'maplibre-gl';
import './mapWorker';
import { rememberBaseStyle } from './basemap/baseStyle';
import type { BaseStyleKind } from './basemap/baseStyleKind';
import { firstZoom, keepSmallestZoom } from './basemap/globeZoom';
import { plainGround } from './basemap/plainGround';
import { guardRemovedMap } from './guardRemovedMap';
import { followLayerSwitches } from './layers/followLayerSwitches';
import { maxCanvasSize } from './maxCanvasSize';
import type { ScaleBar } from './ScaleBar';

/** Elevation tiles are missing in many places; the ground is flat there. */
const SOURCES_WITH_GAPS = ['terrain-dem', 'terrain-hillshade-dem', 'terrain-contours'];

/** Of each source, out of view: two screens full. A tile of elevations takes a megabyte. */
const CACHED_TILES = 24;

const FIRST_CENTER: LonLat = [0, 30];

interface MapOptions {
  container: HTMLElement;
  theme: BaseStyleKind;
  maxPitch: number;
  scaleBar: ScaleBar;
}

/**
 * A map of the whole earth on plain ground. The base map comes when it can, so that the program's
 * own layers never wait for the network.
 */
export function createMap({ container, theme, maxPitch, scaleBar }: MapOptions): MapLibreMap {
  const style = plainGround(theme);
  const map = guardRemovedMap(
    new MapLibreMap({
      container,
      style,
      center: FIRST_CENTER,
      zoom: firstZoom(
        { width: container.clientWidth, height: container.clientHeight },
        FIRST_CENTER[1],
      ),
      maxPitch,
      // Who zooms wants no other direction, least of all while the map follows an aircraft.
      bearingSnap: 0,
      maxCanvasSize: maxCanvasSize(),
      // Labels that fade in keep the map drawing, without an end while other aircraft move.
      fadeDuration: 0,
      maxTileCacheZoomLevels: 10,
      maxTileCacheSize: CACHED_TILES,
      cancelPendingTileRequestsWhileZooming: false,
      refreshExpiredTiles: false,
    }),
  );
  rememberBaseStyle(map, style);
  keepSmallestZoom(map);
  map.addControl(scaleBar, 'bottom-left');
  map.addControl(new NavigationControl({ visualizePitch: true }), 'bottom-left');
  map.on('error', logMapError);
  map.once('remove', followLayerSwitches(map));
  return map;
}

type TileId = Record<'z' | 'x' | 'y', number>;

/** The map names the source and the tile of an error where there are any. */
type MapErrorEvent = ErrorEvent & { sourceId?: string; tile?: { tileID: { canonical: TileId } } };

const tileName = ({ z, x, y }: TileId) => JSON.stringify({ z, x, y });

function logMapError({ error, sourceId, tile }: MapErrorEvent): void {
  if (sourceId && SOURCES_WITH_GAPS.includes(sourceId)) return;
  const details = [
    sourceId && `source: ${sourceId}`,
    tile && `tile: ${tileName(tile.tileID.canonical)}`,
  ].filter(Boolean);
  const place = details.length > 0 ? ` [${details.join(', ')}]` : '';
  appAPI.log.error(`MapLibre error${place}`, error.message || error);
}
