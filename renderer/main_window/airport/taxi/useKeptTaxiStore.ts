import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import {
  type FlightStripGuidance,
  type GuidanceRoute,
  NO_GUIDANCE,
  type TaxiDirection,
} from '@common/app/flightStrip';
import type { ShapeOf } from '@common/collections/shapeOf';
import type { Position } from '@common/geo/position';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';

export interface KeptTaxi extends FlightStripGuidance {
  /** The chosen one, by its place in the airport's list. */
  stand: { icao: string; index: number } | null;
  /** Where the aircraft was last; the time is in milliseconds since 1970. */
  seen: (Position & { at: number }) | null;
}

const place = z.object({ latitude: z.number(), longitude: z.number() });
const linkPoint = place.extend({ name: z.string() }).nullable();

const routeOf = (direction: TaxiDirection) =>
  z
    .object({
      icao: z.string(),
      direction: z.literal(direction),
      runway: z.string().nullable(),
      gateName: z.string().nullable(),
      source: z.enum(['auto', 'planned']),
      points: z.array(place).min(2),
      legs: z.array(
        z.object({ name: z.string(), isRunway: z.boolean(), runways: z.array(z.string()) }),
      ),
      anchorNodeIds: z.array(z.number()),
      nodeIds: z.array(z.number()),
      standLink: z.object({ from: linkPoint, to: linkPoint }).optional(),
      gatePlace: place.optional(),
    } satisfies ShapeOf<GuidanceRoute>)
    .refine(({ points, legs }) => legs.length === points.length - 1)
    .nullable();

/** What the next page needs to guide the pilot on. */
export const useKeptTaxiStore = create<KeptTaxi>()(
  persist(
    (): KeptTaxi => ({ ...NO_GUIDANCE, stand: null, seen: null }),
    persistOptions({
      name: STORAGE_KEYS.taxi,
      fields: {
        departure: routeOf('departure'),
        arrival: routeOf('arrival'),
        stand: z.object({ icao: z.string(), index: z.number() }).nullable(),
        seen: place.extend({ at: z.number() }).nullable(),
      },
    }),
  ),
);
