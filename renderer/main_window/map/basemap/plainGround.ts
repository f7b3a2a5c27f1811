import type { StyleSpecification } from 'maplibre-gl';
import type { BaseStyleKind } from './baseStyleKind';
import { MAP_FONT_FACES } from './mapFontStack';

const GROUND_COLOR: Record<BaseStyleKind, string> = {
  dark: '#10161d',
  light: '#dfe5ea',
  satellite: '#0b1622',
  custom: '#dfe5ea',
};

/** What the map shows before its base map is there, and where none can be had. */
export function plainGround(kind: BaseStyleKind): StyleSpecification {
  return {
    version: 8,
    'font-faces': MAP_FONT_FACES,
    sources: {},
    layers: [
      { id: 'background', type: 'background', paint: { 'background-color': GROUND_COLOR[kind] } },
    ],
  };
}
