/*
 * Checks day, night and the fixed settings; halfway through dusk, (1 + 1.5) / 5 = 0.5 stays 0.5
 * after smoothing.
 */
import { expect, it } from 'vitest';
import { airfieldLightIntensity } from './airfieldLightIntensity';

it.each([
  ['auto', 40, 0],
  ['auto', 1, 0],
  ['auto', -1.5, 0.5],
  ['auto', -4, 1],
  ['auto', -40, 1],
  ['on', 40, 1],
  ['off', -40, 0],
] as const)('set to %s, with the sun at %d°', (setting, sunAltitudeDeg, intensity) => {
  expect(airfieldLightIntensity(setting, sunAltitudeDeg)).toBe(intensity);
});
