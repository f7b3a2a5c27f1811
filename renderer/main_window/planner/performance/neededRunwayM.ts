import { RUNWAY_NEEDS_M } from '@common/airports/runwayNeeds';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { type JetStandCode, standCodeOfType } from './standCodeOfType';

/** Below this an airliner that is wet and heavy has no margin left, by the stand that it needs. */
export const AIRLINER_RUNWAYS_M: readonly (readonly [code: JetStandCode, lengthM: number])[] = [
  ['C', 1800],
  ['D', 2100],
  ['E', 2400],
  ['F', 2700],
];

/** How long a runway the aircraft of a plan needs. */
export function neededRunwayM(aircraftClass: AircraftClass, type: string | null): number {
  const code = aircraftClass === 'jet' && standCodeOfType(type);
  const airlinerM = AIRLINER_RUNWAYS_M.find(([one]) => one === code)?.[1];
  return airlinerM ?? RUNWAY_NEEDS_M[aircraftClass];
}
