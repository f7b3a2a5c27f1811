/*
 * Draws a map tile of the weather as a PNG. Weather is sampled on a coarse grid, blended first
 * from north to south and then from west to east, and only then handed to the caller's paint
 * function. Colours therefore keep sharp edges, while the values beneath them change smoothly.
 */
import { latitudeAt } from '../mapService/ground';
import { encodePng } from '../mapService/png';
import type { TileAddress } from '../mapService/worldTiles';
import { type Weather, weatherAt } from './weatherField';

/** The weather is worked out for every so many pixels, and changes evenly between them. */
const stepAt = (zoom: number) => (zoom < 3 ? 4 : 8);

type Rgba = readonly [red: number, green: number, blue: number, alpha: number];

/** Paints the weather over a tile of so many pixels a side. */
export function drawWeather(
  { zoom, x, y }: TileAddress,
  size: number,
  timeMs: number,
  paint: (weather: Weather, longitude: number, latitude: number) => Rgba,
): Buffer {
  const longitudeOf = (column: number) => ((x + column / size) / 2 ** zoom) * 360 - 180;
  const latitudeOf = (row: number) => latitudeAt((y + row / size) / 2 ** zoom);
  const step = stepAt(zoom);
  // One sample more than there are steps, so the last pixels have a neighbour to blend with: 512
  // pixels in steps of 8 need 65. The size has to be a multiple of the step.
  const places = Array.from({ length: size / step + 1 }, (_, index) => index * step);
  const weatherAlong = (row: number) => {
    const latitude = latitudeOf(row);
    return places.map((column) => weatherAt(longitudeOf(column), latitude, timeMs));
  };

  // Each row starts with PNG's filter byte, left at zero for no filter, followed by four bytes a
  // pixel.
  const rows = Buffer.alloc(size * (size * 4 + 1));
  let north: Weather[] = [];
  let south = weatherAlong(0);
  for (let row = 0; row < size; row += 1) {
    // The old southern line becomes the northern one, so each line is sampled once. This relies on
    // rows being drawn from the top down.
    if (row % step === 0) [north, south] = [south, weatherAlong(row + step)];
    const here = north.map((weather, index) => between(weather, south[index], (row % step) / step));
    const latitude = latitudeOf(row);
    for (let column = 0; column < size; column += 1) {
      const west = Math.floor(column / step);
      const weather = between(here[west], here[west + 1], (column % step) / step);
      const color = paint(weather, longitudeOf(column), latitude);
      rows.set(color, row * (size * 4 + 1) + 1 + column * 4);
    }
  }
  return encodePng(rows, 'rgba');
}

const CLEAR: Weather = { cloud: 0, rainDbz: 0 };

const between = (from = CLEAR, to = CLEAR, share: number): Weather => ({
  cloud: from.cloud + (to.cloud - from.cloud) * share,
  rainDbz: from.rainDbz + (to.rainDbz - from.rainDbz) * share,
});
