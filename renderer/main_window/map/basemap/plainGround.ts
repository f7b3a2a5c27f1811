import type { StyleSpecification } from 'maplibre-gl';
import { AT_ONCE } from './atOnce';
import type { BaseStyleKind } from './baseStyleKind';
import { MAP_FONT_FACES } from './mapFontStack';

interface GroundColors {
  land: string;
  sea: string;
}

const ON_LIGHT: GroundColors = { land: '#f2f4f4', sea: '#d0dae1' };

const GROUND_COLORS: Record<BaseStyleKind, GroundColors> = {
  dark: { land: '#1a212a', sea: '#0c1219' },
  light: ON_LIGHT,
  satellite: { land: '#2c3829', sea: '#0b1e36' },
  custom: ON_LIGHT,
};

/** Coasts are drawn for the view of whole continents, and are gone where they would be wrong. */
const COAST_ZOOMS = { full: 3, gone: 6 };

/** What the map shows before its base map is there, and where none can be had. */
export function plainGround(kind: BaseStyleKind): StyleSpecification {
  const { land, sea } = GROUND_COLORS[kind];
  const { full, gone } = COAST_ZOOMS;
  return {
    version: 8,
    'font-faces': MAP_FONT_FACES,
    transition: AT_ONCE,
    projection: { type: 'globe' },
    sources: { land: { type: 'geojson', data: './land.geojson' } },
    layers: [
      {
        id: 'background',
        type: 'background',
        paint: { 'background-color': ['interpolate', ['linear'], ['zoom'], full, sea, gone, land] },
      },
      { id: 'land', type: 'fill', source: 'land', maxzoom: gone, paint: { 'fill-color': land } },
    ],
  };
}
