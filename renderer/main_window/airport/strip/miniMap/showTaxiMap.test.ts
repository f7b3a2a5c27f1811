/*
 * Runs showTaxiMap on a test map with the real stores, and reads the result from the map's sources
 * and layers. The airport API and the view are mocks, so a test decides how a load ends and sees
 * which poses the view gets. The stores outlive a test, so routes and aircraft are reset before
 * each one.
 */
import { createTestMap } from '@app/map/testMap';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { GuidanceLeg, GuidanceRoute } from '@common/app/flightStrip';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { at } from '../../taxi/testTaxiField';
import { useTaxiGuidanceStore } from '../../taxi/useTaxiGuidanceStore';
import { showTaxiMap } from './showTaxiMap';
import { routeNameLines } from './taxiMapLabels';

const leg = (name: string, isRunway = false): GuidanceLeg => ({ name, isRunway, runways: [] });

/**
 * A leg joins two neighbouring points, so there is one point more than legs; the extra leg in
 * front only serves to count it. Details come last and override the defaults.
 */
const routeOf = (legs: GuidanceLeg[], details: Partial<GuidanceRoute> = {}): GuidanceRoute => ({
  icao: 'EDXX',
  direction: 'departure',
  runway: '27',
  gateName: null,
  source: 'planned',
  points: [leg('start'), ...legs].map((_leg, index) => at(0, 100 * index)),
  legs,
  anchorNodeIds: [],
  nodeIds: [],
  ...details,
});

const AIRPORT = {
  data: '1 0 0 0 EDXX Name\n100 45 1 0 0 1 3 0 09 0 0 0 0 3 2 1 0 27 0 0.02 0 0 3 2 1 0',
};
const getAirportData = vi.fn();
const view = { moveTo: vi.fn(), remove: vi.fn() };

beforeEach(() => {
  vi.stubGlobal('airportAPI', { getAirportData });
  vi.stubGlobal('appAPI', { log: { warn: vi.fn() } });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  useTaxiGuidanceStore.setState({ departure: null, arrival: null });
  useXPlaneStateStore.setState({ state: null });
});
afterEach(() => {
  // The mocks are shared by the tests, and call counts have to start at zero.
  vi.clearAllMocks();
  vi.unstubAllGlobals();
});

test('an airport that does not load leaves the route, and is asked for again with the next one', async () => {
  const { map, layers, sources } = createTestMap();
  Object.assign(map, { setFilter: () => undefined });
  const { setRoute } = useTaxiGuidanceStore.getState();
  const stop = showTaxiMap(map, view);
  // Without a route there is no airport to ask for.
  expect(getAirportData).not.toHaveBeenCalled();

  getAirportData.mockRejectedValueOnce(new Error('gone'));
  setRoute(routeOf([leg('A')]));
  await vi.waitFor(() => expect(console.error).toHaveBeenCalledTimes(1));
  expect(sources.get('taxi-route-source')?.data).toMatchObject({ features: [{}] });
  expect(layers).not.toContain('airport-runways');
  // This runs an update with the same route, so the view moves but the failed airport is not asked
  // for again.
  useXPlaneStateStore.setState({ state: { ...at(0, 50), heading: 350 } });
  expect(getAirportData).toHaveBeenCalledTimes(1);
  expect(view.moveTo).toHaveBeenLastCalledWith(expect.objectContaining({ headingDeg: 350 }));

  getAirportData.mockResolvedValue(AIRPORT);
  // A new route object counts as a change even at the same airport, and the failure has cleared
  // the remembered code, so the load is repeated.
  setRoute(routeOf([leg('B')]));
  await vi.waitFor(() => expect(layers).toContain('airport-runways'));
  stop();
});

test.each([
  ['faint at the same airport', 'EDXX', [{ later: 1 }, {}]],
  ['as any other elsewhere', 'EDYY', [{}, {}]],
])('the way that comes later is %s', (_case, icao, properties) => {
  getAirportData.mockResolvedValue(AIRPORT);
  const { map, sources } = createTestMap();
  Object.assign(map, { setFilter: () => undefined });
  const departure = routeOf([leg('A')], { icao });
  const arrival = routeOf([leg('B')], { direction: 'arrival' });
  useTaxiGuidanceStore.setState({ departure, arrival, going: 'arrival' });
  const stop = showTaxiMap(map, view);
  // Can be read without waiting, since the routes are drawn before showTaxiMap returns.
  const drawn = sources.get('taxi-route-source')?.data;
  expect(Object(drawn).features.map((line: { properties: object }) => line.properties)).toEqual(
    properties,
  );
  stop();
});

// "B" and "B " are one name, so their two legs make one line of three points. The runway ends that
// stretch, the next B starts a line of two points, and the empty name gives none.
test('names the taxiways on the way, each stretch once, and no runways', () => {
  const lines = routeNameLines(
    routeOf([leg('B'), leg('B '), leg('09/27', true), leg('B'), leg('')]),
  );
  expect(
    lines.features.map(({ properties, geometry }) => [
      properties?.name,
      geometry.coordinates.length,
    ]),
  ).toEqual([
    ['B', 3],
    ['B', 2],
  ]);
});
