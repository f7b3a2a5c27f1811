/*
 * Turns a right click or the menu key into a context menu point in the map store, and clears that
 * point when the pilot moves the map. Clicks come as map events and the key as a DOM event on the
 * canvas; both go through the same function, which snaps the place and adds what lies there.
 */
import { isFollowMove } from '@app/map/aircraft/createFollowCamera';
import { useMap } from '@app/map/MapContext';
import type { ContextMenuPoint } from '@app/stores/contextMenuPoint';
import { useMapStore } from '@app/stores/useMapStore';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import type { Map as MapLibreMap, MapMouseEvent } from 'maplibre-gl';
import { useEffect } from 'react';
import { MEASURE_POINT_HITBOX } from './measure/measureLayers';
import { endMeasureLine } from './measure/placeMeasureLine';
import { featuresNear, snapPointNear } from './snapTargets';

const NO_BUTTON = -1;

/**
 * Opens the context menu where the pilot clicks with the right button, or in the middle for its key,
 * until the pilot moves the map.
 */
export function useContextMenuTrigger(): void {
  const map = useMap();
  useEffect(() => {
    const { setContextMenuPoint } = useMapStore.getState();
    const open = (event: MapMouseEvent) => {
      event.preventDefault();
      // While a measuring line is being placed, the right click ends it and opens no menu.
      if (useMeasureStore.getState().placing) endMeasureLine();
      else setContextMenuPoint(menuPointAt(map, event));
    };
    const openByKey = (event: MouseEvent) => {
      // The map hears of the mouse's buttons alone, and a key has none.
      if (event.button !== NO_BUTTON) return;
      event.preventDefault();
      const lngLat = map.getCenter();
      setContextMenuPoint(menuPointAt(map, { lngLat, point: map.project(lngLat) }));
    };
    const close = () => setContextMenuPoint(null);
    const canvas = map.getCanvas();
    canvas.addEventListener('contextmenu', openByKey);
    map.on('contextmenu', open);
    // A map that follows the aircraft moves all the time.
    const closeOnMove = (event: object) => {
      if (!isFollowMove(event)) close();
    };
    map.on('movestart', closeOnMove);
    // Closing here as well keeps a menu from outliving the map whose pixels it was placed by.
    return () => {
      canvas.removeEventListener('contextmenu', openByKey);
      map.off('contextmenu', open);
      map.off('movestart', closeOnMove);
      close();
    };
  }, [map]);
}

function menuPointAt(
  map: MapLibreMap,
  { point, lngLat }: Pick<MapMouseEvent, 'point' | 'lngLat'>,
): ContextMenuPoint {
  const snapped = snapPointNear(map, point);
  // Wrapped, because a map scrolled around the world gives longitudes beyond 180°: 190° becomes
  // -170°.
  const { lat, lng } = lngLat.wrap();
  // Read where the click was, even if the place snaps elsewhere. Null and undefined both end as
  // null below, while an elevation of 0 is kept.
  const elevationM = map.getTerrain() ? map.queryTerrainElevation(lngLat) : null;
  const [measured] = featuresNear(map, point, [MEASURE_POINT_HITBOX]);
  return {
    latitude: snapped?.latitude ?? lat,
    longitude: snapped?.longitude ?? lng,
    x: point.x,
    y: point.y,
    elevationM: Number.isFinite(elevationM) ? elevationM : null,
    snap: snapped?.target ?? null,
    measureVertexIndex: measured ? Number(measured.properties.index) : null,
  };
}
