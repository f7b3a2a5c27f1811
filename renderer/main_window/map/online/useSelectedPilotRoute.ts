import type { MapRef } from '@app/map/mapRef';
import type { AirportSummary } from '@common/airports/airport';
import type { OnlinePilot } from './onlineRecords';

interface SelectedPilotRouteInput {
  mapRef: MapRef;
  airports: AirportSummary[];
  pilots: OnlinePilot[];
}

/** Draws the way of the selected online pilot. */
export function useSelectedPilotRoute(_input: SelectedPilotRouteInput): void {
  // Draws nothing yet.
}
