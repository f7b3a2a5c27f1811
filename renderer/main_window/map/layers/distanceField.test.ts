import { expect, test } from 'vitest';
import { distanceField } from './distanceField';

test('each pixel tells how far the edge of the shape is', () => {
  // A column, half covered, then everything to its right.
  const size = 8;
  const data = Uint8ClampedArray.from({ length: size * size * 4 }, (_, i) => {
    const column = Math.floor(i / 4) % size;
    return column < 3 ? 0 : column === 3 ? 127.5 : 255;
  });
  const field = distanceField({ width: size, height: size, data });
  const row = Array.from({ length: size }, (_, column) => field.data[4 * column + 3] ?? 0);
  const pixel = 255 / 8;
  const edge = 255 * 0.75;
  for (const [column, value] of row.entries()) {
    expect(value).toBeCloseTo(Math.min(255, edge + (column - 3) * pixel), -1);
  }
});
