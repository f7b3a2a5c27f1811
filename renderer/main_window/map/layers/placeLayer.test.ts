/*
 * Checks that `placeLayer` puts layers where the stack says, whatever the order in which they
 * arrive. Each test begins with a small base map and reads the outcome from `layers`, the ids from
 * bottom to top, or from `visibility`. The last one also joins in the store and
 * `followLayerSwitches`, which must be stopped at the end.
 */
import { rememberBaseStyle } from '@app/map/basemap/baseStyle';
import { createTestMap } from '@app/map/testMap';
import { DEFAULT_LAYER_VISIBILITY } from '@app/stores/layerVisibility';
import { useMapStore } from '@app/stores/useMapStore';
import type { AddLayerObject, CustomLayerInterface, LayerSpecification } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { followLayerSwitches } from './followLayerSwitches';
import { placeLayer } from './placeLayer';

const line = (id: string): AddLayerObject => ({ id, type: 'line', source: 'any' });
const custom = (id: string): CustomLayerInterface => ({
  id,
  type: 'custom',
  render: () => undefined,
});

/** A base map that has a layer of a name like those of the program. */
const BASE_LAYERS: LayerSpecification[] = [
  { id: 'sea', type: 'background' },
  { id: 'airport-gates', type: 'line', source: 'base' },
  { id: 'names', type: 'symbol', source: 'base' },
  { id: 'borders', type: 'line', source: 'base' },
];

function baseMap() {
  const testMap = createTestMap();
  // Remembered before anything is placed, so that the base map's `airport-gates` isn't taken for
  // the program's own layer of that line.
  rememberBaseStyle(testMap.map, { version: 8, sources: {}, layers: BASE_LAYERS });
  for (const layer of BASE_LAYERS) testMap.map.addLayer(layer);
  return testMap;
}

/**
 * The expected order, bottom to top. Ground layers stop below `names`, the first symbol layer;
 * `borders` lies above it although it is a line, and the layers that go over names come after
 * both.
 */
const PLACED = [
  'star-sky',
  'sea',
  'airport-gates',
  'terrain-hillshade',
  'satellite-clouds-layer',
  'names',
  'borders',
  'ref-city',
  'nav-airspaces-fill',
  'airports-hitbox',
  'airport-pavements',
  'airport-runways',
  'airport-runway-edge-lights',
  'taxi-route-line',
  'flightplan-route-line',
  'nav-navaids',
  'airport-gates-ring',
  'airport-runway-labels',
  'sim-traffic',
  'vatsim-pilots',
];

test.each([
  ['as they lie', (ids: string[]) => ids],
  ['the topmost first', (ids: string[]) => ids.toReversed()],
  ['mixed', (ids: string[]) => ids.toSorted((one, other) => one.length - other.length)],
])('layers find their places when they arrive %s', (_case, inOrder) => {
  const { map, layers } = baseMap();
  const own = PLACED.filter((id) => !layers.includes(id));
  // The sky lies over nothing, so it goes before the first base layer, `sea`.
  for (const id of inOrder(own)) placeLayer(map, id === 'star-sky' ? custom(id) : line(id));
  expect(layers).toEqual(PLACED);
});

test('layers of one kind lie as they came, and are not added twice', () => {
  const { map, layers } = baseMap();
  // The third call finds its layer there and returns, as it isn't a custom one.
  for (const id of ['sim-traffic', 'sim-traffic-labels', 'sim-traffic']) placeLayer(map, line(id));
  expect(layers.slice(BASE_LAYERS.length)).toEqual(['sim-traffic', 'sim-traffic-labels']);
  expect(() => placeLayer(map, line('unheard-of'))).toThrow('unheard-of');
});

test('a custom layer goes back to its place when a new base map has covered it', () => {
  const { map, layers } = baseMap();
  placeLayer(map, line('vatsim-pilots'));
  // Puts the layer at the very bottom, as if the base map had been laid over it. Base layers then
  // lie between it and `vatsim-pilots`, the next one above, so it has to move.
  map.addLayer(custom('sim-traffic-trails'), 'sea');
  placeLayer(map, custom('sim-traffic-trails'));
  expect(layers.slice(BASE_LAYERS.length)).toEqual(['sim-traffic-trails', 'vatsim-pilots']);
});

test('what another library draws below a layer counts as part of it', () => {
  const { map, layers } = baseMap();
  placeLayer(map, line('nav-ils-beams'));
  const beams = 'deck-maplibre-layer-group-before:nav-ils-beams';
  map.addLayer(custom(beams), 'nav-ils-beams');
  // The prefix is cut off before the lookup, so the beams have the height of `nav-ils-beams`. The
  // route line is lower in the stack and goes below both, not between them.
  for (const id of ['nav-ils', 'flightplan-route-line']) placeLayer(map, line(id));
  expect(layers.slice(BASE_LAYERS.length)).toEqual([
    'flightplan-route-line',
    beams,
    'nav-ils-beams',
    'nav-ils',
  ]);
});

test('a layer shows while its switch is on', () => {
  const { map, visibility } = baseMap();
  const stop = followLayerSwitches(map);
  const switchGates = (gates: boolean) =>
    useMapStore.setState({ layerVisibility: { ...DEFAULT_LAYER_VISIBILITY, gates } });
  switchGates(false);
  // The switch is already off here, so `placeLayer` itself hides the gates on arrival. The
  // runways' switch is on, and their visibility is left unset.
  for (const id of ['airport-gates-ring', 'airport-runways']) placeLayer(map, line(id));
  expect([...visibility]).toEqual([['airport-gates-ring', 'none']]);
  switchGates(true);
  expect([...visibility]).toEqual([['airport-gates-ring', 'visible']]);
  stop();
  // After the stop a change in the store no longer reaches the map, so the layer stays visible.
  switchGates(false);
  expect([...visibility]).toEqual([['airport-gates-ring', 'visible']]);
});
