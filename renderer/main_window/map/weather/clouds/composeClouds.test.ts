/*
 * Checks the joining of satellite pictures on painted tiles of one colour with a few odd pixels,
 * reading back only the opacity of the result. The last test needs no pictures: it covers which
 * satellites a tile asks, and the address of a European picture.
 */
import { expect, test } from 'vitest';
import { CLOUD_SATELLITES, eumetsatTileUrl, satellitesOver } from './cloudSatellites';
import { composeClouds, TILE_PX } from './composeClouds';

const [GOES_EAST, GOES_WEST, HIMAWARI, METEOSAT] = CLOUD_SATELLITES;
/** Right below GOES-West. */
const PACIFIC = { z: 6, x: 7, y: 31 };
const BLACK = 0;
const COLD = 0xff0000;
/** −70 °C: the darkest red, next to the greys of the coldest tops. */
const COLDEST_RED = 0x1a0000;

function pictureOf(satellite = GOES_WEST, color: number | null = BLACK) {
  if (!satellite) throw new Error('No such satellite');
  const pixels = new Uint8ClampedArray(TILE_PX * TILE_PX * 4);
  const paint = (x: number, y: number, rgb: number | null) =>
    pixels.set(
      rgb === null ? [0, 0, 0, 0] : [rgb >> 16, (rgb >> 8) & 255, rgb & 255, 255],
      (y * TILE_PX + x) * 4,
    );
  // The shift by 8 gives the row only because a tile is 256 pixels wide.
  for (let pixel = 0; pixel < TILE_PX * TILE_PX; pixel += 1)
    paint(pixel % TILE_PX, pixel >> 8, color);
  return { image: { satellite, pixels }, paint };
}

const opacityAt = (clouds: Uint8ClampedArray, x: number, y: number) =>
  (clouds[(y * TILE_PX + x) * 4 + 3] ?? 0) / 255;

test('cold clouds are white, and mild ground is clear even in greys that the coldest tops share', () => {
  const { image, paint } = pictureOf();
  paint(100, 100, COLD);
  paint(101, 100, COLDEST_RED);
  paint(103, 100, 0x4c4c4c); // The top of a storm, within the colours of its cloud.
  paint(110, 100, 0x4c4c4c); // 28 °C
  paint(120, 100, 0xb4b4b4); // −12 °C: the edge of a cloud, not its coldest top.
  const clouds = composeClouds(PACIFIC, [image]);
  const [cold, colder, top, ground, edge] = [100, 101, 103, 110, 120].map((x) =>
    opacityAt(clouds, x, 100),
  );
  // Pixel 103 is within three pixels of the cold ones, so its grey is read as −73 °C; pixel 110 is
  // seven further on and keeps its warm reading.
  expect([cold, colder, top, ground]).toEqual([1, 1, 1, 0]);
  // About −12.3 °C gives smoothstep(20.3 / 43), near 0.46.
  expect(edge).toBeGreaterThan(0.3);
  expect(edge).toBeLessThan(0.6);
});

test('where the nearest satellite sees nothing, the next one fills in', () => {
  // 160° west: 23° from one, 59° from the other.
  const tile = { z: 6, x: 3, y: 31 };
  const near = pictureOf(GOES_WEST, BLACK);
  for (let y = 0; y < TILE_PX; y += 1) near.paint(50, y, null);
  const far = pictureOf(HIMAWARI, COLD);
  // The farther picture comes first in the list, so the result shows that distance decides and not
  // order.
  const clouds = composeClouds(tile, [far.image, near.image]);
  expect(opacityAt(clouds, 20, 10)).toBe(0);
  // Column 50 is some 57° from HIMAWARI, past the 55° where fading begins, so even full cloud
  // stays below 1.
  expect(opacityAt(clouds, 50, 10)).toBeCloseTo(0.8, 0);
  expect(composeClouds(tile, []).every((value) => value === 0)).toBe(true);
});

test.each([
  ['the ground', 0x010101, 0],
  ['a cold top', 0xf7f9a8, 1],
])('the European colours tell %s', (_case, color, opacity) => {
  const { image } = pictureOf(METEOSAT, color);
  expect(opacityAt(composeClouds({ z: 6, x: 32, y: 31 }, [image]), 5, 5)).toBe(opacity);
});

test('each tile asks the satellites that see it, for just its part of the earth', () => {
  // At zoom 0 the half width of 180° raises the limit to 250°, more than any offset can be.
  expect(satellitesOver({ z: 0, x: 0, y: 0 })).toHaveLength(4);
  expect(satellitesOver({ z: 6, x: 3, y: 31 })).toEqual([GOES_WEST, HIMAWARI]);
  // The order is that of CLOUD_SATELLITES, not of distance: GOES_EAST is 44° away, METEOSAT 31°.
  expect(satellitesOver({ z: 6, x: 26, y: 20 })).toEqual([GOES_EAST, METEOSAT]);
  const query = new URL(eumetsatTileUrl('mtg_fd:ir105_hrfi', { z: 1, x: 1, y: 0 })).searchParams;
  expect(query.get('layers')).toBe('mtg_fd:ir105_hrfi');
  expect(query.get('bbox')).toBe('0,0,20037508.342789244,20037508.342789244');
});
