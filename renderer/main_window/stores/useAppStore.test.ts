/*
 * Tests the steps of the main window's shared state that touch more than one field: picking an
 * airport, asking for one, putting a question to the pilot and opening the logbook. Each test
 * calls the store's actions directly, without any component, and then reads the state.
 */
import type { AirportData } from '@common/airports/airportData';
import type { Procedure } from '@common/nav/procedures';
import { beforeEach, expect, test, vi } from 'vitest';
import { useAppStore } from './useAppStore';

const app = () => useAppStore.getState();
const airport = { id: 'EDDB' } as AirportData;

// With `true` the state is replaced and not merged, so nothing is carried over from the test
// before.
beforeEach(() => useAppStore.setState(useAppStore.getInitialState(), true));

test('another airport takes the start position and the procedure with it', () => {
  app().setStartPosition({
    type: 'ramp',
    name: 'A01',
    airport: 'KSYR',
    latitude: 43,
    longitude: -76,
    heading: 100,
    index: 3,
  });
  app().selectProcedure({ name: 'OUT1A' } as Procedure);
  // Hidden first, so that the check below proves that picking an airport shows it again.
  app().setShowSidebar(false);

  app().selectAirport('EDDB', airport);

  expect(app()).toMatchObject({
    selectedICAO: 'EDDB',
    selectedAirportIsCustom: false,
    selectedProcedure: null,
    startPosition: null,
    showSidebar: true,
  });
});

test('a request for an airport drops the tab that was to be opened on another', () => {
  app().requestAirportTab('ksyr', 'start');
  expect(app().pendingAirportTab).toEqual({ icao: 'KSYR', tab: 'start' });

  app().requestSelectAirport('eddb');

  expect(app()).toMatchObject({ pendingAirportSelectionIcao: 'EDDB', pendingAirportTab: null });
});

test('a second question answers the first with no', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const question = { kind: 'import-url', url: 'https://a.example/p', host: '', path: '' } as const;
  app().requestConfirmation({ ...question, resolve: first });
  // The first question is still open here, and asking the second has to settle it.
  app().requestConfirmation({ ...question, resolve: second });
  expect(first).toHaveBeenCalledExactlyOnceWith(false);

  app().resolveConfirmation(true);

  expect(second).toHaveBeenCalledExactlyOnceWith(true);
  expect(app().pendingConfirmation).toBeNull();
});

test('the logbook opens where it was left, unless it is told otherwise', () => {
  app().openLogbook('launches', 'flight-1');
  app().closeLogbook();
  app().openLogbook();
  expect(app().logbook).toEqual({ open: true, tab: 'launches', flightId: 'flight-1' });

  // Null clears the flight, whereas leaving the argument out above kept 'flight-1'.
  app().openLogbook('flights', null);
  expect(app().logbook).toEqual({ open: true, tab: 'flights', flightId: null });
});
