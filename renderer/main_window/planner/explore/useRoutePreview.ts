/*
 * Shows the previewed route as a dashed line on the map and moves the view to frame it. The two
 * codes come from the map store and are resolved against the airport list; the effect draws only
 * when both are found. Its cleanup takes the line away before another pair is drawn and when the
 * component unmounts.
 */
import { frameBounds } from '@app/map/frameBounds';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { lineBounds } from '@app/map/lines/lineBounds';
import { routeLine } from '@app/map/lines/routeLine';
import { useMap } from '@app/map/MapContext';
import { useAirportList } from '@app/queries/useAirportList';
import { useMapStore } from '@app/stores/useMapStore';
import { findAirport } from '@common/airports/findAirport';
import type { LineLayerSpecification } from 'maplibre-gl';
import { useEffect } from 'react';

const SOURCE = 'route-line-source';
const LAYER: LineLayerSpecification = {
  id: 'route-line',
  type: 'line',
  source: SOURCE,
  paint: { 'line-color': '#f59e0b', 'line-width': 2, 'line-dasharray': [4, 2] },
};

/** Draws the way to a suggested destination. */
export function useRoutePreview(): void {
  const map = useMap();
  const airports = useAirportList();
  const preview = useMapStore((state) => state.routePreview);
  const from = findAirport(airports, preview?.from ?? '');
  const to = findAirport(airports, preview?.to ?? '');

  useEffect(() => {
    if (!from || !to) return;
    const coordinates = routeLine([from, to]);
    const bounds = lineBounds(coordinates);
    // Framing doesn't wait for the style. Without bounds the view stays put, yet the line is still
    // drawn.
    if (bounds) frameBounds(map, bounds);
    const stopWaiting = whenStyleReady(map, () => {
      // The source goes first, since the layer refers to it by id.
      setGeoJsonSource(map, SOURCE, { type: 'LineString', coordinates });
      placeLayer(map, LAYER);
    });
    return () => {
      // The wait ends before the removal, so a late callback can't draw the line again.
      stopWaiting();
      removeLayers(map, [LAYER.id], SOURCE);
    };
  }, [map, from, to]);
}
