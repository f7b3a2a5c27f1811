/*
 * Stands in for a MapLibre map in tests, keeping layers, sources and feature states in plain
 * collections that a test can inspect. Code under test changes them through the map's methods, and
 * registers handlers that the test then fires by name. Methods without a bearing on that state do
 * nothing or give a fixed answer.
 */
import type { AddLayerObject, GeoJSONSourceSpecification, Map as MapLibreMap } from 'maplibre-gl';

type Handler = (event: unknown) => void;
type FeaturesByLayer = Record<string, object[]>;

/** As much of a map as holds layers in order, sources with the states of their features, and handlers. */
export function createTestMap(...layerIds: string[]) {
  // A copy, since the calls below change the array in place. Its order runs from bottom to top.
  const layers = [...layerIds];
  const types = new Map<string, string>();
  const visibility = new Map<string, unknown>();
  const sources = new Map<string, GeoJSONSourceSpecification & { setData: Handler }>();
  const states = new Map<string, object>();
  const handlers = new Map<string, Handler>();
  let underPointer: FeaturesByLayer = {};
  // Feature ids are unique only within a source, so the source is part of the key.
  const key = ({ source, id }: { source: string; id: number }) => `${source} ${id}`;

  const map = {
    style: {},
    isStyleLoaded: () => true,
    hasImage: () => true,
    addImage: () => undefined,
    removeImage: () => undefined,
    getLayersOrder: () => [...layers],
    getLayer: (id: string) => (layers.includes(id) ? { id, type: types.get(id) } : undefined),
    addLayer({ id, type }: AddLayerObject, before?: string) {
      types.set(id, type);
      layers.splice(before ? layers.indexOf(before) : layers.length, 0, id);
    },
    removeLayer: (id: string) => layers.splice(layers.indexOf(id), 1),
    moveLayer(id: string, before?: string) {
      layers.splice(layers.indexOf(id), 1);
      // The index is looked up after the removal: moving a before c in [a, b, c] first leaves [b,
      // c], then gives [b, a, c].
      layers.splice(before ? layers.indexOf(before) : layers.length, 0, id);
    },
    // The point is ignored; what pointAt set last is answered, topmost layer first, each feature
    // tagged with its layer.
    queryRenderedFeatures: (_point: unknown, asked: { layers: string[] }) =>
      layers
        .toReversed()
        .filter((id) => asked.layers.includes(id))
        .flatMap((id) => underPointer[id]?.map((feature) => ({ ...feature, layer: { id } })) ?? []),
    // The property's name is ignored, so the last layout value of a layer is what visibility
    // holds.
    setLayoutProperty: (id: string, _name: string, value: unknown) => visibility.set(id, value),
    getSource: (id: string) => sources.get(id),
    addSource: (id: string, source: GeoJSONSourceSpecification) =>
      sources.set(id, {
        ...source,
        // Changes the stored source in place, so a reference taken earlier sees the new data too.
        setData: (data) => Object.assign(sources.get(id) ?? {}, { data }),
      }),
    removeSource: (id: string) => sources.delete(id),
    // New state is merged over the old, so keys that aren't mentioned survive.
    setFeatureState: (feature: { source: string; id: number }, state: object) =>
      states.set(key(feature), { ...states.get(key(feature)), ...state }),
    getCanvas: () => ({ style: {} }),
    getContainer: () => document.body,
    getPadding: () => ({}),
    scrollZoom: { enable: () => undefined, disable: () => undefined },
    flyTo: () => undefined,
    on(event: string, ...rest: (string | string[] | Handler)[]) {
      const handler = rest.at(-1) as Handler;
      // A handler for ['a', 'b'] on click is kept as "click a" and "click b", one without layers
      // as "click". A later handler under the same key replaces the earlier one.
      const places = rest.length > 1 ? [rest[0]].flat() : [''];
      for (const place of places) handlers.set(`${event} ${place}`.trim(), handler);
      return { unsubscribe: () => undefined };
    },
    off: () => undefined,
  };

  /** Calls the handler of an event, such as "click" on a layer. */
  const fire = (event: string, detail: unknown) => handlers.get(event)?.(detail);

  return {
    map: map as unknown as MapLibreMap,
    layers,
    visibility,
    sources,
    stateOf: (source: string, id: number) => states.get(key({ source, id })),
    fire,
    /** Moves the pointer or clicks where these features are. */
    pointAt(event: 'mousemove' | 'click', features: FeaturesByLayer, detail = 1): void {
      // Must be set before the event fires, because handlers query the features while they run.
      underPointer = features;
      fire(event, {
        point: { x: 5, y: 6 },
        preventDefault: () => undefined,
        originalEvent: { detail, stopPropagation: () => undefined },
      });
    },
  };
}
