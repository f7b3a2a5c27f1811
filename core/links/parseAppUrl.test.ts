import { expect, test } from 'vitest';
import { parseAppUrl } from './parseAppUrl';

const longLink = (length: number) => 'corvane://logs?'.padEnd(length, 'x');

test.each([
  ['corvane://airport/egll?tab=PROC&rwy=9L', { kind: 'airport', icao: 'EGLL', tab: 'proc' }],
  ['corvane://AIRPORT//EGLL?rwy=09l', { kind: 'airport', icao: 'EGLL', runway: '09L' }],
  ['corvane://airport?icao=kjfk&src=website', { kind: 'airport', icao: 'KJFK', source: 'website' }],
  ['corvane://route?from=e&to=%20essa&airac=2401', { kind: 'route', to: 'ESSA', airac: '2401' }],
  ['corvane://route?via=dct%20%20abc/n450', { kind: 'route', via: 'DCT ABC/N450' }],
  ['corvane://simbrief', { kind: 'simbrief' }],
  ['corvane://simbrief?user=%20jan.k%20', { kind: 'simbrief', pilotId: 'jan.k' }],
  [
    'corvane://import?url=HTTPS://a.example/b.fms',
    { kind: 'import-url', url: 'https://a.example/b.fms' },
  ],
  [
    'corvane://launch?aircraft=Cessna%20172%20(G1000)',
    { kind: 'launch', aircraft: 'Cessna 172 (G1000)' },
  ],
  ['corvane://launch?aircraft=%3Cb%3E', { kind: 'launch' }],
  ['corvane://settings/flight-strip', { kind: 'settings', tab: 'flight-strip' }],
  ['corvane://settings/launcher', { kind: 'settings' }],
  ['corvane://addon?tab=Installer&src=elsewhere', { kind: 'addon', tab: 'installer' }],
  [longLink(2048), { kind: 'logs' }],
])('%s', (link, action) => {
  expect(parseAppUrl(link)).toEqual(action);
});

test.each([
  '',
  'https://airport/EGLL',
  'corvane://constructor',
  'corvane://airport/E?icao=EGLL',
  'corvane://airport/%E0%A4',
  'corvane://route?airac=2401',
  'corvane://simbrief?user=',
  'corvane://import?url=http://a.example/b.fms',
  'corvane://import?url=https://jan:secret@a.example/b.fms',
  longLink(2049),
])('asks for nothing: %s', (link) => {
  expect(parseAppUrl(link)).toBeNull();
});
