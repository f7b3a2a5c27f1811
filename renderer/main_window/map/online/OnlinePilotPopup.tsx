import type { MapRef } from '@app/map/mapRef';
import type { AirportSummary } from '@common/airports/airport';
import type { OnlinePilot } from './onlineRecords';

interface OnlinePilotPopupProps {
  mapRef: MapRef;
  airports: AirportSummary[];
  pilots: OnlinePilot[];
}

/** The popup of the selected online pilot. */
export function OnlinePilotPopup(_props: OnlinePilotPopupProps) {
  return null;
}
