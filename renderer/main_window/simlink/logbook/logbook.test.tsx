// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { queryKeys } from '@app/queries/queryKeys';
import { testLanding } from '@app/simlink/landing/testLanding';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { useAppStore } from '@app/stores/useAppStore';
import { Dialog } from '@app/ui/Dialog';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { FlightEdit, FlightRecord } from '@common/sim/flights';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { findFlownAircraft, flightEditOf, withAircraft } from './edit/flightForm';
import LogbookScreen from './LogbookScreen';
import { logbookTotals } from './logbookTotals';
import { testFlight } from './testFlight';

/**
 * What the stubbed API serves. A test puts another array here to play a change in the logbook,
 * then invalidates the queries to have it read.
 */
let flights: FlightRecord[];
/**
 * Answers like a save that went well. The unused parameters give the recorded calls their types.
 */
const update = vi.fn(async (_id: string, _input: FlightEdit) => flights[0] ?? null);
const toastError = vi.spyOn(toast, 'error');

beforeAll(() => initI18n());
beforeEach(() => {
  // Forgets the earlier calls, while update keeps answering as defined above.
  vi.clearAllMocks();
  // Without an id testFlight makes 'a', which the tests below count on.
  flights = [testFlight(), testFlight({ id: 'b' })];
  // The store outlives a test, so the selection is set back to none.
  useAppStore.getState().openLogbook('flights', null);
  vi.stubGlobal('appAPI', { isRemoteClient: false, log: { warn: vi.fn(), error: vi.fn() } });
  vi.stubGlobal('analyticsAPI', { track: () => undefined });
  vi.stubGlobal('launcherAPI', {
    scanAircraft: async () => ({ success: true, aircraft: [testAircraft()] }),
  });
  vi.stubGlobal('flightsAPI', {
    rows: async () => flights,
    get: async (id: string) => {
      const flight = flights.find((one) => one.id === id);
      // Gives null for an unknown id, as for a flight that has gone.
      return flight ? { ...flight, track: [], landings: [] } : null;
    },
    update,
  });
});
// Unmounts the screen, or the next test would find the buttons of two.
afterEach(cleanup);

const selected = () => useAppStore.getState().logbook.flightId;
/**
 * A client for each test keeps their caches apart, and without retries a query that fails does so
 * at once.
 */
const queries = () => new QueryClient({ defaultOptions: { queries: { retry: false } } });
/**
 * Takes a client where the cache must be filled beforehand, and gives it back for invalidating.
 */
const open = (client = queries()) => {
  render(
    <QueryClientProvider client={client}>
      <TooltipProvider>
        <Dialog>
          <LogbookScreen />
        </Dialog>
      </TooltipProvider>
    </QueryClientProvider>,
  );
  return client;
};

test('totals leave out the flight that goes on, and count landings that were rated', () => {
  // The third landing has no rate. It stays out of the average, (-100 - 301) / 2 = -200.5, but is
  // among the 3 landings. The best rate is the one nearest to zero.
  const flown = [
    testFlight({ landing: { ...testLanding, touchdownRateFpm: -100 } }),
    testFlight({ landing: { ...testLanding, touchdownRateFpm: -301 } }),
    testFlight({ landing: { ...testLanding, touchdownRateFpm: null, rating: null } }),
  ];
  // Were the active flight counted, there would be 4 flights.
  const totals = logbookTotals([testFlight({ status: 'active', landing: testLanding }), ...flown]);
  expect(totals).toMatchObject({
    flights: 3,
    blockTimeSec: 3 * 5388,
    landings: 3,
    averageTouchdownFpm: -200.5,
    bestTouchdownFpm: -100,
  });
  // With no rate to average the answer is null, neither 0 nor NaN.
  expect(logbookTotals([testFlight()]).averageTouchdownFpm).toBeNull();
});

test('the flight that the logbook is opened for is waited for, and else the newest shown', async () => {
  const client = queries();
  // Dated to the start of 1970, so the rows count as stale: the screen begins with a list that
  // lacks 'new' and fetches again.
  client.setQueryData(queryKeys.flightRows, flights, { updatedAt: 1 });
  flights = [testFlight({ id: 'new' }), ...flights];
  useAppStore.getState().openLogbook('flights', 'new');
  open(client);
  // Three rows mean that the fetch has come in. Only then does the check below prove that the old
  // list did not move the selection.
  await waitFor(() =>
    expect(client.getQueryData<FlightRecord[]>(queryKeys.flightRows)).toHaveLength(3),
  );
  expect(selected()).toBe('new');

  // Takes 'new' out again, so the selection has to fall back to the first flight left.
  flights = flights.slice(1);
  await act(() => client.invalidateQueries());
  await waitFor(() => expect(selected()).toBe('a'));
  // A flight that begins now does not take the place of the one that is looked at.
  flights = [testFlight({ id: 'newer' }), ...flights];
  await act(() => client.invalidateQueries());
  expect(selected()).toBe('a');
});

test('the next flight takes the place of a deleted one', async () => {
  flights = ['a', 'b', 'c'].map((id) => testFlight({ id }));
  const client = open();
  await waitFor(() => expect(selected()).toBe('a'));
  act(() => useAppStore.getState().setLogbookFlight('b'));
  // After b comes c, the one that followed it. With c gone too, nothing follows, and a is all that
  // is left.
  for (const next of ['c', 'a']) {
    flights = flights.filter(({ id }) => id !== selected());
    await act(() => client.invalidateQueries());
    await waitFor(() => expect(selected()).toBe(next));
  }
});

test('a double click adds one flight, which is shown', async () => {
  // Puts the flight into the rows as well, since a selected flight that is missing from fresh rows
  // loses its selection.
  const create = vi.fn(async () => {
    const added = testFlight({ id: 'added' });
    flights = [added, ...flights];
    return added;
  });
  // Lasts for this test alone, as beforeEach stubs a new object.
  Object.assign(flightsAPI, { create });
  open();
  await waitFor(() => expect(selected()).toBe('a'));
  fireEvent.click(await screen.findByRole('button', { name: 'Add flight' }));
  const add = screen.getByRole('button', { name: 'Add' });
  // Both clicks come before the create is done, so the second has to meet a disabled button.
  fireEvent.click(add);
  fireEvent.click(add);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Add' })).toBeNull());
  expect(create).toHaveBeenCalledOnce();
  expect(selected()).toBe('added');
});

test('times are on 24 hours, and to the nearest minute when they are edited', async () => {
  // 396 seconds are 6.6 minutes, shown as 6m on the screen but rounded to 7 in the form. The date
  // is built from local parts, so 13:36 holds in any time zone.
  flights = [testFlight({ startedAt: new Date(2026, 0, 2, 13, 36).getTime(), airTimeSec: 396 })];
  open();
  await screen.findByText(/13:36$/);
  expect(screen.getAllByText('6m')).not.toEqual([]);
  fireEvent.click(screen.getByRole('button', { name: 'Edit' }));
  expect(screen.getByLabelText<HTMLInputElement>('Air time (min)').value).toBe('7');
});

test('what the pilot does not change stays as it was recorded', async () => {
  // This aircraft is not installed, so the form must show its recorded name and hand back name,
  // type and livery untouched.
  flights = [testFlight({ aircraft: { icao: 'OLD1', name: 'Sold plane', livery: 'Blue' } })];
  open();
  fireEvent.click(await screen.findByRole('button', { name: 'Edit' }));
  // Sets the whole value with one change event, not key by key.
  const type = (label: string, value: string) => {
    const field = screen.getByLabelText<HTMLInputElement>(label);
    fireEvent.change(field, { target: { value } });
    return field;
  };
  expect(await screen.findAllByText('Sold plane, OLD1')).not.toEqual([]);
  // Cut to EKZP, and the departure name is emptied along with it.
  type('Departure', 'EKZPX');
  // The comma is a decimal one: 90.6 rounds to 91 minutes, which are 5460 seconds.
  type('Block time (min)', '90,6');
  // An empty amount is no error and counts as 0.
  type('Air time (min)', '');
  // An emptied date leaves the recorded start as it was, down to its 12 seconds.
  type('Date and time', '');
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(update).toHaveBeenCalled());
  // Fields left alone are not trimmed to what the form would show: XEKZP keeps five letters, and
  // the distance stays 80.26 although its field has one decimal.
  expect(update.mock.calls[0]).toEqual([
    'a',
    {
      startedAt: Date.UTC(2026, 0, 2, 8, 30, 12),
      departureIcao: 'EKZP',
      departureName: '',
      arrivalIcao: 'XEKZP',
      arrivalName: 'Viborg',
      aircraftIcao: 'OLD1',
      aircraftName: 'Sold plane',
      livery: 'Blue',
      blockTimeSec: 5460,
      airTimeSec: 0,
      distanceNm: 80.26,
      landingCount: 1,
    } satisfies FlightEdit,
  ]);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Save' })).toBeNull());
});

test('what cannot be read is not saved as something else', async () => {
  open();
  fireEvent.click(await screen.findByRole('button', { name: 'Edit' }));
  const minutes = screen.getByLabelText<HTMLInputElement>('Block time (min)');
  const save = () => fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  fireEvent.change(minutes, { target: { value: '90 min' } });
  // On blur a readable draft gives way to the formatted number. This one has to stay, or the 0
  // reported for it would take its place.
  fireEvent.blur(minutes);
  save();
  expect(document.activeElement).toBe(minutes);
  expect(minutes.value).toBe('90 min');
  expect(update).not.toHaveBeenCalled();

  // Readable again, so the save goes through with 60 × 90 = 5400 seconds.
  fireEvent.change(minutes, { target: { value: '90' } });
  save();
  await waitFor(() => expect(update.mock.calls[0]?.[1].blockTimeSec).toBe(5400));
});

test('a change that fails says so and loses nothing', async () => {
  // Null for this one call, as if the flight had gone. There is no error then, so the message
  // gives no reason.
  update.mockResolvedValueOnce(null);
  open();
  fireEvent.click(await screen.findByRole('button', { name: 'Edit' }));
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() =>
    expect(toastError).toHaveBeenCalledWith('Could not save the flight', undefined),
  );
  // The button is still there, so the dialog has stayed open.
  expect(screen.getByRole('button', { name: 'Save' })).toBeTruthy();
});

test('an export that fails says why', async () => {
  // Worded as Electron passes on an error from the main process. The toast should keep the reason,
  // without the channel, the code or the path.
  const error = new Error(
    "Error invoking remote method 'flights:exportCsv': Error: EACCES: permission denied, open '/a.csv'",
  );
  Object.assign(flightsAPI, { exportCsv: () => Promise.reject(error) });
  open();
  const button = await screen.findByRole<HTMLButtonElement>('button', { name: 'Export CSV' });
  // A click on a disabled button would do nothing, and the test would wait in vain.
  await waitFor(() => expect(button.disabled).toBe(false));
  fireEvent.click(button);
  await waitFor(() =>
    expect(toastError).toHaveBeenCalledWith(
      'Could not export the logbook: permission denied',
      undefined,
    ),
  );
});

test('a table in which nothing can be read is no success', async () => {
  // The call itself succeeds. It is the counts, none imported and one rejected, that make it an
  // error.
  Object.assign(flightsAPI, { importCsv: async () => ({ imported: 0, skipped: 0, rejected: 1 }) });
  open();
  fireEvent.click(await screen.findByRole('button', { name: 'Import CSV' }));
  await waitFor(() =>
    expect(toastError).toHaveBeenCalledWith('Could not import the logbook', {
      description: 'Imported 0 flights, 0 already in the logbook, 1 unreadable',
    }),
  );
});

test('an other aircraft keeps the livery only if it has one of that name', () => {
  const edit = flightEditOf(testFlight());
  const other = testAircraft({ name: 'Regent 90', icao: 'E190' });
  // Red_Fox is kept because testAircraft has a livery of that name, even under another aircraft
  // name and type.
  expect(withAircraft(edit, other)).toMatchObject({ aircraftIcao: 'E190', livery: 'Red_Fox' });
  expect(withAircraft(edit, { ...other, liveries: [] }).livery).toBe('');

  const namesake = testAircraft({ icao: 'TRN2' });
  // Both share the name, so the type decides, although TRN2 comes first in the list. Where TRN2
  // stands alone, the name is enough.
  expect(findFlownAircraft(edit, [namesake, testAircraft()])?.icao).toBe('TRN1');
  expect(findFlownAircraft(edit, [namesake])?.icao).toBe('TRN2');
});
