/*
 * Puts a fixed set of GeoJSON sources and styled layers on a MapLibre map and refills the sources
 * as the callers' data changes. Mounting creates the sources empty and then the layers; the
 * setters turn points into features and hand them to `update`, which replaces the whole content of
 * one source. The layers' expressions read flags that the setters write as feature properties,
 * such as `later`, `blocked` and `grabbed`, so the names have to match on both sides. No state is
 * kept here: data set before the mount is dropped and has to be set again after it.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { setMapIcon } from '@app/map/layers/mapImages';
import { placeLayer } from '@app/map/layers/placeLayer';
import { pointFeature } from '@app/map/layers/pointFeature';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { isMapDestroyed, isStyleReady } from '@app/map/layers/styleReady';
import type { GuidancePoint } from '@common/app/flightStrip';
import type { Feature, FeatureCollection } from 'geojson';
import type { ExpressionSpecification, LayerSpecification, Map as MapLibreMap } from 'maplibre-gl';

/**
 * Taxi routes on any map: the lines with their direction, the bars to hold at, and what a pilot who
 * edits a route needs to see. The callers say what to draw; before `mountTaxiRouteLayer` nothing is.
 */

const ROUTE = 'taxi-route-source';
const PREVIEW = 'taxi-route-preview-source';
const ENDPOINTS = 'taxi-route-endpoints-source';
const HANDLE = 'taxi-route-handle-source';
const HOLD_BARS = 'taxi-route-hold-source';
/**
 * Mounting creates these and unmounting removes them. A source that is missing from this list
 * would never exist, and `update` would silently drop whatever is meant for it.
 */
const SOURCES = [ROUTE, PREVIEW, ENDPOINTS, HANDLE, HOLD_BARS];

/**
 * These three have names of their own because `setTaxiRouteDimmed` changes their paint after the
 * mount.
 */
const CASING_LAYER = 'taxi-route-casing';
const LINE_LAYER = 'taxi-route-line';
const CHEVRON_LAYER = 'taxi-route-chevrons';

const CHEVRON = 'taxi-chevron';
/**
 * The tip points right because MapLibre turns an icon on a line so that its x axis follows the
 * order of the coordinates. The chevrons show the way of travel only if a line runs from its start
 * to its end.
 */
const CHEVRON_SVG =
  '<svg xmlns="http://www.w3.org/2000/svg" width="20" height="14"><path d="M3 3l9 4-9 4" fill="none" stroke="rgba(255,255,255,0.92)" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/></svg>';

const ROUTE_COLOR = '#22c55e';
const STOP_COLOR = '#ef4444';
const CASING_COLOR = 'rgba(0, 0, 0, 0.7)';
/**
 * Shared by the route and its preview, so that both are equally wide. The casing has to stay
 * wider, as only what juts out can be seen: at zoom 18 it has 14 pixels to the line's 10, a rim of
 * 2 on each side.
 */
const ROUTE_WIDTH = byZoom([13, 5], [18, 10], [22, 18]);
const ROUND = { 'line-cap': 'round', 'line-join': 'round' } as const;
/**
 * The flags are the numbers 1 and 0. A feature that lacks the property is not equal to 1 and so
 * counts as not grabbed.
 */
const isGrabbed: ExpressionSpecification = ['==', ['get', 'grabbed'], 1];
/** The way out begins where the way in ends: in one colour they would be one line. */
const OPACITY: ExpressionSpecification = ['case', ['==', ['get', 'later'], 1], 0.3, 1];

/** Bottom to top. */
const LAYERS: readonly Extract<LayerSpecification, { source: string }>[] = [
  {
    id: CASING_LAYER,
    type: 'line',
    source: ROUTE,
    layout: ROUND,
    paint: {
      'line-color': CASING_COLOR,
      'line-opacity': OPACITY,
      'line-width': byZoom([13, 7], [18, 14], [22, 22]),
    },
  },
  {
    id: LINE_LAYER,
    type: 'line',
    source: ROUTE,
    layout: ROUND,
    paint: { 'line-color': ROUTE_COLOR, 'line-opacity': OPACITY, 'line-width': ROUTE_WIDTH },
  },
  {
    id: CHEVRON_LAYER,
    type: 'symbol',
    source: ROUTE,
    layout: {
      'symbol-placement': 'line',
      'symbol-spacing': byZoom([13, 30], [18, 55], [22, 90]),
      'icon-image': CHEVRON,
      'icon-size': byZoom([13, 0.6], [18, 0.95], [22, 1.25]),
      'icon-rotation-alignment': 'map',
      'icon-allow-overlap': true,
      'icon-ignore-placement': true,
    },
    paint: { 'icon-opacity': OPACITY },
  },
  {
    id: 'taxi-route-hold-bars',
    type: 'line',
    source: HOLD_BARS,
    layout: { 'line-cap': 'butt' },
    paint: { 'line-color': STOP_COLOR, 'line-width': byZoom([13, 1.5], [18, 3], [22, 5]) },
  },
  {
    id: 'taxi-route-preview',
    type: 'line',
    source: PREVIEW,
    layout: ROUND,
    paint: {
      'line-color': ['case', ['==', ['get', 'blocked'], 1], STOP_COLOR, ROUTE_COLOR],
      'line-width': ROUTE_WIDTH,
    },
  },
  {
    id: 'taxi-route-endpoints',
    type: 'circle',
    source: ENDPOINTS,
    // From further away they hide the numbers of the runways.
    minzoom: 13,
    paint: {
      'circle-color': ROUTE_COLOR,
      'circle-radius': byZoom([13, 5], [18, 7], [22, 9]),
      'circle-stroke-color': CASING_COLOR,
      'circle-stroke-width': 2.5,
    },
  },
  {
    id: 'taxi-route-handle',
    type: 'circle',
    source: HANDLE,
    paint: {
      'circle-color': '#ffffff',
      'circle-radius': byZoom([13, ['case', isGrabbed, 7, 5]], [22, ['case', isGrabbed, 11, 8]]),
      'circle-stroke-color': ROUTE_COLOR,
      'circle-stroke-width': 2,
    },
  },
  {
    id: 'taxi-route-handle-label',
    type: 'symbol',
    source: HANDLE,
    filter: ['all', isGrabbed, ['!=', ['get', 'name'], '']],
    layout: {
      'text-field': ['get', 'name'],
      'text-font': mapFontStack('bold'),
      'text-size': 13,
      'text-offset': [0, -1.6],
      'text-allow-overlap': true,
      'text-ignore-placement': true,
    },
    paint: { 'text-color': '#ffffff', 'text-halo-color': CASING_COLOR, 'text-halo-width': 2 },
  },
];

/** Does nothing while the map can't take layers, or has these. */
export function mountTaxiRouteLayer(map: MapLibreMap): void {
  // The route's source stands for the whole set, since all of them are created together below.
  // Without this check a second mount would empty the sources of a route that is already shown.
  if (!isStyleReady(map) || map.getSource(ROUTE)) return;
  // The mount does not wait for the icon. If it fails, only the chevrons are lost, while the lines
  // and all other layers still appear.
  setMapIcon(map, CHEVRON, CHEVRON_SVG).catch((error: unknown) =>
    rendererLogger.map.warn('The chevron of taxi routes can not be drawn', error),
  );
  // The sources go first, because MapLibre rejects a layer whose source does not exist.
  for (const source of SOURCES) setGeoJsonSource(map, source, collection([]));
  for (const layer of LAYERS) placeLayer(map, layer);
}

/**
 * The layers go before the sources, because MapLibre does not remove a source that a layer still
 * uses. Each one is looked up first, so a second call, or one without a mount, does no harm.
 */
export function unmountTaxiRouteLayer(map: MapLibreMap): void {
  if (isMapDestroyed(map)) return;
  for (const { id } of LAYERS) if (map.getLayer(id)) map.removeLayer(id);
  for (const source of SOURCES) if (map.getSource(source)) map.removeSource(source);
}

/**
 * Points in the order of travel.
 */
type Line = readonly GuidancePoint[];

/** Those that are followed only later are drawn fainter. */
export const setTaxiRouteLines = (
  map: MapLibreMap,
  lines: readonly Line[],
  later: readonly Line[] = [],
): void => update(map, ROUTE, [...lineFeatures(later, { later: 1 }), ...lineFeatures(lines)]);

/** Fades the route while another is tried out. */
export function setTaxiRouteDimmed(map: MapLibreMap, isDimmed: boolean): void {
  // Changes the paint and not the data, so lines that are set in the meantime are dimmed as well.
  if (isMapDestroyed(map) || !map.getLayer(LINE_LAYER)) return;
  // Back from dimming comes the expression, not a plain 1, or the later lines would become as
  // strong as the others. While dimmed, both kinds share 0.25.
  const opacity = isDimmed ? 0.25 : OPACITY;
  map.setPaintProperty(CASING_LAYER, 'line-opacity', opacity);
  map.setPaintProperty(LINE_LAYER, 'line-opacity', opacity);
  map.setPaintProperty(CHEVRON_LAYER, 'icon-opacity', isDimmed ? 0 : OPACITY);
}

/**
 * Replaces all bars at once; an empty list takes them away.
 */
export const setTaxiHoldBars = (map: MapLibreMap, bars: readonly Line[]): void =>
  update(map, HOLD_BARS, lineFeatures(bars));

/** Null shows none. A blocked one can't become the route. */
export const setTaxiRoutePreview = (map: MapLibreMap, line: Line | null, isBlocked = false): void =>
  update(map, PREVIEW, lineFeatures(line ? [line] : [], { blocked: isBlocked ? 1 : 0 }));

export interface RouteEndpoint extends GuidancePoint {
  kind: 'start' | 'end';
}

export const setTaxiRouteEndpoints = (
  map: MapLibreMap,
  endpoints: readonly RouteEndpoint[],
): void =>
  update(
    map,
    ENDPOINTS,
    endpoints.map((endpoint) => pointFeature(endpoint, { kind: endpoint.kind })),
  );

/** Where the pointer takes hold of the route. */
export interface RouteHandle extends GuidancePoint {
  /**
   * Makes the dot larger, 7 pixels instead of 5 at zoom 13, and lets the label through its filter.
   */
  isGrabbed: boolean;
  /** The taxiway's; shown while grabbed. */
  name: string;
}

/**
 * Null empties the source, which hides both the dot and its label.
 */
export const setTaxiRouteHandle = (map: MapLibreMap, handle: RouteHandle | null): void =>
  update(
    map,
    HANDLE,
    handle ? [pointFeature(handle, { grabbed: handle.isGrabbed ? 1 : 0, name: handle.name })] : [],
  );

/**
 * A missing source means that nothing is mounted, so the setters need no check of their own, and
 * one that comes late, after the unmount or the end of the map, does nothing.
 */
function update(map: MapLibreMap, source: string, features: Feature[]): void {
  if (isMapDestroyed(map) || !map.getSource(source)) return;
  setGeoJsonSource(map, source, collection(features));
}

const collection = (features: Feature[]): FeatureCollection => ({
  type: 'FeatureCollection',
  features,
});

/** Nearer points are one. */
const SAME_POINT_DEG = 1e-6;

/**
 * Makes one feature of each line, all with the same properties, and leaves out the lines that
 * shrink to a single point.
 */
function lineFeatures(lines: readonly Line[], properties: Feature['properties'] = {}): Feature[] {
  return lines.flatMap((line) => {
    const coordinates: [number, number][] = [];
    for (const { longitude, latitude } of line) {
      // No comparison with NaN is true, so the first point is always kept. The others are compared
      // with the last point kept, not the last one seen, so small steps add up: of 0, 0.6e-6 and
      // 1.2e-6 degrees the middle one goes and the third stays.
      const [lastLongitude, lastLatitude] = coordinates.at(-1) ?? [Number.NaN, Number.NaN];
      const isSame =
        Math.abs(longitude - lastLongitude) <= SAME_POINT_DEG &&
        Math.abs(latitude - lastLatitude) <= SAME_POINT_DEG;
      if (!isSame) coordinates.push([longitude, latitude]);
    }
    // A GeoJSON LineString needs at least two positions.
    if (coordinates.length < 2) return [];
    return [{ type: 'Feature', properties, geometry: { type: 'LineString', coordinates } }];
  });
}
