/*
 * Checks how many lights lightsAlongLine puts on a line, and that neither bends nor repeated
 * points disturb their spacing. The lines lie next to 0°, 0°, where a metre is the same part of a
 * degree to the east as to the north, so lengths can be written in metres.
 */
import { haversineMetres } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { expect, it } from 'vitest';
import { lightsAlongLine } from './taxiwayLights';

const METRE = 1 / 111_194.93;

const lights = (lighting_line_type: number, coordinates: LonLat[]) =>
  lightsAlongLine({ name: '', painted_line_type: 0, lighting_line_type, coordinates });

// At 15 m, a line of 100 m has lights from 0 to 90 m, which makes 7; at 30 m it has 4.
it.each([
  ['green', 101, 100, 7],
  ['green', 107, 100, 7],
  ['blue', 102, 100, 4],
  ['red', 106, 20, 7],
  ['no', 104, 100, 0],
])('lights a line with %s lights of type %d', (color, type, lengthM, count) => {
  const line = lights(type, [
    [0, 0],
    [lengthM * METRE * 1.001, 0],
  ]);
  expect(line.map((light) => light.color)).toEqual(Array(count).fill(color));
});

it('spaces lights evenly through a curve, however many pieces it has', () => {
  const radius = 60;
  const curve = Array.from({ length: 95 }, (_, piece): LonLat => {
    const angle = (piece * 2) / radius;
    return [radius * METRE * Math.sin(angle), radius * METRE * (1 - Math.cos(angle))];
  });
  // The curve's pieces of 2 m, with one of them twice in the file.
  const found = lights(101, [...curve.slice(0, 20), ...curve.slice(19)]);
  // The 94 pieces are 188 m long in all, and 188 / 15 leaves room for 12 gaps, so 13 lights.
  expect(found).toHaveLength(13);
  expect(found[0]?.position).toEqual([0, 0]);
  const gaps = found.slice(1).map(({ position: [lon, lat] }, index) => {
    const [fromLon = 0, fromLat = 0] = found[index]?.position ?? [];
    return haversineMetres(fromLat, fromLon, lat, lon);
  });
  // 15 m along the curve are a little less across it.
  for (const gap of gaps) expect(gap).toBeCloseTo(14.96, 1);
});
