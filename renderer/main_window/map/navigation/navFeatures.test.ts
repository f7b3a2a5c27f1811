/*
 * Checks how navaids and airspaces become map features, and which navaids a procedure picks out.
 * The cases call the functions directly with small made-up data, so no map is needed.
 */
import type { Airspace } from '@common/nav/airspace';
import type { Navaid } from '@common/nav/navaid';
import type { ProcedureLeg } from '@common/nav/procedures';
import { expect, test } from 'vitest';
import { airspaceFeatures } from './airspaceLayers';
import { navaidFeatures } from './navaidFeatures';
import { procedureNavaids } from './procedureNavaids';
import { testNavaid } from './testNavaids';

// An NDB's frequency is kHz as it stands, the others' are hundredths of MHz: 11630 reads 116.30.
// The rose turns by the variation for the VOR but stays at 0 for the NDB.
test.each<[Partial<Navaid>, object]>([
  [
    { type: 'VOR', frequency: 11630, magneticVariation: -3 },
    { freqDisplay: '116.30', symbolType: 'navaid-vor', roseRotation: -3 },
  ],
  [
    { type: 'NDB', frequency: 362, magneticVariation: -3 },
    { freqDisplay: '362 kHz', symbolType: 'navaid-ndb', roseRotation: 0 },
  ],
  [
    { type: 'TACAN', id: 'ET' },
    { symbolType: 'navaid-tacan', morse: '·   –' },
  ],
])('the symbol and the label of %o', (navaid, expected) => {
  const [feature] = navaidFeatures([testNavaid(navaid)], 'light').features;
  expect(feature?.properties).toMatchObject(expected);
});

test('a VOR lies over the beacon at its place', () => {
  // Given with the VORTAC first, so the expected order shows that the features were sorted: the
  // later one lies on top.
  const navaids = [testNavaid({ type: 'VORTAC' }), testNavaid({ type: 'NDB' })];
  const { features } = navaidFeatures(navaids, 'dark');
  expect(features.map(({ properties }) => properties?.type)).toEqual(['NDB', 'VORTAC']);
});

test('airspaces are drawn in one piece across the date line, unless they are no area', () => {
  const airspace = (name: string, ...coordinates: Airspace['coordinates']): Airspace => ({
    ...{ class: 'D', name, upperLimit: 'FL100', lowerLimit: 'GND', coordinates },
  });
  // Two points enclose nothing. The second ring steps east by 120 degrees each time and would end
  // at 240 instead of -120, so it never closes. Fiji's -179 becomes 181, and its ring closes at
  // 179.
  const { features } = airspaceFeatures(
    [
      airspace('line', [0, 0], [1, 1]),
      airspace('round the pole', [-120, 80], [0, 80], [120, 80], [-120, 80]),
      airspace('Fiji', [179, -17], [-179, -17], [-179, -18], [179, -17]),
    ],
    'light',
  );
  expect(features).toMatchObject([
    {
      properties: { name: 'Fiji', dashed: 1 },
      geometry: {
        coordinates: [
          [
            [179, -17],
            [181, -17],
            [181, -18],
            [179, -17],
          ],
        ],
      },
    },
  ]);
});

test('a procedure shows the navaids that its legs name, of their own region', () => {
  const leg = (given: Partial<ProcedureLeg>) => given as ProcedureLeg;
  const legs = [
    leg({ fixId: 'FFM', fixRegion: 'ED', fixType: 'D' }),
    leg({ fixId: 'RID', fixRegion: 'ED', fixType: 'E' }),
    leg({ fixType: 'P', recNavaid: 'CHA', recNavaidRegion: 'ED', recNavaidType: 'D' }),
  ];
  // Each navaid that is left out fails on one point: the second CHA on its type, the last FFM on
  // its region, and RID because its leg's type E does not stand for this beacon.
  const navaids = [
    testNavaid({ id: 'CHA' }),
    testNavaid({ id: 'CHA', type: 'NDB' }),
    testNavaid({ id: 'RID' }),
    testNavaid({ id: 'FFM' }),
    testNavaid({ id: 'FFM', country: 'LF' }),
  ];
  expect(procedureNavaids(legs, navaids)).toEqual([navaids[0], navaids[3]]);
});
