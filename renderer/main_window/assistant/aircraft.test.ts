import { testAircraft } from '@app/stores/launch/testAircraft';
import { expect, test } from 'vitest';
import { matchAircraftByName } from './aircraft';
import { isRefusal } from './commandResult';

const installed = ['A320', 'A320neo', 'Boeing 737', 'Boeing 737'].map((name, index) =>
  testAircraft({ name, path: `Aircraft/${index}.acf` }),
);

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
