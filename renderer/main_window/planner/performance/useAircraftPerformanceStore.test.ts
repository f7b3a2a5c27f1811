// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { builtinPerformance } from './performanceProfile';
import { useAircraftPerformanceStore } from './useAircraftPerformanceStore';

/**
 * The tests below write to this key directly, so it has to be the one under which the store
 * persists.
 */
const KEY = 'aircraft-performance-store';
const profile = builtinPerformance('B738')?.profile;
if (!profile) throw new Error('There are no figures to test with');

// All tests share one store, so what one of them saved would otherwise show up in the next.
beforeEach(() => useAircraftPerformanceStore.setState({ profiles: {} }));

test('profiles are kept by type, whatever its letters', () => {
  const { saveProfile, removeProfile } = useAircraftPerformanceStore.getState();
  saveProfile({ ...profile, aircraftType: ' b738' }, 5);
  // The designator replaces the typed code both as the key and inside the profile, which is why
  // the original profile is expected here.
  expect(useAircraftPerformanceStore.getState().profiles).toEqual({
    B738: { profile, updatedAt: 5 },
  });
  // Removing a type that has no profile must leave the others alone.
  removeProfile('B739');
  expect(useAircraftPerformanceStore.getState().profiles).toHaveProperty('B738');
  removeProfile('b738 ');
  expect(useAircraftPerformanceStore.getState().profiles).toEqual({});
});

test('a profile of an earlier version is still there', async () => {
  // As pilots have them: it stays as it is, whatever joins the record later.
  const stored = {
    profile: {
      name: 'Club Skyhawk',
      aircraftType: 'C172',
      description: '',
      fuelType: 'avgas',
      fuelAsVolume: true,
      usableFuelLbs: 318,
      reserveFuelLbs: 36,
      contingencyPercent: 5,
      taxiFuelLbs: 8,
      extraFuelLbs: 0,
      minRunwayLengthFt: 1500,
      runwayType: 'SOFT',
      climb: { speedKt: 75, fuelFlowLbsPerHour: 66, verticalSpeedFpm: 600 },
      cruise: { speedKt: 115, fuelFlowLbsPerHour: 51 },
      descent: { speedKt: 110, fuelFlowLbsPerHour: 42, verticalSpeedFpm: 500 },
      alternate: { speedKt: 110, fuelFlowLbsPerHour: 48 },
    },
    updatedAt: 1777622406500,
  };
  localStorage.setItem(KEY, JSON.stringify({ version: 1, state: { profiles: { C172: stored } } }));
  await useAircraftPerformanceStore.persist.rehydrate();
  // Matches only the fields that were stored, so that fields added on loading do not fail the
  // test.
  expect(useAircraftPerformanceStore.getState().profiles).toMatchObject({ C172: stored });
});

test('a damaged profile takes no other with it', async () => {
  const stored = { profile, updatedAt: 5 };
  // The climb has text for a speed and lacks its other figures. Only this entry may be dropped on
  // loading, not the whole record.
  const damaged = { profile: { ...profile, climb: { speedKt: 'fast' } }, updatedAt: 5 };
  const state = { profiles: { B738: stored, A320: damaged } };
  localStorage.setItem(KEY, JSON.stringify({ version: 1, state }));
  await useAircraftPerformanceStore.persist.rehydrate();
  expect(useAircraftPerformanceStore.getState().profiles).toEqual({ B738: stored });
});
