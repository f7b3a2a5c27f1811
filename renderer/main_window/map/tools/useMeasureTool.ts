/*
 * Keeps the measuring line on the map in step with the measure store, and writes drags of its
 * points back there. Drawing, placing and dragging are separate effects, so that a change of the
 * line does not end a drag that changes it.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import { useEffect } from 'react';
import { makeDraggable } from './makeDraggable';
import {
  loadMeasureArrow,
  MEASURE_POINT_HITBOX,
  removeMeasureLine,
  showMeasureLine,
} from './measure/measureLayers';
import { placeMeasureLine } from './measure/placeMeasureLine';
import { snapPointNear } from './snapTargets';

/** Lets the pilot measure distances on the map. */
export function useMeasureTool(): void {
  const map = useMap();
  // A draft takes precedence over the finished line.
  const line = useMeasureStore((state) => state.draft ?? state.line);
  const isPlacing = useMeasureStore((state) => state.placing);
  const hasLine = line !== null;

  useEffect(() => {
    loadMeasureArrow(map).catch((error: unknown) =>
      rendererLogger.map.error('Measuring symbol not loaded', error),
    );
  }, [map]);

  useEffect(() => {
    if (!line) return;
    let stopFollowing: (() => void) | null = null;
    const stopWaiting = whenStyleReady(map, () => {
      stopFollowing = showMeasureLine(map, line);
    });
    // Covers both cases: a line still waiting for the style, and one already drawn.
    return () => {
      stopWaiting();
      stopFollowing?.();
    };
  }, [map, line]);
  // Depends on whether there is a line, not on which, so the layers stay while its points move.
  useEffect(() => (hasLine ? () => removeMeasureLine(map) : undefined), [map, hasLine]);

  useEffect(() => (isPlacing ? placeMeasureLine(map) : undefined), [map, isPlacing]);

  useEffect(() => {
    const { setPoint, setSnap } = useMeasureStore.getState();
    let held = 0;
    let pointer = map.project(map.getCenter());
    return makeDraggable(map, MEASURE_POINT_HITBOX, {
      cursor: 'move',
      onStart({ properties }) {
        held = Number(properties.index);
        // The snap belongs to the first point alone and no longer holds once that is picked up.
        if (held === 0) setSnap(null);
      },
      onMove({ point, lngLat }) {
        pointer = point;
        const { lat: latitude, lng: longitude } = lngLat.wrap();
        setPoint(held, { latitude, longitude });
      },
      onDrop() {
        if (held !== 0) return;
        // The drop brings no position, hence the pointer kept from the last move.
        const snapped = snapPointNear(map, pointer);
        if (snapped) setPoint(0, { latitude: snapped.latitude, longitude: snapped.longitude });
        setSnap(snapped?.target ?? null);
      },
    });
  }, [map]);
}
