/*
 * Checks that an aircraft gets a profile only where both its description and the signature command
 * fit, and that knobs a profile lacks fall back to the standard commands.
 */
import { expect, test, vi } from 'vitest';
import { detectCommandProfile, stripCommandFor } from './stripCommands';

const detect = (icaoType: string, aircraftName = '', hasSignature = true) =>
  detectCommandProfile({ icaoType, aircraftName }, async () => hasSignature);

// The type matches in either case of letters. B77W fits but lacks the signature, and the second
// B738 lacks "800X" in its name, so both end without a profile.
test.each([
  ['b77l', 'Worldliner', true, 'ff777'],
  ['B77W', 'Another 777', false, undefined],
  ['B738', 'Boeing 737-800X', true, 'b738mod'],
  ['B738', 'Boeing 737-800', true, undefined],
  ['C172', '', true, undefined],
])('tells the aircraft %s "%s" by its commands', async (type, name, hasSignature, id) => {
  expect((await detect(type, name, hasSignature))?.id).toBe(id);
});

test('asks the simulator only about aircraft that may be meant', async () => {
  const commandExists = vi.fn(async () => true);
  await detectCommandProfile({ icaoType: 'B738', aircraftName: 'Boeing 737-800' }, commandExists);
  expect(commandExists).not.toHaveBeenCalled();
});

test('an add-on turns its own knobs and leaves the others to X-Plane', async () => {
  const profile = await detect('B738', 'Boeing 737-800X');
  // This knob has no coarse commands, so a coarse step falls back to the plain one.
  expect(stripCommandFor('altitude', -1, true, profile)).toBe('laminar/B738/autopilot/altitude_dn');
  expect(stripCommandFor('speed', -1, false, profile)).toBe('sim/autopilot/airspeed_down');
  expect(stripCommandFor('com1', 1, true, profile)).toBe('sim/radios/stby_com1_coarse_up');
  expect(stripCommandFor('com1', -1, false, null)).toBe('sim/radios/stby_com1_fine_down');
});
