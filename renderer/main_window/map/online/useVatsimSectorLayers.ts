import type { MapRef } from '@app/map/mapRef';
import type { VatsimData } from '@app/queries/useVatsimData';
import type { VatsimSectorResult } from '@common/feeds/vatsimSectors';

interface VatsimSectorLayersInput {
  mapRef: MapRef;
  sectorResult: VatsimSectorResult | null;
  vatsimData: VatsimData | null;
  vatsimEnabled: boolean;
}

/** Draws the staffed sectors of the VATSIM network. */
export function useVatsimSectorLayers(_input: VatsimSectorLayersInput): void {
  // Draws nothing yet.
}
