import type { Map as MapLibreMap } from 'maplibre-gl';

type View = ReturnType<typeof viewOf>;

const MAX_SHIFT_M = 500;
const MAX_DIFFERENCE = 0.01;

interface Framing {
  frame: () => boolean;
  /** Where the map came to rest. */
  view: View | null;
}

/** The last of each map. */
const framings = new WeakMap<MapLibreMap, Framing>();

/**
 * Frames something on the map, and again when panels change the room for it. `frame` answers whether
 * there is something to frame.
 */
export function keepFramed(map: MapLibreMap, frame: () => boolean): boolean {
  // The next move that ends is then this one.
  map.stop();
  const framing: Framing = { frame, view: null };
  framings.set(map, framing);
  void map.once('moveend', () => {
    framing.view = viewOf(map);
  });
  const isFramed = frame();
  if (!isFramed) framings.delete(map);
  return isFramed;
}

/** Frames the same again unless the map has moved since; true when it did. */
export function reframeIfUntouched(map: MapLibreMap): boolean {
  const framing = framings.get(map);
  if (!framing?.view || !isSameView(framing.view, viewOf(map))) return false;
  return keepFramed(map, framing.frame);
}

const viewOf = (map: MapLibreMap) => ({
  center: map.getCenter(),
  zoom: map.getZoom(),
  bearing: map.getBearing(),
  pitch: map.getPitch(),
});

/** A change of the map's padding alone leaves all of these as they are. */
const isSameView = (one: View, other: View): boolean =>
  one.center.distanceTo(other.center) < MAX_SHIFT_M &&
  (['zoom', 'bearing', 'pitch'] as const).every(
    (part) => Math.abs(one[part] - other[part]) < MAX_DIFFERENCE,
  );
