/*
 * Checks how label fields and boundary filters of base maps are rewritten, using pairs of input
 * and expected output. It covers both the values that must change and those that must come back as
 * they were.
 */
import { expect, test } from 'vitest';
import { labelLanguageCode, localiseTextField } from './labelLanguage';
import { withoutMaritimeBoundaries } from './maritimeBoundaries';

/**
 * The expression expected wherever a name was replaced, written out here so that the test doesn't
 * lean on the code it checks.
 */
const localised = (code: string) => [
  'coalesce',
  ['get', `name:${code}`],
  ['get', 'name:latin'],
  ['get', 'name_en'],
  ['get', 'name'],
];

test.each([
  ['de-AT', 'de'],
  ['pirate', 'en'],
  ['nl', null],
])('an interface in %s shows names in %s', (language, code) => {
  expect(labelLanguageCode(language)).toBe(code);
});

// The French case stands for a style that was localised before: a change of language must replace
// the earlier one.
test.each([
  ['{name:en}', localised('de')],
  ['{ref}', '{ref}'],
  [localised('fr'), localised('de')],
  [
    ['concat', ['get', 'name_en'], '\n', ['get', 'name:nonlatin']],
    ['concat', localised('de'), '\n', ['get', 'name:nonlatin']],
  ],
  [
    {
      stops: [
        [3, '{ref}'],
        [8, '{name_en}'],
      ],
    },
    ['step', ['zoom'], '{ref}', 8, localised('de')],
  ],
])('%j becomes %j', (field, expected) => {
  expect(localiseTextField(field, 'de')).toEqual(expected);
});

// Compared with `toBe`, since `localiseLabels` tells by identity whether a layer has to be set
// again.
test('what holds no name to change stays the very same value', () => {
  for (const field of [['coalesce', ['get', 'ref'], ''], { stops: [[3, '{ref}']] }]) {
    expect(localiseTextField(field, 'de')).toBe(field);
  }
});

// A filter without `get` is of the old kind and stays as it is, as does one that already mentions
// the maritime property.
test.each([
  [undefined, ['!=', ['get', 'maritime'], 1]],
  [
    ['==', ['get', 'admin_level'], 2],
    ['all', ['==', ['get', 'admin_level'], 2], ['!=', ['get', 'maritime'], 1]],
  ],
  [
    ['==', 'admin_level', 2],
    ['==', 'admin_level', 2],
  ],
  [
    ['!=', ['get', 'maritime'], 1],
    ['!=', ['get', 'maritime'], 1],
  ],
] as const)('a boundary filter %j becomes %j', (filter, expected) => {
  expect(withoutMaritimeBoundaries(filter as never)).toEqual(expected);
});
