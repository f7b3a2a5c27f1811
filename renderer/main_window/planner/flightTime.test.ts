import { AIRCRAFT_CLASSES } from '@common/settings/aircraftClasses';
import { expect, test } from 'vitest';
import { distanceForFlightTime, flightMinutesForDistance } from './flightTime';

test('time and distance belong together for every class', () => {
  expect(distanceForFlightTime(90, 'jet')).toBe(450);
  expect(distanceForFlightTime(5, 'prop')).toBe(0);
  for (const aircraftClass of AIRCRAFT_CLASSES) {
    const minutes = flightMinutesForDistance(333, aircraftClass);
    expect(distanceForFlightTime(minutes, aircraftClass)).toBeCloseTo(333);
  }
});
