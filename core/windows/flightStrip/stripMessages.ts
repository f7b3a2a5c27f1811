/*
 * Zod schemas for the messages that steer the strip. Options, grips and routes fall back one by
 * one, whereas a bad drag phase or content size fails the parse.
 */
import { DEFAULT_FLIGHT_STRIP_OPTIONS, type TaxiDirection } from '@common/app/flightStrip';
import { guidanceRouteSchema, taxiDirectionSchema } from '@common/app/guidanceRouteSchema';
import { usableEntries } from '@core/files/usableEntries';
import { z } from 'zod';

/** What the pages say about the strip. Of a message that is right in part, that part is used. */

const MAX_GRIPS = 4;
const pixels = z.number().lt(10_000);

/**
 * A missing option is caught as well: { locked: true } sets alwaysOnTop to its default and doesn't
 * leave it as it was.
 */
export const stripOptions = z.object({
  locked: z.boolean().catch(DEFAULT_FLIGHT_STRIP_OPTIONS.locked),
  alwaysOnTop: z.boolean().catch(DEFAULT_FLIGHT_STRIP_OPTIONS.alwaysOnTop),
});

export const dragPhase = z.enum(['start', 'move', 'end']);

export const contentSize = z.object({ width: pixels.positive(), height: pixels.positive() });

const grip = z.object({
  x: pixels.min(0),
  y: pixels.min(0),
  width: pixels.min(1),
  height: pixels.min(1),
});

/**
 * Cut first, so a long list costs four checks at most.
 */
export const stripGrips = z
  .array(z.unknown())
  .transform((grips) => grips.slice(0, MAX_GRIPS))
  .pipe(usableEntries(grip));

const routeOf = (direction: TaxiDirection) => guidanceRouteSchema(direction).nullable().catch(null);

export const stripGuidance = z.object({
  departure: routeOf('departure'),
  arrival: routeOf('arrival'),
  going: taxiDirectionSchema,
});
