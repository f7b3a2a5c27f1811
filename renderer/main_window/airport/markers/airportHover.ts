import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { MARKER_GONE_ZOOM } from '@app/map/airports/airportEmphasis';
import { AIRPORT_HITBOX } from '@app/map/airports/airportLayerFilter';
import { onLayerPointer } from '@app/map/layers/onLayerPointer';
import { cachedAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { findAirport } from '@common/airports/findAirport';
import type { LonLat } from '@common/geo/position';
import { type MapGeoJSONFeature, type Map as MapLibreMap, type Point, Popup } from 'maplibre-gl';
import { airportPopupHtml } from './airportPopupHtml';

interface PointedAirport {
  icao: string;
  name: string;
  position: LonLat;
}

/** Names the airport under the pointer, and reports clicks on it. Answers how to stop. */
export function attachAirportHover(map: MapLibreMap, onClick: (icao: string) => void): () => void {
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

  const stop = onLayerPointer(map, [AIRPORT_HITBOX], {
    // Clicks within an airport whose taxi routes are being planned are meant for those.
    takes({ point }, features) {
      const airport = airportAt(map, point, features);
      const { activeTaxiIcao, clickModeEnabled } = useTaxiRouteStore.getState();
      const isPlanned = clickModeEnabled && airport?.icao.toUpperCase() === activeTaxiIcao;
      return airport !== null && !isPlanned;
    },
    move({ point }, features) {
      const airport = airportAt(map, point, features);
      if (!airport || airport.icao === shownIcao) return;
      shownIcao = airport.icao;
      // Not under the panels that stand on the map.
      popup.setPadding(map.getPadding());
      popup
        .setLngLat(airport.position)
        .setHTML(airportPopupHtml(airport.icao, airport.name))
        .addTo(map);
    },
    leave: hideName,
    click({ point }, features) {
      const airport = airportAt(map, point, features);
      if (!airport) return;
      hideName(); // The map may move away from under the pointer.
      onClick(airport.icao);
    },
  });
  return () => {
    stop();
    hideName();
  };
}

/** The open airport can't be closed by a click on bare ground where its marker has faded. */
const hasLostMarker = (map: MapLibreMap, icao: string): boolean =>
  icao === useAppStore.getState().selectedICAO && map.getZoom() > MARKER_GONE_ZOOM;

/** How much nearer the pointer has to be to an airport without procedures than to one with them. */
const SMALL_FIELD_HANDICAP_PX = 5;

/** The nearest one: hit boxes are larger than markers, and overlap where airports lie close. */
function airportAt(
  map: MapLibreMap,
  point: Point,
  features: readonly MapGeoJSONFeature[],
): PointedAirport | null {
  let nearest: PointedAirport | null = null;
  let nearestDistance = Number.POSITIVE_INFINITY;
  for (const { properties } of features) {
    const airport = findAirport(cachedAirportList(), properties.icao);
    if (!airport || hasLostMarker(map, airport.icao)) continue;
    const { icao, name, longitude, latitude } = airport;
    const handicap = airport.hasProcedures ? 0 : SMALL_FIELD_HANDICAP_PX;
    const distance = map.project([longitude, latitude]).dist(point) + handicap;
    if (distance >= nearestDistance) continue;
    nearest = { icao, name, position: [longitude, latitude] };
    nearestDistance = distance;
  }
  return nearest;
}
