/*
 * Puts the lights of all runways into a single map source and describes the layers that show them.
 * Each layer picks its lights from that source by their type, so a light whose type has no layer
 * here stays invisible. Approach lights are plain small circles, while the other kinds get a glow
 * and a core from glowLightLayers.
 */
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import {
  type AirportDrawing,
  type AirportStyleLayer,
  airportDrawing,
} from '../layers/airportDrawing';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { lightFeatures } from './airfieldLight';
import { glowLightLayers, lightColor } from './glowLightLayers';
import { runwayLights } from './runwayLights';

const RUNWAY_LIGHTS = 'airport-runway-lights';
const { lighting, runwayEnds } = airportLayerZoom;

/** Where lights of two kinds stand in one place, the later ones show. */
const GLOWING_KINDS = [
  { type: 'edge', minzoom: lighting },
  { type: 'threshold', minzoom: lighting },
  { type: 'end', minzoom: lighting },
  { type: 'centerline', minzoom: lighting + 1, scale: 0.7 },
  { type: 'tdz', minzoom: lighting + 1, scale: 0.7 },
  { type: 'reil', minzoom: lighting, scale: 1.2 },
] as const;

/**
 * Later layers are drawn over earlier ones, so the approach lights lie beneath all others. The six
 * glowing kinds give two layers each, which makes thirteen in all.
 */
export const RUNWAY_LIGHT_LAYERS: readonly AirportStyleLayer[] = [
  {
    id: 'airport-approach-lights',
    type: 'circle',
    source: RUNWAY_LIGHTS,
    minzoom: runwayEnds,
    filter: ['==', ['get', 'type'], 'approach'],
    paint: {
      'circle-color': lightColor,
      'circle-radius': byZoom([12, 0.8], [16, 1.5], [18, 2.5]),
      'circle-blur': 0.2,
      'circle-opacity': 0,
    },
  },
  ...GLOWING_KINDS.flatMap(({ type, ...look }) =>
    glowLightLayers({
      id: `airport-runway-${type}-lights`,
      source: RUNWAY_LIGHTS,
      filter: ['==', ['get', 'type'], type],
      ...look,
    }),
  ),
];

/**
 * A runway without lights adds no features. The layers are copied because the shared list is
 * read-only.
 */
export const drawRunwayLights = ({ runways }: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [RUNWAY_LIGHTS]: lightFeatures(runways.flatMap(runwayLights)) },
    layers: [...RUNWAY_LIGHT_LAYERS],
  });
