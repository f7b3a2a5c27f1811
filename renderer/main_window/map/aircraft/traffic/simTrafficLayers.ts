/*
 * Shows the simulator's traffic as a glow, an aircraft icon and a label, all fed by one GeoJSON
 * source. Each call of `showSimTraffic` turns the whole list of targets into features, hands them
 * to the source and then places the layers. The layers read what they need from the features'
 * properties, so the names there and in the layer expressions must stay the same.
 * `removeSimTraffic` takes the layers and the source away again.
 */
import { AIRCRAFT_ICON_LAYOUT } from '@app/map/aircraft/shapes/aircraftIcons';
import { aircraftIconCode } from '@app/map/aircraft/shapes/aircraftShapes';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { flightLevelText } from '@common/nav/flightLevel';
import type { SimTrafficTarget } from '@common/sim/simTraffic';
import type { FeatureCollection, Point } from 'geojson';
import type { AddLayerObject, Map as MapLibreMap } from 'maplibre-gl';

const SOURCE_ID = 'sim-traffic-source';
const COLOR = '#f59e0b';
const GLOW_COLOR = '#b45309';

/**
 * Placed in this order, the glow first. The labels begin at zoom 5, while the glow and the icons
 * have no such limit.
 */
const LAYERS: AddLayerObject[] = [
  {
    id: 'sim-traffic-glow',
    type: 'circle',
    source: SOURCE_ID,
    paint: {
      'circle-color': GLOW_COLOR,
      'circle-radius': byZoom([3, 4], [8, 6], [12, 8]),
      'circle-blur': 0.8,
      'circle-opacity': 0.4,
    },
  },
  {
    id: 'sim-traffic',
    type: 'symbol',
    source: SOURCE_ID,
    layout: AIRCRAFT_ICON_LAYOUT,
    paint: { 'icon-color': COLOR },
  },
  {
    id: 'sim-traffic-labels',
    type: 'symbol',
    source: SOURCE_ID,
    minzoom: 5,
    layout: {
      'text-field': [
        'format',
        ['get', 'callsign'],
        {},
        '\n',
        {},
        ['get', 'flightLevel'],
        { 'font-scale': 0.8 },
      ],
      'text-font': mapFontStack('semibold'),
      'text-size': byZoom([5, 9], [8, 10], [12, 11]),
      'text-offset': [1.5, 0],
      'text-anchor': 'left',
      'text-justify': 'left',
      'text-optional': true,
    },
    paint: { 'text-color': COLOR, 'text-halo-color': 'rgba(0, 0, 0, 0.9)', 'text-halo-width': 1.5 },
  },
];

/**
 * The icon layout needs `acIcon` and `heading`, and the label needs `callsign` and `flightLevel`.
 * An `icaoType` of "B738/M" gives the `acIcon` "B738", for which the layout looks up the image
 * "ac-B738". GeoJSON wants the longitude before the latitude. An empty list gives a collection
 * without features.
 */
export function simTrafficFeatures(targets: readonly SimTrafficTarget[]): FeatureCollection<Point> {
  return {
    type: 'FeatureCollection',
    features: targets.map((target) => ({
      type: 'Feature',
      id: target.slot,
      geometry: { type: 'Point', coordinates: [target.longitude, target.latitude] },
      properties: {
        slot: target.slot,
        callsign: target.callsign,
        icaoType: target.icaoType,
        acIcon: aircraftIconCode(target.icaoType),
        heading: target.headingDeg,
        altitude: Math.round(target.altitudeFt),
        flightLevel: flightLevelText(target.altitudeFt),
        groundspeed: Math.round(target.groundspeedKt),
      },
    })),
  };
}

export function showSimTraffic(map: MapLibreMap, targets: readonly SimTrafficTarget[]): void {
  // The source goes first, since a layer can't be added for a source that the map doesn't have.
  setGeoJsonSource(map, SOURCE_ID, simTrafficFeatures(targets));
  for (const layer of LAYERS) placeLayer(map, layer);
}

export function removeSimTraffic(map: MapLibreMap): void {
  removeLayers(
    map,
    LAYERS.map(({ id }) => id),
    SOURCE_ID,
  );
}
