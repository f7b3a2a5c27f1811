import { clampStripOpacity } from '@app/stores/settings/flightStripReadouts';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { z } from 'zod';

/** The parts of the strip that can be seen through, as their elements name them. */
const STRIP_PANELS = ['strip', 'map'] as const;
const MAX_STEP = 0.1;

export const stripOpacityChange = z.object({
  panel: z.enum(STRIP_PANELS),
  delta: z.number().min(-MAX_STEP).max(MAX_STEP),
});

export type StripOpacityChange = z.infer<typeof stripOpacityChange>;
type StripPanel = StripOpacityChange['panel'];

/** The part of the strip that the element belongs to. */
export function stripPanelOf(target: EventTarget | null): StripPanel | undefined {
  if (!(target instanceof Element)) return undefined;
  const marked = target.closest('[data-strip-opacity]')?.getAttribute('data-strip-opacity');
  return STRIP_PANELS.find((panel) => panel === marked);
}

export function applyStripOpacityDelta({ panel, delta }: StripOpacityChange): void {
  const { flightStrip, setFlightStripOpacity, updateFlightStripSettings } =
    useSettingsStore.getState();
  if (panel === 'strip') setFlightStripOpacity(flightStrip.opacity + delta);
  else {
    const taxiMapOpacity = clampStripOpacity(flightStrip.taxiMapOpacity + delta);
    updateFlightStripSettings({ taxiMapOpacity });
  }
}
