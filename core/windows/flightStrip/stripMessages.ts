import {
  type FlightStripContentSize,
  type FlightStripDragPhase,
  type FlightStripGrip,
  type FlightStripGuidance,
  type GuidanceRoute,
  NO_GUIDANCE,
  type TaxiDirection,
} from '@common/app/flightStrip';
import { isPlainObject } from '@common/collections/isPlainObject';
import { z } from 'zod';

/** What the pages say about the strip arrives unchecked; these answer what may be used of it. */

const MAX_GRIPS = 4;
const pixels = z.number().lt(10_000);

const contentSize = z.object({ width: pixels.positive(), height: pixels.positive() });

const grip = z.object({
  x: pixels.min(0),
  y: pixels.min(0),
  width: pixels.min(1),
  height: pixels.min(1),
});

const guidanceRoute = z
  .object({
    icao: z.string(),
    direction: z.enum(['departure', 'arrival']),
    runway: z.string().nullable().default(null),
    gateName: z.string().nullable().default(null),
    source: z.enum(['auto', 'planned']),
    points: z.array(z.looseObject({ lat: z.number(), lon: z.number() })).min(2),
    legs: z.array(
      z.looseObject({ name: z.string(), isRunway: z.boolean(), runways: z.array(z.string()) }),
    ),
    anchorNodeIds: z.array(z.number()),
    nodeIds: z.array(z.number()),
  })
  .refine(({ points, legs }) => legs.length === points.length - 1);

export function isDragPhase(value: unknown): value is FlightStripDragPhase {
  return value === 'start' || value === 'move' || value === 'end';
}

export function checkContentSize(value: unknown): FlightStripContentSize | null {
  return contentSize.safeParse(value).data ?? null;
}

export function sanitizeGrips(value: unknown): FlightStripGrip[] {
  if (!Array.isArray(value)) return [];
  return value.slice(0, MAX_GRIPS).flatMap((entry) => grip.safeParse(entry).data ?? []);
}

function checkGuidanceRoute(value: unknown, direction: TaxiDirection): GuidanceRoute | null {
  const route = guidanceRoute.safeParse(value).data;
  return route?.direction === direction ? route : null;
}

export function sanitizeFlightStripGuidance(value: unknown): FlightStripGuidance {
  if (!isPlainObject(value)) return NO_GUIDANCE;
  return {
    departure: checkGuidanceRoute(value.departure, 'departure'),
    arrival: checkGuidanceRoute(value.arrival, 'arrival'),
  };
}
