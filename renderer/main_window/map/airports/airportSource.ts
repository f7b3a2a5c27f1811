import type { AirportSummary } from '@common/airports/airport';
import { fromGeojsonVt } from '@maplibre/vt-pbf';
import { addProtocol, type Map as MapLibreMap } from 'maplibre-gl';
import type { MarkedAirports } from './airportProperties';
import { airportsInTile, TILE_EXTENT } from './airportsInTile';

/** The source, and the one layer in its tiles. */
export const AIRPORT_SOURCE = 'airports';
const PROTOCOL = 'airports';
const MAX_TILE_ZOOM = 18;
/** Up to here tiles hold thousands, and are kept: the map passes them on every longer way. */
const MAX_KEPT_ZOOM = 4;

let shown: { airports: readonly AirportSummary[]; marked: MarkedAirports } = {
  airports: [],
  marked: { favorites: new Set(), homeIcao: null },
};
const keptTiles = new Map<string, Uint8Array>();

// What the map is given is lost to the page.
addProtocol(PROTOCOL, async ({ url }) => ({
  data: (keptTiles.get(url) ?? makeTile(url)).slice().buffer,
}));

function makeTile(url: string): Uint8Array {
  const [z = 0, x = 0, y = 0] = url.split('/').slice(-3).map(Number);
  const features = airportsInTile(shown.airports, shown.marked, { z, x, y });
  const tile = fromGeojsonVt(
    { [AIRPORT_SOURCE]: { features } },
    { version: 2, extent: TILE_EXTENT },
  );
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
  const isNew = shown.airports !== airports || shown.marked !== marked;
  if (isNew) {
    shown = { airports, marked };
    keptTiles.clear();
  }
  if (!map.getSource(AIRPORT_SOURCE)) {
    const tiles = [`${PROTOCOL}://{z}/{x}/{y}`];
    map.addSource(AIRPORT_SOURCE, { type: 'vector', tiles, maxzoom: MAX_TILE_ZOOM });
  } else if (isNew) {
    refreshTiles(map);
  }
}

/**
 * Asks for all tiles again, after a picture that none was missing from: of those on their way, or
 * about to be drawn by changed layers, the map would keep what they were made from.
 */
function refreshTiles(map: MapLibreMap): void {
  const refresh = () => {
    if (!map.getSource(AIRPORT_SOURCE) || !map.isSourceLoaded(AIRPORT_SOURCE)) return;
    map.off('render', refresh);
    map.refreshTiles(AIRPORT_SOURCE);
  };
  map.on('render', refresh);
  map.triggerRepaint();
}
