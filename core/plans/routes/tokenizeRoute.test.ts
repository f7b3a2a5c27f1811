/*
 * Checks how a route text is cut into words, how a coordinate is read, and how the airports at its
 * ends are dropped. No navigation data are involved, so the kinds expected here rest on the form
 * of a word alone.
 */
import { expect, test } from 'vitest';
import { parseRouteCoordinate, tokenizeRoute, trimEndpointTokens } from './tokenizeRoute';

// "-N0450F350" has no fix before its speed, so the whole word stays as text and counts as direct.
// "GIPER/ABC" is no speed and level and is left unsplit. "95N020W" has the form of a coordinate,
// but 95 exceeds 90 degrees, so it falls through to ident.
test.each([
  [
    'giper, ul9;',
    [
      { text: 'GIPER', kind: 'ident' },
      { text: 'UL9', kind: 'airway' },
    ],
  ],
  ['GIPER..50N20.50N30', ['GIPER', '50N20', '50N30'].map((text) => ({ text, kind: 'ident' }))],
  [
    'ＧＩＰＥＲ　ＵＬ９',
    ['GIPER', 'UL9'].map((text, at) => ({ text, kind: at ? 'airway' : 'ident' })),
  ],
  ['DCT DRCT direct', ['DCT', 'DRCT', 'DIRECT'].map((text) => ({ text, kind: 'direct' }))],
  ['GIPER/N0450F350', [{ text: 'GIPER', kind: 'ident', original: 'GIPER/N0450F350' }]],
  [
    '-N0450F350 GIPER',
    [
      { text: '-N0450F350', kind: 'direct', original: '-N0450F350' },
      { text: 'GIPER', kind: 'ident' },
    ],
  ],
  ['UL9/M082VFR', [{ text: 'UL9', kind: 'airway', original: 'UL9/M082VFR' }]],
  [
    'GIPER/ABC NATAB',
    [
      { text: 'GIPER/ABC', kind: 'ident' },
      { text: 'NATAB', kind: 'ident' },
    ],
  ],
  [
    'NATA 95N020W',
    [
      { text: 'NATA', kind: 'airway' },
      { text: '95N020W', kind: 'ident' },
    ],
  ],
  ['  ', []],
])('"%s" is taken apart', (text, tokens) => {
  expect(tokenizeRoute(text)).toEqual(tokens);
});

// Minutes are sixtieths: "5530N" gives 55 + 30/60 = 55.5, and south and west turn negative.
// "5020N" lacks a longitude and matches neither form.
test.each([
  ['5530N02000W', [55.5, -20]],
  ['553000N0203000E', [55.5, 20.5]],
  ['55S020E', [-55, 20]],
  ['S55E020', [-55, 20]],
  ['47.45/-122.3', [47.45, -122.3]],
  ['91/0', null],
  ['50N181W', null],
  ['5020N', null],
])('"%s" stands for %j', (text, expected) => {
  const position = parseRouteCoordinate(text);
  expect(position && [position.latitude, position.longitude]).toEqual(expected);
});

test('a route may name its own ends', () => {
  const trim = (text: string) =>
    trimEndpointTokens(tokenizeRoute(text), 'ksea', 'KPDX').map((token) => token.text);
  expect(trim('KSEA BTG KPDX')).toEqual(['BTG']);
  // The departure is compared with the first word only and the arrival with the last, so swapped
  // airports stay.
  expect(trim('KPDX BTG KSEA')).toEqual(['KPDX', 'BTG', 'KSEA']);
  expect(trim('KSEA')).toEqual([]);
  expect(trim('KSEA/16L BTG KPDX/10R')).toEqual(['BTG']);
});
