/*
 * Checks that airports, runway and procedures each end up in the text once, whether or not the
 * route already names them.
 */
import { expect, test } from 'vitest';
import { routeStringWithEndpoints } from './routeStringWithEndpoints';

test.each([
  ['eddb/06L mid lemd', 'EDDB/25L OUT1A MID IN2B LEMD'],
  ['OUT1A MID IN2B', 'EDDB/25L OUT1A MID IN2B LEMD'],
  ['', 'EDDB/25L OUT1A IN2B LEMD'],
])('"%s" is passed on as "%s"', (routeText, expected) => {
  // The runway is lower case to show that it gets capitalised.
  const departure = { icao: 'EDDB', runway: '25l', procedure: 'OUT1A' };
  const arrival = { icao: 'LEMD', procedure: 'IN2B' };
  expect(routeStringWithEndpoints(routeText, departure, arrival)).toBe(expected);
  expect(routeStringWithEndpoints('A B', null, null)).toBe('A B');
});
