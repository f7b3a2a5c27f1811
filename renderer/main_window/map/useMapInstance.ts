import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { DistanceUnit } from '@common/settings/units';
import { type Map as MapLibreMap, ScaleControl, type Unit } from 'maplibre-gl';
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { baseStyleKind } from './basemap/baseStyleKind';
import { createMap } from './createMap';

/** Degrees. */
const MAX_MAP_PITCH = 70;

const SCALE_UNITS: Record<DistanceUnit, Unit> = { nm: 'nautical', mi: 'imperial', km: 'metric' };

/** Creates the window's one map in the container, and keeps its own controls to the settings. */
export function useMapInstance() {
  const containerRef = useRef<HTMLDivElement | null>(null);
  const [map, setMap] = useState<MapLibreMap | null>(null);
  const mapStyleUrl = useSettingsStore((state) => state.map.mapStyleUrl);
  const maxPitch = useMapStore((state) => (state.mapTiltEnabled ? MAX_MAP_PITCH : 0));
  const scaleUnit = useSettingsStore((state) => SCALE_UNITS[state.map.units.distance]);
  const scaleBar = useMemo(() => new ScaleControl({ maxWidth: 200 }), []);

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
  useEffect(() => scaleBar.setUnit(scaleUnit), [scaleBar, scaleUnit]);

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
