// @vitest-environment happy-dom

import { guideTaxi } from '@app/airport/taxi/guideTaxi';
import { taxiField } from '@app/airport/taxi/taxiField';
import { at, RUNWAYS, TAXI_NETWORK } from '@app/airport/taxi/testTaxiField';
import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { initI18n } from '@app/locales/i18n';
import { onMap } from '@app/map/testOnMap';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { AirportData } from '@common/airports/airportData';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TaxiRoutePanel } from './TaxiRoutePanel';

/**
 * Reads the store afresh on each call, so an assertion sees the state after the last action.
 */
const planner = () => useTaxiRouteStore.getState();
/**
 * The width code C is what the first test expects back as the size code of the planner.
 */
const stand = { ...at(1000, 260), name: 'B 4', heading: 0, icaoWidthCode: 'C' };
/**
 * Holds only the fields these tests need, hence the cast. The single stand has position 0, which
 * is the index in the start below.
 */
const airport = {
  id: 'EDXX',
  runways: RUNWAYS,
  startupLocations: [stand],
  pavements: [],
  taxiNetwork: TAXI_NETWORK,
} as unknown as AirportData;
const start = { ...stand, type: 'ramp', airport: 'EDXX', index: 0 } satisfies StartPosition;

const fitBounds = vi.fn();
/**
 * Stands in for the real map with a few methods; fitBounds is a spy, so the tests can tell when a
 * route is brought into view.
 */
const map = {
  fitBounds,
  getContainer: () => document.body,
  getPadding: () => ({}),
  getBearing: () => 36,
} as unknown as MapLibreMap;

const open = () =>
  render(
    <TooltipProvider>
      <TaxiRoutePanel />
    </TooltipProvider>,
    onMap(map),
  );
/**
 * The box has to be clicked first: the options are looked up in the list that this opens.
 */
const choose = (runway: string) => {
  fireEvent.click(screen.getByRole('combobox'));
  fireEvent.click(screen.getByRole('option', { name: runway }));
};
/**
 * Sets both ends to null before filling one, so the runway of an earlier call cannot linger at the
 * other end. The code is in lower case while the airport is EDXX, so the tests also cover that the
 * match ignores case.
 */
const planFlight = (runway: string, end: 'departure' | 'arrival' = 'departure') =>
  act(() =>
    useFlightPlanStore.setState({
      departure: null,
      arrival: null,
      [end]: { icao: 'edxx', runway },
    }),
  );

beforeAll(() => initI18n());
// The stores outlive a single test, so each test begins by setting them again. The second argument
// of setState replaces the whole taxi state instead of merging, which drops routes and history
// left by the test before.
beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  useTaxiRouteStore.setState(
    { ...useTaxiRouteStore.getInitialState(), graph: taxiField(airport) },
    true,
  );
  useAppStore.getState().selectAirport('EDXX', airport);
  useAppStore.getState().setStartPosition(start);
  // An empty runway leaves the flight plan without a wish, so the panel opens with no route.
  planFlight('');
});
// The panel is unmounted before the globals go, so that it still finds them while it is being
// taken down.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test('the route follows the runway of the flight plan until the pilot makes another', () => {
  open();
  expect(planner()).toMatchObject({ activeTaxiIcao: 'EDXX', sizeCode: 'C', networkNodeIds: [] });
  // Runway 18 brings no route, so the node list stays empty; 27 then yields one that is marked as
  // automatic.
  planFlight('18');
  expect(planner().networkNodeIds).toEqual([]);
  planFlight('27');
  expect(planner()).toMatchObject({ source: 'auto', networkNodeIds: [11, 12, 22] });
  expect(screen.getByText('via A, C3, 0.9 nm')).toBeTruthy();
  planFlight('09', 'arrival');
  expect(planner()).toMatchObject({ direction: 'arrival', networkNodeIds: [31, 21, 11] });

  // A node added by hand turns the source into planned. The flight plan's change back to 27 must
  // then alter neither the source nor the direction, which stays arrival.
  act(() => planner().addNetworkNode(40));
  planFlight('27');
  expect(planner()).toMatchObject({ source: 'planned', direction: 'arrival' });
});

test('a route that guides the pilot is there again when its stand or its direction is', () => {
  // Guidance has to be on before the panel opens: this test is about a route that is in use when
  // the panel closes.
  const stop = guideTaxi();
  const { unmount } = open();
  act(() => planner().addNetworkNode(12));
  act(() => planner().addNetworkNode(22));
  unmount();
  // Unmounting empties the planner, so the nodes seen after the next open must have been restored.
  expect(planner()).toMatchObject({ activeTaxiIcao: null, networkNodeIds: [] });
  open();
  expect(planner().clickedNodeIds).toEqual([12, 22]);

  fireEvent.click(screen.getByRole('radio', { name: 'Arrival' }));
  expect(planner().clickedNodeIds).toEqual([]);
  // Forgets the earlier calls, so the count below covers just the return to departure.
  fitBounds.mockClear();
  fireEvent.click(screen.getByRole('radio', { name: 'Departure' }));
  expect(planner().clickedNodeIds).toEqual([12, 22]);
  expect(fitBounds).toHaveBeenCalledOnce();
  stop();
});

test('a chosen runway brings its whole route into view, or the reason why there is none', () => {
  const [runway] = RUNWAYS;
  // A copy of the first runway with new names and a latitude of 1 degree, far from the taxi
  // network, so that no route can reach it.
  const elsewhere = runway?.ends.map((end, index) => ({
    ...end,
    name: ['18', '36'][index],
    latitude: 1,
  }));
  const runways = [...RUNWAYS, { ...runway, ends: elsewhere }] as AirportData['runways'];
  act(() => useAppStore.setState({ selectedAirportData: { ...airport, runways } }));
  open();
  choose('27');
  expect(fitBounds).toHaveBeenCalledOnce();
  act(() => planner().replaceNetworkNode(1, 21));
  // 4,921 ft is 1,500 m converted: the panel rounds to ten metres first and converts afterwards.
  expect(screen.getByText(/of runway/).textContent).toBe('from C2, 4,921 ft of runway');

  choose('18');
  expect(screen.getByText('No taxiway joins this stand and runway 18')).toBeTruthy();
  expect(planner().networkNodeIds).toEqual([]);
});

test('another runway starts the route anew from the stand, or from the aircraft that has left it', () => {
  const stop = guideTaxi();
  // Turns the longitude back into the metres east that were given to at(), rounded to hide the
  // float error. A missing start counts as 0.
  const routeStart = () => Math.round((planner().standLink.from?.longitude ?? 0) * 111_320);
  const taxiTo = (east: number, north: number) =>
    act(() =>
      useXPlaneStateStore.getState().setState({ ...at(east, north), heading: 90, onGround: true }),
    );
  open();
  choose('27');
  // These are the coordinates of the stand, so the aircraft has not left it and the route still
  // starts at 1000.
  taxiTo(1000, 260);
  choose('09');
  expect(routeStart()).toBe(1000);
  choose('27');
  // Now the aircraft is 200 metres further east, and the new route has to start from there.
  taxiTo(1200, 205);
  choose('09');
  expect(routeStart()).toBe(1200);
  stop();
  // The setup before each test does not touch this store, so the position is removed here.
  useXPlaneStateStore.getState().setState(null);
});

test('a freehand route can be taken back point by point, and saved from two on', () => {
  open();
  fireEvent.click(screen.getByRole('button', { name: 'Draw manually' }));
  const undo = screen.getByRole('button', { name: 'Undo' });
  // With no point and no history there is nothing to take back.
  expect(undo).toHaveProperty('disabled', true);
  act(() => planner().addWaypoint(13, 52));
  expect(screen.queryByRole('button', { name: 'Save taxi route' })).toBeNull();
  act(() => planner().addWaypoint(14, 52));
  expect(screen.getByRole('button', { name: 'Save taxi route' })).toBeTruthy();
  // Taking back the second of two points leaves one, which the summary counts.
  fireEvent.click(undo);
  expect(screen.getByText('1 point(s)')).toBeTruthy();
});
