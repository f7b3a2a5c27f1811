/*
 * Writes four kinds of names onto the taxi map, with one GeoJSON source and one symbol layer for
 * each kind, both under the same id. The layers are set up once with empty sources; after that the
 * airport and the route are fed in separately, and null for either empties its sources again.
 * Setting up has to come first, because the route also changes a filter on an existing layer, and
 * because a second setup would blank the names already shown. The two inputs meet in that filter:
 * names on the route disappear from the quieter names beside it.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { placeLayer } from '@app/map/layers/placeLayer';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { AirportData } from '@common/airports/airportData';
import type { GuidancePoint, GuidanceRoute } from '@common/app/flightStrip';
import { toLonLat } from '@common/geo/position';
import type { FeatureCollection, LineString, Point } from 'geojson';
import type { Map as MapLibreMap, SymbolLayerSpecification } from 'maplibre-gl';
import { taxiwayNamePoints } from '../../model/airportGeoJson';

/** The names on the taxi map: signs on the way, and quieter ones beside it. */

const OTHER_NAMES = 'taxi-map-other-names';
const RUNWAY_ENDS = 'taxi-map-runway-ends';
const ROUTE_NAMES = 'taxi-map-route-names';
const DESTINATION = 'taxi-map-destination';

/**
 * Just what differs between the layers; the text field and the font are shared and set where the
 * layers are added.
 */
type Look = Pick<SymbolLayerSpecification, 'layout' | 'paint'>;

/** Bottom to top, by layer and source. */
const LOOKS: Record<string, Look> = {
  [OTHER_NAMES]: {
    layout: { 'text-size': 11, 'text-padding': 24 },
    paint: {
      'text-color': 'rgba(229, 231, 235, 0.55)',
      'text-halo-color': 'rgba(0, 0, 0, 0.6)',
      'text-halo-width': 1.5,
    },
  },
  [RUNWAY_ENDS]: {
    layout: { 'text-size': 12, 'text-allow-overlap': true },
    paint: { 'text-color': '#ffffff', 'text-halo-color': '#c81e1e', 'text-halo-width': 3 },
  },
  [ROUTE_NAMES]: {
    layout: {
      'symbol-placement': 'line',
      'symbol-spacing': 220,
      // They stand upright like signs; flat on the tilted ground nobody could read them.
      'text-rotation-alignment': 'viewport',
      'text-size': 13,
      'text-padding': 8,
    },
    paint: { 'text-color': '#1a1a2e', 'text-halo-color': '#e6c619', 'text-halo-width': 3 },
  },
  [DESTINATION]: {
    layout: {
      'text-size': 13,
      'text-anchor': 'bottom',
      'text-offset': [0, -0.6],
      'text-allow-overlap': true,
    },
    paint: { 'text-color': '#ffffff', 'text-halo-color': '#22c55e', 'text-halo-width': 3 },
  },
};

export function addTaxiMapLabelLayers(map: MapLibreMap): void {
  // Entries come in the order in which they are written above, since no id looks like an integer,
  // so that order decides the stacking.
  for (const [id, { layout, paint }] of Object.entries(LOOKS)) {
    // The source goes in before the layer that refers to it.
    setGeoJsonSource(map, id, NOTHING);
    placeLayer(map, {
      id,
      type: 'symbol',
      source: id,
      layout: { 'text-field': ['get', 'name'], 'text-font': mapFontStack('bold'), ...layout },
      paint,
    });
  }
}

/** Names the way that the pilot follows; the names on it are not written a second time beside it. */
export function labelTaxiRoute(map: MapLibreMap, route: GuidanceRoute | null): void {
  // A null route clears the signs and the destination, and the empty list below brings all the
  // other names back.
  setGeoJsonSource(map, ROUTE_NAMES, route ? routeNameLines(route) : NOTHING);
  setGeoJsonSource(map, DESTINATION, route ? destination(route) : NOTHING);
  const onRoute = route ? [...new Set(route.legs.map(legLabel))] : [];
  // The list needs 'literal', or the map would read the array as an expression. The match is
  // exact: a route over A and B hides the points named "A" and "B", but not "A1".
  map.setFilter(OTHER_NAMES, ['!', ['in', ['get', 'name'], ['literal', onRoute]]]);
}

export function labelAirport(map: MapLibreMap, airport: AirportData | null): void {
  // Without an airport this is an empty list, so the runway ends are cleared together with the
  // taxiway names.
  const runwayEnds = airport?.runways.flatMap(({ ends }) => ends) ?? [];
  setGeoJsonSource(map, OTHER_NAMES, airport ? taxiwayNamePoints(airport.taxiNetwork) : NOTHING);
  setGeoJsonSource(map, RUNWAY_ENDS, namedPoints(runwayEnds));
}

/** A line for each stretch of the route on one taxiway. */
export function routeNameLines(route: GuidanceRoute): FeatureCollection<LineString> {
  // Only neighbouring legs are joined. Legs A, A, B over points p0 to p3 give A with p0, p1, p2
  // and B with p2, p3; a taxiway that the route comes back to later gets a second line.
  const stretches: { name: string; points: GuidancePoint[] }[] = [];
  for (const [index, leg] of route.legs.entries()) {
    // Leg i runs from point i to point i + 1, so a route needs one point more than it has legs; a
    // leg without both ends is skipped.
    const [from, to] = route.points.slice(index, index + 2);
    if (!from || !to) continue;
    const name = legLabel(leg);
    const current = stretches.at(-1);
    if (current?.name === name) current.points.push(to);
    else stretches.push({ name, points: [from, to] });
  }
  // Nameless stretches are dropped here and not in the loop, where they keep their neighbours
  // apart. For A, runway, A over p0 to p3, skipping the runway early would join the rest into p0,
  // p1, p3, a line that cuts past p2.
  return {
    type: 'FeatureCollection',
    features: stretches
      .filter(({ name }) => name !== '')
      .map(({ name, points }) => ({
        type: 'Feature',
        properties: { name },
        geometry: { type: 'LineString', coordinates: points.map(toLonLat) },
      })),
  };
}

/**
 * An empty name means that nothing is written: runway legs get it even if they carry a name.
 * Trimming keeps "A " and "A" in one stretch.
 */
const legLabel = ({ name, isRunway }: GuidanceRoute['legs'][number]): string =>
  isRunway ? '' : name.trim();

/**
 * An arrival ends at its gate, any other direction at the runway. With no name or no points there
 * is no destination sign.
 */
function destination({ direction, runway, gateName, points }: GuidanceRoute) {
  const name = direction === 'arrival' ? gateName : runway;
  const end = points.at(-1);
  return namedPoints(name && end ? [{ ...end, name }] : []);
}

interface NamedPoint extends GuidancePoint {
  name: string;
}

/**
 * The name is the sole property that is passed on, and the layers' text field reads it by that
 * key.
 */
const namedPoints = (points: readonly NamedPoint[]): FeatureCollection<Point> => ({
  type: 'FeatureCollection',
  features: points.map((point) => ({
    type: 'Feature',
    properties: { name: point.name },
    geometry: { type: 'Point', coordinates: toLonLat(point) },
  })),
});

/**
 * Has to stand below namedPoints, which is a const and is called here while the module loads. The
 * functions above read it later, when they are called.
 */
const NOTHING = namedPoints([]);
