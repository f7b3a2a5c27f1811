import type { AirportData } from '@app/airport/model/airportData';
import type { StartPositionPicking } from '@app/airport/start/useStartPositionPicking';
import type { ComponentType } from 'react';

/** What the panel hands to whichever tab is open. */
export interface AirportTabProps {
  airport: AirportData;
  onSelectRunway: StartPositionPicking['navigateToRunway'];
  onSelectGate: StartPositionPicking['selectGateAsStart'];
  onSelectRunwayEnd: StartPositionPicking['selectRunwayEndAsStart'];
  onSelectHelipad: StartPositionPicking['selectHelipadAsStart'];
}

/** Null while there is nothing to show: the tab is not offered then. */
export type AirportTab = ComponentType<AirportTabProps> | null;
