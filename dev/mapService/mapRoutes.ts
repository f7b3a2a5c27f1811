import { jsonAnswer, type ServiceRoute } from '../services/answers';
import { drawImagery } from './imagery';
import { isStyleName, worldStyle } from './styles';
import { createWorldTiles, encodeVectorTile } from './worldTiles';

type TileSource = ReturnType<typeof createWorldTiles>;

const TILES = 'https://tiles.openfreemap.org/planet/{z}/{x}/{y}.pbf';

/** Made when somebody first looks at the map: it takes a while. */
let world: TileSource | undefined;
const tileAt: TileSource = (address) => {
  world ??= createWorldTiles();
  return world(address);
};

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
      const address = { zoom: Number(zoom), x: Number(x), y: Number(y) };
      return { type: 'image/png', content: drawImagery(address, tileAt(address)) };
    },
  ],
];
