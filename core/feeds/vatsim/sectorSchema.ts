/*
 * Describes the sector dataset for runtime checks. The geometry guard serves twice: it picks the
 * usable features out of downloaded GeoJSON, and it runs inside the schema when the kept dataset
 * is read again. The `satisfies` clauses make the compiler hold each schema against its shared
 * type.
 */
import { isPlainObject } from '@common/collections/isPlainObject';
import type { ShapeOf } from '@common/collections/shapeOf';
import type {
  SectorGeometry,
  VatsimFir,
  VatsimSectorDataset,
  VatsimTracon,
  VatsimUir,
} from '@common/feeds/vatsimSectors';
import { z } from 'zod';

/** Looks at every point, of which there are too many for a schema of each. */
export function isSectorGeometry(value: unknown): value is SectorGeometry {
  if (!isPlainObject(value)) return false;
  const { type, coordinates } = value;
  return (
    (type === 'Polygon' && isPolygon(coordinates)) ||
    (type === 'MultiPolygon' && isListOf(coordinates, isPolygon))
  );
}

/**
 * An empty list passes, so a polygon without rings is still a polygon.
 */
const isListOf = (value: unknown, isItem: (item: unknown) => boolean): boolean =>
  Array.isArray(value) && value.every(isItem);
const isPolygon = (value: unknown): boolean => isListOf(value, isRing);
const isRing = (value: unknown): boolean => isListOf(value, isPoint);
/**
 * Only the first two values are checked; a third, such as a height, does no harm.
 */
const isPoint = (value: unknown): boolean =>
  Array.isArray(value) && typeof value[0] === 'number' && typeof value[1] === 'number';

/**
 * Hands the value on as it is once the guard accepts it, without copying the points.
 */
const geometry = z.custom<SectorGeometry>(isSectorGeometry);
/**
 * Longitude first, then latitude, as `labelPoint` builds it.
 */
const label = z.tuple([z.number(), z.number()]).optional();

const fir = z.object({
  id: z.string(),
  icao: z.string(),
  name: z.string(),
  callsign: z.string().optional(),
  boundaryId: z.string(),
  geometry,
  label,
  oceanic: z.boolean(),
} satisfies ShapeOf<VatsimFir>);

const uir = z.object({
  icao: z.string(),
  name: z.string(),
  firs: z.array(z.string()),
} satisfies ShapeOf<VatsimUir>);

const tracon = z.object({
  id: z.string(),
  name: z.string(),
  prefixes: z.array(z.string()),
  suffix: z.string().optional(),
  geometry,
  label,
} satisfies ShapeOf<VatsimTracon>);

/** The sectors as they are kept for the next start. */
export const vatsimSectorSchema = z.object({
  version: z.object({ vatspy: z.string(), simaware: z.string(), builtAt: z.string() }),
  firs: z.array(fir),
  uirs: z.array(uir),
  tracons: z.array(tracon),
} satisfies ShapeOf<VatsimSectorDataset>);
