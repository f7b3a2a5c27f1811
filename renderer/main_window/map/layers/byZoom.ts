import type { ExpressionSpecification } from 'maplibre-gl';

export type ZoomStop = readonly [zoom: number, value: number | ExpressionSpecification];

/** A style value that changes evenly between the zoom levels of its stops. */
export function byZoom(...stops: ZoomStop[]): ExpressionSpecification {
  // The style's types want a list whose length they can count.
  return ['interpolate', ['linear'], ['zoom'], ...stops.flat()] as ExpressionSpecification;
}

/** An opacity by zoom, as a share of what its stops say. */
export function zoomOpacityStops(
  stops: readonly (readonly [zoom: number, opacity: number])[],
  factor: number,
): ExpressionSpecification {
  return byZoom(
    ...stops.map(([zoom, opacity]) => [zoom, Number((opacity * factor).toFixed(3))] as const),
  );
}
