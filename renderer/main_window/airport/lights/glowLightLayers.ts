import { byZoom, type ZoomStop } from '@app/map/layers/byZoom';
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  FilterSpecification,
} from 'maplibre-gl';
import { airportLightColors } from './airfieldLight';

interface GlowLights {
  id: string;
  source: string;
  minzoom: number;
  filter?: FilterSpecification;
  scale?: number;
}

export const lightColor = [
  'match',
  ['get', 'color'],
  ...Object.entries(airportLightColors).flat(),
  airportLightColors.white,
] as unknown as ExpressionSpecification;

/** Each light as a soft glow around a small bright core. Both are dark until the field is lit. */
export function glowLightLayers({
  id,
  source,
  minzoom,
  filter,
  scale = 1,
}: GlowLights): CircleLayerSpecification[] {
  const radius = (...stops: [zoom: number, px: number][]) =>
    byZoom(
      // A large airport shows its details from further away, where the lights must not cover it.
      [minzoom - 1.5, 0],
      ...stops.map(
        ([zoom, px]): ZoomStop => [zoom, ['*', ['coalesce', ['get', 'size'], 1], px * scale]],
      ),
    );
  const circles = (
    layerId: string,
    paint: CircleLayerSpecification['paint'],
  ): CircleLayerSpecification => ({
    id: layerId,
    type: 'circle',
    source,
    minzoom,
    ...(filter && { filter }),
    paint: { ...paint, 'circle-pitch-alignment': 'map', 'circle-opacity': 0 },
  });
  return [
    circles(id, {
      'circle-color': lightColor,
      'circle-radius': radius([minzoom, 2.2], [16, 5.5], [18, 12], [20, 24]),
      'circle-blur': 1,
    }),
    circles(`${id}-core`, {
      'circle-color': airportLightColors.white,
      'circle-radius': radius([minzoom, 0.6], [16, 1.1], [18, 2.2], [20, 4.5]),
      'circle-blur': 0.4,
    }),
  ];
}
