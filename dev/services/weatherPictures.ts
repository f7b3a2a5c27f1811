import { latitudeAt } from '../mapService/ground';
import { encodePng } from '../mapService/png';
import type { TileAddress } from '../mapService/worldTiles';
import { type Weather, weatherAt } from './weatherField';

/** The weather is worked out for every so many pixels, and changes evenly between them. */
const stepAt = (zoom: number) => (zoom < 3 ? 2 : 4);

type Rgba = readonly [red: number, green: number, blue: number, alpha: number];

/** Paints the weather over a tile of so many pixels a side. */
export function drawWeather(
  { zoom, x, y }: TileAddress,
  size: number,
  timeMs: number,
  paint: (weather: Weather, longitude: number, latitude: number) => Rgba,
): Buffer {
  const placeOf = (column: number, row: number) =>
    [
      ((x + column / size) / 2 ** zoom) * 360 - 180,
      latitudeAt((y + row / size) / 2 ** zoom),
    ] as const;
  const step = stepAt(zoom);
  const stride = size / step + 1;
  const grid = Array.from({ length: stride ** 2 }, (_, index) =>
    weatherAt(...placeOf((index % stride) * step, Math.floor(index / stride) * step), timeMs),
  );
  const rows = Buffer.alloc(size * (size * 4 + 1));
  for (let row = 0; row < size; row += 1) {
    for (let column = 0; column < size; column += 1) {
      const corner = Math.floor(row / step) * stride + Math.floor(column / step);
      const [east, south] = [(column % step) / step, (row % step) / step];
      const between = (field: keyof Weather) => {
        const at = (index: number) => grid[corner + index]?.[field] ?? 0;
        const north = at(0) * (1 - east) + at(1) * east;
        return north * (1 - south) + (at(stride) * (1 - east) + at(stride + 1) * east) * south;
      };
      const weather = { cloud: between('cloud'), rainDbz: between('rainDbz') };
      rows.set(paint(weather, ...placeOf(column, row)), row * (size * 4 + 1) + 1 + column * 4);
    }
  }
  return encodePng(rows, 'rgba');
}
