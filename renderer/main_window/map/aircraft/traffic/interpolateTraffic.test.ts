/*
 * Checks one step halfway between two lists of traffic, whose aircraft are matched by slot.
 */
import type { SimTrafficTarget } from '@common/sim/simTraffic';
import { expect, test } from 'vitest';
import { interpolateTraffic } from './interpolateTraffic';

const target = (slot: number, changes: Partial<SimTrafficTarget> = {}): SimTrafficTarget => ({
  slot,
  modeS: 0,
  callsign: `T${slot}`,
  icaoType: 'B738',
  latitude: 50,
  longitude: 10,
  altitudeFt: 10_000,
  headingDeg: 350,
  groundspeedKt: 300,
  verticalSpeedFpm: 0,
  ...changes,
});

test('aircraft move to their latest places; new ones are there at once, others gone', () => {
  const [moving, gone] = [target(1), target(2)];
  const moved = target(1, { latitude: 51, longitude: 12, altitudeFt: 12_000, headingDeg: 10 });
  const arrived = target(3, { latitude: 60 });
  // Slot 1 turns from 350 to 10 degrees through north, so halfway is 0 and not 180. Slot 2 is
  // missing from the latest list and drops out; slot 3 has no earlier place and stays as it came.
  expect(interpolateTraffic([moving, gone], [moved, arrived], 0.5)).toEqual([
    { ...moved, latitude: 50.5, longitude: 11, altitudeFt: 11_000, headingDeg: 0 },
    arrived,
  ]);
});
