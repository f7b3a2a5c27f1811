import { onLayerPointer } from '@app/map/layers/onLayerPointer';
import { orderTrack } from '@app/planner/route/routeOrders';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import type { TFunction } from 'i18next';
import { type Map as MapLibreMap, Popup } from 'maplibre-gl';
import type { ShownTrack } from './natTrackFeatures';
import { NAT_TRACK_HIT } from './natTrackLayers';
import { natTrackPopupHtml } from './natTrackPopupHtml';

/**
 * Tells of the track under the pointer, and lets the planner take one that is clicked. Answers how to
 * stop.
 */
export function attachNatTrackPointer(
  map: MapLibreMap,
  tracks: readonly ShownTrack[],
  t: TFunction,
): () => void {
  const popup = new Popup({
    // Under the pointer it would end the hover that it belongs to.
    className: 'airport-popup [&_.maplibregl-popup-content]:pointer-events-none',
    closeButton: false,
    closeOnClick: false,
    offset: 12,
    maxWidth: 'none',
  });
  // Two sets can hold tracks of one name.
  const trackOf = (feature?: { properties: Record<string, unknown> }) =>
    tracks.find(
      ({ track: { name, validFrom } }) =>
        name === feature?.properties.name && validFrom === feature.properties.validFrom,
    );
  let shown: ShownTrack | undefined;

  const stop = onLayerPointer(map, [NAT_TRACK_HIT], {
    move({ lngLat }, [feature]) {
      const pointed = trackOf(feature);
      if (!pointed) return;
      popup.setLngLat(lngLat);
      if (pointed !== shown || !popup.isOpen()) {
        popup.setHTML(natTrackPopupHtml(pointed, t)).addTo(map);
      }
      shown = pointed;
    },
    leave: () => popup.remove(),
    click(_event, [feature]) {
      const { isOpen } = usePlanBuilderStore.getState();
      const pointed = trackOf(feature);
      if (isOpen && pointed) void orderTrack(pointed.track.name);
    },
  });
  return () => {
    stop();
    popup.remove();
  };
}
