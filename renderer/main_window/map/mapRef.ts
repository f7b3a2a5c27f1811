import type { Map as MapLibreMap } from 'maplibre-gl';
import type { RefObject } from 'react';

/** The window's one map: null before it exists and after it is removed. */
export type MapRef = RefObject<MapLibreMap | null>;
