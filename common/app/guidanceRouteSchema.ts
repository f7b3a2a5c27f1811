/*
 * Parses untyped data into a taxi route of the given direction, with null for a missing runway or
 * gate and exactly one leg between neighbouring points.
 */
import { z } from 'zod';
import { NO_GUIDANCE, type TaxiDirection } from './flightStrip';

/**
 * Loose, so extra fields of a point survive, whereas the route itself drops keys it does not list,
 * such as standLink.
 */
const pointSchema = z.looseObject({ latitude: z.number(), longitude: z.number() });

/**
 * A missing or unknown direction becomes 'departure' here instead of failing the parse.
 */
export const taxiDirectionSchema = z.enum(['departure', 'arrival']).catch(NO_GUIDANCE.going);

/** A route that can be followed, without what only the window that planned it knows. */
export const guidanceRouteSchema = (direction: TaxiDirection) =>
  z
    .object({
      icao: z.string(),
      direction: z.literal(direction),
      runway: z.string().nullable().default(null),
      gateName: z.string().nullable().default(null),
      source: z.enum(['auto', 'planned']),
      isDrawn: z.boolean().optional(),
      points: z.array(pointSchema).min(2),
      legs: z.array(
        z.looseObject({
          name: z.string(),
          isRunway: z.boolean(),
          runways: z.array(z.string()),
          turnsOff: z.boolean().optional(),
        }),
      ),
      runwaysAhead: z.array(z.string()).optional(),
      takeOff: z.array(pointSchema).optional(),
      runwaysBetween: z.array(z.string()).optional(),
      anchorNodeIds: z.array(z.number()),
      nodeIds: z.array(z.number()),
    })
    .refine(({ points, legs }) => legs.length === points.length - 1);
