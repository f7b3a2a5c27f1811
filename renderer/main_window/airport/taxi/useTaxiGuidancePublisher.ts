import { useEffect } from 'react';
import { publishTaxiRoutes } from './publishTaxiRoutes';

/** Makes the planned taxi route the one that the pilot is guided along, and takes it back in time. */
export function useTaxiGuidancePublisher(): void {
  useEffect(publishTaxiRoutes, []);
}
