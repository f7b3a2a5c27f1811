/*
 * Checks that a stand is flagged to start by its place when its name is empty, shared by two
 * stands or absent from the airport's list, and not when exactly one stand has it.
 */
import { expect, test } from 'vitest';
import { parseAirport } from '../model/airportParser';
import { startPositionAt } from './startPlace';

test('a stand that X-Plane would not find by its name starts by its place', () => {
  const { data: airport } = parseAirport(
    [
      '1 120 0 0 EKZV Vindeby',
      ...['A1', 'B', 'B', ''].map((name) => `1300 1 0 45 gate jets ${name}`),
    ].join('\n'),
  );
  // The flag is left out rather than set to false, hence the fallback.
  const startsByPlace = (name: string) => {
    const place = { name, latitude: 1, longitude: 0, index: 0, xplaneIndex: 0 };
    return startPositionAt('stand', place, airport).startsByPlace ?? false;
  };
  // The map gives a stand without a name one of its own.
  expect(['A1', 'B', '', 'Gate 3'].map(startsByPlace)).toEqual([false, true, true, true]);
});
