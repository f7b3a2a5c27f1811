/*
 * Builds an in-memory fake of a MapLibre map for tests. The map methods write to plain collections
 * that are returned next to it, so a test can act through the map and then read the outcome
 * directly. Methods without a bearing on that state do nothing or give a fixed answer.
 */
import type { AddLayerObject, GeoJSONSourceSpecification, Map as MapLibreMap } from 'maplibre-gl';

type Handler = (event: unknown) => void;

/** As much of a map as holds layers in order, sources with the states of their features, and handlers. */
export function createTestMap(...layerIds: string[]) {
  // Changed only in place, so the array handed to the test always shows the present order, bottom
  // layer first.
  const layers = [...layerIds];
  const visibility = new Map<string, unknown>();
  const sources = new Map<string, GeoJSONSourceSpecification & { setData: Handler }>();
  const states = new Map<string, object>();
  const handlers = new Map<string, Handler>();
  const key = ({ source, id }: { source: string; id: number }) => `${source} ${id}`;

  const map = {
    style: {},
    isStyleLoaded: () => true,
    // Every picture counts as loaded, so code that asks first, as setTintableIcon does, returns
    // before it decodes anything.
    hasImage: () => true,
    addImage: () => undefined,
    removeImage: () => undefined,
    getLayersOrder: () => [...layers],
    getLayer: (id: string) => (layers.includes(id) ? { id } : undefined),
    // Goes directly below the layer named, or on top without one.
    addLayer: ({ id }: AddLayerObject, before?: string) =>
      layers.splice(before ? layers.indexOf(before) : layers.length, 0, id),
    // The id must be on the map; removeAirportDrawing asks getLayer beforehand.
    removeLayer: (id: string) => layers.splice(layers.indexOf(id), 1),
    // The name of the property is dropped, so the last value set for a layer counts, whichever
    // property it was for.
    setLayoutProperty: (id: string, _name: string, value: unknown) => visibility.set(id, value),
    getSource: (id: string) => sources.get(id),
    addSource: (id: string, source: GeoJSONSourceSpecification) =>
      sources.set(id, {
        ...source,
        // Changes the stored source itself, so a test that holds it sees the new data.
        setData: (data) => Object.assign(sources.get(id) ?? {}, { data }),
      }),
    removeSource: (id: string) => sources.delete(id),
    // Merged like on a real map: setting hover keeps an earlier selected.
    setFeatureState: (feature: { source: string; id: number }, state: object) =>
      states.set(key(feature), { ...states.get(key(feature)), ...state }),
    getCanvas: () => ({ style: {} }),
    flyTo: () => undefined,
    // The handler comes last, after an optional layer or list of layers. A click on layer "a" is
    // kept as "click a", an event without a layer under its bare name. A second handler for the
    // same key replaces the first.
    on(event: string, ...rest: (string | string[] | Handler)[]) {
      const handler = rest.at(-1) as Handler;
      const places = rest.length > 1 ? [rest[0]].flat() : [''];
      for (const place of places) handlers.set(`${event} ${place}`.trim(), handler);
      return { unsubscribe: () => undefined };
    },
    off: () => undefined,
  };

  return {
    map: map as unknown as MapLibreMap,
    layers,
    visibility,
    sources,
    stateOf: (source: string, id: number) => states.get(key({ source, id })),
    /** Calls the handler of an event, such as "click" on a layer. */
    fire: (event: string, detail: unknown) => handlers.get(event)?.(detail),
  };
}
