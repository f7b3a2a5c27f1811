/*
 * Keeps the text size, zoom, clock mode and debug overlay, and carries the first two over to the
 * page and the window. Their setters apply a value at once and then store it; `apply` does the
 * same for a whole set of values without storing anything.
 */
import {
  CLOCK_MODES,
  type ClockMode,
  FONT_SIZES,
  type FontSize,
} from '@common/settings/appearance';
import { z } from 'zod';
import { settingsSlice, without } from '../settingsSlice';
import { storedRecord } from '../storedValues';
import { applyFontSize, applyZoomLevel, clampZoomLevel } from './interfaceScale';

const schema = storedRecord({
  fontSize: z.enum(FONT_SIZES).catch('medium'),
  zoomLevel: z.number().catch(1).transform(clampZoomLevel),
  debugOverlay: z.boolean().catch(false),
  clockMode: z.enum(CLOCK_MODES).catch('zulu'),
});

const DEFAULTS = schema.parse({});

export const appearanceSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 9, change: () => DEFAULTS },
    { below: 13, change: (appearance) => ({ ...appearance, zoomLevel: 1 }) },
    { below: 15, change: (appearance) => ({ ...appearance, debugOverlay: false }) },
    { below: 28, change: (appearance) => ({ ...DEFAULTS, ...appearance }) },
    { below: 31, change: (appearance) => ({ ...appearance, flightStripScale: 1 }) },
    { below: 33, change: (appearance) => ({ ...appearance, flightStripOpacity: 1 }) },
    {
      // The strip takes its settings over.
      below: 37,
      // The strip's own step below 37 reads both fields from the appearance, so they must still be
      // in the record which that step is given.
      change: (appearance) => without(appearance, 'flightStripScale', 'flightStripOpacity'),
    },
  ],
  actions: (change) => ({
    setFontSize: (fontSize: FontSize) => {
      applyFontSize(fontSize);
      change({ fontSize });
    },
    setZoomLevel: (level: number) => {
      // Clamped once, so that the window and the record get the same number: 1.5 becomes 1.3, and
      // NaN becomes 1.
      const zoomLevel = clampZoomLevel(level);
      applyZoomLevel(zoomLevel);
      change({ zoomLevel });
    },
    setDebugOverlay: (debugOverlay: boolean) => change({ debugOverlay }),
    setClockMode: (clockMode: ClockMode) => change({ clockMode }),
  }),
  apply: ({ fontSize, zoomLevel }) => {
    applyFontSize(fontSize);
    applyZoomLevel(zoomLevel);
  },
});
