import type { MapRef } from '@app/map/mapRef';

interface TaxiRouteLayerInput {
  mapRef: MapRef;
}

/** Draws the taxi route and its guidance. */
export function useTaxiRouteLayer(_input: TaxiRouteLayerInput): void {
  // Draws nothing yet.
}
