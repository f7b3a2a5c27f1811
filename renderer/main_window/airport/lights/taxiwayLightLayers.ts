/*
 * Draws the lit taxiway lines and windsocks of an airport at two levels of detail. Up to the
 * lighting zoom, one line layer stands for each row of lights and reads the linear features
 * source; from that zoom on, glow layers draw single lights from a point source that is filled
 * here. The exported list holds all of these layers, while the drawing of one airport has the line
 * layer only if it needs it.
 */
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import {
  type AirportDrawing,
  type AirportStyleLayer,
  airportDrawing,
} from '../layers/airportDrawing';
import { airportLayerZoom } from '../layers/airportLayerZoom';
import { LINEAR_FEATURES } from '../layers/linearFeatures';
import { matchExpression } from '../layers/matchExpression';
import { airportLightColors, lightFeatures } from './airfieldLight';
import { glowLightLayers } from './glowLightLayers';
import { lightingLineStyles, taxiwayLights } from './taxiwayLights';

const TAXIWAY_LIGHTS = 'airport-taxiway-lights';

/** From afar, lights in a row are one line. The painted lines have the same data. */
const GLOWING_LINES: AirportStyleLayer = {
  id: 'airport-taxiway-light-glow',
  type: 'line',
  source: LINEAR_FEATURES,
  minzoom: airportLayerZoom.taxiways,
  maxzoom: airportLayerZoom.lighting,
  filter: ['in', ['get', 'lightingType'], ['literal', [...lightingLineStyles.keys()]]],
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint: {
    'line-color': matchExpression(
      'lightingType',
      [...lightingLineStyles].map(([type, { color }]) => [type, airportLightColors[color]]),
      airportLightColors.white,
    ),
    'line-width': byZoom([11, 0.6], [14, 1.6]),
    'line-blur': 1.2,
    'line-opacity': 0,
  },
};

const LIGHTS = glowLightLayers({
  id: TAXIWAY_LIGHTS,
  source: TAXIWAY_LIGHTS,
  minzoom: airportLayerZoom.lighting,
  scale: 0.8,
});

export const TAXIWAY_LIGHT_LAYERS: readonly AirportStyleLayer[] = [GLOWING_LINES, ...LIGHTS];

export function drawTaxiwayLights(airport: AirportData): AirportDrawing {
  const { sources, layers } = airportDrawing({
    sources: { [TAXIWAY_LIGHTS]: lightFeatures(taxiwayLights(airport)) },
    layers: LIGHTS,
  });
  // A code without an entry in lightingLineStyles doesn't count, so painted lines alone bring no
  // glowing line.
  const isAnyLineLit = airport.linearFeatures.some((line) =>
    lightingLineStyles.has(line.lighting_line_type),
  );
  // The line layer joins by hand, as its source is not among those given to airportDrawing.
  return { sources, layers: isAnyLineLit ? [GLOWING_LINES, ...layers] : layers };
}
