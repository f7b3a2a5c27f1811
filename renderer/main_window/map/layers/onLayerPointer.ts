import type { MapGeoJSONFeature, Map as MapLibreMap, MapMouseEvent } from 'maplibre-gl';
import { stackLine } from './layerStack';

/** The features under the pointer, the topmost first. */
type PointerHandler<Answer = void> = (
  event: MapMouseEvent,
  features: readonly MapGeoJSONFeature[],
) => Answer;

export interface LayerPointer {
  click: PointerHandler;
  /** The pointer moves over the layers. */
  move?: PointerHandler;
  leave?: () => void;
  /** Answers false to leave the pointer to what lies below. */
  takes?: PointerHandler<boolean>;
}

const pointersByMap = new WeakMap<MapLibreMap, Map<string, LayerPointer>>();

/**
 * Lets layers be pointed at and clicked. Of all that lies under the pointer only the topmost gets it,
 * whoever asked first. Answers how to stop.
 */
export function onLayerPointer(
  map: MapLibreMap,
  layerIds: readonly string[],
  pointer: LayerPointer,
): () => void {
  const pointers = pointersByMap.get(map) ?? watchPointer(map);
  for (const id of layerIds) {
    if (!stackLine(id)?.line.clicks)
      throw new Error(`The stack gives no clicks to the layer ${id}`);
    pointers.set(id, pointer);
  }
  return () => {
    for (const id of layerIds) if (pointers.get(id) === pointer) pointers.delete(id);
  };
}

function watchPointer(map: MapLibreMap): Map<string, LayerPointer> {
  const pointers = new Map<string, LayerPointer>();
  pointersByMap.set(map, pointers);

  function pointedAt(event: MapMouseEvent) {
    const layers = [...pointers.keys()].filter((id) => map.getLayer(id));
    const features = layers.length > 0 ? map.queryRenderedFeatures(event.point, { layers }) : [];
    const ownerOf = ({ layer }: MapGeoJSONFeature) => pointers.get(layer.id);
    for (const pointer of new Set(features.map(ownerOf))) {
      const own = features.filter((feature) => ownerOf(feature) === pointer);
      if (pointer && pointer.takes?.(event, own) !== false) return { pointer, features: own };
    }
    return null;
  }

  let hovered: LayerPointer | null = null;
  function hover(pointer: LayerPointer | null): void {
    if (pointer === hovered) return;
    hovered?.leave?.();
    hovered = pointer;
    map.getCanvas().style.cursor = pointer ? 'pointer' : '';
  }

  map.on('mousemove', (event) => {
    const pointed = pointedAt(event);
    hover(pointed?.pointer ?? null);
    pointed?.pointer.move?.(event, pointed.features);
  });
  map.on('mouseout', () => hover(null));
  // The wheel moves the map away under a pointer at rest.
  map.on('zoomend', () => hover(null));
  let isTaken = false;
  map.on('click', (event) => {
    // The second half of a double click would undo what the first has done.
    if (event.originalEvent.detail > 1) return;
    const pointed = pointedAt(event);
    isTaken = pointed !== null;
    if (!pointed) return;
    // So that others who listen to clicks on the map know that this one is taken.
    event.preventDefault();
    pointed.pointer.click(event, pointed.features);
  });
  map.on('dblclick', (event) => {
    // Nor does it zoom in on the way to what was clicked.
    if (isTaken) event.preventDefault();
  });
  return pointers;
}
