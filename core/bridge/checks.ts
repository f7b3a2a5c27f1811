import { z } from 'zod';

/** Arguments that operations of several features share, for the tuples that `handle` and `on` take. */

export const filledText = z.string().min(1);

/** ICAO code, or the identifier of an airport that has none. Handlers get it in capitals. */
export const airportIdent = z
  .string('Invalid ICAO code')
  .regex(/^[A-Z0-9]{3,7}$/i)
  .toUpperCase();

/** The identifier as the simulator's files write it: small letters and underscores occur too. */
export const listedAirport = z.string('Invalid ICAO code').regex(/^[\w-]{2,7}$/);

export const runwayIdent = z
  .string('Invalid runway identifier')
  .regex(/^\d{1,2}[LCRT]?$/i)
  .toUpperCase();

export const searchText = z.string('Invalid search text').regex(/^[A-Z0-9\s_.-]{1,100}$/i);

/** Of a scenery pack at the Gateway. */
export const sceneryId = z.int('Invalid scenery ID').positive();

export const latitude = z.number('Invalid latitude').min(-90).max(90);
export const longitude = z.number('Invalid longitude').min(-180).max(180);

/** The whole tuple of a search around a point. */
export const pointAndRadius = z.tuple([
  latitude,
  longitude,
  z.number('Invalid radius (must be 0-500nm)').positive().max(500),
]);

/** An argument that may be left out. One that a tablet leaves out before another arrives as null. */
export const optional = <Schema extends z.ZodType>(schema: Schema) =>
  schema.nullish().transform((value) => value ?? undefined);
