import { useMapStore } from '@app/stores/useMapStore';
import type { MapLayerMouseEvent, Map as MapLibreMap } from 'maplibre-gl';
import { networkLayerIds } from './networkTrafficStyle';
import type { OnlineNetwork } from './onlineRecords';

const AIRPORT_HITBOX = 'airports-hitbox';

/** Lets the pilots of a network be picked by a click. Answers how to end that. */
export function attachNetworkPilotClick(map: MapLibreMap, network: OnlineNetwork): () => void {
  const { icons } = networkLayerIds(network);
  const setCursor = (cursor: string) => () => {
    map.getCanvas().style.cursor = cursor;
  };
  const subscriptions = [
    map.on('click', icons, (event) => pickPilot(map, network, event)),
    map.on('mouseenter', icons, setCursor('pointer')),
    map.on('mouseleave', icons, setCursor('')),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.unsubscribe();
  };
}

function pickPilot(
  map: MapLibreMap,
  network: OnlineNetwork,
  { point, features = [] }: MapLayerMouseEvent,
): void {
  const { id, onGround } = features[0]?.properties ?? {};
  if (typeof id !== 'number') return;
  // Who stands at an airport leaves the click to it.
  const isAirportThere = () =>
    map.getLayer(AIRPORT_HITBOX) &&
    map.queryRenderedFeatures(point, { layers: [AIRPORT_HITBOX] }).length > 0;
  if (onGround && isAirportThere()) return;
  useMapStore.getState().setNetworkSelection({ kind: 'pilot', network, id });
}
