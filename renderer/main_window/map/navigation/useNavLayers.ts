import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import type { MapRef } from '@app/map/mapRef';
import type { SelectedAirportNavData } from '@app/queries/useSelectedAirportNavData';
import type { NavVisibility } from '@app/stores/useMapStore';

interface NavLayersInput {
  mapRef: MapRef;
  navData: SelectedAirportNavData;
  navVisibility: NavVisibility;
  theme: BaseStyleKind;
}

/** Draws the navaids, ILS beams and airspaces around the selected airport. */
export function useNavLayers(_input: NavLayersInput): void {
  // Draws nothing yet.
}
