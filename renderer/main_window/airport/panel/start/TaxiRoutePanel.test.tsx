// @vitest-environment happy-dom

import { publishTaxiRoutes } from '@app/airport/taxi/publishTaxiRoutes';
import { at, FIELD, RUNWAYS, TAXI_NETWORK } from '@app/airport/taxi/testTaxiField';
import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { initI18n } from '@app/locales/i18n';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { AirportData } from '@common/airports/airportData';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TaxiRoutePanel } from './TaxiRoutePanel';

const planner = () => useTaxiRouteStore.getState();
const stand = { ...at(1000, 260), name: 'B 4', heading: 0, icaoWidthCode: 'C' };
const airport = {
  id: 'EDXX',
  runways: RUNWAYS,
  startupLocations: [stand],
  taxiNetwork: TAXI_NETWORK,
} as Partial<AirportData> as AirportData;
const start = { ...stand, type: 'ramp', airport: 'EDXX', index: 0 } satisfies StartPosition;

const open = () =>
  render(
    <TooltipProvider>
      <TaxiRoutePanel />
    </TooltipProvider>,
  );
const planFlight = (runway: string, end: 'departure' | 'arrival' = 'departure') =>
  act(() =>
    useFlightPlanStore.setState({
      departure: null,
      arrival: null,
      [end]: { icao: 'edxx', runway },
    }),
  );

beforeAll(() => initI18n());
beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  useTaxiRouteStore.setState({ ...useTaxiRouteStore.getInitialState(), graph: FIELD }, true);
  useAppStore.getState().selectAirport('EDXX', airport);
  useAppStore.getState().setStartPosition(start);
  planFlight('');
});
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test('the route follows the runway of the flight plan until the pilot makes another', () => {
  open();
  expect(planner()).toMatchObject({ activeTaxiIcao: 'EDXX', sizeCode: 'C', networkNodeIds: [] });
  planFlight('18');
  expect(planner().networkNodeIds).toEqual([]);
  planFlight('27');
  expect(planner()).toMatchObject({ source: 'auto', networkNodeIds: [11, 12, 22] });
  expect(screen.getByText('via A, C3, 0.9 nm')).toBeTruthy();
  planFlight('09', 'arrival');
  expect(planner()).toMatchObject({ direction: 'arrival', networkNodeIds: [31, 21, 11] });

  act(() => planner().addNetworkNode(40));
  planFlight('27');
  expect(planner()).toMatchObject({ source: 'planned', direction: 'arrival' });
});

test('a route that guides the pilot is there again when its stand or its direction is', () => {
  const stop = publishTaxiRoutes();
  const { unmount } = open();
  act(() => planner().addNetworkNode(12));
  act(() => planner().addNetworkNode(22));
  unmount();
  expect(planner()).toMatchObject({ activeTaxiIcao: null, networkNodeIds: [] });
  open();
  expect(planner().clickedNodeIds).toEqual([12, 22]);

  fireEvent.click(screen.getByRole('radio', { name: 'Arrival' }));
  expect(planner().clickedNodeIds).toEqual([]);
  fireEvent.click(screen.getByRole('radio', { name: 'Departure' }));
  expect(planner().clickedNodeIds).toEqual([12, 22]);
  stop();
});

test('a freehand route can be taken back point by point, and saved from two on', () => {
  open();
  fireEvent.click(screen.getByRole('button', { name: 'Draw manually' }));
  const undo = screen.getByRole('button', { name: 'Undo' });
  expect(undo).toHaveProperty('disabled', true);
  act(() => planner().addWaypoint(13, 52));
  expect(screen.queryByRole('button', { name: 'Save taxi route' })).toBeNull();
  act(() => planner().addWaypoint(14, 52));
  expect(screen.getByRole('button', { name: 'Save taxi route' })).toBeTruthy();
  fireEvent.click(undo);
  expect(screen.getByText('1 point(s)')).toBeTruthy();
});
