/*
 * Adds labels when the base map's URL is a tile pattern, for the styles the map gets and again
 * when the browser comes back online. Both ways share one abort signal, which fires as soon as the
 * map, URL, language or settings change.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { isTileUrlPattern } from '@app/stores/settings/mapStyleUrl';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { addReferenceLabels } from './referenceLabels';

/** Draws place names over base maps that have none. */
export function useReferenceLabels(): void {
  const map = useMap();
  const mapStyleUrl = useSettingsStore((state) => state.map.mapStyleUrl);
  const { language } = useTranslation().i18n;
  const settings = useSettingsStore((state) => state.map.referenceLabels);
  useEffect(() => {
    if (!isTileUrlPattern(mapStyleUrl)) return;
    const adding = new AbortController();
    const add = () => {
      addReferenceLabels(map, language, settings, adding.signal).catch((error) =>
        rendererLogger.map.warn('Reference labels not added to the raster basemap', error),
      );
    };
    const stop = forEachStyle(map, add);
    // An attempt made offline may have failed with no new style due to repeat it. The signal also
    // removes this listener, so the cleanup needs no call for it.
    window.addEventListener('online', add, { signal: adding.signal });
    return () => {
      adding.abort();
      stop();
    };
  }, [map, mapStyleUrl, language, settings]);
}
