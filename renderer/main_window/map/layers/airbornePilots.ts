import type { Map as MapLibreMap, PointLike } from 'maplibre-gl';

const PILOT_LAYERS = ['vatsim-pilots', 'ivao-pilots'];

/** Whether an online pilot flies there, who then takes the click from what lies below. */
export function hasAirborneNetworkPilotAt(map: MapLibreMap, point: PointLike): boolean {
  const layers = PILOT_LAYERS.filter((id) => map.getLayer(id));
  if (layers.length === 0) return false;
  return map
    .queryRenderedFeatures(point, { layers })
    .some(({ properties }) => properties.onGround === false);
}
