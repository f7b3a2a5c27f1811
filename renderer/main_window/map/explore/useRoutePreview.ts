import type { MapRef } from '@app/map/mapRef';
import type { AirportSummary } from '@common/airports/airport';

interface RoutePreviewInput {
  mapRef: MapRef;
  airports: AirportSummary[];
}

/** Draws the route to a suggested destination. */
export function useRoutePreview(_input: RoutePreviewInput): void {
  // Draws nothing yet.
}
