/*
 * Hides maritime boundaries and sets the label language on the map's styles. forEachStyle hands
 * back the effect's cleanup, so a change of language ends the old run before a new one starts.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { localiseLabels } from './labelLanguage';
import { hideMaritimeBoundaries } from './maritimeBoundaries';

/** Shows the base map's names in the interface's language. */
export function useBasemapLabelLanguage(): void {
  const map = useMap();
  const { language } = useTranslation().i18n;
  useEffect(() => {
    return forEachStyle(map, () => {
      // An error costs a warning and nothing more, but one from the boundaries skips the labels
      // too.
      try {
        hideMaritimeBoundaries(map);
        localiseLabels(map, language);
      } catch (error) {
        rendererLogger.map.warn('Basemap label language not applied', error);
      }
    });
  }, [map, language]);
}
