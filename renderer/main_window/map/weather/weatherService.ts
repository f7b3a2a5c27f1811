import { useMapStore } from '@app/stores/useMapStore';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import { t } from 'i18next';

const SILENT_KEYS = {
  weatherRadarEnabled: 'toolbar.radarSilent',
  cloudLayerEnabled: 'toolbar.cloudsSilent',
} as const;

/** Tells the pilot when the service of an overlay falls silent, and marks its switch until it answers. */
export function reportWeatherService(id: keyof typeof SILENT_KEYS, isAnswering: boolean): void {
  // What was asked for before it was switched off may still fail.
  if (!isAnswering && !useMapStore.getState()[id]) return;
  const { silentOverlays, setSilent } = useSilentOverlayStore.getState();
  if (!isAnswering && !silentOverlays.includes(id)) showMissingServiceToast(id, t(SILENT_KEYS[id]));
  setSilent(id, !isAnswering);
}
