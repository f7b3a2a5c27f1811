import type { ScannedAircraft } from '@common/sim/scannedAircraft';

/** By what the aircraft list is narrowed. */

export const AIRCRAFT_TYPES = ['fixed-wing', 'helicopter'] as const;
export type AircraftType = (typeof AIRCRAFT_TYPES)[number];
export const ENGINE_CLASSES = ['jet', 'prop'] as const;
export type EngineClass = (typeof ENGINE_CLASSES)[number];

export const aircraftTypeOf = ({ isHelicopter }: ScannedAircraft): AircraftType =>
  isHelicopter ? 'helicopter' : 'fixed-wing';

/** Null for gliders. Some jets count their fans as propellers, so that the engine's type comes first. */
export function launchEngineClass({
  isHelicopter,
  engineCount,
  engineType,
  propCount,
}: ScannedAircraft): EngineClass | null {
  if (engineCount === 0) return null;
  if (isHelicopter || engineType.startsWith('RCP')) return 'prop';
  return engineType.startsWith('JET') || propCount === 0 ? 'jet' : 'prop';
}

/** The folder right under X-Plane's `Aircraft`. */
export const aircraftCategoryOf = (path: string): string => path.split('/')[1] || 'Other';
