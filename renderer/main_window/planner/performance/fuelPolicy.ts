import type { PlanAircraft } from '@common/plan/planDecisions';
import type { AircraftPerformanceProfile, BuiltinPerformanceEntry } from './performanceProfile';
import type { StoredPerformanceProfile } from './useAircraftPerformanceStore';

/** The pilot's own rules for the fuel to carry. */
export interface FuelPolicy {
  reserveMinutes: number;
  contingencyPercent: number;
  taxiMinutes: number;
}

/** The profile as a plan uses it. An idle flow, where one is known, gives the fuel for taxiing. */
export function applyFuelPolicy(
  profile: AircraftPerformanceProfile,
  idleFuelFlowLbsPerHour: number | null,
  { reserveMinutes, contingencyPercent, taxiMinutes }: FuelPolicy,
  usableFuelLbs: number | null,
): AircraftPerformanceProfile {
  return {
    ...profile,
    usableFuelLbs: usableFuelLbs ?? profile.usableFuelLbs,
    contingencyPercent,
    reserveFuelLbs: (profile.cruise.fuelFlowLbsPerHour * reserveMinutes) / 60,
    taxiFuelLbs:
      idleFuelFlowLbsPerHour === null
        ? profile.taxiFuelLbs
        : (idleFuelFlowLbsPerHour * taxiMinutes) / 60,
  };
}

/** What the aircraft's tanks hold counts before a built-in figure, but not before the pilot's own. */
export function plannerProfile(
  { usableFuelLbs }: Pick<PlanAircraft, 'usableFuelLbs'>,
  pilotProfile: StoredPerformanceProfile | null,
  builtin: BuiltinPerformanceEntry | null,
  policy: FuelPolicy,
): AircraftPerformanceProfile | null {
  if (pilotProfile) {
    const { profile } = pilotProfile;
    return applyFuelPolicy(profile, null, policy, profile.usableFuelLbs > 0 ? null : usableFuelLbs);
  }
  if (!builtin) return null;
  return applyFuelPolicy(builtin.profile, builtin.idleFuelFlowLbsPerHour, policy, usableFuelLbs);
}
