/*
 * Shows a custom start from the app store as a pin with a handle for its heading. Dragging and
 * turning redraw the pin directly; the store hears of it at the end, and its new value then sets
 * up pin and handle afresh. Apart from that, the terrain is asked for the height under the pin.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useEffect } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { makeDraggable } from './makeDraggable';
import { createHeadingHandle } from './startPin/createHeadingHandle';
import { readGroundElevationFt } from './startPin/groundElevation';
import {
  loadStartPinImage,
  removeStartPin,
  START_PIN,
  type StartPin,
  showStartPin,
} from './startPin/startPinLayer';
import { setCustomStart, setGroundUnderPin } from './startPinActions';

/** Draws the pin of a start at a free point, and lets it be moved and turned. */
export function useStartPin(): void {
  const map = useMap();
  // The selector builds a new object at each call. The shallow comparison keeps the old one while
  // place and heading are equal, so storing an elevation does not restart the effects.
  const pin = useAppStore(
    useShallow(({ startPosition: start }): StartPin | null =>
      start?.type === 'custom'
        ? { latitude: start.latitude, longitude: start.longitude, heading: start.heading }
        : null,
    ),
  );
  const hasPin = pin !== null;

  useEffect(() => {
    loadStartPinImage(map).catch((error: unknown) =>
      rendererLogger.map.error('Start pin not loaded', error),
    );
  }, [map]);

  useEffect(() => {
    if (!pin) return;
    const show = (changes: Partial<StartPin>) => showStartPin(map, { ...pin, ...changes });
    const stopWaiting = whenStyleReady(map, () => show({}));
    const handle = createHeadingHandle(map, pin, {
      onTurn: (heading) => show({ heading }),
      onTurned: (heading) => setCustomStart(pin, heading),
    });
    // Holds the dragged place until the drop; without a move it is still the pin's own.
    let place = pin;
    const stopDragging = makeDraggable(map, START_PIN, {
      cursor: 'move',
      onStart: () => handle.setShown(false),
      onMove({ lngLat }) {
        const { lat: latitude, lng: longitude } = lngLat.wrap();
        place = { ...pin, latitude, longitude };
        show(place);
      },
      onDrop() {
        // Needed for a drop at the same place, which leaves the pin equal and so brings no new
        // handle.
        handle.setShown(true);
        setCustomStart(place, place.heading);
      },
    });
    return () => {
      stopWaiting();
      stopDragging();
      handle.remove();
    };
  }, [map, pin]);
  useEffect(() => {
    if (!pin) return;
    // One per pin: a late answer or error for a former place or heading is dropped.
    const abort = new AbortController();
    readGroundElevationFt(pin, abort).then(
      (elevationFt) => abort.signal.aborted || setGroundUnderPin(pin, elevationFt),
      (error: unknown) =>
        abort.signal.aborted || rendererLogger.map.warn('No terrain under the start', error),
    );
    return () => abort.abort();
  }, [pin]);
  // Removes the layer once the pin is gone, not at each move.
  useEffect(() => (hasPin ? () => removeStartPin(map) : undefined), [map, hasPin]);
}
