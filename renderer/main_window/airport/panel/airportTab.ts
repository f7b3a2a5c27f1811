import type { AirportData } from '@common/airports/airportData';
import type { ComponentType } from 'react';

/** What the panel hands to whichever tab is open. */
export interface AirportTabProps {
  airport: AirportData;
}

/** Null while there is nothing to show: the tab is not offered then. */
export type AirportTab = ComponentType<AirportTabProps> | null;
