import type { MapRef } from '@app/map/mapRef';
import type { AirportSummary } from '@common/airports/airport';

interface NavInfoPopupProps {
  mapRef: MapRef;
  airports: AirportSummary[];
}

/** The popup of a clicked navigation feature. */
export function NavInfoPopup(_props: NavInfoPopupProps) {
  return null;
}
