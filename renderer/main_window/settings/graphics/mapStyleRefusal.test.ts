/*
 * Checks which addresses are refused as map styles and why, and which short name is made from an
 * accepted one.
 */
import { DEFAULT_MAP_STYLE_URL } from '@common/settings/mapStyles';
import { expect, test } from 'vitest';
import { refuseMapStyle, styleNameFromUrl } from './mapStyleRefusal';

const TILES = 'https://tiles.example.com/{z}/{x}/{y}.png';

test.each([
  [TILES, null],
  ['https://tiles.example.com/styles/dark', null],
  ['http://example.com/style.json', 'insecure-protocol'],
  ['example.com/style.json', 'invalid-url'],
  ['https://example.com/tiles.png', 'unsupported-format'],
  [DEFAULT_MAP_STYLE_URL, 'duplicate'],
  ['https://mine.example/style.json', 'duplicate'],
])('%s is refused for: %s', (address, refusal) => {
  // The list holds one saved style, so 'duplicate' is tested against both the presets and the
  // pilot's own.
  expect(refuseMapStyle(address, [{ url: 'https://mine.example/style.json' }])).toBe(refusal);
});

// A leading "tiles" is skipped only when more than two parts exist, so tiles.com still becomes
// "Tiles".
test.each([
  [TILES, 'Example'],
  ['https://maps.example.com/style.json', 'Maps'],
  ['https://tiles.com/style.json', 'Tiles'],
  ['http://localhost:8080/style.json', 'Localhost'],
  ['no address', 'Custom'],
])('%s is called %s', (address, name) => {
  expect(styleNameFromUrl(address, 'Custom')).toBe(name);
});
