import { rendererLogger } from '@app/logging/rendererLogger';
import { placeLayer } from '@app/map/layers/placeLayer';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import type { NavData } from '@app/queries/useNavData';
import { useMapStore } from '@app/stores/useMapStore';
import { useEffect } from 'react';
import { glidePaths } from './glidePaths';

/** An empty layer that marks the beams' place in the stack. */
const BEAMS_PLACE = 'nav-ils-beams';

/** Shows the glide paths of the instrument landing systems as beams in the air. */
export function useIlsBeams(data: NavData | undefined): void {
  const map = useMap();
  const isShown = useMapStore(({ navVisibility }) => navVisibility.ils);
  useEffect(() => {
    if (!isShown || !data) return;
    const paths = glidePaths(data.ils, data.gs);
    if (paths.length === 0) return;

    let isOver = false;
    let removeBeams: (() => void) | undefined;
    const stopWaiting = whenStyleReady(map, async () => {
      placeLayer(map, { id: BEAMS_PLACE, type: 'background', layout: { visibility: 'none' } });
      try {
        // Large, and nothing else needs it: it comes with the first beam.
        const { addBeams } = await import('./beamOverlay');
        if (!isOver) removeBeams = addBeams(map, paths, BEAMS_PLACE);
      } catch (error) {
        rendererLogger.map.error('ILS beams not drawn', error);
      }
    });
    return () => {
      isOver = true;
      stopWaiting();
      removeBeams?.();
    };
  }, [map, isShown, data]);
}
