// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { AirportSummary } from '@common/airports/airport';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { LaunchDialog } from './LaunchDialog';
import { LaunchControls } from './panel/LaunchControls';
// Else a test would have to wait for it, which can take long.
import './LaunchScreen';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';

const tern = testAircraft();
const heron = testAircraft({ path: 'Aircraft/Heron/Heron.acf', name: 'Heron' });
/**
 * Reaches the dialog through the launcherAPI stub. The tests that open the dialog set its answer
 * beforehand.
 */
const scanAircraft = vi.fn();

beforeAll(() => initI18n());
// The launch store lives as long as the module, so it goes back to its initial state here;
// otherwise the aircraft and load of one test would be there in the next. The app store is not put
// back, which is why the tests that need the dialog open say so themselves.
beforeEach(() => {
  vi.stubGlobal('appAPI', { isRemoteClient: false, log: { warn: vi.fn(), error: vi.fn() } });
  vi.stubGlobal('analyticsAPI', { track: () => undefined });
  vi.stubGlobal('launcherAPI', { scanAircraft });
  vi.stubGlobal('xplaneServiceAPI', { isAPIAvailable: async () => false });
  useLaunchStore.setState(useLaunchStore.getInitialState());
});
// Unmounts what was rendered, so that the next test's screen queries do not find it.
afterEach(cleanup);

/**
 * A new QueryClient for each call keeps query results cached in one test out of the next.
 */
const open = () =>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <TooltipProvider>
        <LaunchDialog />
      </TooltipProvider>
    </QueryClientProvider>,
  );

test('a launch that waits for the aircraft is given up with the dialog', async () => {
  // A promise that never settles keeps the scan running, so the launch is still waiting when
  // Escape comes.
  scanAircraft.mockReturnValue(new Promise(() => undefined));
  useAppStore.getState().requestLaunch();
  open();
  fireEvent.keyDown(await screen.findByPlaceholderText('Search aircraft...'), { key: 'Escape' });
  // Closing is not enough: the request has to go as well, or the launch would still be pending
  // without its dialog.
  expect(useAppStore.getState()).toMatchObject({ showLaunchDialog: false, pendingLaunch: false });
});

test('Enter takes what was searched for, and never the load of the chosen aircraft', async () => {
  scanAircraft.mockResolvedValue({ success: true, aircraft: [heron, tern] });
  const { selectAircraft, setTankPercentage } = useLaunchStore.getState();
  selectAircraft(tern);
  // Tank 0 moves to 80 while tank 1 stays at 50. This uneven load shows at once if Enter chooses
  // the aircraft anew and resets it.
  setTankPercentage(0, 80);
  useAppStore.getState().setShowLaunchDialog(true);
  open();
  // Before the scan has answered there is nothing that Enter could take, and the checks below
  // would pass without proving anything.
  await waitFor(() => screen.getByText('2 aircraft'));

  const searchBox = screen.getByPlaceholderText('Search aircraft...');
  // Must hold after Enter in an empty box and again after a search for "te". Only "he", which
  // finds Heron, may change the aircraft.
  const loaded = { selectedAircraft: tern, tankPercentages: [80, 50] };
  fireEvent.keyDown(searchBox, { key: 'Enter' });
  expect(useLaunchStore.getState()).toMatchObject(loaded);
  fireEvent.change(searchBox, { target: { value: 'te' } });
  fireEvent.keyDown(searchBox, { key: 'Enter' });
  expect(useLaunchStore.getState()).toMatchObject(loaded);
  fireEvent.change(searchBox, { target: { value: 'he' } });
  fireEvent.keyDown(searchBox, { key: 'Enter' });
  expect(useLaunchStore.getState().selectedAircraft).toEqual(heron);
});

test('the aircraft of a folder that has gone are not offered any more', async () => {
  // Answers a single scan. The answers set further down hold for the scans after it.
  scanAircraft.mockResolvedValueOnce({ success: true, aircraft: [heron, tern] });
  const { setShowLaunchDialog } = useAppStore.getState();
  setShowLaunchDialog(true);
  open();
  await screen.findByText('2 aircraft');
  // Wrapped in act so that React has dealt with the closing before the dialog is opened again.
  act(() => setShowLaunchDialog(false));
  scanAircraft.mockResolvedValue({ success: false, code: 'FOLDER_MISSING' });
  act(() => setShowLaunchDialog(true));
  await screen.findByText(/not found at the configured path/);
  // The count from the first scan must not stay beside the error. queryByText gives null for what
  // is absent, where getByText would throw.
  expect(screen.queryByText(/\d aircraft/)).toBeNull();
  // Set before the click, because Retry starts the scan that is to receive it.
  scanAircraft.mockResolvedValue({ success: true, aircraft: [tern] });
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await screen.findByText('1 aircraft');
});

test('what the plan has otherwise is said, and leads to where it is chosen', () => {
  const start: StartPosition = {
    ...{ type: 'ramp', name: 'Gate A11', airport: 'EDDF', index: 10 },
    ...{ latitude: 50, longitude: 8.5, heading: 156 },
  };
  // The type agrees with the chosen aircraft and only the departure differs. getByRole throws on
  // several matches, so finding the button also proves that the aircraft row shows none.
  const plan = { flight: 'EDDM EDDF', departureIcao: 'EDDM', aircraftType: 'TRN1' };
  const plannedLoad = { ...plan, isBriefing: true, blockFuelLbs: 100 };
  useLaunchStore.setState({ selectedAircraft: tern, plannedLoad });
  useAppStore.getState().setShowLaunchDialog(true);
  const props = { start, isXPlaneRunning: false, onLaunch: vi.fn(), onShowSpeed: vi.fn() };
  render(<LaunchControls {...props} />);
  fireEvent.click(screen.getByRole('button', { name: /^Flight Plan/ }));
  expect(useAppStore.getState()).toMatchObject({
    showLaunchDialog: false,
    pendingAirportTab: { icao: 'EDDM', tab: 'start' },
  });

  // Now the other way round: the departure agrees and the type differs.
  const other = { ...plannedLoad, departureIcao: 'EDDF', aircraftType: 'A320' };
  act(() => useLaunchStore.setState({ plannedLoad: other }));
  expect(screen.getByRole('button', { name: /^Flight Plan/ }).textContent).toMatch('A320');
  // X-Plane has a code of its own for the plan's airport.
  cacheAirportList([{ icao: 'EDDF', icaoCode: 'LOXG' } as AirportSummary]);
  // Both codes mean the airport of the start. LOXG is looked up in the cached list and becomes
  // EDDF, so neither may be reported as a difference.
  for (const departureIcao of ['EDDF', 'LOXG']) {
    const same = { ...other, departureIcao, aircraftType: 'TRN1' };
    act(() => useLaunchStore.setState({ plannedLoad: same }));
    expect(screen.queryByRole('button', { name: /^Flight Plan/ })).toBeNull();
  }
});

test('a change of the flight is called that also while X-Plane loads it and does not answer', () => {
  const props = { start: null, onLaunch: vi.fn(), onShowSpeed: vi.fn() };
  const { rerender } = render(<LaunchControls {...props} isXPlaneRunning />);
  act(() => useLaunchStore.setState({ isLaunching: true }));
  // X-Plane falls silent while isLaunching is still true, and the label has to stay with the
  // change. Once the launch is over the silence counts, and the button offers to launch X-Plane.
  rerender(<LaunchControls {...props} isXPlaneRunning={false} />);
  expect(screen.getByText('Changing...')).toBeTruthy();
  act(() => useLaunchStore.setState({ isLaunching: false }));
  expect(screen.getByRole('button', { name: 'Launch X-Plane' })).toBeTruthy();
});
