import { onLayerPointer } from '@app/map/layers/onLayerPointer';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import type { MapGeoJSONFeature, Map as MapLibreMap, MapMouseEvent } from 'maplibre-gl';

interface DragHandlers {
  cursor: string;
  onHover?: (isOver: boolean) => void;
  /** The first move after a press; `feature` is what was pressed. */
  onStart?: (feature: MapGeoJSONFeature) => void;
  onMove: (event: MapMouseEvent) => void;
  /** The pilot has let go where the last move went. */
  onDrop: () => void;
}

/** A hand that clicks is not quite still. */
const DRAG_PX = 4;

/** What can be dragged on the window's map. */
const draggableLayers = new Set<string>();

/** Lets the features of a layer be dragged on the map, which stays where it is. Answers how to stop. */
export function makeDraggable(
  map: MapLibreMap,
  layerId: string,
  { cursor, onHover, onStart, onMove, onDrop }: DragHandlers,
): () => void {
  const canvas = map.getCanvas();
  let isOver = false;
  let pressed: { feature: MapGeoJSONFeature; at: MapMouseEvent['point'] } | null = null;
  let isDragging = false;

  function hover(isNowOver: boolean): void {
    if (isOver !== isNowOver && !isDragging) onHover?.(isNowOver);
    isOver = isNowOver;
  }

  const stopPointing = onLayerPointer(map, [layerId], {
    takes: () => !useMeasureStore.getState().placing,
    move() {
      hover(true);
      canvas.style.cursor = isDragging ? 'grabbing' : cursor;
    },
    leave: () => hover(false),
    // Without this the click would go to what lies below.
    click: () => undefined,
  });

  function press(event: MapMouseEvent): void {
    const { originalEvent, defaultPrevented } = event;
    if (originalEvent.button !== 0 || defaultPrevented || useMeasureStore.getState().placing)
      return;
    const layers = [...draggableLayers].filter((id) => map.getLayer(id));
    const [feature] = layers.length > 0 ? map.queryRenderedFeatures(event.point, { layers }) : [];
    // Of several that lie there, only the topmost moves.
    if (feature?.layer.id !== layerId) return;
    event.preventDefault();
    pressed = { feature, at: event.point };
  }

  function move(event: MapMouseEvent): void {
    if (!pressed) return;
    if (!isDragging) {
      if (event.point.dist(pressed.at) < DRAG_PX) return;
      isDragging = true;
      onStart?.(pressed.feature);
    }
    canvas.style.cursor = 'grabbing';
    onMove(event);
  }

  function release(): void {
    pressed = null;
    if (!isDragging) return;
    isDragging = false;
    canvas.style.cursor = isOver ? cursor : '';
    if (!isOver) onHover?.(false);
    onDrop();
  }

  draggableLayers.add(layerId);
  map.on('mousedown', press);
  map.on('mousemove', move);
  // The pilot may let go beside the map.
  window.addEventListener('mouseup', release);
  return () => {
    stopPointing();
    draggableLayers.delete(layerId);
    map.off('mousedown', press);
    map.off('mousemove', move);
    window.removeEventListener('mouseup', release);
    if (isOver) canvas.style.cursor = '';
  };
}
