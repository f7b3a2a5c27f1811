import { AIRPORT_HITBOX } from '@app/map/airports/airportLayerFilter';
import { onLayerPointer } from '@app/map/layers/onLayerPointer';
import type { OnlineNetwork } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { networkLayerIds } from './networkTrafficStyle';

/** Lets the pilots of a network be picked by a click. Answers how to end that. */
export function attachNetworkPilotClick(map: MapLibreMap, network: OnlineNetwork): () => void {
  return onLayerPointer(map, [networkLayerIds(network).icons], {
    // Who stands at an airport leaves the click to it.
    takes: ({ point }, [pilot]) =>
      !pilot?.properties.onGround ||
      !map.getLayer(AIRPORT_HITBOX) ||
      map.queryRenderedFeatures(point, { layers: [AIRPORT_HITBOX] }).length === 0,
    click(_event, [pilot]) {
      const id: unknown = pilot?.properties.id;
      if (typeof id !== 'number') return;
      useMapStore.getState().setNetworkSelection({ kind: 'pilot', network, id });
    },
  });
}
