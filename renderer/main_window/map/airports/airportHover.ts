import { hasAirborneNetworkPilotAt } from '@app/map/layers/airbornePilots';
import type { LonLat } from '@common/geo/position';
import { type MapLayerMouseEvent, type Map as MapLibreMap, Popup } from 'maplibre-gl';
import { airportPopupHtml } from './airportPopupHtml';
import type { AirportClickHandler } from './useAirportSelection';

const HITBOX = 'airports-hitbox';

interface PointedAirport {
  icao: string;
  name: string;
  position: LonLat;
}

/** Names the airport under the pointer, and reports clicks on it. */
export function attachAirportHover(map: MapLibreMap, onClick: AirportClickHandler): void {
  const popup = new Popup({
    className: 'airport-popup',
    closeButton: false,
    closeOnClick: false,
  });
  let shownIcao: string | null = null;

  map.on('mousemove', HITBOX, (event) => {
    const airport = airportAt(map, event);
    if (!airport || airport.icao === shownIcao) return;
    shownIcao = airport.icao;
    map.getCanvas().style.cursor = 'pointer';
    popup
      .setLngLat(airport.position)
      .setHTML(airportPopupHtml(airport.icao, airport.name))
      .addTo(map);
  });
  map.on('mouseleave', HITBOX, () => {
    shownIcao = null;
    map.getCanvas().style.cursor = '';
    popup.remove();
  });
  map.on('click', HITBOX, (event) => {
    const airport = airportAt(map, event);
    if (airport && !hasAirborneNetworkPilotAt(map, event.point)) {
      void onClick(airport.icao, airport.position);
    }
  });
}

/** The nearest one: hit boxes are larger than markers, and overlap where airports lie close. */
function airportAt(map: MapLibreMap, event: MapLayerMouseEvent): PointedAirport | null {
  let nearest: PointedAirport | null = null;
  let nearestDistance = Number.POSITIVE_INFINITY;
  for (const { properties } of event.features ?? []) {
    const { icao, name, longitude, latitude } = properties;
    const distance = map.project([longitude, latitude]).dist(event.point);
    if (distance >= nearestDistance) continue;
    nearest = { icao, name, position: [longitude, latitude] };
    nearestDistance = distance;
  }
  return nearest;
}
