// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { builtinPerformance } from './performanceProfile';
import { useAircraftPerformanceStore } from './useAircraftPerformanceStore';

const KEY = 'aircraft-performance-store';
const profile = builtinPerformance('B738')?.profile;
if (!profile) throw new Error('There are no figures to test with');

beforeEach(() => useAircraftPerformanceStore.setState({ profiles: {} }));

test('profiles are kept by type, whatever its letters', () => {
  const { saveProfile, removeProfile } = useAircraftPerformanceStore.getState();
  saveProfile({ ...profile, aircraftType: ' b738' }, 5);
  expect(useAircraftPerformanceStore.getState().profiles).toEqual({
    B738: { profile, updatedAt: 5 },
  });
  removeProfile('B739');
  expect(useAircraftPerformanceStore.getState().profiles).toHaveProperty('B738');
  removeProfile('b738 ');
  expect(useAircraftPerformanceStore.getState().profiles).toEqual({});
});

test('a damaged profile takes no other with it', async () => {
  const stored = { profile, updatedAt: 5 };
  const damaged = { profile: { ...profile, climb: { speedKt: 'fast' } }, updatedAt: 5 };
  const state = { profiles: { B738: stored, A320: damaged } };
  localStorage.setItem(KEY, JSON.stringify({ version: 1, state }));
  await useAircraftPerformanceStore.persist.rehydrate();
  expect(useAircraftPerformanceStore.getState().profiles).toEqual({ B738: stored });
});
