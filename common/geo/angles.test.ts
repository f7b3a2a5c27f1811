/*
 * Checks the angle helpers where plain subtraction goes wrong: across north, at exactly half a
 * turn and over the date line.
 */
import { describe, expect, it } from 'vitest';
import {
  headingDelta,
  interpolateHeading,
  longitudeDelta,
  normalizeDegrees,
  signedAngle,
  unwrapLine,
  unwrapLongitude,
} from './angles';
import type { LonLat } from './position';

describe('angles', () => {
  it('turns the shorter way across north', () => {
    expect(headingDelta(350, 10)).toBe(20);
    expect(headingDelta(10, 350)).toBe(-20);
    expect(interpolateHeading(350, 10, 0.5)).toBe(0);
    expect(interpolateHeading(10, 350, 0.75)).toBe(355);
  });

  // Each row is an angle, its form from 0 and its form from −180. For −730 the remainder is −10:
  // adding 360 gives 350, and (−10 + 540) % 360 − 180 gives −10.
  it.each([
    [-90, 270, -90],
    [360, 0, 0],
    [-730, 350, -10],
    [180, 180, -180],
  ])('brings %d into one turn', (angle, normal, signed) => {
    expect(normalizeDegrees(angle)).toBe(normal);
    expect(signedAngle(angle)).toBe(signed);
  });

  it('keeps longitudes together across the date line', () => {
    expect(longitudeDelta(170, -170)).toBe(20);
    expect(unwrapLongitude(170, -170)).toBe(190);
    expect(unwrapLongitude(-170, 170)).toBe(-190);
    expect(unwrapLongitude(10, 20)).toBe(20);
    // At exactly half a turn, ceil(0.5 − 0.5) is 0, so the longitude stays as it is.
    expect(unwrapLongitude(0, -180)).toBe(-180);
  });

  it('lets a line go on around the earth', () => {
    // Each longitude is unwrapped against the previous result, not the raw value: −120 after 120
    // becomes 240, and the 0 after that 360.
    const line = [0, 120, -120, 0, 120, -120].map((longitude): LonLat => [longitude, 50]);
    expect(unwrapLine(line).map(([longitude]) => longitude)).toEqual([0, 120, 240, 360, 480, 600]);
  });
});
