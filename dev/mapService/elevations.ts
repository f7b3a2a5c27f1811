import { groundOf } from './ground';
import { fillMask, SIZE } from './imagery';
import { encodePng } from './png';
import type { TileAddress, WorldTile } from './worldTiles';

/** In the terrarium encoding, this colour value is the sea's level. */
const SEA_LEVEL = 32_768;

/** Elevations as the colours of a PNG file. */
export function drawElevations(address: TileAddress, tile: WorldTile): Buffer {
  const land = fillMask(tile.land ?? []);
  const lakes = fillMask(tile.water ?? []);
  const { heightM, valleyM } = groundOf(address, SIZE);
  const rows = Buffer.alloc(SIZE * (SIZE * 3 + 1));
  for (let row = 0; row < SIZE; row += 1) {
    for (let column = 0; column < SIZE; column += 1) {
      const pixel = row * SIZE + column;
      const level = lakes[pixel] ? valleyM : heightM;
      const value = SEA_LEVEL + (land[pixel] ? level(column, row) : 0);
      const color = [value >> 8, value & 255, (value % 1) * 256];
      rows.set(color, row * (SIZE * 3 + 1) + 1 + column * 3);
    }
  }
  return encodePng(rows);
}
