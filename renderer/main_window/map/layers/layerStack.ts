import { isBaseLayer } from '@app/map/basemap/baseStyle';
import type { MapState } from '@app/stores/useMapStore';
import type { Map as MapLibreMap } from 'maplibre-gl';

/** What of the base map a layer lies over. */
type CoveredPart = 'nothing' | 'ground' | 'names';

export interface StackLine {
  /** What the ids of its layers begin with. Of all lines, the longest beginning that fits counts. */
  ids: readonly string[];
  over: CoveredPart;
  /** The switch that shows and hides its layers, unless they come and go with it. */
  shown?: (state: MapState) => boolean;
  /** Whether `onLayerPointer` hands it the pointer. */
  clicks?: true;
}

const ground = (...ids: string[]): StackLine => ({ ids, over: 'ground' });
const above = (...ids: string[]): StackLine => ({ ids, over: 'names' });
const airport = (layer: keyof MapState['layerVisibility'], ...ids: string[]): StackLine => ({
  ...above(...ids),
  shown: ({ layerVisibility }) => layerVisibility[layer],
});
const navigation = (layer: 'navaids' | 'ils' | 'airspaces', ...ids: string[]): StackLine => ({
  ...above(...ids),
  shown: ({ navVisibility }) => navVisibility[layer],
});
const clickable = (line: StackLine): StackLine => ({ ...line, clicks: true });

/**
 * All that the program draws on the map, bottom to top. Layers of one line lie in the order in which
 * they arrive. A click goes to the topmost layer that takes any.
 */
export const LAYER_STACK: readonly StackLine[] = [
  { ids: ['star-sky'], over: 'nothing' },

  ground('terrain-'),
  ground('city-lights-'),
  ground('satellite-clouds-'),
  ground('rainviewer-'),

  // Names for base maps that are pictures and have none.
  above('ref-'),
  above('chart-overlay'),
  navigation('airspaces', 'nav-airspaces'),
  above('vatsim-sectors', 'vatsim-tracon'),
  clickable(above('range-rings-')),
  clickable(above('nat-tracks-')),

  above('airports', 'airport-labels'),
  clickable(above('airports-hitbox')),

  above('airport-ground'),
  airport('boundaries', 'airport-boundaries'),
  airport('pavements', 'airport-pavements'),
  airport('runways', 'airport-runway'),
  airport(
    'runwayMarkings',
    'airport-runway-markings',
    'airport-runway-numbers',
    'airport-runway-threshold-bars',
    'airport-runway-aiming-points',
    'airport-runway-tdz-marks',
    'airport-runway-dthr-lines',
  ),
  airport('linearFeatures', 'airport-linear-features'),
  airport('approachLights', 'airport-approach-lights'),
  airport(
    'runwayLights',
    'airport-runway-edge-lights',
    'airport-runway-threshold-lights',
    'airport-runway-centerline-lights',
    'airport-runway-end-lights',
    'airport-runway-tdz-lights',
    'airport-runway-reil-lights',
    'airport-taxiway-light',
  ),

  above('taxi-route-'),
  above('route-line'),
  above('flightplan-'),
  above('procedure-route'),
  above('nav-procedure-navaids'),
  above('procedure-', 'procedure-route-arrows'),
  clickable(above('flightplan-waypoints')),
  // The beams are drawn by another library, which puts them right below a layer that it is given:
  // an invisible one of this id, placed like any other.
  above('nav-ils-beams'),
  clickable(navigation('ils', 'nav-ils')),
  clickable(navigation('navaids', 'nav-navaids')),

  clickable(airport('gates', 'airport-gate')),
  above('airport-taxiway-names'),
  airport('runways', 'airport-runway-labels'),
  clickable(above('airport-runway-ends')),
  airport('windsocks', 'airport-windsock'),
  above('airport-beacon'),
  above('airport-tower'),
  above('airport-labels-open'),
  airport('routingNetwork', 'airport-routing-'),
  above('taxi-route-preview', 'taxi-route-endpoints', 'taxi-route-handle'),
  above('taxi-map-'),

  clickable(above('pindrop-', 'measure-')),
  above('flight-trail-'),
  above('flight-touchdown-'),
  above('sim-traffic'),
  above('network-atc-'),
  above('network-route-'),
  clickable(above('vatsim-', 'ivao-')),
  // Of the names that have no room beside each other, the higher ones stay.
  above('flightplan-labels', 'flightplan-altitude-labels', 'flightplan-tops'),
  above('airport-runway-ends-labels'),
  // Where there is much traffic, its names leave room for these.
  above('vatsim-sectors-labels', 'network-atc-strip'),
  above('flightplan-end-labels'),
];

/** How the other library names what it draws below a layer. */
const DRAWN_BELOW = 'deck-maplibre-layer-group-before:';

const BEGINNINGS = LAYER_STACK.flatMap((line, height) =>
  line.ids.map((id) => ({ id, line, height })),
).sort((one, other) => other.id.length - one.id.length);

/** The line of one of the program's own layers; undefined for any other. */
export function stackLine(layerId: string): { line: StackLine; height: number } | undefined {
  const id = layerId.startsWith(DRAWN_BELOW) ? layerId.slice(DRAWN_BELOW.length) : layerId;
  return BEGINNINGS.find((beginning) => id.startsWith(beginning.id));
}

/** The line of a layer on a map; undefined for those of the base map, whatever their names. */
export const stackLineOnMap = (map: MapLibreMap, layerId: string) =>
  isBaseLayer(map, layerId) ? undefined : stackLine(layerId);
