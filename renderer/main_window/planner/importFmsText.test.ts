/*
 * Checks how the text of a flight plan file becomes the state of the plan builder. A helper builds
 * a whole file around the waypoints of each case, so that a test names only the lines it is about.
 * The real store is used and put back to its initial state before each test.
 */
import type { AirportSummary } from '@common/airports/airport';
import { beforeEach, expect, test, vi } from 'vitest';
import { importFmsText } from './importFmsText';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/**
 * Only the departure is known, which is why the arrival is expected with an empty name.
 */
const airports = [{ icao: 'KAAA', name: 'Alpha' }] as AirportSummary[];
const builder = () => usePlanBuilderStore.getState();

/** A file with these waypoints, each as its type, id and via, between two airports. */
const fileWith = (...waypoints: string[]) =>
  [
    'I',
    '1100 Version',
    'ADEP KAAA',
    'DEPRWY RW27L',
    'SID ABC1D',
    'SIDTRANS XRAY',
    'ADES KBBB',
    'APP I09',
    '1 KAAA ADEP 400 40 -70',
    ...waypoints.map((waypoint) => `${waypoint} 33000 41.5 -71.25`),
    '1 KBBB ADES 35000 42 -72',
  ].join('\r\n');

// The true replaces the whole state instead of merging, so no field set by an earlier test stays
// behind.
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true);
});

// The level expected is the 33000 of the waypoint, not the 35000 on the line of the arrival.
test('a plan file opens the builder with its ends, its level and the procedures it names', () => {
  expect(importFmsText(fileWith('11 FIX1 DRCT'), airports)).toBeNull();
  expect(builder()).toMatchObject({
    isOpen: true,
    status: 'idle',
    departure: { icao: 'KAAA', name: 'Alpha', runway: '27L', latitude: 40, longitude: -70 },
    arrival: { icao: 'KBBB', name: '' },
    cruiseAltitudeFt: 33_000,
    filedProcedures: {
      sid: { name: 'ABC1D', transition: 'XRAY' },
      approach: { name: 'I09', transition: null },
    },
  });
});

// The via belongs to the leg that ends at its waypoint. Fixes passed on one airway are dropped, so
// A and B vanish between X and C, but a direct leg in between ends the airway and it is named
// again. An airway before the first fix has no entry and is left out. Ids that are coordinates
// give way to the position on the line, while GHOST1 keeps its name.
test.each([
  [['11 X DRCT', '11 A UL9', '3 B UL9', '11 C UL9'], 'X UL9 C'],
  [['11 A UL9', '11 B UL9', '11 C Z1'], 'A UL9 B Z1 C'],
  [['11 A DRCT', '11 B UL9', '11 C DRCT', '11 D UL9'], 'A UL9 B C UL9 D'],
  [['28 +41.5_-071.3 DRCT', '28 N41W071 DRCT', '28 GHOST1 DRCT'], '41.5/-71.25 41.5/-71.25 GHOST1'],
  [[], 'DCT'],
])('the waypoints %j are the route "%s"', (waypoints, routeText) => {
  importFmsText(fileWith(...waypoints), airports);
  expect(builder().routeText).toBe(routeText);
});

test('what is no plan leaves the builder as it was', () => {
  importFmsText(fileWith(), airports);
  const before = builder();
  for (const text of ['', 'Dear diary']) expect(importFmsText(text, airports)).toBe('noPlan');
  const halfPlan = 'I\n1100 Version\n1 KAAA ADEP 0 40 -70';
  expect(importFmsText(halfPlan, airports)).toBe('noAirports');
  // Compares the identity of the state, so even an update that sets equal values would fail here.
  expect(builder()).toBe(before);
});
