import type { Map as MapLibreMap } from 'maplibre-gl';

const removedMaps = new WeakSet<MapLibreMap>();

const answers =
  <Answer>(answer: Answer) =>
  () =>
    answer;
const nothing = answers(undefined);

/** What a removed map still answers to. Everything else it ignores. */
const REMOVED_MAP: Record<PropertyKey, () => unknown> = {
  hasImage: answers(false),
  isStyleLoaded: answers(false),
  loaded: answers(false),
  getZoom: answers(0),
  getBearing: answers(0),
  getPitch: answers(0),
  getLayersOrder: answers([]),
};

/**
 * The map, made harmless once it is removed: timers and handlers that outlive it find no style, no
 * layers and no sources, and what they do changes nothing.
 */
export function guardRemovedMap(map: MapLibreMap): MapLibreMap {
  return new Proxy(map, {
    get(target, property) {
      const value: unknown = Reflect.get(target, property, target);
      const isMethod = typeof value === 'function';
      if (removedMaps.has(target)) return isMethod ? (REMOVED_MAP[property] ?? nothing) : undefined;
      if (!isMethod) return value;
      if (property !== 'remove') return value.bind(target);
      return () => {
        removedMaps.add(target);
        target.remove();
      };
    },
  });
}
