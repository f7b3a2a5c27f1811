/*
 * Checks which addresses a pilot may type as a base map, and what the map is then given as its
 * style. The table pairs each address with the problem expected of it, null where it is accepted;
 * the second test has a tile address wrapped in a raster style and a document's address passed
 * through.
 */
import { MAP_STYLE_PRESETS } from '@common/settings/mapStyles';
import { expect, test } from 'vitest';
import { styleFromUrl, validateMapStyleUrl } from './mapStyleUrl';

test.each([
  ['  ', 'required'],
  ['maps.example/style.json', 'invalid-url'],
  ['https://{s}.maps.example/{z}/{x}/{y}.png', 'invalid-url'],
  ['http://maps.example/styles/night', 'insecure-protocol'],
  ['file:///styles/night', 'insecure-protocol'],
  ['https://maps.example/about', 'unsupported-format'],
  [' https://maps.example/styles/night/ ', null],
  ['https://maps.example/v1/style.json?key=1', null],
  ['http://localhost:8080/styles/night/style.json', null],
  ['https://maps.example/{z}/{x}/{y}.png', null],
])('%j as a base map: %s', (address, problem) => {
  expect(validateMapStyleUrl(address)).toBe(problem);
});

test('tiles become a style that names their provider', () => {
  // Picked by position, so the preset at index 3 has to stay a tile address whose attribution
  // names Esri.
  const satellite = MAP_STYLE_PRESETS[3].url;

  expect(styleFromUrl(satellite)).toMatchObject({
    sources: {
      raster: { tiles: [satellite], attribution: expect.stringContaining('Esri') },
    },
  });
  // The end of the host decides, so `b.tile` in front of openstreetmap.org does not matter.
  expect(styleFromUrl('https://b.tile.openstreetmap.org/{z}/{x}/{y}.png')).toMatchObject({
    sources: { raster: { attribution: '&copy; OpenStreetMap contributors' } },
  });
  expect(styleFromUrl('https://maps.example/styles/night')).toBe(
    'https://maps.example/styles/night',
  );
});
