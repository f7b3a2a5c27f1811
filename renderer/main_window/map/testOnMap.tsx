import type { Map as MapLibreMap } from 'maplibre-gl';
import type { ReactNode } from 'react';
import { MapContext } from './MapContext';

/** Wraps what a test renders, so that it stands on the map as on the main screen. */
export const onMap = (map: MapLibreMap) => ({
  wrapper: ({ children }: { children: ReactNode }) => (
    <MapContext value={map}>{children}</MapContext>
  ),
});
