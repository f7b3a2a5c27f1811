import { type BaseStyleKind, baseStyleKind } from '@app/map/basemap/baseStyleKind';
import { fitMarginPx } from '@app/map/fitMarginPx';
import { forEachStyle } from '@app/map/layers/styleReady';
import { useMap } from '@app/map/MapContext';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { onCtrlWheelOpacity } from '@app/ui/onCtrlWheelOpacity';
import { pointIn } from '@app/ui/pagePixels';
import { pointInPolygon } from '@common/geo/polygon';
import { LngLatBounds } from 'maplibre-gl';
import { useEffect } from 'react';
import { hideChart, setChartOpacity, showChart } from './chartLayer';
import type { ChartInk } from './renderChartPdf';
import { useChartOverlayStore } from './useChartOverlayStore';
import { useDrawnChart } from './useDrawnChart';

const INK: Record<BaseStyleKind, ChartInk> = {
  dark: 'light',
  satellite: 'light',
  light: 'dark',
  custom: 'dark',
};

const MARGIN_PX = 60;
const DURATION_MS = 1000;

/** Lays the chosen chart over the map. */
export function useChartOverlay(): void {
  const map = useMap();
  const ink = useSettingsStore((state) => INK[baseStyleKind(state.map.mapStyleUrl)]);
  const opacity = useChartOverlayStore((state) => state.opacity);
  const drawn = useDrawnChart(ink);

  useEffect(() => {
    if (!drawn) return;
    // A new base map knows nothing of the picture.
    const stop = forEachStyle(map, () => {
      const { opacity: current, setShown } = useChartOverlayStore.getState();
      showChart(map, drawn, current);
      setShown(drawn.url);
    });
    return () => {
      stop();
      hideChart(map);
    };
  }, [map, drawn]);

  useEffect(() => setChartOpacity(map, opacity), [map, opacity]);

  // Once for each chart: drawn anew in other colours, it leaves the map where the pilot has moved it.
  const url = drawn?.url;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the picture changes more often
  useEffect(() => {
    if (!drawn) return;
    const bounds = drawn.corners.reduce((all, corner) => all.extend(corner), new LngLatBounds());
    map.fitBounds(bounds, { padding: fitMarginPx(map, MARGIN_PX), duration: DURATION_MS });
  }, [map, url]);

  useEffect(() => {
    if (!drawn) return;
    return onCtrlWheelOpacity(map.getCanvasContainer(), (event, step) => {
      const { x, y } = pointIn(map.getCanvas(), event);
      const place = map.unproject([x, y]).toArray();
      if (event.target !== map.getCanvas() || !pointInPolygon(place, drawn.corners)) return false;
      const { opacity: current, setOpacity } = useChartOverlayStore.getState();
      setOpacity(current + step);
      return true;
    });
  }, [map, drawn]);
}
