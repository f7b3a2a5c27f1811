/*
 * Draws the start pin as a single GeoJSON point under a symbol layer that turns its icon by the
 * point's heading. The icon is loaded apart from the layer, which refers to it by the image id
 * alone. Showing the pin hands over the whole point anew, so a move and a turn take the same path.
 */
import { setMapIcon } from '@app/map/layers/mapImages';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

export interface StartPin extends Position {
  /** True degrees. */
  heading: number;
}

const SOURCE = 'pindrop-source';
const IMAGE = 'pindrop-airplane';
/**
 * Exported because the pin is also dragged by this layer id.
 */
export const START_PIN = 'pindrop-layer';

/** Lit from the left, so that it reads as an arrow also when small. */
const AIRPLANE_SVG = `
<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32">
  <linearGradient id="lit" x2="0" y2="1">
    <stop stop-color="#5ee89a"/><stop offset="1" stop-color="#2eb86b"/>
  </linearGradient>
  <linearGradient id="shaded" x2="0" y2="1">
    <stop stop-color="#1d8a4e"/><stop offset="1" stop-color="#0d5a2f"/>
  </linearGradient>
  <filter id="shadow" x="-30%" y="-30%" width="160%" height="160%">
    <feDropShadow dx="0" dy="1" stdDeviation="1.5" flood-opacity="0.6"/>
  </filter>
  <g filter="url(#shadow)">
    <path d="M16 3 5 28 16 22.5Z" fill="url(#lit)"/>
    <path d="M16 3 27 28 16 22.5Z" fill="url(#shaded)"/>
  </g>
</svg>`;

/**
 * The result has to be handled by the caller, since loading can fail.
 */
export const loadStartPinImage = (map: MapLibreMap) => setMapIcon(map, IMAGE, AIRPLANE_SVG);

export function showStartPin(map: MapLibreMap, { longitude, latitude, heading }: StartPin): void {
  setGeoJsonSource(map, SOURCE, {
    type: 'Feature',
    geometry: { type: 'Point', coordinates: [longitude, latitude] },
    properties: { heading },
  });
  // The drawing's nose points up, so heading 0 is north; aligned to the map, the icon turns along
  // with it. The two overlap settings keep the pin from being hidden by other symbols and from
  // hiding them.
  placeLayer(map, {
    id: START_PIN,
    type: 'symbol',
    source: SOURCE,
    layout: {
      'icon-image': IMAGE,
      'icon-size': 0.9,
      'icon-rotate': ['get', 'heading'],
      'icon-rotation-alignment': 'map',
      'icon-allow-overlap': true,
      'icon-ignore-placement': true,
    },
  });
}

export const removeStartPin = (map: MapLibreMap) => removeLayers(map, [START_PIN], SOURCE);
