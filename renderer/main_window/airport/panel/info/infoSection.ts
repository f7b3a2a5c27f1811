import type { ComponentType } from 'react';
import type { AirportTabProps } from '../airportTab';

/** Null while there is nothing to show. */
export type InfoSection = ComponentType<Pick<AirportTabProps, 'airport'>> | null;
