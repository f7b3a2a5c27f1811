/*
 * Runs a small drawn map through buildReferenceLayers and checks which layers come out and how
 * they are restyled, then checks scaleTextSize by itself on each form of expression.
 */
import { DEFAULT_REFERENCE_LABELS } from '@app/stores/settings/referenceLabels';
import type { StyleSpecification } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { buildReferenceLayers, scaleTextSize } from './referenceLayers';

const onMap = { source: 'openmaptiles', 'source-layer': 'place' };
/**
 * Its sources can be empty, as only the layers are read. place_town has an icon but no text, and
 * roads belongs to no category, so both must drop out.
 */
const drawnMap: StyleSpecification = {
  version: 8,
  sources: {},
  layers: [
    { id: 'boundary_country', type: 'line', ...onMap },
    { id: 'place_city_large', type: 'symbol', ...onMap, layout: { 'text-field': '{name_en}' } },
    {
      id: 'water_name',
      type: 'symbol',
      ...onMap,
      minzoom: 2,
      layout: { 'text-field': '{name_en}', 'text-size': 10, 'icon-image': 'wave' },
    },
    { id: 'place_town', type: 'symbol', ...onMap, layout: { 'icon-image': 'dot' } },
    { id: 'roads', type: 'line', ...onMap },
  ],
};

test('names and borders of a drawn map are made to be read on imagery', () => {
  const layers = buildReferenceLayers(drawnMap, 'de', {
    ...DEFAULT_REFERENCE_LABELS,
    brightness: 0.5,
    sizeScale: 1.2,
  });
  expect(layers.map(({ id }) => id)).toEqual([
    'ref-boundary_country',
    'ref-place_city_large',
    'ref-water_name',
  ]);
  // The layer's own minzoom of 2 gives way to 5, and size 10 times 1.2 is 12. The water tint at
  // half brightness starts with 255 × 0.81 × 0.5 = 103.3, so 103.
  expect(layers[2]).toMatchObject({
    source: 'ref-basemap',
    minzoom: 5,
    layout: { 'text-size': 12, 'text-field': ['coalesce', ['get', 'name:de'], {}, {}, {}] },
    paint: { 'text-color': 'rgb(103, 115, 128)' },
  });
  expect(layers[2]?.layout).not.toHaveProperty('icon-image');
});

test('a category that is switched off has no layers', () => {
  const show = { ...DEFAULT_REFERENCE_LABELS.show, water: false, borders: false };
  const layers = buildReferenceLayers(drawnMap, 'en', { ...DEFAULT_REFERENCE_LABELS, show });
  expect(layers.map(({ id }) => id)).toEqual(['ref-place_city_large']);
});

// Zooms and sizes take turns: in the first row the zooms 4 and 10 stay, while the sizes 10 and 14
// double. An expression of another kind comes back as it was.
test.each([
  [
    ['interpolate', ['linear'], ['zoom'], 4, 10, 10, 14],
    ['interpolate', ['linear'], ['zoom'], 4, 20, 10, 28],
  ],
  [
    ['step', ['zoom'], 10, 6, 12],
    ['step', ['zoom'], 20, 6, 24],
  ],
  [
    ['get', 'size'],
    ['get', 'size'],
  ],
])('twice the text size %j is %j', (size, scaled) => {
  expect(scaleTextSize(size, 2)).toEqual(scaled);
});
