/*
 * Runs the airport renderer against a test map and hand-resolved airport data, so that each test
 * controls the order in which answers arrive. Calls are started first and answered afterwards, and
 * the map's layer order and visibility then show what was drawn. The cases cover replacing,
 * overtaking and clearing an airport, a failing drawing, and hiding the ground.
 */
import { createTestMap } from '@app/map/testMap';
import type { RawAirportData } from '@common/airports/airport';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createAirportRenderer } from './airportRenderer';
import { AIRPORT_DRAWINGS } from './layers/airportDrawings';

const RUNWAY = '100 45 1 0 0 1 3 0 09 0 0 0 0 3 2 1 0 27 0 0.02 0 0 3 2 1 0';
const GATE = '1300 0 0.01 90 gate jets A1';
const BOUNDARY = ['130 Boundary', '111 0 0', '111 0 1', '113 1 1'];

const warn = vi.fn();
/**
 * Filled when the renderer asks for an airport, keyed by its code; asking again for the same code
 * replaces the entry.
 */
let answers: Record<string, PromiseWithResolvers<RawAirportData | null>>;

beforeEach(() => {
  answers = {};
  const getAirportData = (icao: string) => {
    const answer = Promise.withResolvers<RawAirportData | null>();
    answers[icao] = answer;
    return answer.promise;
  };
  vi.stubGlobal('airportAPI', { getAirportData });
  vi.stubGlobal('appAPI', { log: { warn } });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Works only after renderAirport was called for this code: without a pending request the optional
 * call does nothing, and the render would never settle.
 */
const answer = (icao: string, ...rows: string[]) =>
  answers[icao]?.resolve({
    data: [`1 10 0 0 ${icao} Name`, ...rows].join('\n'),
    sourceFile: 'apt.dat',
  });

function setUp() {
  const testMap = createTestMap('land', 'sim-traffic');
  return { ...testMap, renderer: createAirportRenderer(testMap.map) };
}

test('one airport is drawn at a time, at the position of the list', async () => {
  const { renderer, layers } = setUp();
  const first = renderer.renderAirport('AAAA', [1, 2]);
  answer('AAAA', RUNWAY, GATE, '19 95 0 1 Broken windsock', '14 0 999 12 0 Tower');
  expect(await first).toMatchObject({
    id: 'AAAA',
    longitude: 1,
    latitude: 2,
    sourceFile: 'apt.dat',
  });
  expect(layers).toContain('airport-gates');
  // The runway end labels lie above the traffic layer, which was on the map before the airport.
  expect(layers.slice(-2)).toEqual(['sim-traffic', 'airport-runway-ends-labels']);
  expect(warn).toHaveBeenCalledWith('AirportParser AAAA: 1 errors, 1 skipped');

  const second = renderer.renderAirport('BBBB', [0, 0]);
  // The old airport goes as soon as the next is requested, before its data has arrived.
  expect(layers).toEqual(['land', 'sim-traffic']);
  answer('BBBB', RUNWAY);
  await second;
  expect(layers).toContain('airport-runways');
  expect(layers).not.toContain('airport-gates');

  renderer.clearAirport();
  expect(layers).toEqual(['land', 'sim-traffic']);
});

test('the newest call wins, whichever is answered last', async () => {
  const { renderer, layers } = setUp();
  const overtaken = renderer.renderAirport('AAAA', [0, 0]);
  const newest = renderer.renderAirport('BBBB', [0, 0]);
  answer('BBBB', RUNWAY);
  expect(await newest).toMatchObject({ id: 'BBBB' });
  // AAAA began as call 1 and BBBB raised the counter to 2, so this late answer gives null and
  // leaves the runways of BBBB alone.
  answer('AAAA', RUNWAY, GATE);
  expect(await overtaken).toBeNull();
  expect(layers).toContain('airport-runways');
  expect(layers).not.toContain('airport-gates');

  const closed = renderer.renderAirport('CCCC', [0, 0]);
  // Clearing raises the counter too, so an airport closed while it loads isn't drawn afterwards.
  renderer.clearAirport();
  answer('CCCC', RUNWAY);
  expect(await closed).toBeNull();
  expect(layers).toEqual(['land', 'sim-traffic']);
});

test('a drawing that fails costs only its own layers', async () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue();
  const failure = new Error('No boundary');
  // The renderer looks the drawings up in this shared object at every draw, so the spy takes
  // effect; restoreAllMocks puts the real one back for later tests.
  vi.spyOn(AIRPORT_DRAWINGS, 'airport-runways').mockImplementation(() => {
    throw failure;
  });
  const { renderer, layers } = setUp();
  const drawn = renderer.renderAirport('AAAA', [0, 0]);
  answer('AAAA', RUNWAY, GATE);
  await drawn;
  expect(logged).toHaveBeenCalledWith(
    '[Map] Layer airport-runways render failed for AAAA',
    failure,
  );
  expect(layers).toContain('airport-gates');
  expect(layers).not.toContain('airport-runways');
});

test('the ground is left out where the base map shows it', async () => {
  const { renderer, visibility } = setUp();
  // No ground layer exists yet: the choice is remembered and applied once the airport has been
  // drawn.
  renderer.setGroundVisible(false);
  const drawn = renderer.renderAirport('AAAA', [0, 0]);
  answer('AAAA', RUNWAY, GATE, ...BOUNDARY);
  await drawn;
  expect(visibility.get('airport-ground')).toBe('none');
  // Changes the layer already on the map, without another render.
  renderer.setGroundVisible(true);
  expect(visibility.get('airport-ground')).toBe('visible');
});
