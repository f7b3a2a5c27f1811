import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import type { MapRef } from '@app/map/mapRef';
import type { AirportSummary } from '@common/airports/airport';
import type { OnlineStation } from './onlineRecords';

interface AtcStaffingInput {
  mapRef: MapRef;
  airports: AirportSummary[];
  stations: OnlineStation[];
  theme: BaseStyleKind;
}

/** Marks the airports that online controllers staff. */
export function useAtcStaffing(_input: AtcStaffingInput): void {
  // Draws nothing yet.
}
