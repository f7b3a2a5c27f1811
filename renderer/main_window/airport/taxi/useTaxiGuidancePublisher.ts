import { useEffect } from 'react';
import { guideTaxi } from './guideTaxi';
import { keepTaxi } from './keepTaxi';

/** Guides the pilot along the planned taxi routes, for all windows, and takes them up after a reload. */
export function useTaxiGuidancePublisher(): void {
  useEffect(guideTaxi, []);
  useEffect(keepTaxi, []);
}
