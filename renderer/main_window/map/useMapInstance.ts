import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { screenPixelRatio } from '@app/ui/pagePixels';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { baseStyleKind } from './basemap/baseStyleKind';
import { createMap } from './createMap';
import { nameMapButtons } from './nameMapButtons';
import { ScaleBar } from './ScaleBar';

/** Degrees. */
const MAX_MAP_PITCH = 70;

/** Creates the window's one map in the container, and keeps its own controls to the settings. */
export function useMapInstance() {
  const { t } = useTranslation();
  const containerRef = useRef<HTMLDivElement | null>(null);
  const [map, setMap] = useState<MapLibreMap | null>(null);
  const mapStyleUrl = useSettingsStore((state) => state.map.mapStyleUrl);
  const zoomLevel = useSettingsStore((state) => state.appearance.zoomLevel);
  const maxPitch = useMapStore((state) => (state.mapTiltEnabled ? MAX_MAP_PITCH : 0));
  const distanceUnit = useSettingsStore((state) => state.map.units.distance);
  const scaleBar = useMemo(() => new ScaleBar(), []);

  const create = useEffectEvent((container: HTMLElement) =>
    createMap({ container, theme: baseStyleKind(mapStyleUrl), maxPitch, scaleBar }),
  );
  // Before the first picture, in which what stands on the map is not to be missing.
  useLayoutEffect(() => {
    if (!containerRef.current) return;
    const created = create(containerRef.current);
    trackView(created);
    setMap(created);
    return () => created.remove();
  }, []);

  useEffect(() => {
    map?.setMaxPitch(maxPitch);
  }, [map, maxPitch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: figures are written as the language has them.
  useEffect(() => scaleBar.setUnit(distanceUnit), [scaleBar, distanceUnit, t]);
  useLayoutEffect(() => {
    if (map) nameMapButtons(map, t);
  }, [map, t]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the ratio follows the zoom.
  useEffect(() => {
    const ratio = screenPixelRatio();
    // Once set, it no longer follows the window to another screen.
    if (map && map.getPixelRatio() !== ratio) map.setPixelRatio(ratio);
  }, [map, zoomLevel]);

  return { containerRef, map };
}

/** Keeps the zoom and the bearing in the map store. */
function trackView(map: MapLibreMap): void {
  const { setCurrentZoom, setMapBearing } = useMapStore.getState();
  const readZoom = () => setCurrentZoom(map.getZoom());
  readZoom();
  map.on('zoomend', readZoom);
  map.on('rotate', () => setMapBearing(map.getBearing()));
}
