/*
 * Draws the airport markers as SVG text and hands them to the map under the names that the layers
 * use as icon images.
 */
import { setMapIcon } from '@app/map/layers/mapImages';
import type { Map as MapLibreMap } from 'maplibre-gl';

export const AIRPORT_MARKERS = {
  custom: 'custom-pin',
  favorite: 'favorite-star',
  home: 'home-airport',
} as const;

const EDGE = '#0d1a26';

const FAVORITE_STAR = `
<svg xmlns="http://www.w3.org/2000/svg" width="26" height="26" viewBox="0 0 26 26">
  <path fill="#fbbf24" stroke="${EDGE}" stroke-width="1.5" stroke-linejoin="round"
    d="M13 2.5l3.1 6.9 7.4.8-5.5 5 1.5 7.3-6.5-3.7-6.5 3.7 1.5-7.3-5.5-5 7.4-.8z"/>
</svg>`;

/**
 * Drawn twice below: the dark stroke of 3.5 under the white one of 1.8 leaves an edge of 0.85 on
 * each side.
 */
const HOUSE = 'M4.5 13.5 14 5l9.5 8.5M7.5 11v12h13V11M12 23v-6.5h4V23';
const HOME_AIRPORT = `
<svg xmlns="http://www.w3.org/2000/svg" width="28" height="28" viewBox="0 0 28 28"
  fill="none" stroke-linecap="round" stroke-linejoin="round">
  <path d="${HOUSE}" stroke="${EDGE}" stroke-width="3.5"/>
  <path d="${HOUSE}" stroke="#ffffff" stroke-width="1.8"/>
</svg>`;

/**
 * The tip is at the bottom middle of the picture, so a layer that anchors the icon at its bottom
 * points it at the airport.
 */
function airportPinSvg(bodyColor: string): string {
  return `
<svg xmlns="http://www.w3.org/2000/svg" width="20" height="28" viewBox="0 0 20 28">
  <path fill="${bodyColor}" stroke="rgba(255,255,255,0.8)" stroke-width="1.2"
    d="M10 27C7.5 21.5 1 17 1 10a9 9 0 0 1 18 0c0 7-6.5 11.5-9 17z"/>
  <circle cx="10" cy="10" r="2.5" fill="#ffffff" opacity="0.95"/>
</svg>`;
}

/**
 * The name stays the same whatever the colour, so the layer needs no change when the theme does.
 */
export function loadAirportPinImage(map: MapLibreMap, bodyColor: string): Promise<void> {
  return setMapIcon(map, AIRPORT_MARKERS.custom, airportPinSvg(bodyColor));
}

export async function loadAirportMarkerImages(map: MapLibreMap): Promise<void> {
  await Promise.all([
    setMapIcon(map, AIRPORT_MARKERS.favorite, FAVORITE_STAR),
    setMapIcon(map, AIRPORT_MARKERS.home, HOME_AIRPORT),
  ]);
}
