/*
 * Checks how the aircraft an assistant names is found among the installed ones, and that a new
 * flight plan brings its own aircraft and fuel to the next flight.
 */
import { queryClient } from '@app/queries/queryClient';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { afterAll, expect, test, vi } from 'vitest';
import { chosenAircraft, matchAircraftByName } from './aircraft';
import { isRefusal } from './commandResult';

/**
 * The index becomes the file name, so the two Boeings share a name and differ only by path, 2.acf
 * and 3.acf.
 */
const installed = ['A320', 'A320neo', 'Boeing 737', 'Boeing 737'].map((name, index) =>
  testAircraft({ name, path: `Aircraft/${index}.acf` }),
);

// "a320" is the whole name of one aircraft, so A320neo is not considered. "320" is nobody's whole
// name but part of two, so both are offered.
test.each([
  ['a320', 'Aircraft/0.acf'],
  ['neo', 'Aircraft/1.acf'],
  ['aircraft/3.acf', 'Aircraft/3.acf'],
  ['320', '"320" matches several aircraft: A320, A320neo. Give the full name.'],
  [
    'Boeing 737',
    '"Boeing 737" matches several aircraft: Aircraft/2.acf, Aircraft/3.acf. Give the full name.',
  ],
  ['Concorde', 'No installed aircraft is named "Concorde". Use list_aircraft.'],
])('"%s" is found, or the way to find it: %s', (wanted, expected) => {
  const found = matchAircraftByName(installed, wanted);
  expect(isRefusal(found) ? found.error : found.path).toBe(expected);
});

// The scan stays in the shared query client, from which later calls would be served.
afterAll(() => queryClient.clear());

test("the next flight has a new plan's aircraft, also before its dialog was ever open", async () => {
  const jet = testAircraft({ path: 'Aircraft/Jet/Jet.acf', icao: 'B738', maxFuel: 40_000 });
  const scan = { success: true, aircraft: [testAircraft(), jet] };
  vi.stubGlobal('launcherAPI', { scanAircraft: async () => scan });
  useLaunchStore.getState().selectAircraft(testAircraft());
  const ends = { flight: 'EKZH ESZL', departureIcao: 'EKZH', isBriefing: true };
  // With a plan waiting, the selected aircraft is not simply returned. The plan's B738 matches the
  // jet, and 8000 of its 40 000 lbs fills each tank to 20 percent.
  useLaunchStore.setState({ plannedLoad: { ...ends, aircraftType: 'B738', blockFuelLbs: 8000 } });
  expect(await chosenAircraft()).toEqual(jet);
  expect(useLaunchStore.getState().tankPercentages).toEqual([20, 20]);
});
