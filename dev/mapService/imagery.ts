import { crc32, deflateSync } from 'node:zlib';
import { TILE_EXTENT, type TileAddress, type TileFeatures, type WorldTile } from './worldTiles';

export const SIZE = 256;

type Color = [red: number, green: number, blue: number];

const SEA: Color = [11, 30, 54];
/** What grows at which latitude, north and south alike. */
const LAND: [latitude: number, color: Color][] = [
  [0, [38, 66, 34]],
  [14, [92, 88, 52]],
  [26, [150, 130, 92]],
  [38, [88, 92, 56]],
  [52, [58, 76, 46]],
  [64, [74, 82, 70]],
  [74, [196, 202, 206]],
  [90, [232, 236, 240]],
];

/** A picture of the ground as from far above, as a PNG file. */
export function drawImagery({ zoom, x, y }: TileAddress, tile: WorldTile): Buffer {
  const land = fillMask(tile.land ?? []);
  const lakes = fillMask(tile.water ?? []);
  const rows = Buffer.alloc(SIZE * (SIZE * 3 + 1));
  for (let row = 0; row < SIZE; row += 1) {
    const worldY = (y + (row + 0.5) / SIZE) / 2 ** zoom;
    const green = landColor(latitudeAt(worldY));
    for (let column = 0; column < SIZE; column += 1) {
      const worldX = (x + column / SIZE) / 2 ** zoom;
      const pixel = row * SIZE + column;
      const isLand = land[pixel] && !lakes[pixel];
      const light = isLand ? 0.82 + 0.36 * relief(worldX, worldY, zoom) : 1;
      const color = (isLand ? green : SEA).map((part) => Math.min(255, part * light));
      // Each row begins with a byte that says how it is written: as it is.
      rows.set(color, row * (SIZE * 3 + 1) + 1 + column * 3);
    }
  }
  return encodePng(rows);
}

function latitudeAt(worldY: number): number {
  return (Math.atan(Math.sinh(Math.PI * (1 - 2 * worldY))) * 180) / Math.PI;
}

function landColor(latitude: number): Color {
  const distance = Math.abs(latitude);
  const next = Math.max(
    1,
    LAND.findIndex(([to]) => to >= distance),
  );
  const [from, lower] = LAND[next - 1] ?? [0, SEA];
  const [to, upper] = LAND[next] ?? [90, SEA];
  const share = (distance - from) / (to - from);
  return lower.map((part, index) => part + ((upper[index] ?? part) - part) * share) as Color;
}

/** Hills and valleys that go on from one tile to the next, from 0 to 1. */
function relief(worldX: number, worldY: number, zoom: number): number {
  let height = 0;
  let weight = 0.5;
  for (let detail = Math.max(4, zoom - 3); detail <= zoom + 5; detail += 1) {
    height += weight * noise(worldX * 2 ** detail, worldY * 2 ** detail);
    weight /= 1.6;
  }
  return Math.min(1, height);
}

export function noise(x: number, y: number): number {
  const [column, row] = [Math.floor(x), Math.floor(y)];
  const ease = (part: number) => part * part * (3 - 2 * part);
  const [right, down] = [ease(x - column), ease(y - row)];
  const top = random(column, row) * (1 - right) + random(column + 1, row) * right;
  const bottom = random(column, row + 1) * (1 - right) + random(column + 1, row + 1) * right;
  return top * (1 - down) + bottom * down;
}

function random(column: number, row: number): number {
  const value = Math.sin(column * 127.1 + row * 311.7) * 43758.5453;
  return value - Math.floor(value);
}

/** Marks the pixels whose middle lies within the polygons. */
export function fillMask(features: TileFeatures): Uint8Array {
  const mask = new Uint8Array(SIZE * SIZE);
  const scale = SIZE / TILE_EXTENT;
  const rings = features.flatMap(({ type, geometry }) => (type === 3 ? geometry : []));
  for (let row = 0; row < SIZE; row += 1) {
    const height = (row + 0.5) / scale;
    const crossings: number[] = [];
    for (const ring of rings) {
      for (let index = 1; index < ring.length; index += 1) {
        const [x1 = 0, y1 = 0] = ring[index - 1] ?? [];
        const [x2 = 0, y2 = 0] = ring[index] ?? [];
        if (y1 > height === y2 > height) continue;
        crossings.push((x1 + ((height - y1) / (y2 - y1)) * (x2 - x1)) * scale);
      }
    }
    crossings.sort((one, other) => one - other);
    for (let index = 0; index + 1 < crossings.length; index += 2) {
      const [from = 0, to = 0] = crossings.slice(index, index + 2);
      const start = Math.max(0, Math.round(from));
      const end = Math.min(SIZE, Math.round(to));
      if (end > start) mask.fill(1, row * SIZE + start, row * SIZE + end);
    }
  }
  return mask;
}

export function encodePng(rows: Buffer): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(SIZE, 0);
  header.writeUInt32BE(SIZE, 4);
  header.set([8, 2], 8); // Eight bits for each of three colours.
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    pngChunk('IHDR', header),
    pngChunk('IDAT', deflateSync(rows)),
    pngChunk('IEND', Buffer.alloc(0)),
  ]);
}

function pngChunk(name: string, content: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(name, 'latin1'), content]);
  const chunk = Buffer.alloc(named.length + 8);
  chunk.writeUInt32BE(content.length, 0);
  chunk.set(named, 4);
  chunk.writeUInt32BE(crc32(named), named.length + 4);
  return chunk;
}
