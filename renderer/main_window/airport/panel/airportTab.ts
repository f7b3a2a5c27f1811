import type { AirportData } from '@common/airports/airportData';

/** What the panel hands to whichever tab is open. */
export interface AirportTabProps {
  airport: AirportData;
}
