import { rendererLogger } from '@app/logging/rendererLogger';
import { forEachStyle } from '@app/map/layers/styleReady';
import type { MapRef } from '@app/map/mapRef';
import { isTileUrlPattern } from '@app/settings/mapStyleUrl';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { addReferenceLabels } from './referenceLabels';

interface ReferenceLabelsInput {
  mapRef: MapRef;
  mapStyleUrl: string;
}

/** Draws place names over base maps that have none. */
export function useReferenceLabels({ mapRef, mapStyleUrl }: ReferenceLabelsInput): void {
  const { language } = useTranslation().i18n;
  const settings = useSettingsStore((state) => state.map.referenceLabels);
  useEffect(() => {
    const map = mapRef.current;
    if (!map || !isTileUrlPattern(mapStyleUrl)) return;
    const adding = new AbortController();
    const stop = forEachStyle(map, () => {
      addReferenceLabels(map, language, settings, adding.signal).catch((error) =>
        rendererLogger.map.warn('Reference labels not added to the raster basemap', error),
      );
    });
    return () => {
      adding.abort();
      stop();
    };
  }, [mapRef, mapStyleUrl, language, settings]);
}
