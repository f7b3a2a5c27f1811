import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** By what the aircraft list is narrowed. */

export const AIRCRAFT_TYPES = ['fixed-wing', 'helicopter'] as const;
export type AircraftType = (typeof AIRCRAFT_TYPES)[number];
export const ENGINE_CLASSES = ['jet', 'prop'] as const;
export type EngineClass = (typeof ENGINE_CLASSES)[number];

export const aircraftTypeOf = ({ isHelicopter }: ScannedAircraft): AircraftType =>
  isHelicopter ? 'helicopter' : 'fixed-wing';

export const launchEngineClass = ({ propCount }: ScannedAircraft): EngineClass =>
  propCount === 0 ? 'jet' : 'prop';

/** The folder right under X-Plane's `Aircraft`. */
export const aircraftCategoryOf = (path: string): string => path.split('/')[1] || 'Other';
