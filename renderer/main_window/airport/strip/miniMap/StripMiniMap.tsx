import { nameMapButtons } from '@app/map/nameMapButtons';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { openFlightMap, openTaxiMap } from './openStripMap';

const MAX_PIXEL_RATIO = 2;

interface StripMiniMapProps {
  /** How much the window enlarges the strip. */
  scale: number;
  isAirborne: boolean;
}

/** The small map below the strip: the way on the ground, or the country below the aircraft. */
export default function StripMiniMap({ scale, isAirborne }: StripMiniMapProps) {
  const { t } = useTranslation();
  const [container, setContainer] = useState<HTMLElement | null>(null);
  const [map, setMap] = useState<MapLibreMap | null>(null);
  // The taxi map has no base map.
  const mapStyleUrl = useSettingsStore((state) => (isAirborne ? state.map.mapStyleUrl : null));

  useEffect(() => {
    if (!container) return;
    const opened =
      mapStyleUrl === null ? openTaxiMap(container) : openFlightMap(container, mapStyleUrl);
    setMap(opened.map);
    return () => {
      setMap(null);
      opened.close();
    };
  }, [container, mapStyleUrl]);

  useEffect(() => {
    if (map) nameMapButtons(map, t);
  }, [map, t]);
  useEffect(() => {
    // As fine as the window enlarges it.
    const wanted = window.devicePixelRatio * Math.max(1, scale);
    map?.setPixelRatio(Math.min(MAX_PIXEL_RATIO, wanted));
  }, [map, scale]);

  return <div ref={setContainer} className="size-full" />;
}
