/*
 * Lists which addresses of outside map services are answered, and how: with a style, a vector
 * tile, a picture of the ground or its elevations. The patterns are written for host and path
 * without a leading slash, and their groups are the arguments of the function beside them. The
 * tile routes draw on one shared source of world tiles, so they agree on land and water.
 */
import { jsonAnswer, type ServiceAnswer, type ServiceRoute } from '../services/answers';
import { drawElevations } from './elevations';
import { drawImagery } from './imagery';
import { isStyleName, worldStyle } from './styles';
import { createWorldTiles, encodeVectorTile, type TileAddress } from './worldTiles';

type TileSource = ReturnType<typeof createWorldTiles>;

const TILES = 'https://tiles.openfreemap.org/planet/{z}/{x}/{y}.pbf';

/** Made when somebody first looks at the map: it takes a while. */
let world: TileSource | undefined;
const tileAt: TileSource = (address) => {
  world ??= createWorldTiles();
  return world(address);
};

/**
 * Finished pictures by zoom/x/y, kept while the process runs.
 */
const elevations = new Map<string, Buffer>();

/** The service has the sea along the coasts, but nothing further out. */
const COAST_ZOOM = 7;
const NO_TILE: ServiceAnswer = { status: 404, type: 'text/plain', content: 'Not found' };
/**
 * Looks at the tile of zoom 7 that holds this one: 10/530/350 lies 3 levels deeper, so 7/66/43
 * decides. Up to zoom 7 the tile itself does.
 */
function isOpenSea({ zoom, x, y }: TileAddress): boolean {
  const levels = Math.max(0, zoom - COAST_ZOOM);
  return !tileAt({ zoom: zoom - levels, x: x >> levels, y: y >> levels }).land;
}

export const mapRoutes: ServiceRoute[] = [
  [
    /^tiles\.openfreemap\.org\/styles\/(\w+)$/,
    (name = '') => (isStyleName(name) ? jsonAnswer(worldStyle(name, TILES)) : null),
  ],
  [
    /^tiles\.openfreemap\.org\/planet\/(\d+)\/(\d+)\/(\d+)\.pbf$/,
    (zoom, x, y) => ({
      type: 'application/x-protobuf',
      content: encodeVectorTile(tileAt({ zoom: Number(zoom), x: Number(x), y: Number(y) })),
    }),
  ],
  [
    /^server\.arcgisonline\.com\/.*\/World_Imagery\/.*\/(\d+)\/(\d+)\/(\d+)$/,
    (zoom, y, x) => {
      // This service names the row before the column.
      const address = { zoom: Number(zoom), x: Number(x), y: Number(y) };
      return { type: 'image/png', content: drawImagery(address, tileAt(address)) };
    },
  ],
  [
    /^tiles\.mapterhorn\.com\/(\d+)\/(\d+)\/(\d+)\.webp$/,
    (zoom, x, y) => {
      const address = { zoom: Number(zoom), x: Number(x), y: Number(y) };
      const name = `${zoom}/${x}/${y}`;
      // Comes first, so that open sea is neither drawn nor kept.
      if (isOpenSea(address)) return NO_TILE;
      // Each is asked for by the map and by the profile.
      const content = elevations.get(name) ?? drawElevations(address, tileAt(address));
      elevations.set(name, content);
      return { type: 'image/png', content };
    },
  ],
];
