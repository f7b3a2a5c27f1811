/*
 * Runs the terrain look-up on tiles that the tests make up, so no network is needed. The routes
 * run east on or just beside the equator, where a degree of longitude is about 60 NM, which makes
 * it easy to work out the tile under a sample. What is checked is the track, the highest ground of
 * each leg, and which legs are left incomplete when a tile fails.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import { expect, test } from 'vitest';
import { type LoadTile, sampleRouteTerrain } from './sampleRouteTerrain';

const east = (distanceNm: number) =>
  destinationPoint({ latitude: 0, longitude: 0 }, 90, distanceNm);
const flat = (metres: number) => ({ width: 1, height: 1, data: Float32Array.of(metres) });
const legs = [
  { start: east(0), end: east(50) },
  { start: east(50), end: east(100) },
];

test('the ground is sampled along the route, and beside it for the safe altitudes', async () => {
  // Tiles north of the equator are high, those to the south low; the route runs on its southern side.
  const southern = legs.map(({ start, end }) => ({
    start: { ...start, latitude: -0.01 },
    end: { ...end, latitude: -0.01 },
  }));
  // Rows count from the north: at the default zoom of 9, rows 0 to 255 of 512 are the high ones.
  const loadTile: LoadTile = async (zoom, _x, y) => flat(y < 2 ** zoom / 2 ? 1000 : 100);
  const seen: number[] = [];
  const { track, maxElevationPerLegFt, incompleteLegs } = await sampleRouteTerrain(
    southern,
    loadTile,
    { onProgress: (done) => seen.push(done) },
  );
  // 1000 m is 3280.84 ft and comes from the samples 5 NM to the left, across the equator; the
  // track itself stays on 100 m, or 328 ft.
  expect(maxElevationPerLegFt).toEqual([expect.closeTo(3280.84), expect.closeTo(3280.84)]);
  expect(new Set(track.map(({ elevationFt }) => Math.round(elevationFt)))).toEqual(new Set([328]));
  expect(incompleteLegs).toEqual([false, false]);
  expect(seen).toEqual(seen.map((_, index) => index));

  const distances = track.map(({ distanceNm }) => distanceNm);
  expect(distances.filter((distance) => Math.abs(distance - 50) < 0.01)).toHaveLength(1);
  expect(distances.at(-1)).toBeCloseTo(100, 1);
});

test('a long route has no more samples than a short one', async () => {
  const { track } = await sampleRouteTerrain(
    [{ start: east(0), end: east(3000) }],
    async () => flat(0),
    { maxSamples: 100, zoom: 3 },
  );
  // 3000 NM over 100 samples is one every 30 NM, and the end point comes on top.
  expect(track.length).toBeLessThanOrEqual(102);
});

test('a tile that failed leaves its legs incomplete, and one that is not there is the sea', async () => {
  const failures: string[] = [];
  const loadTile: LoadTile = async (zoom, x) => {
    // The western edge of the tile. At zoom 9 a tile is 0.703° wide, so the failing one at 1.406°
    // is reached by the second leg alone, which ends near 1.67°.
    const longitude = (x / 2 ** zoom) * 360 - 180;
    if (longitude < 0.5) throw new Error('tile 404');
    if (longitude < 1.1) return flat(500);
    throw new Error('tile 500');
  };
  const { track, maxElevationPerLegFt, incompleteLegs } = await sampleRouteTerrain(legs, loadTile, {
    onTileError: (_zoom, _x, _y, { message }) => failures.push(message),
  });
  expect(incompleteLegs).toEqual([false, true]);
  expect(maxElevationPerLegFt[0]).toBeCloseTo(1640, 0);
  expect(track[0]).toMatchObject({ elevationFt: 0 });
  expect(track[0]?.isUnknown).toBeUndefined();
  expect(track.at(-1)?.isUnknown).toBe(true);
  expect(new Set(failures)).toEqual(new Set(['tile 404', 'tile 500']));
});

test('a tile that never comes is given up', async () => {
  const { incompleteLegs } = await sampleRouteTerrain(legs, () => new Promise(() => undefined), {
    tileTimeoutMs: 5,
  });
  expect(incompleteLegs).toEqual([true, true]);
});
