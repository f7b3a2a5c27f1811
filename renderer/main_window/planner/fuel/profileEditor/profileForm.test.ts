/*
 * Checks both directions between a stored profile and the typed form, and which input is refused.
 * The shared form is filled from the built-in A320, and single tests replace parts of it.
 */
import { DEFAULT_UNITS } from '@app/units/unitSettings';
import { expect, test } from 'vitest';
import { builtinPerformance } from '../../performance/performanceProfile';
import { profileFormFromProfile, profileFromForm } from './profileForm';

const target = { aircraftType: 'A320', name: '', usableFuelLbs: null };
const a320 = builtinPerformance('A320')?.profile ?? null;
const form = profileFormFromProfile(a320, target, DEFAULT_UNITS);

test('a profile comes back from the form in whole units, with what the form leaves out', () => {
  // The form has no field for extra fuel, so the 300 can only come from the base. The blank name
  // falls back to the type.
  const base = a320 && { ...a320, extraFuelLbs: 300, taxiFuelLbs: 0 };
  const { profile } = profileFromForm({ ...form, name: ' ' }, DEFAULT_UNITS, base);
  expect(profile).toMatchObject({
    name: 'A320',
    description: 'CFM56-5B4',
    extraFuelLbs: 300,
    taxiFuelLbs: 0,
    climb: { speedKt: 385, verticalSpeedFpm: 1624, fuelFlowLbsPerHour: 9957 },
  });
});

test('metric figures stay what they are however often they are saved', () => {
  const units = { weight: 'kg', speed: 'kmh', verticalSpeed: 'ms' } as const;
  const metric = profileFormFromProfile(a320, target, units);
  expect(metric).toMatchObject({ usableFuel: '19,368', climb: { verticalSpeed: '8.2' } });
  const { profile } = profileFromForm(metric, units, a320);
  expect(profile?.usableFuelLbs).toBeCloseTo(42_699.08, 1);
  // Filling the form again from the profile just read must give the same texts, or each save would
  // shift the figures a little further.
  expect(profileFormFromProfile(profile, target, units)).toEqual(metric);
});

// A zero speed is refused like an empty one, while an empty usable fuel passes. Full-width letters
// and digits are normalised before the type is checked.
test.each([
  ['type', { aircraftType: 'c' }],
  ['type', { aircraftType: 'C172S' }],
  ['figures', { cruise: { ...form.cruise, speed: '0' } }],
  ['figures', { descent: { ...form.descent, verticalSpeed: '' } }],
  [null, { aircraftType: 'c172', usableFuel: '' }],
  [null, { aircraftType: 'Ｃ１７２' }],
] as const)('the form error is %s for %o', (error, changes) => {
  expect(profileFromForm({ ...form, ...changes }, DEFAULT_UNITS, null).error).toBe(error);
});
