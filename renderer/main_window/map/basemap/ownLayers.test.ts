/*
 * Takes a made-up map from one base style to another and back, and checks which layers and sources
 * come along and where they land. The transform is called directly on plain style data, so no real
 * map is needed. The merged style of the first switch is the previous style of the second, so
 * their order matters.
 */
import type { LayerSpecification, Map as MapLibreMap, StyleSpecification } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { rememberBaseStyle } from './baseStyle';
import { ownLayersForStyleSwitch } from './ownLayers';

/**
 * The source key is left out where there is none: with a key holding undefined, withOwnLayers
 * would look for that source and drop the layer.
 */
const layer = (id: string, type: string, source?: string) =>
  ({ id, type, ...(source && { source }) }) as LayerSpecification;

const style = (sourceIds: string[], ...layers: LayerSpecification[]): StyleSpecification => ({
  version: 8,
  sources: Object.fromEntries(sourceIds.map((id) => [id, { type: 'vector' }])),
  layers,
});

const dark = style(
  ['openmaptiles'],
  layer('background', 'background'),
  layer('roads', 'line', 'openmaptiles'),
  layer('names', 'symbol', 'openmaptiles'),
);
const other = style(
  ['planet'],
  layer('sea', 'background'),
  layer('rivers', 'line', 'planet'),
  layer('labels', 'symbol', 'planet'),
);

/**
 * By the second call the next style is already remembered as the base. Only the base that the
 * transform kept from its first call still tells the old map's sourceless background from an own
 * layer.
 */
function switchStyle(map: MapLibreMap, previous: StyleSpecification, next: StyleSpecification) {
  const transform = ownLayersForStyleSwitch(map);
  transform(previous, next);
  // Where it can't change one style into the other, the map asks again.
  return transform(previous, next);
}
const layerIds = ({ layers }: StyleSpecification) => layers.map(({ id }) => id);

test('own layers follow to each new base map: terrain below its names, the rest on top in order', () => {
  const map = {} as MapLibreMap;
  rememberBaseStyle(map, dark);
  // ref-names and city-lights draw from sources of a base map and must stay behind; nav-ils-beams
  // has no source and comes along.
  const onDark: StyleSpecification = {
    ...dark,
    sources: { ...dark.sources, airports: { type: 'vector' }, dem: { type: 'vector' } },
    layers: [
      ...dark.layers.slice(0, 2),
      layer('terrain-hillshade', 'hillshade', 'dem'),
      ...dark.layers.slice(2),
      layer('ref-names', 'symbol', 'ref-basemap'),
      layer('city-lights', 'line', 'openmaptiles'),
      layer('airports', 'circle', 'airports'),
      layer('airport-labels', 'symbol', 'airports'),
      layer('nav-ils-beams', 'background'),
    ],
    projection: { type: 'globe' },
  };

  const onOther = switchStyle(map, onDark, other);
  expect(layerIds(onOther)).toEqual([
    ...['sea', 'rivers', 'terrain-hillshade', 'labels'],
    ...['airports', 'airport-labels', 'nav-ils-beams'],
  ]);
  expect(Object.keys(onOther.sources)).toEqual(['planet', 'airports', 'dem']);
  expect(onOther.projection).toEqual({ type: 'globe' });
  // With a fade, ground over mountains would show each change one too late.
  expect(onOther.transition).toEqual({ duration: 0, delay: 0 });

  expect(layerIds(switchStyle(map, onOther, dark))).toEqual([
    ...['background', 'roads', 'terrain-hillshade', 'names'],
    ...['airports', 'airport-labels', 'nav-ils-beams'],
  ]);
});
