import {
  DEFAULT_FLIGHT_STRIP_OPTIONS,
  type GuidanceRoute,
  type TaxiDirection,
} from '@common/app/flightStrip';
import { usableEntries } from '@core/files/usableEntries';
import { z } from 'zod';

/** What the pages say about the strip. Of a message that is right in part, that part is used. */

const MAX_GRIPS = 4;
const pixels = z.number().lt(10_000);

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

export const stripGrips = z
  .array(z.unknown())
  .transform((grips) => grips.slice(0, MAX_GRIPS))
  .pipe(usableEntries(grip));

const guidanceRoute = z
  .object({
    icao: z.string(),
    direction: z.enum(['departure', 'arrival']),
    runway: z.string().nullable().default(null),
    gateName: z.string().nullable().default(null),
    source: z.enum(['auto', 'planned']),
    points: z.array(z.looseObject({ latitude: z.number(), longitude: z.number() })).min(2),
    legs: z.array(
      z.looseObject({ name: z.string(), isRunway: z.boolean(), runways: z.array(z.string()) }),
    ),
    anchorNodeIds: z.array(z.number()),
    nodeIds: z.array(z.number()),
  })
  .refine(({ points, legs }) => legs.length === points.length - 1);

const routeOf = (direction: TaxiDirection): z.ZodType<GuidanceRoute | null> =>
  guidanceRoute
    .refine((route) => route.direction === direction)
    .nullable()
    .catch(null);

export const stripGuidance = z.object({
  departure: routeOf('departure'),
  arrival: routeOf('arrival'),
});
