import type { AirportSummary, AirportSurface } from '@common/airports/airport';
import { RUNWAY_NEEDS_M } from '@common/airports/runwayNeeds';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { type JetStandCode, standCodeOfType } from './standCodeOfType';

/** Below this an airliner that is wet and heavy has no margin left, by the stand that it needs. */
const AIRLINER_RUNWAYS_M: Partial<Record<JetStandCode, number>> = {
  C: 1800,
  D: 2100,
  E: 2400,
  F: 2700,
};

/**
 * So much more for each 1,000 ft of elevation. Thin air costs piston engines the most power, while a jet
 * leaves an alternate light: only its landing grows longer.
 */
const THIN_AIR_SHARE: Record<AircraftClass, number> = { jet: 0.015, turboprop: 0.07, prop: 0.12 };

/** How long a runway the aircraft of a plan needs. */
export function neededRunwayM(
  aircraftClass: AircraftClass,
  type: string | null,
  elevationFt = 0,
): number {
  const airlinerM = aircraftClass === 'jet' && AIRLINER_RUNWAYS_M[standCodeOfType(type)];
  const atSeaLevelM = airlinerM || RUNWAY_NEEDS_M[aircraftClass];
  return atSeaLevelM * (1 + (elevationFt / 1000) * THIN_AIR_SHARE[aircraftClass]);
}

/** Of runways that can't be seen, custom scenery draws the surface itself. */
const FIRM_SURFACES: readonly AirportSurface[] = ['paved', 'other'];

/** Whether an aircraft can land there. An airport whose runways are not known counts as too short. */
export const hasRunwayFor = (
  { type, surfaceType, longestRunwayM, elevation }: AirportSummary,
  aircraftClass: AircraftClass,
  aircraftType: string | null,
): boolean =>
  type === 'land' &&
  (aircraftClass === 'prop' || FIRM_SURFACES.includes(surfaceType)) &&
  (longestRunwayM ?? 0) >= neededRunwayM(aircraftClass, aircraftType, elevation);
