import type { Map as MapLibreMap } from 'maplibre-gl';
import type { ReactNode } from 'react';
import { MapProvider } from './MapProvider';

/** Wraps what a test renders, so that it stands on the map as on the main screen. */
export const onMap = (map: MapLibreMap) => ({
  wrapper: ({ children }: { children: ReactNode }) => (
    <MapProvider map={map}>{children}</MapProvider>
  ),
});
