import { useEffect } from 'react';
import { guideTaxi } from './guideTaxi';
import { keepTaxi } from './keepTaxi';

/**
 * Makes the planned taxi route the one that the pilot is guided along, takes it back in time, and
 * brings it back after a reload.
 */
export function useTaxiGuidancePublisher(): void {
  useEffect(guideTaxi, []);
  useEffect(keepTaxi, []);
}
