/*
 * Opens one of two small maps in a container, and answers it with one function that ends all that
 * runs on it. Both are built by the same helper and get a view that follows the aircraft. The taxi
 * map waits for its style before it draws, while the flight map starts on plain ground and has its
 * base map laid at once. On closing, the map goes last, because the view still has to take its
 * marker and wheel listener off it.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { rememberBaseStyle } from '@app/map/basemap/baseStyle';
import { baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { plainGround } from '@app/map/basemap/plainGround';
import { guardRemovedMap } from '@app/map/guardRemovedMap';
import { whenStyleReady } from '@app/map/layers/styleReady';
import '@app/map/mapWorker';
import { AttributionControl, Map as MapLibreMap, type StyleSpecification } from 'maplibre-gl';
import { createAircraftView } from './createAircraftView';
import { showFlightMap } from './showFlightMap';
import { showTaxiMap } from './showTaxiMap';
import {
  CLEAR_GROUND,
  FLIGHT_MAP,
  MAX_STRIP_MAP_ZOOM,
  type StripMapKind,
  TAXI_MAP,
} from './stripMapKinds';

export interface OpenStripMap {
  map: MapLibreMap;
  close: () => void;
}

/** The way on the ground, with the aircraft's nose up. */
export function openTaxiMap(container: HTMLElement): OpenStripMap {
  const map = createMap(container, TAXI_MAP, CLEAR_GROUND);
  const view = createAircraftView(map, TAXI_MAP);
  // Stays undefined until the style is ready, so closing earlier only ends the waiting.
  let stop: (() => void) | undefined;
  const stopWaiting = whenStyleReady(map, () => {
    stop = showTaxiMap(map, view);
  });
  return {
    map,
    close() {
      stopWaiting();
      stop?.();
      view.remove();
      map.remove();
    },
  };
}

/** The country below the aircraft, with north up. */
export function openFlightMap(container: HTMLElement, mapStyleUrl: string): OpenStripMap {
  const map = createMap(container, FLIGHT_MAP, plainGround(baseStyleKind(mapStyleUrl)));
  // The default control is switched off in createMap; only this map shows a base map whose sources
  // need naming.
  map.addControl(new AttributionControl({ compact: true }));
  const view = createAircraftView(map, FLIGHT_MAP);
  const stop = showFlightMap(map, view, mapStyleUrl);
  return {
    map,
    close() {
      stop();
      view.remove();
      map.remove();
    },
  };
}

/** A map that goes with the aircraft: the pilot only zooms it. */
function createMap(
  container: HTMLElement,
  { zoom, minZoom, pitch }: StripMapKind,
  style: StyleSpecification,
): MapLibreMap {
  // Without interaction MapLibre handles no wheel or drag itself, which leaves zooming to the
  // listener of the aircraft view.
  const map = guardRemovedMap(
    new MapLibreMap({
      container,
      style,
      zoom,
      minZoom,
      maxZoom: MAX_STRIP_MAP_ZOOM,
      pitch,
      interactive: false,
      attributionControl: false,
      fadeDuration: 0,
    }),
  );
  rememberBaseStyle(map, style);
  map.on('error', ({ error }) => rendererLogger.map.error('Map of the flight strip', error));
  return map;
}
