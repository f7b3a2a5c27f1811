/*
 * Checks which fixes a route may enter by when the arrival has no STARs, with and without a runway
 * set. Both airports lie on one meridian, 4 degrees or about 240 NM apart, and entries must be
 * nearer to the arrival than that.
 */
import { expect, test } from 'vitest';
import { routeJoins } from './offeredProcedures';
import { procedure } from './testProcedures';

const end = (icao: string, latitude: number) => ({ icao, name: '', latitude, longitude: 10 });

test('without STARs, a route can enter the approach that will be flown, and no other', () => {
  const approaches = ['R06L - OTHER: OTHER', 'I06L - GATE: GATE', 'I06L - SIDE: SIDE', 'I24: BACK'];
  const lists = {
    sids: [],
    stars: [],
    approaches: approaches.map((a) => procedure(`APPROACH ${a}`)),
  };
  // The runway makes the preference count: one approach is picked, and all its transitions stay as
  // entries.
  const flight = { departure: end('EDDB', 53), arrival: { ...end('EDDM', 49), runway: '06L' } };
  const entries = (preference: 'precision' | 'rnav') =>
    routeJoins(lists, flight, preference).entries.map(({ id }) => id);
  expect(entries('precision')).toEqual(['GATE', 'SIDE']);
  expect(entries('rnav')).toEqual(['OTHER']);
});

test('where any runway will do, it can enter all approaches but those for helicopters', () => {
  const copter = procedure('APPROACH H123: PAD', { helicopter: true });
  const approaches = [procedure('APPROACH I06L: GATE'), procedure('APPROACH VDM: VOR'), copter];
  // No runway here, so the preference picks nothing and the approach that names none stays.
  const flight = { departure: end('EDDB', 53), arrival: end('EDDM', 49) };
  const { entries } = routeJoins({ sids: [], stars: [], approaches }, flight, 'precision');
  expect(entries.map(({ id }) => id)).toEqual(['GATE', 'VOR']);
});
