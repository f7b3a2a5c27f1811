/*
 * Swaps the base map when its URL in the settings changes, and recolours the airport labels
 * whenever a style loads. Each run of the effect waits for the style to be ready, then calls
 * showBaseMap; its cleanup ends the wait, aborts the switch and drops the listener.
 */
import { applyAirportLabelColors } from '@app/map/airports/airportLayers';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { showMissingServiceToast } from '@app/ui/showMissingServiceToast';
import { t } from 'i18next';
import { useEffect } from 'react';
import { baseStyleKind } from './baseStyleKind';
import { showBaseMap } from './showBaseMap';

/**
 * The text is looked up when the toast appears, so it follows the language of that moment.
 */
const tellMissing = () => showMissingServiceToast('base-map', t('layers.baseMapMissing'));

/** Lays the chosen base map under the program's own layers, which are there before it. */
export function useMapStyleSwitch(): void {
  const map = useMap();
  const mapStyleUrl = useSettingsStore((state) => state.map.mapStyleUrl);
  useEffect(() => {
    const restyle = () => applyAirportLabelColors(map, baseStyleKind(mapStyleUrl));
    // Registered before the switch begins, so that a style it loads finds the listener in place.
    map.on('style.load', restyle);
    const switching = new AbortController();
    const show = () => void showBaseMap(map, mapStyleUrl, switching.signal, tellMissing);
    const stopWaiting = whenStyleReady(map, show);
    return () => {
      stopWaiting();
      switching.abort();
      map.off('style.load', restyle);
    };
  }, [map, mapStyleUrl]);
}
