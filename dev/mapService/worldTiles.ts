import { GeoJSONVT } from '@maplibre/geojson-vt';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import { readWorldLayers } from './worldLayers';

/** From here on, drawn maps enlarge what they have. Imagery goes on. */
export const MAX_TILE_ZOOM = 12;
const MAX_IMAGERY_ZOOM = 19;
/** Units along a tile's side. */
export const TILE_EXTENT = 4096;

/** Eight units are a pixel. What is finer than the tolerance can't be seen, but takes time to draw. */
const CUT = { maxZoom: MAX_IMAGERY_ZOOM, extent: TILE_EXTENT, buffer: 128, tolerance: 6 };

export interface TileAddress {
  zoom: number;
  x: number;
  y: number;
}

export type TileFeatures = NonNullable<ReturnType<GeoJSONVT['getTile']>>['features'];
/** What a tile shows, by the name of the layer. */
export type WorldTile = Record<string, TileFeatures>;

/** Cuts the world into tiles. */
export function createWorldTiles(): (address: TileAddress) => WorldTile {
  const layers = readWorldLayers().map(({ data, ...layer }) => ({
    ...layer,
    tiles: new GeoJSONVT(data, CUT),
  }));
  return ({ zoom, x, y }) => {
    const tile: WorldTile = {};
    for (const { name, minZoom, tiles } of layers) {
      const part = zoom >= minZoom ? tiles.getTile(zoom, x, y) : null;
      if (part) tile[name] = [...(tile[name] ?? []), ...part.features];
    }
    return tile;
  };
}

export function encodeVectorTile(tile: WorldTile): Uint8Array {
  const layers = Object.entries(tile).map(([name, features]) => [name, { features }]);
  return fromGeojsonVt(Object.fromEntries(layers), { version: 2, extent: TILE_EXTENT });
}
