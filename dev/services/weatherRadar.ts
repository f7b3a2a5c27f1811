/*
 * Offers a list of recent radar frames and draws their tiles from the sample weather. The time in
 * a frame's path comes back with each tile request and decides which weather is drawn, so no frame
 * is stored.
 */
import { jsonAnswer, type ServiceRoute } from './answers';
import { drawWeather } from './weatherPictures';

export const RADAR_TILE_HOST = 'https://tilecache.rainviewer.com';
const FRAME_SECONDS = 600;
const FRAMES = 13;
/**
 * The tile route accepts only 512 in the address, so the two belong together.
 */
const TILE_PX = 512;

/** From which strength of the echo on the radar paints which colour. */
const ECHO_COLORS: readonly [dbz: number, color: number][] = [
  [8, 0x88ddee],
  [15, 0x6cd1eb],
  [20, 0x00a3e0],
  [25, 0x0077aa],
  [30, 0x005588],
  [35, 0xffee00],
  [40, 0xffaa00],
  [45, 0xff4400],
  [50, 0xc10000],
  [55, 0xffaaff],
];

const latestFrame = () => Math.floor(Date.now() / 1000 / FRAME_SECONDS) * FRAME_SECONDS;

export const weatherRadarRoutes: ServiceRoute[] = [
  [
    /^api\.rainviewer\.com\/public\/weather-maps\.json$/,
    () => {
      // Oldest first: frame 0 lies 12 × 600 = 7,200 seconds back and frame 12 is the latest.
      const times = Array.from(
        { length: FRAMES },
        (_, frame) => latestFrame() - (FRAMES - 1 - frame) * FRAME_SECONDS,
      );
      return jsonAnswer({
        version: '2.0',
        generated: latestFrame(),
        host: RADAR_TILE_HOST,
        radar: { past: times.map((time) => ({ time, path: `/v2/radar/${time}` })) },
      });
    },
  ],
  [
    /^tilecache\.rainviewer\.com\/v2\/radar\/(\d+)\/512\/(\d+)\/(\d+)\/(\d+)\/2\/1_1\.png$/,
    (time, zoom, x, y) => {
      const address = { zoom: Number(zoom), x: Number(x), y: Number(y) };
      const content = drawWeather(address, TILE_PX, Number(time) * 1000, ({ rainDbz }) => {
        // The last threshold reached counts, so the table has to ascend: 37 dBZ takes the colour
        // of 35. Below 8 the pixel stays transparent.
        const [, color] = ECHO_COLORS.findLast(([dbz]) => rainDbz >= dbz) ?? [];
        if (color === undefined) return [0, 0, 0, 0];
        return [color >> 16, (color >> 8) & 255, color & 255, 255];
      });
      return { type: 'image/png', content };
    },
  ],
];
