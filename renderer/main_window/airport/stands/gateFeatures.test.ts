/*
 * Sends rows of an airport's file through the real parser into gateFeatures, then checks icons,
 * scales and numbering. A change in either the parser or the features can therefore fail these
 * tests.
 */
import { expect, test } from 'vitest';
import { parseAirport } from '../model/airportParser';
import { gateFeatures } from './gateFeatures';

const featuresOf = (...rows: string[]) => gateFeatures(parseAirport(rows.join('\n')).data).features;

// X is no size, so the scale then comes from the aircraft: props give 0.7, while bare letters such
// as ABC match no word and give 1.
test.each([
  ['gate jets', 'C airline', 'gate-airliner', 0.9],
  ['Gate heavy', 'e airline', 'gate-widebody', 1.1],
  ['cargo heavy', 'F cargo', 'gate-cargo', 1.2],
  ['tie_down props', 'A general_aviation', 'gate-ga', 0.7],
  ['tie_down jets|heavy', 'D airline', 'gate-airliner', 1],
  ['hangar props', 'X none', 'gate-hangar', 0.7],
  ['fuel jets', 'B none', 'gate-fuel', 0.8],
  ['misc helos', 'A none', 'gate-heli', 0.7],
  ['misc F', 'A none', 'gate-heli', 0.7],
  ['unknown ABC', 'X none', 'gate-airliner', 1],
  ['unknown DE', 'X none', 'gate-ga', 1],
])('a stand for %s of size %s shows %s', (types, details, iconName, iconScale) => {
  const [stand] = featuresOf(`1300 0 0 90 ${types} A1`, `1301 ${details} dlh baw`);
  expect(stand?.properties).toMatchObject({ iconName, iconScale, airlines: 'dlh,baw' });
});

test('places are numbered as the airport lists them and as X-Plane does', () => {
  const features = featuresOf(
    '1300 0 0 90 gate jets B',
    '100 45 1 0 0 1 3 0 09 0 0 0 0 3 2 1 0 27 0 0.02 0 0 3 2 1 0',
    '102 H1 0 0 90 20 20 2 0 0 0 0',
    '1300 2 0 90 gate jets A',
    '1300 1 0 90 gate jets A',
  );
  // Ids run on from the stands into the helipads, but the index of a helipad starts again at 0.
  expect(
    features.map(({ id, properties }) => [id, properties.index, properties.xplaneIndex]),
  ).toEqual([
    [0, 0, 2],
    [1, 1, 1],
    [2, 2, 0],
    [3, 0, '1_0'],
  ]);
});

test('of a stand in the middle of a helipad and the helipad itself, only the stand has an icon', () => {
  // At 0.00001 degrees of latitude H1 lies about 1 m from the stand, within the 5 m limit; H2 is
  // about 111 m away.
  const features = featuresOf(
    '1300 0 0 90 misc helos Helipad',
    '102 H1 0.00001 0 90 20 20 2 0 0 0 0',
    '102 H2 0.001 0 90 20 20 2 0 0 0 0',
  );
  expect(features.map(({ properties }) => properties.iconName)).toEqual([
    'gate-heli',
    '',
    'gate-helipad',
  ]);
});
