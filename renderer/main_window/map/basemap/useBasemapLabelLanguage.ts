import { rendererLogger } from '@app/logging/rendererLogger';
import { forEachStyle } from '@app/map/layers/styleReady';
import type { MapRef } from '@app/map/mapRef';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { localiseLabels } from './labelLanguage';
import { hideMaritimeBoundaries } from './maritimeBoundaries';

interface BasemapLabelLanguageInput {
  mapRef: MapRef;
}

/** Shows the base map's names in the interface's language. */
export function useBasemapLabelLanguage({ mapRef }: BasemapLabelLanguageInput): void {
  const { language } = useTranslation().i18n;
  useEffect(() => {
    const map = mapRef.current;
    if (!map) return;
    return forEachStyle(map, () => {
      try {
        hideMaritimeBoundaries(map);
        localiseLabels(map, language);
      } catch (error) {
        rendererLogger.map.warn('Basemap label language not applied', error);
      }
    });
  }, [mapRef, language]);
}
