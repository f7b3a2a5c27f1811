/*
 * Checks typed routes against the plans read from them, including routes without airports or
 * without any point.
 */
import { expect, test } from 'vitest';
import { parseRouteString } from './loadedRoute';

// In the third route the later of two airways wins, but goes with the arrival, and the trailing J6
// leads nowhere and is dropped.
test.each([
  [
    'kjfk  J80 DQO KPHL',
    {
      departure: { icao: 'KJFK' },
      arrival: { icao: 'KPHL' },
      route: [{ id: 'DQO', type: 'navaid', via: 'J80' }],
    },
  ],
  ['DQO', { route: [{ id: 'DQO', type: 'navaid' }] }],
  [
    'SODRI DCT J80 Q5 KPHL J6',
    {
      departure: null,
      arrival: { icao: 'KPHL' },
      route: [
        { id: 'SODRI', type: 'waypoint' },
        { id: 'DCT', type: 'navaid' },
      ],
    },
  ],
  ['J80', {}],
  [' ', {}],
])('the route "%s"', (text, plan) => {
  expect(parseRouteString(text)).toEqual(plan);
});
