/*
 * Checks what the airport layers show by running their real filters and expressions through the
 * MapLibre style library instead of drawing a map. One land airport with procedures is the base,
 * and the cases change what they are about. Its features come from airportProperties, so the
 * filters meet the same properties that the tiles carry. Later tests cover dot zooms, tiles,
 * marker opacity and the label of the open airport.
 */
import { createTestMap } from '@app/map/testMap';
import { type AirportFilters, DEFAULT_AIRPORT_FILTERS } from '@app/stores/airportFilters';
import type { AirportSummary } from '@common/airports/airport';
import {
  createExpression,
  featureFilter,
  validateStyleMin,
} from '@maplibre/maplibre-gl-style-spec';
import { expect, test } from 'vitest';
import {
  airportEmphasisOpacity,
  nameOpenAirport,
  OPACITY,
  OPEN_AIRPORT_LABEL,
} from './airportEmphasis';
import { AIRPORT_LAYER_IDS, airportLayerFilter } from './airportLayerFilter';
import { AIRPORT_LAYERS } from './airportLayers';
import { airportProperties } from './airportProperties';
import { airportsInTile } from './airportsInTile';
import { dotZooms } from './dotZooms';

const airport: AirportSummary = {
  icao: 'LAND',
  icaoCode: null,
  iataCode: null,
  name: 'Land',
  latitude: 50,
  longitude: 10,
  type: 'land',
  isCustom: false,
  runwayCount: 1,
  longestRunwayM: 2000,
  surfaceType: 'paved',
  elevation: 0,
  country: 'DEU',
  hasProcedures: true,
  maxStandCode: null,
};
const marked = { favorites: new Set(['STAR']), homeIcao: 'HOME' };

/**
 * The dot zoom of 0 lets the 'airports' layer show the feature at any zoom, so the other
 * conditions decide the result.
 */
const featureOf = (changes: Partial<AirportSummary>) => ({
  type: 'Point' as const,
  properties: airportProperties({ ...airport, ...changes }, marked, 0),
});

/**
 * Zoom 9 is the higher of the two thresholds in the layer conditions, so by default airports stand
 * out with procedures or without.
 */
function layersOf(changes: Partial<AirportSummary>, filters: Partial<AirportFilters>, zoom = 9) {
  const feature = featureOf(changes);
  return AIRPORT_LAYER_IDS.filter((id) => {
    const filter = airportLayerFilter(id, { ...DEFAULT_AIRPORT_FILTERS, ...filters });
    return featureFilter(filter, 'filter').filter({ zoom }, feature as never);
  });
}

/**
 * In the order of AIRPORT_LAYER_IDS, since toEqual compares order too. The first three draw the
 * dot; slice(3) leaves the label and the hit box, which marked airports have as well.
 */
const DOT = ['airports-glow', 'airports-halo', 'airports', 'airport-labels', 'airports-hitbox'];

test('the map takes the layers as they are written', () => {
  const sources = {
    airports: { type: 'vector' as const },
    'airport-labels-open': { type: 'geojson' as const, data: '' },
  };
  expect(validateStyleMin({ version: 8, sources, layers: AIRPORT_LAYERS })).toEqual([]);
});

// The home airport counts as a favourite though it isn't in the set, and its star takes the place
// of the custom pin.
test.each<[string, Partial<AirportSummary>, Partial<AirportFilters>, string[]]>([
  ['a plain airport', {}, {}, DOT],
  ['one of a custom pack', { isCustom: true }, {}, ['airports-custom', ...DOT.slice(3)]],
  ['a favourite', { icao: 'STAR' }, {}, ['airports-favorite', ...DOT.slice(3)]],
  [
    'the home airport',
    { icao: 'HOME', isCustom: true },
    {},
    ['airports-favorite', ...DOT.slice(3)],
  ],
  ['a hidden kind', { type: 'heliport' }, { showHeliport: false }, []],
  ['a kind that is left', {}, { showHeliport: false, onlyWithProcedures: true }, DOT],
  ['another country', {}, { country: 'FRA' }, []],
  ['another surface', { surfaceType: 'water' }, { surfaceTypes: ['paved', 'unpaved'] }, []],
  ['no kind at all', {}, { showLand: false, showSeaplane: false, showHeliport: false }, []],
  ['no surface at all', {}, { surfaceTypes: [] }, []],
])('%s is drawn by the layers for it', (_case, changes, filters, expected) => {
  expect(layersOf(changes, filters)).toEqual(expected);
});

test('from afar only airports with procedures have a halo and a label', () => {
  expect(layersOf({}, {}, 6)).toEqual(DOT);
  // Zoom 6 is below both thresholds, 8 for labels and 9 for glow and halo. The dot stays, as its
  // dot zoom is 0.
  expect(layersOf({ hasProcedures: false }, {}, 6)).toEqual(['airports', 'airports-hitbox']);
});

test('from afar one dot stands for those close by, but for none that a filter parts from it', () => {
  const places: Partial<AirportSummary>[] = [
    {},
    { latitude: 50.1 },
    { latitude: 50.1, type: 'heliport' },
  ];
  const zooms = dotZooms(places.map((place) => ({ ...airport, ...place })));
  // The first airport takes its place at zooms 3 to 0. The second falls into the same 5 px cell at
  // zoom 3, so it stops at 4. The heliport is in another filter group and finds its places free.
  expect([...zooms]).toEqual([0, 4, 0]);
  expect(layersOf({}, {}, 0)).toContain('airports');
});

test('from afar tiles leave out what no layer draws', () => {
  const strips = [50, 50.1].map((latitude) => ({ ...airport, latitude, hasProcedures: false }));
  const countOn = (airports: AirportSummary[], z: number, x: number, y: number) =>
    airportsInTile(airports, marked, { z, x, y }).length;
  expect(countOn(strips, 3, 4, 2)).toBe(1);
  expect(countOn(strips, 4, 8, 5)).toBe(2);
  // With procedures, the second airport stays in the tile although its dot zoom is 4, because its
  // halo is drawn below that zoom too.
  expect(countOn([airport, { ...airport, latitude: 50.1 }], 3, 4, 2)).toBe(2);
});

test.each<[string, string | null, string[], number, number]>([
  ['an airport, nothing selected', null, [], 12, 1],
  ['the selected one from afar', 'LAND', [], 10, 1],
  ['the selected one, fading', 'LAND', [], 12, 0.5],
  ['the selected one near by', 'LAND', [], 14, 0],
  ['another than the selected one', 'EDDB', [], 14, 1],
  ['one of the plan', null, ['LAND', 'EDDB'], 5, 1],
  ['one outside the plan', null, ['EDDB', 'EDDM'], 5, 0.4],
  ['one outside the plan, another selected', 'EDDF', ['EDDB', 'EDDM'], 14, 0.4],
])('the marker of %s', (_case, selectedIcao, planIcaos, zoom, opacity) => {
  const value = airportEmphasisOpacity(OPACITY.full, { selectedIcao, planIcaos });
  const expression = createExpression(value, 'opacity');
  // A parse error comes back as a value; thrown here, it fails the case with its own message.
  if (expression.result === 'error') throw expression.value[0];
  expect(expression.value.evaluate({ zoom }, featureOf({}) as never)).toBeCloseTo(opacity);
});

test('the open airport is named from any height, unless the plan names it', () => {
  const { map, sources } = createTestMap();
  const namesWith = (selectedIcao: string | null, planIcaos: string[]) => {
    nameOpenAirport(map, [airport], { selectedIcao, planIcaos });
    return sources.get(OPEN_AIRPORT_LABEL)?.data;
  };
  const name = { geometry: { coordinates: [10, 50] }, properties: { icao: 'LAND' } };
  expect(namesWith('LAND', ['EDDB'])).toMatchObject({ features: [name] });
  expect(namesWith('LAND', ['LAND'])).toMatchObject({ features: [] });
  expect(namesWith(null, [])).toMatchObject({ features: [] });
});

test('an airport is on the one tile of each zoom that it lies in', () => {
  const placesOn = (z: number, x: number, y: number) =>
    airportsInTile([airport], marked, { z, x, y }).map(({ geometry }) => geometry);
  // 10° E is 1/18 into the eastern half, 50° N about two thirds down the northern one.
  expect(placesOn(1, 1, 0)).toEqual([[[455, 5556]]]);
  // In the western tile the place across would be 8647, past the extent of 8192; in the southern
  // one the place down would be negative, about -2636.
  expect([placesOn(1, 0, 0), placesOn(1, 1, 1)]).toEqual([[], []]);
});

// Longitude 180 wraps to share 0, hence column 0. The poles are clamped to the edges of the map,
// the southern one to just under 1, so that it still falls into the last row instead of one beyond
// it.
test.each([
  ['the 180th meridian', { longitude: 180 }, { z: 1, x: 0, y: 0 }],
  ['the South Pole', { latitude: -90 }, { z: 18, x: 138_353, y: 2 ** 18 - 1 }],
  ['the North Pole', { latitude: 90 }, { z: 1, x: 1, y: 0 }],
])('an airport at %s is on the map', (_place, position, tile) => {
  expect(airportsInTile([{ ...airport, ...position }], marked, tile)).toHaveLength(1);
});
