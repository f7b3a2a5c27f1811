/*
 * Draws the pilots of one network as aircraft icons with labels beside them. The pilots become
 * GeoJSON points whose properties carry all that the layers read: icon, heading, label, height and
 * whether they are parked. Updating fills the source, places both layers, then sets height and
 * colours on them. Each network has its own ids, so one can be updated or removed without touching
 * the other.
 */
import { AIRCRAFT_ICON_LAYOUT, AIRCRAFT_ICON_SIZES } from '@app/map/aircraft/shapes/aircraftIcons';
import { aircraftIconCode } from '@app/map/aircraft/shapes/aircraftShapes';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom, type ZoomStop } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { OnlineNetwork, OnlinePilot } from '@app/stores/onlineRecords';
import { flightLevelText } from '@common/nav/flightLevel';
import { unitConstants } from '@common/units/unitConstants';
import type { FeatureCollection, Point } from 'geojson';
import type {
  ExpressionSpecification,
  Map as MapLibreMap,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { type NetworkTrafficLook, networkLayerIds } from './networkTrafficStyle';

/**
 * A pilot without a plan or a filed aircraft type is looked up with an empty string.
 */
export const pilotIconCode = ({ flightPlan }: OnlinePilot): string =>
  aircraftIconCode(flightPlan?.aircraft ?? '');

/**
 * Heights are in metres and levels in the label come from feet. Pilots on the ground get height 0
 * even at a high airport, and negative altitudes are raised to 0.
 */
export function networkTrafficGeoJSON(pilots: readonly OnlinePilot[]): FeatureCollection<Point> {
  return {
    type: 'FeatureCollection',
    features: pilots.map((pilot) => ({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [pilot.longitude, pilot.latitude] },
      properties: {
        id: pilot.id,
        callsign: pilot.callsign,
        heading: pilot.headingDeg,
        acIcon: pilotIconCode(pilot),
        onGround: pilot.onGround,
        heightM: pilot.onGround ? 0 : Math.max(0, pilot.altitudeFt * unitConstants.metresPerFoot),
        label: pilot.onGround
          ? pilot.callsign
          : `${pilot.callsign}\n${flightLevelText(pilot.altitudeFt)}`,
      },
    })),
  };
}

/** Shows these pilots of a network, and no others of it. */
export function updateNetworkTrafficLayers(
  map: MapLibreMap,
  network: OnlineNetwork,
  pilots: readonly OnlinePilot[],
  look: NetworkTrafficLook,
): void {
  const { source, icons, labels } = networkLayerIds(network);
  // The layers refer to this source by id, so it has to be there before they are placed.
  setGeoJsonSource(map, source, networkTrafficGeoJSON(pilots));
  placeLayer(map, iconLayer(network));
  placeLayer(map, labelLayer(network));
  liftNetworkTraffic(map, network);
  // The layer definitions hold none of these three colours, so they are set here, once the layers
  // exist; MapLibre cannot set a property on a layer that it does not have.
  map.setPaintProperty(icons, 'icon-color', look.icon);
  map.setPaintProperty(labels, 'text-color', look.label);
  map.setPaintProperty(labels, 'text-halo-color', look.labelHalo);
}

/**
 * Shows airborne pilots at their altitude where the map is tilted. Seen from straight above they
 * would be drawn far from where they fly, or behind the eye.
 */
export function liftNetworkTraffic(map: MapLibreMap, network: OnlineNetwork): void {
  const { icons, labels } = networkLayerIds(network);
  // The tilt is read at the time of the call, so this has to be called again when the map goes
  // from flat to tilted or back.
  const height: ExpressionSpecification | number = map.getPitch() > 0 ? ['get', 'heightM'] : 0;
  for (const id of [icons, labels]) {
    // Makes the call harmless before the network's layers are placed or after they are removed.
    if (!map.getLayer(id)) continue;
    map.setLayoutProperty(id, 'symbol-height-anchor', 'absolute');
    map.setLayoutProperty(id, 'symbol-height-offset', height);
  }
}

/**
 * MapLibre keeps a source as long as a layer uses it, so both layers go together with it.
 */
export function removeNetworkTrafficLayers(map: MapLibreMap, network: OnlineNetwork): void {
  const { source, icons, labels } = networkLayerIds(network);
  removeLayers(map, [icons, labels], source);
}

/** From afar, whoever is parked would cover the airport together with the others there. */
const ALL_ALIKE_ZOOM = 12;
/**
 * At stops below zoom 12 a parked aircraft gets half the size: 0.8 becomes 0.4. The choice sits
 * inside each stop because MapLibre allows zoom just as the input of an outermost step or
 * interpolation.
 */
const iconSizes = AIRCRAFT_ICON_SIZES.map(([zoom, size]): ZoomStop => {
  const parkedSize = zoom < ALL_ALIKE_ZOOM ? size / 2 : size;
  return [zoom, ['case', ['get', 'onGround'], parkedSize, size]];
});

/**
 * The icon size follows the spread so that it replaces any size in the shared layout.
 */
const iconLayer = (network: OnlineNetwork): SymbolLayerSpecification => ({
  id: networkLayerIds(network).icons,
  type: 'symbol',
  source: networkLayerIds(network).source,
  layout: { ...AIRCRAFT_ICON_LAYOUT, 'icon-size': byZoom(...iconSizes) },
  // Green aircraft fly over green land.
  paint: { 'icon-halo-color': 'rgba(0, 0, 0, 0.7)', 'icon-halo-width': byZoom([5, 0], [7, 1]) },
});

/**
 * Labels start at zoom 5. The offset is in ems, so the gap to the aircraft grows with the text;
 * left alignment puts the level under the start of the callsign.
 */
const labelLayer = (network: OnlineNetwork): SymbolLayerSpecification => ({
  id: networkLayerIds(network).labels,
  type: 'symbol',
  source: networkLayerIds(network).source,
  minzoom: 5,
  layout: {
    'text-field': ['get', 'label'],
    'text-font': mapFontStack('semibold'),
    'text-size': byZoom([5, 9], [8, 10], [12, 11]),
    'text-offset': [1.4, 0],
    'text-anchor': 'left',
    'text-justify': 'left',
    'text-line-height': 1.1,
    'text-optional': true,
  },
  paint: { 'text-halo-width': 1.2 },
});
