/*
 * Checks which of four runway ends is chosen for a given wind, including ties, the step across
 * north and winds that decide nothing.
 */
import type { IWind } from 'metar-taf-parser';
import { expect, test } from 'vitest';
import { windFavouredRunway } from './windFavouredRunway';

const end = (name: string, headingDeg: number) => ({
  name,
  headingDeg,
  latitude: 0,
  longitude: 0,
  lengthNm: 1,
  elevationFt: null,
});
const ends = [end('09', 92), end('18', 180), end('27', 272), end('36', 0)];
const wind = (degrees: number | undefined, speed: number) =>
  ({ degrees, speed, unit: 'KT' }) as IWind;

// Wind from 350° is 10° off runway 36, whose heading is 0, but 78° off 27. Wind from 226° is 46°
// off both 18 and 27, and 18 wins because it stands first in the list.
test.each([
  ['the runway into the wind', wind(270, 10), '27'],
  ['the nearer one across north', wind(350, 10), '36'],
  ['the earlier one of two alike', wind(226, 10), '18'],
  ['none in light wind', wind(270, 3), undefined],
  ['none in variable wind', wind(undefined, 12), undefined],
  ['none without a report', undefined, undefined],
])('%s', (_, from, name) => {
  expect(windFavouredRunway(ends, from)?.name).toBe(name);
});
