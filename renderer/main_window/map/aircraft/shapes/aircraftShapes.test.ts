// @vitest-environment happy-dom
import { readdirSync } from 'node:fs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AIRCRAFT_SHAPE_NAMES } from './aircraftShapeNames';
import {
  AIRCRAFT_SHAPE_FALLBACKS,
  aircraftIconCode,
  aircraftShapeCandidates,
  loadAircraftShapeSvg,
} from './aircraftShapes';

/**
 * Relative to the working directory, so the tests have to run from the root of the repository.
 */
const SHAPES = 'renderer/main_window/public/aircraft-shapes';
const svg = (content: string) => `<svg xmlns="http://www.w3.org/2000/svg">${content}</svg>`;
const fetched = vi.fn<(address: string) => Promise<Response>>();

beforeEach(() => vi.stubGlobal('fetch', fetched));
afterEach(() => {
  // Drops the recorded calls as well as the answers, so that the next test counts its fetches from
  // none.
  fetched.mockReset();
  vi.unstubAllGlobals();
});

// The category prefix is matched in upper case, before the text is raised to it. "h/b744"
// therefore keeps its "h", loses all from the slash on, and ends as "H".
test.each([
  ['H/B744/L', 'B744'],
  ['B738/M', 'B738'],
  [' a320 ', 'A320'],
  ['h/b744', 'H'],
  ['', ''],
])('what was filed as %j is a %j', (filed, type) => {
  expect(aircraftIconCode(filed)).toBe(type);
});

// "B737" begins with B73, whose family is B738. "B738" is its own family and isn't listed twice.
// "PA4" is not in the table, and "C2" is too short to match any of its keys.
test.each([
  ['B737', ['B737', 'B738']],
  ['B738', ['B738']],
  ['C2', ['C2']],
  ['PA46', ['PA46']],
])('%s is drawn as the first there is of %j', (type, names) => {
  expect(aircraftShapeCandidates(type)).toEqual(names);
});

test('the silhouettes that are known are those that there are, and every family has its own', () => {
  const names = readdirSync(SHAPES).map((file) => file.replace(/\.svg$/, ''));
  expect([...AIRCRAFT_SHAPE_NAMES].sort()).toEqual(names.sort());
  expect(names).toEqual(expect.arrayContaining(Object.values(AIRCRAFT_SHAPE_FALLBACKS)));
});

test('a type without a silhouette takes that of its family, and asks for no other', async () => {
  // Any other address is answered with an HTML page and a status of 200, so the status alone can't
  // tell that a silhouette is absent; the root element has to.
  fetched.mockImplementation(async (address) =>
    address.endsWith('/B738.svg')
      ? new Response(svg('<path d="M0 0"/>'))
      : new Response('<!doctype html><title>Corvane</title>'),
  );
  expect(await loadAircraftShapeSvg('B736')).toContain('<path');
  expect(await loadAircraftShapeSvg('BE58')).toBeNull();
  // One fetch for both types: B736 has no silhouette of its own and goes on to B738, while BE58
  // has no family either.
  expect(fetched.mock.calls.flat()).toEqual(['./aircraft-shapes/B738.svg']);
  fetched.mockRejectedValue(new TypeError('Failed to fetch'));
  expect(await loadAircraftShapeSvg('B736')).toBeNull();
});

test('what was filed leads to no other address', async () => {
  fetched.mockResolvedValue(new Response(svg('')));
  for (const type of ['../INDEX', 'ZZZ?X', '%2E%2E', 'X'.repeat(17), '']) {
    expect(await loadAircraftShapeSvg(type)).toBeNull();
  }
  // Names outside the known set are refused before an address is built.
  expect(fetched).not.toHaveBeenCalled();
  await loadAircraftShapeSvg('TOR slow');
  expect(fetched).toHaveBeenCalledExactlyOnceWith('./aircraft-shapes/TOR%20slow.svg');
});
