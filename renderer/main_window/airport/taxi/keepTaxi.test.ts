// @vitest-environment happy-dom

import type { StartPosition } from '@app/stores/startPosition';
import { STORAGE_KEYS } from '@app/stores/storageKeys';
import { useAppStore } from '@app/stores/useAppStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { type GuidanceRoute, NO_GUIDANCE } from '@common/app/flightStrip';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { buildGuidanceRoute } from './buildGuidanceRoute';
import { keepTaxi } from './keepTaxi';
import { at, FIELD } from './testTaxiField';
import { useKeptTaxiStore } from './useKeptTaxiStore';
import { useTaxiGuidanceStore } from './useTaxiGuidanceStore';

const STAND = { icao: 'EDXX', index: 3 };
const MINUTE_MS = 60_000;

const routeOf = (direction: GuidanceRoute['direction']) =>
  buildGuidanceRoute(FIELD, [11, 12, 22], {
    icao: 'EDXX',
    direction,
    runway: '27',
    gateName: 'B 4',
    source: 'planned',
    anchorNodeIds: [11, 22],
    standLink: { from: null, to: null },
  });
const departure = routeOf('departure');
const arrival = routeOf('arrival');

const guidance = () => useTaxiGuidanceStore.getState();
const asked = () => useAppStore.getState().pendingAirportSelectionIcao;
/**
 * The position store tells its subscribers at once, so each call runs one step of keepTaxi. At 20
 * kt a break of 5 s adds only 0.03 NM to the 2 NM within which it is still the same flight.
 */
const fly = (east: number, onGround = true) =>
  useXPlaneStateStore.getState().setState({ ...at(east, 200), groundspeed: 20, onGround });

let stop: () => void;

/**
 * Imitates a reload after a break of the given length. The old subscriptions end first, or
 * emptying the stores would overwrite what was kept.
 */
function loadPage(awayMs = 5000): void {
  stop?.();
  useTaxiGuidanceStore.setState(NO_GUIDANCE);
  useXPlaneStateStore.setState({ state: null });
  useAppStore.setState(useAppStore.getInitialState(), true);
  const { seen } = useKeptTaxiStore.getState();
  // Moving the note back in time stands for the break, so no test has to wait.
  if (seen) useKeptTaxiStore.setState({ seen: { ...seen, at: seen.at - awayMs } });
  // Resetting the store also writes its empty state to the storage. The text is therefore read
  // before and put back after, for the rehydration to find.
  const stored = localStorage.getItem(STORAGE_KEYS.taxi) ?? '';
  useKeptTaxiStore.setState(useKeptTaxiStore.getInitialState());
  localStorage.setItem(STORAGE_KEYS.taxi, stored);
  void useKeptTaxiStore.persist.rehydrate();
  // Comes last, since keepTaxi reads the kept record just once, when it is called.
  stop = keepTaxi();
}

beforeEach(() => {
  // Without an earlier place no flight can be continued, so nothing of the previous test comes
  // back.
  useKeptTaxiStore.setState({ seen: null });
  loadPage();
  // Nothing is kept before the aircraft has a place. From here on, each change of routes or stand
  // is.
  fly(1500);
  guidance().setRoutes({ departure, arrival });
  useAppStore.getState().setStartPosition({
    type: 'ramp',
    airport: STAND.icao,
    index: STAND.index,
  } as StartPosition);
});
afterEach(() => stop());

test('a page that is loaded in mid-taxi has the stand and the routes again, however often', () => {
  // In the second round the stand is known only as the gate requested in the first, and must have
  // been kept from there.
  for (const east of [1600, 1700]) {
    loadPage();
    expect(guidance().departure).toBeNull();
    fly(east);
    expect(guidance()).toMatchObject({ departure, arrival });
    expect(asked()).toBe(STAND.icao);
    expect(useAppStore.getState().pendingStartGate).toEqual(STAND);
  }
});

test('so has one that is loaded right after a launch has moved the aircraft', () => {
  // This is 18.5 km from the last note, about 10 NM. Such a jump is noted at once, although ten
  // seconds have not passed.
  fly(20_000);
  loadPage();
  fly(20_000);
  expect(guidance()).toMatchObject({ departure, arrival });
});

test.each<[what: string, awayMs: number, east: number]>([
  ['at another airport', 5000, 20_000],
  ['later', 11 * MINUTE_MS, 1500],
])('a flight %s begins anew', (_what, awayMs, east) => {
  loadPage(awayMs);
  fly(east);
  expect(guidance()).toMatchObject({ departure: null, arrival: null });
  expect(asked()).toBeNull();
});

test('the place of the aircraft is noted also after the clock was set back', () => {
  // A plain difference of the times would be minus an hour, which is less than ten seconds, and no
  // note would be taken. The 500 m flown are too few to count as a jump.
  vi.useFakeTimers({ now: Date.now() - 60 * MINUTE_MS, toFake: ['Date'] });
  fly(2000);
  vi.useRealTimers();
  expect(useKeptTaxiStore.getState().seen).toMatchObject(at(2000, 200));
});

test('after a take-off only the arrival is left, and the departure of the next flight', () => {
  loadPage();
  fly(1500, false);
  expect(guidance()).toMatchObject({ departure: null, arrival });

  // With the arrival under way, the departure beside it must belong to the next flight, so being
  // airborne does not drop it.
  guidance().setRoutes({ departure, arrival, going: 'arrival' });
  loadPage();
  fly(1500, false);
  expect(guidance()).toMatchObject({ departure, arrival, going: 'arrival' });
});

test('what the pilot has chosen meanwhile stays', () => {
  loadPage();
  // Another airport holds back only the request for the stand. The routes still return.
  useAppStore.setState({ selectedICAO: 'EDDB' });
  fly(1500);
  expect(guidance()).toMatchObject({ departure });
  expect(asked()).toBeNull();

  loadPage();
  // One route on the page is enough to keep all of the old ones away, so the departure stays
  // empty.
  guidance().setRoutes({ departure: null, arrival });
  fly(1500);
  expect(guidance()).toMatchObject({ departure: null, arrival });
});
