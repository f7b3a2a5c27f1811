import type { LonLat } from '@common/geo/position';
import { z } from 'zod';

/** In the page's own units, from its lower left corner; y points up. */
export type PagePoint = readonly [x: number, y: number];

export type Four<Item> = [Item, Item, Item, Item];

/** Where on earth four points of a page lie: the corners of an upright frame, from the lower left on. */
export interface GeoPdfGeoreference {
  points: Four<PagePoint>;
  positions: Four<LonLat>;
  /** The page is drawn in a projection of the earth; else it is an even grid of degrees. */
  isProjected: boolean;
}

/** What describes a page's place is shorter. */
const VIEWPORT_LENGTH = 8000;
const TOLERANCE = 1e-6;

const number = z.number();
const latitude = number.min(-90).max(90);
const longitude = number.min(-180).max(180);
const viewport = z.object({
  /** The edges of the part that is to scale. */
  BBox: z.tuple([number, number, number, number]),
  /** Four points, as shares of that part. */
  LPTS: z.tuple([number, number, number, number, number, number, number, number]),
  /** The same four points, as places on earth. */
  // biome-ignore format: a line each
  GPTS: z.tuple([
    latitude, longitude,
    latitude, longitude,
    latitude, longitude,
    latitude, longitude,
  ]),
});

/** Null for a page that doesn't say where it lies. */
export function readGeoPdfGeoreference(pdf: Uint8Array): GeoPdfGeoreference | null {
  const text = new TextDecoder('latin1').decode(pdf);
  const start = text.indexOf('/VP');
  const record = start === -1 ? '' : text.slice(start, start + VIEWPORT_LENGTH);
  const read = viewport.safeParse({
    BBox: numbersAfter(record, '/BBox'),
    LPTS: numbersAfter(record, '/LPTS'),
    GPTS: numbersAfter(record, '/GPTS'),
  });
  if (!read.success) return null;

  const [x0, y0, x1, y1] = read.data.BBox;
  const [u0, v0, u1, , , v1] = read.data.LPTS;
  const isUpright = [u0, v0, u1, v0, u1, v1, u0, v1].every(
    (expected, index) => Math.abs(expected - (read.data.LPTS[index] ?? Number.NaN)) < TOLERANCE,
  );
  const left = x0 + u0 * (x1 - x0);
  const right = x0 + u1 * (x1 - x0);
  const bottom = y0 + v0 * (y1 - y0);
  const top = y0 + v1 * (y1 - y0);
  if (!isUpright || right - left < TOLERANCE || top - bottom < TOLERANCE) return null;

  const [lat0, lon0, lat1, lon1, lat2, lon2, lat3, lon3] = read.data.GPTS;
  return {
    points: [
      [left, bottom],
      [right, bottom],
      [right, top],
      [left, top],
    ],
    positions: [
      [lon0, lat0],
      [lon1, lat1],
      [lon2, lat2],
      [lon3, lat3],
    ],
    isProjected: namesProjection(text, record),
  };
}

/** The bracketed list that follows the first such key. */
function numbersAfter(text: string, key: string): number[] {
  const list = text.split(key, 2)[1];
  const [, numbers = ''] = /^\s*\[([^\]]*)\]/.exec(list ?? '') ?? [];
  return numbers.split(/\s+/).filter(Boolean).map(Number).filter(Number.isFinite);
}

/** The coordinate system stands in its place, or the place names the object that holds it. */
function namesProjection(text: string, record: string): boolean {
  const [, inPlace = '', objectId] = /\/GCS\s*(<<[^>]*|(\d+ \d+) R)/.exec(record) ?? [];
  if (!objectId) return inPlace !== '' && !inPlace.includes('/GEOGCS');
  const [, system = ''] = new RegExp(`\\b${objectId} obj(.*?)endobj`, 's').exec(text) ?? [];
  return !system.includes('/GEOGCS');
}
