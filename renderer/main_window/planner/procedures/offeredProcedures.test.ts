import { expect, test } from 'vitest';
import { routeJoins } from './offeredProcedures';
import { procedure } from './testProcedures';

test('without STARs, a route can enter the approach that will be flown, and no other', () => {
  const approaches = ['R06L - OTHER: OTHER', 'I06L - GATE: GATE', 'I06L - SIDE: SIDE', 'I24: BACK'];
  const lists = {
    sids: [],
    stars: [],
    approaches: approaches.map((a) => procedure(`APPROACH ${a}`)),
  };
  const end = (icao: string, latitude: number) => ({ icao, name: '', latitude, longitude: 10 });
  const flight = { departure: end('EDDB', 53), arrival: { ...end('EDDM', 49), runway: '06L' } };
  const entries = (preference: 'precision' | 'rnav') =>
    routeJoins(lists, flight, preference).entries.map(({ id }) => id);
  expect(entries('precision')).toEqual(['GATE', 'SIDE']);
  expect(entries('rnav')).toEqual(['OTHER']);
});
