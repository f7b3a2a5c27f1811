import { encodePng, fillMask, noise, SIZE } from './imagery';
import type { TileAddress, WorldTile } from './worldTiles';

const HIGHEST_M = 3200;
/** Ranges of mountains and their valleys: squares of the world, by the power of two. */
const DETAILS = [6, 7, 8, 9, 10, 11, 12];
/** In the terrarium encoding, this colour value is the sea's level. */
const SEA_LEVEL = 32_768;
/** The ground goes in steps of so many pixels, which takes a fraction of the time. */
const STEP = 4;

/** Elevations as the colours of a PNG file; null where there is no land. */
export function drawElevations({ zoom, x, y }: TileAddress, tile: WorldTile): Buffer | null {
  const land = fillMask(tile.land ?? []);
  if (!land.includes(1)) return null;
  const rows = Buffer.alloc(SIZE * (SIZE * 3 + 1));
  for (let row = 0; row < SIZE; row += STEP) {
    for (let column = 0; column < SIZE; column += STEP) {
      const worldX = (x + column / SIZE) / 2 ** zoom;
      const worldY = (y + row / SIZE) / 2 ** zoom;
      const ground = colorOf(heightM(worldX, worldY));
      for (let pixel = 0; pixel < STEP * STEP; pixel += 1) {
        const [down, right] = [row + Math.floor(pixel / STEP), column + (pixel % STEP)];
        const color = land[down * SIZE + right] ? ground : colorOf(0);
        rows.set(color, down * (SIZE * 3 + 1) + 1 + right * 3);
      }
    }
  }
  return encodePng(rows);
}

function colorOf(elevationM: number): number[] {
  const value = SEA_LEVEL + elevationM;
  return [Math.floor(value / 256), Math.floor(value) % 256, (value % 1) * 256];
}

/** Mostly low, with a few high ranges. */
function heightM(worldX: number, worldY: number): number {
  let height = 0;
  let weight = 0.5;
  for (const detail of DETAILS) {
    height += weight * noise(worldX * 2 ** detail, worldY * 2 ** detail);
    weight /= 2;
  }
  return HIGHEST_M * height ** 3;
}
