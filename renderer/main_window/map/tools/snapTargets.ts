/*
 * Finds the navaid, waypoint or airport that a place on the map should snap to. Features drawn
 * near a screen point are queried from a fixed set of layers, and a function for each layer turns
 * their loose properties into a typed point or null. The order of the layers decides first, and
 * distance decides within a layer. The open airport is left out at close zoom.
 */
import { MARKER_GONE_ZOOM } from '@app/map/airports/airportEmphasis';
import { cachedAirportList } from '@app/queries/useAirportList';
import type { SnapTarget } from '@app/stores/contextMenuPoint';
import { useAppStore } from '@app/stores/useAppStore';
import { findAirport } from '@common/airports/findAirport';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { MapGeoJSONFeature, Map as MapLibreMap, Point } from 'maplibre-gl';

export interface SnapPoint extends Position {
  target: SnapTarget;
}

type Properties = Record<string, unknown>;

/**
 * A type that isn't listed gives no snap. The kind matters later: legs show a radial for `vor` and
 * `ndb`, and take a station's variation from `vor` alone.
 */
const NAVAID_KINDS: Record<string, SnapTarget['kind']> = {
  VOR: 'vor',
  'VOR-DME': 'vor',
  VORTAC: 'vor',
  NDB: 'ndb',
  DME: 'dme',
  TACAN: 'dme',
};

const filledText = (value: unknown): string | null =>
  typeof value === 'string' && value !== '' ? value : null;

/**
 * Null passes through, so callers needn't check their target first. Coordinates that aren't
 * numbers give null as well.
 */
const snapPoint = (
  { latitude, longitude }: Properties,
  target: SnapTarget | null,
): SnapPoint | null =>
  target && typeof latitude === 'number' && typeof longitude === 'number'
    ? { latitude, longitude, target }
    : null;

function navaidPoint(properties: Properties): SnapPoint | null {
  const { type, id, freqDisplay, magneticVariation } = properties;
  const kind = NAVAID_KINDS[String(type)];
  const ident = filledText(id);
  if (!kind || !ident) return null;
  // An ident ABC with the frequency 113.00 reads "ABC 113.00", and without one just "ABC".
  const label = [ident, filledText(freqDisplay)].filter(Boolean).join(' ');
  // A variation of 0 is left out like a missing one. The leg then uses the variation worked out
  // for the place.
  const hasOwnNorth = kind === 'vor' && typeof magneticVariation === 'number' && magneticVariation;
  return snapPoint(properties, { kind, label, ...(hasOwnNorth && { magneticVariation }) });
}

const waypointPoint =
  (nameField: 'label' | 'id') =>
  (properties: Properties): SnapPoint | null => {
    const label = filledText(properties[nameField]);
    return snapPoint(properties, label === null ? null : { kind: 'waypoint', label });
  };

/** The map's own features of the airports don't say where they are. */
function airportPoint({ icao }: Properties): SnapPoint | null {
  // Looks in the list that is already cached, so an airport that isn't in it can't be snapped to.
  const airport = findAirport(cachedAirportList(), filledText(icao) ?? '');
  if (!airport) return null;
  const { latitude, longitude } = airport;
  return { latitude, longitude, target: { kind: 'airport', label: airport.icao } };
}

/** The layers whose features a place snaps to, the more important first. */
const SNAP_LAYERS: Record<string, (properties: Properties) => SnapPoint | null> = {
  'nav-navaids': navaidPoint,
  'nav-procedure-navaids': navaidPoint,
  'flightplan-waypoints': waypointPoint('label'),
  'procedure-waypoints': waypointPoint('id'),
  'airports-hitbox': airportPoint,
};

/**
 * Just what the search needs of a feature, so that it works without a map.
 */
type RenderedFeature = Pick<MapGeoJSONFeature, 'properties'> & { layer: { id: string } };

/** The nearest feature of the first layer that has any. */
export function nearestSnapPoint(
  features: readonly RenderedFeature[],
  place: Position,
): SnapPoint | null {
  // String keys like these keep the order they were written in. A navaid therefore wins over an
  // airport even if the airport is nearer.
  for (const [layerId, pointOf] of Object.entries(SNAP_LAYERS)) {
    // Features without a usable point drop out before sorting, so a layer that has no others
    // leaves the choice to the next one.
    const [nearest] = features
      .filter(({ layer }) => layer.id === layerId)
      .map(({ properties }) => pointOf(properties))
      .filter((point) => point !== null)
      .sort((one, other) => greatCircleNm(place, one) - greatCircleNm(place, other));
    if (nearest) return nearest;
  }
  return null;
}

/**
 * To each side, which makes a square of 12 px.
 */
const REACH_PX = 6;

/** What of these layers lies near a point of the screen. */
export function featuresNear(
  map: MapLibreMap,
  { x, y }: Point,
  layerIds: readonly string[],
): MapGeoJSONFeature[] {
  // MapLibre reports an error when asked for a layer that the style lacks.
  const layers = layerIds.filter((id) => map.getLayer(id));
  if (layers.length === 0) return [];
  return map.queryRenderedFeatures(
    [
      [x - REACH_PX, y - REACH_PX],
      [x + REACH_PX, y + REACH_PX],
    ],
    { layers },
  );
}

export function snapPointNear(map: MapLibreMap, point: Point): SnapPoint | null {
  const { lat: latitude, lng: longitude } = map.unproject(point).wrap();
  // From near the open airport has no marker, but ground on which each place counts.
  const { selectedICAO } = useAppStore.getState();
  // Leaves out just the features of the open airport. Others at the same spot can still be snapped
  // to.
  const isOpenNearby = ({ properties }: RenderedFeature) =>
    map.getZoom() > MARKER_GONE_ZOOM && properties.icao === selectedICAO;
  const features = featuresNear(map, point, Object.keys(SNAP_LAYERS));
  return nearestSnapPoint(
    features.filter((feature) => !isOpenNearby(feature)),
    { latitude, longitude },
  );
}
