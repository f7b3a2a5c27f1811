/*
 * Keeps the pilot's own performance profiles, one for each type, and persists them between
 * sessions. Saving and removing both reduce the type to its designator first, so whoever reads the
 * record has to look it up by designator too. What comes back from storage is checked against a
 * schema entry by entry.
 */
import { persistOptions } from '@app/stores/persistence';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { storedMap } from '@app/stores/storedValues';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import {
  type AircraftPerformanceProfile,
  FUEL_TYPES,
  RUNWAY_TYPES,
  typeDesignator,
} from './performanceProfile';

export interface StoredPerformanceProfile {
  profile: AircraftPerformanceProfile;
  /** Milliseconds since 1970. */
  updatedAt: number;
}

interface AircraftPerformanceState {
  /** The pilot's own profiles by type designator. */
  profiles: Record<string, StoredPerformanceProfile>;
  /**
   * Replaces an earlier profile of the same type. The time can be passed in, which gives tests a
   * fixed one.
   */
  saveProfile: (profile: AircraftPerformanceProfile, now?: number) => void;
  removeProfile: (type: string) => void;
}

const stage = z.object({ speedKt: z.number(), fuelFlowLbsPerHour: z.number() });
const verticalStage = stage.extend({ verticalSpeedFpm: z.number() });
/**
 * The declared type makes the compiler complain when a required field of the profile is missing
 * here. Zod leaves keys that it does not know out of its result, so a new optional field has to be
 * added by hand.
 */
const storedProfile: z.ZodType<StoredPerformanceProfile> = z.object({
  profile: z.object({
    name: z.string(),
    aircraftType: z.string(),
    description: z.string(),
    fuelType: z.enum(FUEL_TYPES),
    fuelAsVolume: z.boolean(),
    usableFuelLbs: z.number(),
    reserveFuelLbs: z.number(),
    contingencyPercent: z.number(),
    taxiFuelLbs: z.number(),
    extraFuelLbs: z.number(),
    minRunwayLengthFt: z.number(),
    runwayType: z.enum(RUNWAY_TYPES),
    climb: verticalStage,
    cruise: stage,
    descent: verticalStage,
    alternate: stage,
  }),
  updatedAt: z.number(),
});

/** How the pilot's own aircraft fly. */
export const useAircraftPerformanceStore = create<AircraftPerformanceState>()(
  persist(
    (set) => ({
      profiles: {},
      saveProfile: (profile, now = Date.now()) => {
        const aircraftType = typeDesignator(profile.aircraftType);
        const saved = { profile: { ...profile, aircraftType }, updatedAt: now };
        // Builds a new record instead of changing the old one, since readers notice a change by
        // comparing references.
        set(({ profiles }) => ({ profiles: { ...profiles, [aircraftType]: saved } }));
      },
      removeProfile: (type) =>
        set((state) => {
          const { [typeDesignator(type)]: removed, ...profiles } = state.profiles;
          // Returning the same state when there was nothing to remove keeps the store from calling
          // its listeners.
          return removed ? { profiles } : state;
        }),
    }),
    persistOptions({
      name: STORAGE_KEYS.aircraftPerformance,
      version: 1,
      fields: { profiles: storedMap(storedProfile) },
    }),
  ),
);
