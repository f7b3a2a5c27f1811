import { hasAirborneNetworkPilotAt } from '@app/map/layers/airbornePilots';
import { cachedAirportList } from '@app/queries/useAirportList';
import { findAirport } from '@common/airports/findAirport';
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
    // Under the pointer it would end the hover that it belongs to.
    className: 'airport-popup [&_.maplibregl-popup-content]:pointer-events-none',
    closeButton: false,
    closeOnClick: false,
    offset: 10,
  });
  let shownIcao: string | null = null;

  const hideName = () => {
    shownIcao = null;
    popup.remove();
  };

  // A stand or helipad of the open airport beside the airport's own point prevents both.
  map.on('mousemove', HITBOX, (event) => {
    if (event.defaultPrevented) return hideName();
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
    map.getCanvas().style.cursor = '';
    hideName();
  });
  map.on('click', HITBOX, (event) => {
    if (event.defaultPrevented) return;
    // The second half of a double click would close what the first has opened.
    if (event.originalEvent.detail > 1) return;
    const airport = airportAt(map, event);
    if (airport && !hasAirborneNetworkPilotAt(map, event.point)) {
      hideName(); // The map may move away from under the pointer.
      void onClick(airport.icao, airport.position);
    }
  });
}

/** How much nearer the pointer has to be to an airport without procedures than to one with them. */
const SMALL_FIELD_HANDICAP_PX = 5;

/** The nearest one: hit boxes are larger than markers, and overlap where airports lie close. */
function airportAt(map: MapLibreMap, event: MapLayerMouseEvent): PointedAirport | null {
  let nearest: PointedAirport | null = null;
  let nearestDistance = Number.POSITIVE_INFINITY;
  for (const { properties } of event.features ?? []) {
    const airport = findAirport(cachedAirportList(), properties.icao);
    if (!airport) continue;
    const { icao, name, lon, lat } = airport;
    const handicap = airport.hasProcedures ? 0 : SMALL_FIELD_HANDICAP_PX;
    const distance = map.project([lon, lat]).dist(event.point) + handicap;
    if (distance >= nearestDistance) continue;
    nearest = { icao, name, position: [lon, lat] };
    nearestDistance = distance;
  }
  return nearest;
}
