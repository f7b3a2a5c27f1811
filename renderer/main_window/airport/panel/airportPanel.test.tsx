// @vitest-environment happy-dom
import { parseAirport } from '@app/airport/model/airportParser';
import { useGateSearchStore } from '@app/airport/stands/useGateSearchStore';
import { type StartKind, startPositionAt } from '@app/airport/start/startPlace';
import { initI18n } from '@app/locales/i18n';
import { MapContext } from '@app/map/MapContext';
import { groupStationsByAirport } from '@app/map/online/airportStaffing';
import { normalizeVatsimController } from '@app/map/online/vatsimRecords';
import { createTestMap } from '@app/map/testMap';
import { queryClient } from '@app/queries/queryClient';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { type FlightReplay, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { testMetar } from '@app/weather/metar/testMetar';
import type { AirportSummary } from '@common/airports/airport';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AirportInfoPanel } from './AirportInfoPanel';
import type { ActiveRunway } from './info/conditions/activeRunway';
import { WeatherSection } from './info/conditions/WeatherSection';
import { useAirportPanelView } from './useAirportPanelView';

/**
 * One runway from west to east, one helipad and nine stands. The stands are written from A9 down
 * to A1, so that their order in the file is the reverse of their order by name. The last row
 * belongs to the stand before it, A1, which is why only A1 answers to an airline or to "heavy" in
 * the search test.
 */
const { data: airport } = parseAirport(
  [
    '1 330 0 0 EDZZ Testfeld',
    '1302 city Teststadt',
    '1302 country DEU Germany',
    '1302 iata_code TZZ',
    '102 H1 50.01 8.01 0 20 20 1 0 0 0.25 0',
    '100 30 1 0 0.25 0 2 0 09 50 8 0 0 3 0 0 0 27 50 8.03 0 0 3 0 0 0',
    ...[9, 8, 7, 6, 5, 4, 3, 2, 1].map((stand) => `1300 50.001 8.01 90 gate jets A${stand}`),
    '1301 E airline baw',
  ].join('\n'),
);

const app = () => useAppStore.getState();
const panels = () => usePanelModeStore.getState();
/**
 * Only the kind and the index matter to the tests that use this; name and coordinates are fillers.
 */
const startAt = (kind: StartKind, index: number) =>
  startPositionAt(kind, { name: 'X', latitude: 50, longitude: 8, index, xplaneIndex: 0 }, airport);

const flyTo = vi.fn();
/**
 * The spy is put onto the test map itself, so that camera moves asked for by the panel can be read
 * back.
 */
const map = Object.assign(createTestMap().map, { flyTo });

/**
 * The panel with the surroundings it needs: a map, the query client and the tooltips.
 */
function Panel() {
  return (
    <MapContext value={map}>
      <QueryClientProvider client={queryClient}>
        <TooltipProvider>
          <AirportInfoPanel />
        </TooltipProvider>
      </QueryClientProvider>
    </MapContext>
  );
}

/**
 * The texts of the stands in the order shown. It throws when there is no row, so an empty list has
 * to be tested in another way.
 */
const rows = () => screen.getAllByTestId('gate-row').map((row) => row.textContent);
const search = (text: string) =>
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: text } });
/**
 * Goes through the store, as a request from elsewhere in the app would, and not through a press on
 * the tab.
 */
const openStartTab = () => act(() => app().requestAirportTab('EDZZ', 'start'));
/**
 * Pressing the mouse button is enough to switch these tabs; no click follows.
 */
const openKind = (name: RegExp) => fireEvent.mouseDown(screen.getByRole('tab', { name }));

// The tests look for labels by their English text, so the translations must be there first.
beforeAll(() => initI18n());
beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  // A visibility of 2000 metres and an overcast at 800 feet both make this weather IFR, which the
  // first test expects on the badge.
  vi.stubGlobal('airportAPI', {
    getAirports: async () => [],
    fetchVatsimMetar: async () => ({
      data: testMetar('EDZZ', '27015KT 2000 OVC008 08/05'),
      error: null,
    }),
  });
  // Each test begins with EDZZ open. Those that need other data select it again.
  app().selectAirport('EDZZ', airport);
});
afterEach(() => {
  // The panel is unmounted before the airport is taken from the store, so nothing is left to
  // render the change.
  cleanup();
  act(() => app().clearAirport());
  // The tests ask for the weather of the same airport, and would otherwise get the cached answer
  // of the one before.
  queryClient.clear();
  // The spy on the camera is shared by the whole file, so its calls are forgotten here.
  vi.clearAllMocks();
  vi.unstubAllGlobals();
});

test('the panel names the airport and its weather, and goes when the airport is closed', async () => {
  const { container } = render(<Panel />);
  expect(screen.getByRole('heading').textContent).toBe('Testfeld (TZZ)');
  expect(screen.getByText('Teststadt, Germany')).toBeTruthy();
  // The weather is fetched, so the badge has to be waited for, unlike the name and the place.
  expect(await screen.findByText('IFR')).toBeTruthy();

  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(container.childElementCount).toBe(0);
});

// Runway 27 points to about 270 degrees. A wind from 300 is 30 degrees off and counts as aligned;
// one from 345 is 75 degrees off and counts as a crosswind.
test.each([
  ['30015KT', 'wind-aligned, 30° off'],
  ['34515KT', 'crosswind, 75° off'],
])('a wind of %s is told as what it is on the runway', async (wind, text) => {
  // Replaces the whole stub of the setup, so the airport list has to be given again.
  vi.stubGlobal('airportAPI', {
    getAirports: async () => [],
    fetchVatsimMetar: async () => ({ data: testMetar('EDZZ', `${wind} CAVOK`), error: null }),
  });
  render(<Panel />);
  expect(await screen.findByText(`· ${text}`)).toBeTruthy();
});

test('online traffic knows an airport by its official code, where the simulator has another', async () => {
  // The simulator says EDZZ and the network says EDTZ. The one pilot files from EDTZ, and is
  // counted as a departure only if the panel looks up the official code.
  const airports = [{ icao: 'EDZZ', icaoCode: 'EDTZ' } as AirportSummary];
  cacheAirportList(airports);
  const tower = { callsign: 'EDTZ_TWR', name: 'Ann', frequency: '118.700', text_atis: null };
  const flight_plan = { departure: 'EDTZ', arrival: 'KJFK', aircraft_short: '', aircraft_faa: '' };
  const pilots = [{ callsign: 'DLH1', altitude: 0, groundspeed: 0, transponder: '', flight_plan }];
  const data = { pilots, controllers: [tower], atis: [] };
  // Spreads the stub of the setup, which keeps its airport list and weather and adds the network's
  // answer.
  vi.stubGlobal('airportAPI', { ...airportAPI, fetchVatsimData: async () => ({ data }) });
  // The staffing is put into the map store by hand, grouped with the same airport list, as no map
  // layer runs here to do it.
  const stations = [normalizeVatsimController(tower)];
  useMapStore.setState({
    vatsimEnabled: true,
    atcStaffing: groupStationsByAirport(stations, airports),
  });
  const metadata = { ...airport.metadata, icao_code: 'EDTZ' };
  app().selectAirport('EDZZ', { ...airport, metadata });

  render(<Panel />);
  expect(await screen.findByRole('img', { name: '1 Departures' })).toBeTruthy();
  expect(await screen.findByText('EDTZ_TWR', {}, { timeout: 5000 })).toBeTruthy();
  // The map store outlives the test and is not reset by the shared teardown.
  useMapStore.setState({ vatsimEnabled: false, atcStaffing: {} });
});

test('a panel that had to make room takes its place when it is pressed', () => {
  // There is room for one panel and the planner has it, so the airport shows as a rail: no
  // heading, only a button with its identifier.
  usePanelModeStore.setState({ isPlannerOpen: true, singlePanel: true, activePanel: 'planner' });
  render(<Panel />);
  expect(screen.queryByRole('heading')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'EDZZ' }));
  expect(screen.getByRole('heading')).toBeTruthy();
});

test('on a phone the panel leaves a replay and a landing in view', () => {
  const { innerWidth } = window;
  const replay: FlightReplay = {
    ...{ flightId: 'a', track: [], landings: [], departure: null, arrival: null, cursorMs: 0 },
    ...{ isOverview: false, playing: true, speed: 4, follow: true },
  };
  // The replay leads to a folded panel at a width of 390 but not at 820.
  for (const [width, isFolded] of [
    [390, true],
    [820, false],
  ]) {
    Object.assign(window, { innerWidth: width });
    const { unmount } = renderHook(useAirportPanelView);
    expect(panels().isAirportFolded).toBe(false);
    // First case: the replay begins while the panel is already there.
    act(() => useLiveFlightStore.setState({ replay }));
    expect(panels().isAirportFolded).toBe(isFolded);
    unmount();
    // Second case: the replay is already running when the panel appears. The panel is unfolded by
    // hand in between, so that the first result can't pass for the second.
    panels().unfoldAirport();
    renderHook(useAirportPanelView);
    expect(panels().isAirportFolded).toBe(isFolded);
    useLiveFlightStore.setState({ replay: null });
  }
  // The window is shared with the tests that follow, so its real width is put back.
  Object.assign(window, { innerWidth });
});

test('the open tab follows requests and the start, and begins again with each airport', () => {
  // Asked for before the hook is mounted, so the request has to wait in the store. The hook takes
  // it up and clears it.
  app().requestAirportTab('EDZZ', 'proc');
  const { result: view } = renderHook(useAirportPanelView);
  expect(view.current.tab).toBe('proc');
  expect(app().pendingAirportTab).toBeNull();

  act(() => panels().foldAirport(true));
  // Choosing a start opens its tab and unfolds the panel; taking the start away again, below,
  // changes neither tab.
  act(() => app().setStartPosition(startAt('stand', 1)));
  expect(view.current.tab).toBe('start');
  expect(panels().isAirportFolded).toBe(false);
  act(() => app().setStartPosition(null));
  expect(view.current.tab).toBe('start');

  // A request for an airport that is not open yet leaves the present tab alone, and takes effect
  // once that airport is selected.
  act(() => app().requestAirportTab('EDYY', 'proc'));
  expect(view.current.tab).toBe('start');
  act(() => app().selectAirport('EDYY', airport));
  expect(view.current.tab).toBe('proc');
  // Coming back to an airport begins at the information tab; the tab it had before is not
  // remembered.
  act(() => app().selectAirport('EDZZ', airport));
  expect(view.current.tab).toBe('info');

  // Some identifiers have small letters.
  act(() => app().selectAirport('Xed1', airport));
  act(() => app().requestAirportTab('Xed1', 'proc'));
  expect(view.current.tab).toBe('proc');
});

test('the starts that the scenery still has are listed, whatever kind was chosen before', () => {
  // The chosen start is a helipad, but this scenery has none. The tab must then show the nine
  // stands and not an empty list of helipads.
  app().selectAirport('EDZZ', { ...airport, helipads: [] });
  app().setStartPosition(startAt('helipad', 0));
  render(<Panel />);
  openStartTab();
  expect(rows()).toHaveLength(9);
});

test('a silent weather service is told from a station without reports, also beside an ATIS', () => {
  const active: ActiveRunway = { source: 'wind', ends: ['27'], deltaDeg: 0 };
  const show = (isSilent: boolean) =>
    render(
      <WeatherSection metar={undefined} isSilent={isSilent} active={active} atisLetter={null} />,
    );
  // Both renders lack a report and differ only in the silence of the service. The first stays in
  // the document beside the second, and adds no message of its own.
  show(false);
  expect(screen.queryByText('Could not load weather')).toBeNull();
  show(true);
  expect(screen.getByText('Could not load weather')).toBeTruthy();
});

test('stands are found by name, badge and airline, and picked with the number of X-Plane', () => {
  render(<Panel />);
  openStartTab();
  expect(rows()).toHaveLength(9);
  // Blanks around the text and small letters make no difference.
  search(' a4 ');
  expect(rows()).toEqual([expect.stringMatching(/^A4/)]);
  // Matches are places in the file, counted from 0: A9 is 0, A8 is 1, and so A4 is 5.
  expect(useGateSearchStore.getState().matches).toEqual([5]);
  // One is found by its badge, the other by a part of the airline code "baw".
  for (const text of ['heavy', 'aw']) {
    search(text);
    expect(rows()).toEqual([expect.stringMatching(/^A1/)]);
  }

  fireEvent.click(screen.getByRole('button', { name: /^A1/ }));
  // Last in the file, first by name.
  expect(app().startPosition).toMatchObject({ name: 'A1', heading: 90, index: 8, xplaneIndex: 0 });
  search('nowhere');
  expect(screen.getByText('No gates matching "nowhere"')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Clear search' }));
  expect(rows()).toHaveLength(9);
  expect(document.activeElement).toBe(screen.getByRole('searchbox'));

  openKind(/Runways/);
  // Null means that no search is on, which is not the same as a search without matches. Leaving
  // the stands must end the search.
  expect(useGateSearchStore.getState().matches).toBeNull();
  expect(screen.queryByRole('searchbox')).toBeNull();
});

test('runway ends and helipads are picked by their row in the file', () => {
  render(<Panel />);
  openStartTab();
  openKind(/Runways/);
  fireEvent.click(screen.getByRole('button', { name: '27' }));
  // The 27 end is the second one in the runway's row, hence index 1.
  expect(app().startPosition).toMatchObject({ name: '27', index: 1, xplaneIndex: '1_1' });
  fireEvent.click(screen.getByRole('button', { name: /^09\/27/ }));
  // The runway lies from west to east, so a map with north up, within 0.05 degrees, shows it
  // across the screen.
  expect(flyTo.mock.lastCall?.[0]).toMatchObject({ zoom: 16, bearing: expect.closeTo(0, 1) });

  openKind(/Helipads/);
  fireEvent.click(screen.getByRole('button', { name: /^H1/ }));
  expect(app().startPosition).toMatchObject({ name: 'H1', index: 0, xplaneIndex: '0_0' });
});

test('a runway start can be on final or behind a tow', () => {
  render(<Panel />);
  const choose = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));
  act(() => app().setStartPosition(startAt('helipad', 0)));
  // A helipad offers no choice of approach or tow; these come with a runway end only.
  expect(screen.queryByRole('radio')).toBeNull();
  act(() => app().setStartPosition(startAt('runwayEnd', 1)));
  expect(screen.getByRole('button', { name: '27', pressed: true })).toBeTruthy();

  choose('Approach');
  choose('10 nm');
  expect(app().startPosition?.approachDistanceNm).toBe(10);
  // Choosing the approach again goes back to its default of 3.5 nm and does not keep the 10.
  choose('Approach');
  expect(app().startPosition?.approachDistanceNm).toBe(3.5);
  choose('Tow');
  choose('Tug');
  // Approach and tow exclude each other: choosing one removes the other, and the threshold removes
  // the tow.
  expect(app().startPosition).toMatchObject({ towType: 'tug', approachDistanceNm: undefined });
  choose('Threshold');
  expect(app().startPosition?.towType).toBeUndefined();
});
