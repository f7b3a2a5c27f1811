// @vitest-environment happy-dom

import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { cacheAirportList } from '@app/queries/useAirportList';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import type { AirportSummary, RawAirportData } from '@common/airports/airport';
import type { Procedure } from '@common/nav/procedures';
import { act, cleanup, renderHook } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useAirportActions } from './airportActions';
import { useAirportSelection } from './useAirportSelection';

/**
 * This one row is enough for the airport-runways layer to be drawn.
 */
const RUNWAY = '100 45 1 0 0 1 3 0 09 0 0 0 0 3 2 1 0 27 0 0.02 0 0 3 2 1 0';
/**
 * The index serves as the longitude: AAAA lies at 0 and BBBB at 1.
 */
const airports = ['AAAA', 'BBBB'].map(
  (icao, longitude) => ({ icao, latitude: 0, longitude }) as AirportSummary,
);
const [first, second] = airports as [AirportSummary, AirportSummary];

/**
 * Holds the promise of the latest request for each airport, so that a test decides when, and in
 * which order, the data arrives.
 */
let answers: Record<string, PromiseWithResolvers<RawAirportData | null>>;
/**
 * Frames are only collected here. None runs until a test calls it, which shows what happens before
 * and after the panel is laid out.
 */
let frames: FrameRequestCallback[];
let announceAirports: () => void;

beforeEach(() => {
  answers = {};
  frames = [];
  vi.stubGlobal('requestAnimationFrame', (frame: FrameRequestCallback) => frames.push(frame));
  vi.stubGlobal('appAPI', {
    log: { warn: vi.fn(), error: vi.fn() },
    onAirportsUpdated(listener: () => void) {
      // Keeps the listener that the hook registers, so that a test can announce new scenery
      // itself.
      announceAirports = listener;
      return () => undefined;
    },
  });
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  vi.stubGlobal('airportAPI', {
    getAirportData(icao: string) {
      answers[icao] = Promise.withResolvers();
      return answers[icao].promise;
    },
  });
  useAppStore.setState(useAppStore.getInitialState());
});
afterEach(() => {
  // The hooks are unmounted while the stubbed globals are still in place.
  cleanup();
  vi.unstubAllGlobals();
});

function setUp() {
  const { map, layers } = createTestMap('land');
  const fitBounds = vi.fn();
  // The whole airport fits at zoom 14, further out than the minzoom of 15 that getLayer gives
  // below. The test of new scenery relies on this difference.
  Object.assign(map, { fitBounds, cameraForBounds: () => ({ zoom: 14 }), moveLayer: vi.fn() });
  const setLayerZoomRange = vi.fn();
  Object.assign(map, { setLayerZoomRange, once: vi.fn() });
  const getLayer = (id: string) => (layers.includes(id) ? { id, minzoom: 15 } : undefined);
  Object.assign(map, { getLayer });
  Object.assign(map, { getContainer: () => document.body, getPadding: () => ({}) });
  cacheAirportList(airports);
  // The selection hook is mounted for its effects, and the actions are what the tests call. Both
  // run on the same test map.
  const { result } = renderHook(() => {
    useAirportSelection();
    return useAirportActions();
  }, onMap(map));
  return { selection: result.current, layers, fitBounds, setLayerZoomRange };
}

/**
 * Leaving out the rows, or passing undefined, gives the runway; null stands for an airport without
 * data. If nothing has been requested, the call does nothing.
 */
const answer = (icao: string, rows: string | null = RUNWAY) =>
  answers[icao]?.resolve(
    rows === null ? null : { data: `1 0 0 0 ${icao} Name\n${rows}`, sourceFile: '' },
  );

async function open(selection: ReturnType<typeof setUp>['selection'], airport: AirportSummary) {
  await act(async () => {
    const opening = selection.openAirport(airport.icao);
    // The request creates the promise, so the answer has to follow the call. It also has to come
    // before the await, or the opening would never end.
    answer(airport.icao);
    await opening;
  });
}

test('the newest opening wins, whichever is answered last', async () => {
  const { selection, layers } = setUp();
  await act(async () => {
    const overtaken = selection.toggleAirport('AAAA');
    const newest = selection.openAirport('BBBB');
    answer('BBBB');
    expect(await newest).toBe(true);
    // Only the overtaken airport has a windsock, so a windsock layer on the map would show that
    // the late answer was drawn.
    answer('AAAA', `${RUNWAY}\n19 0 0 1 Windsock`);
    await overtaken;
  });
  expect(useAppStore.getState().selectedICAO).toBe('BBBB');
  expect(layers).toContain('airport-runways');
  expect(layers).not.toContain('airport-windsocks');
});

// Runs once with the start at another airport and once with it at the airport that is drawn.
test.each(['AAAA', 'BBBB'])('an airport drawn in place keeps a start at %s', async (icao) => {
  const { layers, fitBounds } = setUp();
  const startPosition = { airport: icao, name: 'Gate 1' } as StartPosition;
  useAppStore.setState({ showSidebar: false, startPosition });
  await act(async () => {
    useAppStore.getState().requestSelectAirport('BBBB', { keepsView: true });
  });
  await act(async () => answer('BBBB'));
  // Two rounds, as a frame may ask for another one. Taking the frames out of the queue keeps each
  // from running twice. Only after that does an unmoved map mean that no framing was waiting.
  for (const frame of frames.splice(0)) frame(0);
  for (const frame of frames.splice(0)) frame(0);
  expect(useAppStore.getState()).toMatchObject({
    selectedICAO: 'BBBB',
    showSidebar: false,
    startPosition,
  });
  expect(layers).toContain('airport-runways');
  expect(fitBounds).not.toHaveBeenCalled();
});

test('a click on the open airport closes it, as closing its panel does', async () => {
  const { selection, layers } = setUp();
  await open(selection, first);
  // The airport is already open, so the toggle closes it, and only the base layer is left.
  await act(() => selection.toggleAirport('AAAA'));
  expect(useAppStore.getState().selectedICAO).toBeNull();
  expect(layers).toEqual(['land']);

  await open(selection, first);
  expect(layers).toContain('airport-runways');
  // Here the store is cleared directly, without the actions, and the drawings have to go all the
  // same.
  act(() => useAppStore.getState().clearAirport());
  expect(layers).toEqual(['land']);
});

test('new scenery of the open airport is shown, and an old stand no longer chosen', async () => {
  const { selection, layers, setLayerZoomRange } = setUp();
  await open(selection, first);
  const startPosition = { airport: 'AAAA' } as StartPosition;
  // Chooses the stand anew each time, then announces the scenery and answers the request that this
  // sets off. Without the first step, the second announcement would depend on what the first one
  // left.
  const announce = (rows?: string) =>
    act(async () => {
      useAppStore.setState({ startPosition });
      announceAirports();
      answer('AAAA', rows);
    });
  // The same rows as before: the stand is kept, as the very same object.
  await announce();
  expect(useAppStore.getState().startPosition).toBe(startPosition);

  // The rows differ now, so the airport is drawn again and the chosen stand is dropped, while the
  // airport stays open.
  await announce(`${RUNWAY}\n18 0 0 1 Beacon\n19 0 0 1 Windsock`);
  expect(layers).toContain('airport-windsocks');
  // A large airport is seen whole from further away than its details usually show.
  const lowered = setLayerZoomRange.mock.calls;
  // The lowered range begins at 13.5, half a level below the zoom of 14 at which the airport is
  // seen whole.
  expect(lowered).toContainEqual(['airport-beacon', 13.5, 24]);
  // Windsocks would hide the numbers of its runways.
  expect(lowered.map(([id]) => id)).not.toContain('airport-windsocks');
  expect(useAppStore.getState()).toMatchObject({ selectedICAO: 'AAAA', startPosition: null });
});

test('picking the open airport again keeps what was chosen, and frames it', async () => {
  const { selection, layers, fitBounds } = setUp();
  await open(selection, first);
  const procedure = { name: 'ONE1A' } as Procedure;
  act(() => useAppStore.setState({ selectedProcedure: procedure, showSidebar: false }));
  // Uses up the framing left over from the first opening. The mock is then cleared, so that the
  // single call expected at the end belongs to the second pick.
  selection.framePendingAirport();
  fitBounds.mockClear();

  await act(async () => expect(await selection.openAirport('AAAA')).toBe(true));
  expect(useAppStore.getState()).toMatchObject({ selectedProcedure: procedure, showSidebar: true });
  expect(layers).toContain('airport-runways');
  // True means that a framing was waiting and has now been done.
  expect(selection.framePendingAirport()).toBe(true);
  expect(fitBounds).toHaveBeenCalledOnce();
});

test('the map moves once the panel has taken its place, and at once when it is there', async () => {
  const { selection, fitBounds } = setUp();
  await open(selection, first);
  expect(fitBounds).not.toHaveBeenCalled();
  // The queue isn't emptied here, so the loop also reaches frames that are added while it runs.
  for (const frame of frames) frame(0);
  expect(fitBounds).toHaveBeenCalledOnce();
  // The frames have already done the framing, so none is left to do.
  expect(selection.framePendingAirport()).toBe(false);

  await open(selection, second);
  // No frame is run after the second opening, so its move of the map came at once.
  expect(fitBounds).toHaveBeenCalledTimes(2);
});

test('an airport that is opened or picked again unfolds its panel, and one drawn in place does not', async () => {
  const { selection } = setUp();
  await open(selection, first);
  const panels = () => usePanelModeStore.getState();
  const fold = () => act(() => usePanelModeStore.setState({ isAirportFolded: true }));
  const unfolded = { activePanel: 'airport', isAirportFolded: false };
  // The first airport is open already and is picked again; the second is newly opened. Both have
  // to unfold the panel and bring it to the front.
  for (const airport of [first, second]) {
    fold();
    usePanelModeStore.setState({ activePanel: 'planner' });
    await open(selection, airport);
    expect(panels()).toMatchObject(unfolded);
  }
  fold();
  await act(async () => {
    // With true as the second argument the airport is drawn in place, and the folded panel stays
    // as it is.
    const opening = selection.openAirport('AAAA', true);
    answer('AAAA');
    await opening;
  });
  expect(panels().isAirportFolded).toBe(true);
});

test('what can not be opened leaves nothing selected, and is told', async () => {
  const tell = vi.spyOn(toast, 'error');
  const { selection } = setUp();
  // Two ways to fail: no data for the airport, and a request that is rejected. They are functions
  // because the promise exists only once the airport has been asked for.
  const fail = [
    () => answer('BBBB', null),
    () => answers.BBBB?.reject(new Error('The database is closed')),
  ];
  for (const [index, failing] of fail.entries()) {
    // Something has to be selected first, or the empty selection at the end would prove nothing.
    await open(selection, first);
    await act(async () => {
      const opening = selection.toggleAirport('BBBB');
      failing();
      await opening;
    });
    expect(useAppStore.getState().selectedICAO).toBeNull();
    // The spy isn't cleared between the rounds, so the count goes from 1 to 2: one message for
    // each failure.
    expect(tell).toHaveBeenCalledTimes(index + 1);
  }

  // This airport isn't in the cached list, so the pending selection is dropped without a request
  // for its data.
  act(() => useAppStore.getState().requestSelectAirport('gone'));
  expect(useAppStore.getState().pendingAirportSelectionIcao).toBeNull();
  expect(answers).not.toHaveProperty('GONE');
});
