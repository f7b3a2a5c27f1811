/*
 * Runs tuneRadio against a stubbed xplaneServiceAPI and checks the dataref and the kHz value that
 * it sends.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { tuneRadio } from './useTuneRadio';

afterEach(() => vi.unstubAllGlobals());

// Null marks a text that must be refused before setDataref is called. Both ends of the band pass,
// and 25 kHz beyond either end does not.
test.each([
  ['118.0', 118_000],
  ['121.625', 121_625],
  ['137.000', 137_000],
  ['117.975', null],
  ['137.025', null],
  ['', null],
])('"%s" MHz sends %s kHz', async (frequency, khz) => {
  const setDataref = vi.fn(async () => ({ success: true }));
  vi.stubGlobal('xplaneServiceAPI', { setDataref });
  const answer = await tuneRadio({ radio: 'COM2', slot: 'standby', frequency });
  const dataref = 'sim/cockpit2/radios/actuators/com2_standby_frequency_hz_833';
  expect(setDataref.mock.calls).toEqual(khz ? [[dataref, khz]] : []);
  expect(answer).toEqual(khz ? { success: true } : { success: false, error: 'invalid_frequency' });
});
