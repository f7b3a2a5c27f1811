/*
 * Keeps how the flight strip looks and behaves: its size, opacity, readouts and their order.
 * Stored values pass through the same clamping and ordering functions as the setters use, so both
 * ways lead to the same limits. The upgrades reuse them too, and the first one fetches its values
 * from another slice.
 */
import { z } from 'zod';
import { asRecord } from '../persistence';
import { settingsSlice } from '../settingsSlice';
import { storedRecord } from '../storedValues';
import {
  clampStripOpacity,
  clampStripScale,
  type FlightStripField,
  flightStripFields,
  normalizeStripOrder,
  setStripField,
} from './flightStripReadouts';

const schema = storedRecord({
  scale: z.number().catch(1).transform(clampStripScale),
  opacity: z.number().catch(1).transform(clampStripOpacity),
  taxiMapOpacity: z.number().catch(1),
  flightMapOnTakeoff: z.boolean().catch(false),
  locked: z.boolean().catch(false),
  alwaysOnTop: z.boolean().catch(true),
  autoOpen: z.boolean().catch(false),
  fields: flightStripFields,
  order: z.array(z.unknown()).catch([]).transform(normalizeStripOrder),
  wheelAdjust: z.boolean().catch(true),
});

const DEFAULTS = schema.parse({});

export const flightStripSettings = settingsSlice({
  schema,
  upgrades: [
    {
      below: 37,
      // Needs the whole settings as its second argument, since the old values lie outside the
      // strip's own record.
      change: (_strip, settings) => {
        // They once stood among those of the appearance.
        const { flightStripScale, flightStripOpacity } = asRecord(settings.appearance);
        // Whatever the strip's record held is dropped. A missing scale or opacity becomes 1, as
        // the clamps turn anything but a finite number into 1.
        return {
          ...DEFAULTS,
          scale: clampStripScale(flightStripScale),
          opacity: clampStripOpacity(flightStripOpacity),
        };
      },
    },
    {
      below: 40,
      change: (strip) => {
        // Stored values win over the defaults, which only fill gaps.
        const filled = { ...DEFAULTS, ...strip };
        return { ...filled, order: normalizeStripOrder(filled.order) };
      },
    },
    { below: 43, change: (strip) => ({ ...strip, wheelAdjust: true }) },
    {
      below: 47,
      // The taxi map starts with the opacity the strip had: 0.5 gives 0.5 for both. Filling the
      // gaps first matters, as a record without an opacity then passes on the default. The two new
      // fields come last in the result and so override the defaults.
      change: (strip) => {
        const filled = { ...DEFAULTS, ...strip };
        const taxiMapOpacity = clampStripOpacity(filled.opacity);
        return { ...filled, taxiMapOpacity, flightMapOnTakeoff: false };
      },
    },
  ],
  actions: (change) => ({
    /** Takes the values as they are; the setters below keep theirs within limits. */
    updateFlightStripSettings: change,
    setFlightStripScale: (scale: number) => change({ scale: clampStripScale(scale) }),
    setFlightStripOpacity: (opacity: number) => change({ opacity: clampStripOpacity(opacity) }),
    toggleFlightStripLock: () => change(({ locked }) => ({ locked: !locked })),
    /** Keeps at least one readout on. */
    setFlightStripField: (field: FlightStripField, on: boolean) =>
      change(({ fields }) => ({ fields: setStripField(fields, field, on) })),
    // Any list will do: unknown names and repeats are dropped, and missing readouts are added at
    // the end.
    setFlightStripOrder: (order: readonly string[]) =>
      change({ order: normalizeStripOrder(order) }),
  }),
});
