/*
 * Checks `layerInspectorData` against a made-up map, and how `filterQuery` treats quotes.
 * `mapWith` offers just the methods that the inspector calls, and the id of a source decides what
 * it holds, so a list of layers describes a whole case.
 */
import type { Map as MapLibreMap } from 'maplibre-gl';
import { expect, test } from 'vitest';
import { filterQuery } from './database/filterQuery';
import { layerInspectorData } from './layerInspector';

interface FakeLayer {
  id: string;
  source: string;
  minzoom?: number;
  visibility?: string;
}

/** At zoom 10, with sources that hold as many features as their names say. */
function mapWith(layers: FakeLayer[]): MapLibreMap {
  const sourceOf = (id: string) => {
    if (id === 'missing') return undefined;
    // Without `data` a source counts as tiles. Its features are then asked for below and number
    // none, but as that count is approximate, the layer is not called `empty`.
    return { serialize: () => (id === 'tiles' ? {} : { data: { features: Array(Number(id)) } }) };
  };
  return {
    getZoom: () => 10,
    getLayersOrder: () => layers.map(({ id }) => id),
    getLayer: (id: string) => layers.find((layer) => layer.id === id),
    getSource: sourceOf,
    isSourceLoaded: () => true,
    querySourceFeatures: () => [],
  } as unknown as MapLibreMap;
}

test('what is drawn together is as bad as its worst layer; the base map is left out', () => {
  const data = layerInspectorData(
    mapWith([
      { id: 'water', source: 'tiles' },
      { id: 'nav-vor', source: '0' },
      { id: 'airport-runways-fill', source: '3', visibility: 'none' },
      { id: 'airport-runways-label', source: '3', minzoom: 12 },
      { id: 'airport-signs', source: 'missing', visibility: 'none' },
      { id: 'vatsim-pilots', source: 'tiles' },
    ]),
  );
  const seen = data.flatMap(({ category, renderers }) =>
    renderers.map(({ name, status, featureCount, drawOrder, sublayers }) => [
      category,
      name,
      status,
      featureCount,
      drawOrder,
      sublayers.length,
    ]),
  );
  // The fill of the runways is hidden and their label begins at zoom 12, above 10; `out-of-range`
  // is the worse of the two. The signs are hidden as well, but a missing source is tested first.
  // `water` takes no number in the draw order, so `vor` has 0.
  expect(seen).toEqual([
    ['airport', 'runways', 'out-of-range', 3, 1, 1],
    ['airport', 'signs', 'no-source', 0, 3, 0],
    ['nav', 'vor', 'empty', 0, 0, 0],
    ['dynamic', 'pilots', 'drawn', 0, 4, 0],
  ]);
  expect(data.map(({ drawnCount, totalCount }) => [drawnCount, totalCount])).toEqual([
    [0, 2],
    [0, 1],
    [1, 1],
  ]);
});

test('quotes in a filter stay text', () => {
  expect(filterQuery('air"ports', 50, { 'na"me': "O'Hare", icao: 'K' })).toBe(
    `SELECT * FROM "air""ports" WHERE "na""me" LIKE '%O''Hare%' AND "icao" LIKE '%K%' LIMIT 50 OFFSET 50`,
  );
});
