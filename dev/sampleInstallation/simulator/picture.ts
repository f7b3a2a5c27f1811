/*
 * Rasterises filled outlines with smooth edges and packs the result as a PNG. For each pixel row,
 * coverageOfRow adds up the spans between the crossings on four sample lines; the share covered
 * then mixes the paint into the sky colour of that row. The rows are compressed together and
 * wrapped in chunks.
 */
import { crc32, deflateSync } from 'node:zlib';

export type Colour = readonly [red: number, green: number, blue: number];

/** A closed outline; coordinates run from −1 to 1 across the picture's height, right and up. */
export type Outline = readonly (readonly [right: number, up: number])[];

const WIDTH = 384;
const HEIGHT = 216;
const LINES_PER_ROW = 4;
const SKY_TOP: Colour = [24, 34, 52];
const SKY_BOTTOM: Colour = [52, 74, 104];

/** A PNG picture of the filled outlines before an evening sky. */
export function drawPicture(outlines: readonly Outline[], paint: Colour): Buffer {
  const rows = Array.from({ length: HEIGHT }, (_, y) => {
    const sky = mix(SKY_TOP, SKY_BOTTOM, y / HEIGHT);
    const pixels = Array.from(coverageOfRow(y, outlines), (share) => mix(sky, paint, share));
    return Buffer.from([NO_FILTER, ...pixels.flat()]);
  });
  // The buffer starts zeroed, so the last three bytes (compression, filter and interlace method)
  // stay 0.
  const header = Buffer.alloc(13);
  header.writeUInt32BE(WIDTH, 0);
  header.writeUInt32BE(HEIGHT, 4);
  header.set([8, TRUE_COLOUR], 8);
  return Buffer.concat([
    PNG_SIGNATURE,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** How much of each pixel of a row the outlines cover, from 0 to 1. */
function coverageOfRow(y: number, outlines: readonly Outline[]): Float32Array {
  const coverage = new Float32Array(WIDTH);
  for (let line = 0; line < LINES_PER_ROW; line += 1) {
    const up = 1 - (2 * (y + (line + 0.5) / LINES_PER_ROW)) / HEIGHT;
    for (const outline of outlines) {
      const crossings = crossingsAt(up, outline);
      // Sorted crossings come in pairs, into the outline and out of it again.
      for (let index = 0; index + 1 < crossings.length; index += 2) {
        addSpan(coverage, crossings[index] ?? 0, crossings[index + 1] ?? 0);
      }
    }
  }
  // Overlapping outlines, such as wing and fuselage, count twice, hence the upper limit.
  return coverage.map((lines) => Math.min(1, lines / LINES_PER_ROW));
}

/** Where a horizontal line meets the outline, in pixels from the left. */
function crossingsAt(up: number, outline: Outline): number[] {
  return outline
    .flatMap((start, index) => {
      const end = outline[(index + 1) % outline.length] ?? start;
      // Exactly one end must lie above the line. A corner shared by two edges is thus not counted
      // twice, and a level edge drops out before the division by its height of zero.
      if (start[1] > up === end[1] > up) return [];
      const right = start[0] + ((up - start[1]) / (end[1] - start[1])) * (end[0] - start[0]);
      return [(right * HEIGHT + WIDTH) / 2];
    })
    .sort((a, b) => a - b);
}

function addSpan(coverage: Float32Array, from: number, to: number): void {
  // A span from 10.25 to 12.5 adds 0.75, 1 and 0.5 to pixels 10, 11 and 12.
  for (let x = Math.floor(from); x < to; x += 1) {
    const covered = Math.min(to, x + 1) - Math.max(from, x);
    coverage[x] = (coverage[x] ?? 0) + covered;
  }
}

const mix = (a: Colour, b: Colour, share: number): Colour => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
  a[2] + (b[2] - a[2]) * share,
];

const PNG_SIGNATURE = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1');
const TRUE_COLOUR = 2;
const NO_FILTER = 0;

function chunk(type: string, content: Buffer): Buffer {
  // The checksum covers type and content, the length only the content.
  const body = Buffer.concat([Buffer.from(type, 'latin1'), content]);
  const [length, checksum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(content.length);
  checksum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, checksum]);
}
