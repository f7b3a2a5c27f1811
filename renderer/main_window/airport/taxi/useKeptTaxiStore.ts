import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { type FlightStripGuidance, NO_GUIDANCE, type TaxiDirection } from '@common/app/flightStrip';
import { guidanceRouteSchema, taxiDirectionSchema } from '@common/app/guidanceRouteSchema';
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

const ownFields = z.object({
  standLink: z.object({ from: linkPoint, to: linkPoint }).optional(),
  gatePlace: place.optional(),
});
const routeOf = (direction: TaxiDirection) =>
  guidanceRouteSchema(direction).and(ownFields).nullable();

/** What the next page needs to guide the pilot on. */
export const useKeptTaxiStore = create<KeptTaxi>()(
  persist(
    (): KeptTaxi => ({ ...NO_GUIDANCE, stand: null, seen: null }),
    persistOptions({
      name: STORAGE_KEYS.taxi,
      fields: {
        departure: routeOf('departure'),
        arrival: routeOf('arrival'),
        going: taxiDirectionSchema,
        stand: z.object({ icao: z.string(), index: z.number() }).nullable(),
        seen: place.extend({ at: z.number() }).nullable(),
      },
    }),
  ),
);
