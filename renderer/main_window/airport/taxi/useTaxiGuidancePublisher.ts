import { useEffect } from 'react';
import { keepTaxi } from './keepTaxi';
import { publishTaxiRoutes } from './publishTaxiRoutes';

/**
 * Makes the planned taxi route the one that the pilot is guided along, takes it back in time, and
 * brings it back after a reload.
 */
export function useTaxiGuidancePublisher(): void {
  useEffect(publishTaxiRoutes, []);
  useEffect(keepTaxi, []);
}
