import { MAP_FONT_FACES } from '@app/map/basemap/mapFontStack';
import type { StyleSpecification } from 'maplibre-gl';

/** How the strip's map looks at the earth. */
export interface StripMapKind {
  zoom: number;
  minZoom: number;
  /** Degrees. */
  pitch: number;
  /** Turns with the aircraft, whose arrow then always points up. */
  isHeadingUp: boolean;
  /** How much of the height is kept free above the middle, so that more of the way ahead shows. */
  lookAhead: number;
}

export const MAX_STRIP_MAP_ZOOM = 19;

export const TAXI_MAP: StripMapKind = {
  zoom: 16.6,
  minZoom: 13,
  pitch: 50,
  isHeadingUp: true,
  lookAhead: 0.56,
};

export const FLIGHT_MAP: StripMapKind = {
  zoom: 9,
  minZoom: 2,
  pitch: 0,
  isHeadingUp: false,
  lookAhead: 0,
};

/** No ground at all: the simulator shows through. */
export const CLEAR_GROUND: StyleSpecification = {
  version: 8,
  'font-faces': MAP_FONT_FACES,
  sources: {},
  layers: [
    { id: 'mini-bg', type: 'background', paint: { 'background-color': 'rgba(0, 0, 0, 0)' } },
  ],
};
