/*
 * Checks restoreLaunchSetup against the real stores, first with an aircraft that still fits the
 * launch, then with one that has changed or gone. The stores outlive a test, so the launch store
 * is reset before each.
 */
import { weatherOfChoice } from '@app/stores/launch/presetWeather';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { type LaunchHistoryEntry, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { beforeEach, expect, test } from 'vitest';
import { restoreLaunchSetup } from './restoreLaunchSetup';

const aircraft = testAircraft();
/**
 * Has just the fields that restoreLaunchSetup reads, hence the cast. The tanks and weights must be
 * as many as testAircraft has, or they would be skipped.
 */
const entry = {
  aircraftPath: aircraft.path,
  livery: 'Red_Fox',
  tankPercentages: [80, 20],
  payloadWeights: [170, 0],
  weatherConfig: weatherOfChoice('foggy'),
  timeOfDay: 6.5,
  useRealWorldTime: false,
  coldAndDark: true,
  startPosition: { type: 'ramp', name: 'Gate A1', airport: 'EKZH' },
} as LaunchHistoryEntry;
const setup = () => useLaunchStore.getState();

beforeEach(() => {
  // The true replaces the whole state, where a merge would keep keys that the initial state lacks.
  useLaunchStore.setState(useLaunchStore.getInitialState(), true);
  // Opened first, so that the test can see it being closed.
  useAppStore.getState().openLogbook('launches');
});

test('an earlier launch is set up again', () => {
  expect(restoreLaunchSetup(entry, [aircraft])).toBe(true);
  expect(setup()).toMatchObject({
    selectedAircraft: aircraft,
    selectedLivery: 'Red_Fox',
    tankPercentages: [80, 20],
    payloadWeights: [170, 0],
    weatherConfig: { preset: 'foggy' },
    timeOfDay: 6.5,
    coldAndDark: true,
  });
  expect(useAppStore.getState()).toMatchObject({
    startPosition: entry.startPosition,
    showLaunchDialog: true,
    logbook: { open: false },
  });
});

test('an aircraft that has changed or gone takes nothing else away', () => {
  // Nothing saved fits this one: no livery, one tank for two percentages, no stations for two
  // weights. What selectAircraft sets must stay.
  const changed = testAircraft({ liveries: [], tankNames: ['Main'], payloadStations: [] });
  restoreLaunchSetup(entry, [changed]);
  expect(setup()).toMatchObject({
    selectedLivery: 'Default',
    tankPercentages: [50],
    payloadWeights: [],
    timeOfDay: 6.5,
  });
  // The aircraft chosen above stays, and a time of 9 in place of 6.5 shows that the rest is set
  // all the same.
  expect(restoreLaunchSetup({ ...entry, timeOfDay: 9 }, [])).toBe(false);
  expect(setup()).toMatchObject({ selectedAircraft: changed, timeOfDay: 9 });
});
