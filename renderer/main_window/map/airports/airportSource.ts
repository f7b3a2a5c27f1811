import type { AirportSummary } from '@common/airports/airport';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import { addProtocol, type Map as MapLibreMap, VectorTileSource } from 'maplibre-gl';
import type { MarkedAirports } from './airportProperties';
import { airportsInTile, TILE_EXTENT } from './airportsInTile';

export const AIRPORT_SOURCE = 'airports';
const PROTOCOL = 'airports';
const MAX_TILE_ZOOM = 18;
/** Up to here tiles hold thousands, and are kept: the map passes them on every longer way. */
const MAX_KEPT_ZOOM = 4;

let shown: { airports: readonly AirportSummary[]; marked: MarkedAirports } = {
  airports: [],
  marked: { favorites: new Set(), homeIcao: null },
};
let version = 0;
const keptTiles = new Map<string, Uint8Array>();

// What the map is given is lost to the page.
addProtocol(PROTOCOL, async ({ url }) => ({
  data: (keptTiles.get(url) ?? makeTile(url)).slice().buffer,
}));

function makeTile(url: string): Uint8Array {
  const [z = 0, x = 0, y = 0] = url.split('/').slice(-3).map(Number);
  const features = airportsInTile(shown.airports, shown.marked, { z, x, y });
  const tile = fromGeojsonVt({ airports: { features } }, { version: 2, extent: TILE_EXTENT });
  if (z <= MAX_KEPT_ZOOM) keptTiles.set(url, tile.slice());
  return tile;
}

/**
 * Shows these airports. The map gets them tile by tile, as it comes to show them: of a list of all,
 * it would keep several copies, and every tile that it ever made from them.
 */
export function setAirports(
  map: MapLibreMap,
  airports: readonly AirportSummary[],
  marked: MarkedAirports,
): void {
  const source = map.getSource(AIRPORT_SOURCE);
  if (source && shown.airports === airports && shown.marked === marked) return;
  shown = { airports, marked };
  keptTiles.clear();
  version++;
  const tiles = [`${PROTOCOL}://${version}/{z}/{x}/{y}`];
  if (source instanceof VectorTileSource) source.setTiles(tiles);
  else map.addSource(AIRPORT_SOURCE, { type: 'vector', tiles, maxzoom: MAX_TILE_ZOOM });
}
