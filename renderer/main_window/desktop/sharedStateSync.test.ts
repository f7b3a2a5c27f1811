/*
 * Tests `createSharedStateSync` with several pages in one process that share a plan through the
 * back end's real relay. `openPage` builds a page from two plain stores and starts its sync,
 * `createRelay` hands messages on at once, and `createNetwork` can hold them back and let them go
 * in order. The clocks are fake: a test types on one page, moves the time on by hand and looks at
 * what the pages show. The order in which pages open matters, since a later one takes over the
 * plan that is already there.
 */
import { EMPTY_PLAN_BUILDER } from '@app/planner/planBuilderState';
import { planDraft } from '@app/planner/usePlanBuilderStore';
import { loadedPlan, useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import type { PlanDraft, SharedPlanSnapshot } from '@common/plan/sharedPlan';
import { createTestRegistry } from '@core/bridge/testRegistry';
import { registerSharedPlanRelay } from '@core/plans/sharedPlanRelay';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createStore } from 'zustand';
import { createSharedStateSync } from './sharedStateSync';

// Fakes `Date` as well as the timers, so a test can also move the clock without letting any timer
// run.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/**
 * Gives the receiver a copy of its own, as a real message would. Otherwise pages would share
 * objects, and a check by identity would prove nothing.
 */
const asSent = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

/** The back end's own, which tells every page. */
function createRelay() {
  let backEnd = startBackEnd();
  let listeners: ((snapshot: SharedPlanSnapshot) => void)[] = [];
  // A mock, so that tests can count the messages, lose one or hold some back.
  const set = vi.fn((...sent: [snapshot: SharedPlanSnapshot, ageMs: number]) => {
    backEnd.call('plan:set', ...asSent(sent));
    // Emptying the list keeps old events from going out again with the next message. The sender
    // hears its own snapshot too, as it is among the listeners.
    for (const [, snapshot] of backEnd.events.splice(0)) {
      for (const listener of listeners) listener(asSent(snapshot) as SharedPlanSnapshot);
    }
  });
  return {
    set,
    get: async () => asSent(backEnd.call('plan:get')) as SharedPlanSnapshot | null,
    onChanged: (listener: (snapshot: SharedPlanSnapshot) => void) => {
      listeners.push(listener);
      return () => {
        listeners = listeners.filter((one) => one !== listener);
      };
    },
    // The listeners stay, so pages hear the new back end without subscribing again.
    restart: () => {
      backEnd = startBackEnd();
    },
  };
}

function startBackEnd() {
  const backEnd = createTestRegistry();
  registerSharedPlanRelay(backEnd.registry);
  return backEnd;
}

type Relay = Parameters<typeof createSharedStateSync>[0]['api'];

/** Carries all in its order, and keeps it while it stalls. */
function createNetwork(relay: Relay) {
  // Null while messages pass straight through, a list while they are held.
  let kept: (() => void)[] | null = null;
  const carry = (deliver: () => void) => void (kept ? kept.push(deliver) : deliver());
  return {
    set: (...sent: Parameters<Relay['set']>) => carry(() => relay.set(...sent)),
    // The relay is read when the request gets through, not when it is made, so after a stall the
    // answer is the plan of that later moment.
    get: () =>
      new Promise<SharedPlanSnapshot | null>((resolve) => carry(() => resolve(relay.get()))),
    // Incoming snapshots wait in the same list as what the page sends, which keeps the order
    // between both directions.
    onChanged: (listener: (snapshot: SharedPlanSnapshot) => void) =>
      relay.onChanged((snapshot) => carry(() => listener(snapshot))),
    stall: () => {
      kept = [];
    },
    goOn: (look?: () => void) => {
      // What is sent meanwhile comes after it.
      for (const deliver of kept ?? []) {
        deliver();
        look?.();
      }
      // Set only after the loop: until then `carry` still adds to the list, and the loop also
      // reaches entries added while it runs.
      kept = null;
    },
  };
}

/**
 * Waits for `start`, so that the page's first exchange is over when the test goes on. `routeText`
 * is what the page holds before it, and `formerOrigin` names the page that it replaces.
 */
async function openPage(
  api: Relay,
  origin: string,
  routeText = '',
  formerOrigin: string | null = null,
) {
  const drafts = createStore(() => ({ ...planDraft(EMPTY_PLAN_BUILDER), routeText }));
  const maps = createStore(() => loadedPlan(useFlightPlanStore.getInitialState()));
  // Both begin as true; a test switches them to show a page that was left or whose planner is
  // still busy.
  const isInUse = vi.fn(() => true);
  const isAtRest = vi.fn(() => true);
  let edits = 0;
  // Raises the count that the sync reads through `edits`. `workOut` sets the same store without
  // it, and this is how the two kinds of change can be told apart. A plan taken over from another
  // page counts too, since it is applied through this function.
  const edit = (changes: Partial<PlanDraft>) => {
    edits += 1;
    drafts.setState(changes);
  };
  const sync = createSharedStateSync({
    origin,
    formerOrigin,
    api,
    isInUse,
    isAtRest,
    edits: () => edits,
    map: { read: maps.getState, apply: maps.setState, subscribe: maps.subscribe },
    draft: { read: drafts.getState, apply: edit, subscribe: drafts.subscribe },
  });
  await sync.start();
  return {
    sync,
    isInUse,
    isAtRest,
    type: (routeText: string) => edit({ routeText }),
    /** What the planner does by itself. */
    workOut: (changes: Partial<PlanDraft>) => drafts.setState(changes),
    showOnMap: (fileName: string) => maps.setState({ fileName }),
    shown: () => drafts.getState().routeText,
    depart: (departure: RouteEndpoint) => edit({ departure }),
    departure: () => drafts.getState().departure,
    shownOnMap: () => maps.getState().fileName,
  };
}

test('the first page gives its plan, later ones take it, and all show the last edit', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop', 'DCT');
  // `OLD` gives way because the relay already has the desktop's plan.
  const tablet = await openPage(relay, 'tablet', 'OLD');
  expect(tablet.shown()).toBe('DCT');

  desktop.type('UL9');
  vi.advanceTimersByTime(100);
  desktop.type('UL9 KONAN');
  // The wait of 200 ms runs from the last edit: 299 ms after the first one nothing has arrived,
  // and one more millisecond brings the second text without the first.
  vi.advanceTimersByTime(199);
  expect(tablet.shown()).toBe('DCT');
  vi.advanceTimersByTime(1);
  expect(tablet.shown()).toBe('UL9 KONAN');

  tablet.type('T161');
  tablet.showOnMap('EGLL-EHAM');
  vi.advanceTimersByTime(1000);
  expect(desktop.shown()).toBe('T161');
  // One message for each burst of edits and none in answer to one.
  expect(relay.set.mock.calls.map(([{ origin }]) => origin)).toEqual([
    'desktop',
    'desktop',
    'tablet',
  ]);
});

test('a page that is loaded anew shows what the pilot did last', async () => {
  const relay = createRelay();
  const before = await openPage(relay, 'before');
  before.type('UL9');
  // Sends without the wait. The second call finds nothing new.
  before.sync.flush();
  before.sync.flush();
  before.sync.stop();
  expect((await openPage(relay, 'after')).shown()).toBe('UL9');
  // One message from the opening of the first page and one from its first flush; the new page took
  // the plan without sending any.
  expect(relay.set).toHaveBeenCalledTimes(2);
});

test('a page that is loaded anew goes on with what it kept, but not with what others have changed', async () => {
  const relay = createRelay();
  const before = await openPage(relay, 'before');
  before.type('UL9');
  before.showOnMap('EGLL-EHAM');
  before.sync.flush();
  before.sync.stop();

  // The last plan at the relay came from the page that this one replaces, so its own newer text
  // wins. It kept no map, and takes that from the relay.
  const after = await openPage(relay, 'after', 'UL9 KONAN', 'before');
  expect([after.shown(), after.shownOnMap()]).toEqual(['UL9 KONAN', 'EGLL-EHAM']);
  const tablet = await openPage(relay, 'tablet');
  vi.advanceTimersByTime(200);
  expect(tablet.shown()).toBe('UL9 KONAN');

  tablet.type('T161');
  vi.advanceTimersByTime(200);
  expect(after.shown()).toBe('T161');
  // Here the tablet has changed the plan since, so the same kept text is out of date and gives
  // way.
  expect((await openPage(relay, 'later', 'UL9 KONAN', 'after')).shown()).toBe('T161');
});

test('a page keeps its draft when only the map has changed, in whatever order the fields come', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop');
  const tablet = await openPage(relay, 'tablet');
  const end = { icao: 'EGLL', name: 'Heathrow', latitude: 51.5, longitude: -0.5 };
  desktop.depart(end);
  vi.advanceTimersByTime(200);
  // The same airport with its fields in another order, which must not pass for a change.
  tablet.depart({ longitude: -0.5, latitude: 51.5, name: 'Heathrow', icao: 'EGLL' });
  tablet.showOnMap('EGLL-EHAM');
  vi.advanceTimersByTime(200);
  expect(desktop.shownOnMap()).toBe('EGLL-EHAM');
  // Compares by identity: the desktop still holds the very object it was given, not an equal one
  // from the tablet.
  expect(desktop.departure()).toBe(end);

  // Nor does it take away what the pilot is typing meanwhile.
  tablet.showOnMap('EHAM-EGLL');
  // The tablet's map goes out at 200 ms, when the desktop's text is 50 ms old and not yet sent.
  vi.advanceTimersByTime(150);
  desktop.type('UL9');
  vi.advanceTimersByTime(50);
  expect([desktop.shownOnMap(), desktop.shown()]).toEqual(['EHAM-EGLL', 'UL9']);
});

test('what the pilot types on one page survives what another works out for it meanwhile', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop');
  const tablet = await openPage(relay, 'tablet');
  // Nobody uses the desktop and its planner is not done, so what it works out should stay there
  // for now.
  desktop.isInUse.mockReturnValue(false);
  desktop.isAtRest.mockReturnValue(false);
  tablet.type('UL9');
  vi.advanceTimersByTime(200);
  desktop.workOut({ routeText: 'UL9 (checked)' });
  vi.advanceTimersByTime(800);
  tablet.type('UL9 KONAN');
  vi.advanceTimersByTime(200);
  expect([desktop.shown(), tablet.shown()]).toEqual(['UL9 KONAN', 'UL9 KONAN']);

  // The desktop's next result belongs to the text before this one. Though the page is now in use
  // and also changes its map, the result must not replace what was typed last.
  tablet.type('UL9 KONAN L607');
  desktop.isInUse.mockReturnValue(true);
  desktop.workOut({ routeText: 'UL9 KONAN (checked)' });
  desktop.showOnMap('EGLL-EHAM');
  vi.advanceTimersByTime(400);
  expect([desktop.shown(), tablet.shown()]).toEqual(['UL9 KONAN L607', 'UL9 KONAN L607']);

  desktop.isInUse.mockReturnValue(false);
  desktop.workOut({ routeText: 'UL9 KONAN L607 (checked)' });
  // Even 3000 ms don't send the result while `isAtRest` answers false; once it answers true, 200
  // ms are enough.
  vi.advanceTimersByTime(3000);
  expect(tablet.shown()).toBe('UL9 KONAN L607');
  desktop.isAtRest.mockReturnValue(true);
  vi.advanceTimersByTime(200);
  expect(tablet.shown()).toBe('UL9 KONAN L607 (checked)');
});

test('edits that cross on their way leave all pages with the later one', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop');
  const tablet = await openPage(relay, 'tablet');
  // Kept so that the messages held back below can still be delivered by hand.
  const arrive = relay.set.getMockImplementation();
  const underWay: Parameters<typeof relay.set>[] = [];
  relay.set.mockImplementation((...sent) => void underWay.push(sent));
  desktop.type('UL9');
  tablet.type('T161');
  vi.advanceTimersByTime(200);
  relay.set.mockImplementation((...sent) => arrive?.(...sent));
  // `UL9` reaches the relay first and `T161` second, while each page already shows its own text.
  // Both must end with the second.
  for (const sent of underWay) arrive?.(...sent);
  // The async form also lets promises settle, which anything that goes through the relay's `get`
  // needs.
  await vi.advanceTimersByTimeAsync(0);
  expect([desktop.shown(), tablet.shown()]).toEqual(['T161', 'T161']);

  // One that gets lost does not keep the page from what the others do.
  relay.set.mockImplementationOnce(() => undefined);
  tablet.type('LOST');
  vi.advanceTimersByTime(6000);
  desktop.type('UL9 KONAN');
  await vi.advanceTimersByTimeAsync(200);
  expect(tablet.shown()).toBe('UL9 KONAN');
});

test.each([
  ['tablet', 'desktop'],
  ['desktop', 'tablet'],
] as const)(
  'once the network has stalled, the plan of the %s gives way to the later one of the %s',
  async (first, last) => {
    const relay = createRelay();
    const network = createNetwork(relay);
    const pages = {
      desktop: await openPage(relay, 'desktop'),
      tablet: await openPage(network, 'tablet'),
    };
    // Only the tablet is behind this network. The desktop's messages still reach the relay at
    // once, but what the relay tells the tablet has to wait.
    network.stall();
    for (const [page, text] of [
      [first, 'UL9'],
      [last, 'T161'],
    ] as const) {
      pages[page].type(text);
      await vi.advanceTimersByTimeAsync(200);
      // Where a device sleeps, all its other clocks stand still.
      vi.setSystemTime(Date.now() + 6000);
    }
    // When the tablet typed first, its `UL9` reaches the relay after the desktop's `T161`. The
    // later edit must win all the same, not the later arrival.
    network.goOn();
    await vi.advanceTimersByTimeAsync(0);
    expect([pages.desktop.shown(), pages.tablet.shown()]).toEqual(['T161', 'T161']);
  },
);

test('a page with the last plan shows none of those that others made while the network stalled', async () => {
  const relay = createRelay();
  const network = createNetwork(relay);
  const desktop = await openPage(relay, 'desktop');
  const tablet = await openPage(network, 'tablet');
  network.stall();
  // Both texts get to the relay, and their snapshots for the tablet queue up ahead of what it
  // types next.
  for (const text of ['UL9', 'UL9 KONAN']) {
    desktop.type(text);
    vi.advanceTimersByTime(1000);
  }
  tablet.type('T161');
  vi.advanceTimersByTime(1000);
  // Looks after each single delivery, so that an older plan showing up for a moment would fail the
  // test too.
  network.goOn(() => expect(tablet.shown()).toBe('T161'));
  await vi.advanceTimersByTimeAsync(0);
  expect([desktop.shown(), tablet.shown()]).toEqual(['T161', 'T161']);
  // Of two that it has crossed, one is reason enough to send it again.
  expect(relay.set.mock.calls.filter(([{ origin }]) => origin === 'tablet')).toHaveLength(2);
});

test.each([
  ['tablet', 'desktop'],
  ['desktop', 'tablet'],
] as const)(
  'what the %s works out for a plan is no newer than that, and leaves alone what is typed on the %s',
  async (planner, typist) => {
    const relay = createRelay();
    const network = createNetwork(relay);
    // Wrapped so that one answer can be delayed further down; this concerns the tablet only.
    const get = vi.fn(network.get);
    const pages = {
      desktop: await openPage(relay, 'desktop'),
      tablet: await openPage({ ...network, get }, 'tablet'),
    };
    pages[planner].type('UL9');
    vi.advanceTimersByTime(1000);
    network.stall();
    pages[typist].type('UL9 KONAN');
    vi.advanceTimersByTime(200);
    // Worked out without knowledge of the text typed meanwhile. It belongs to the older plan, and
    // its later time must not make that plan the newer one.
    pages[planner].workOut({ cruiseAltitudeFt: 33_000 });
    vi.advanceTimersByTime(200);

    // The planner goes on before it has taken over what it has heard of.
    get.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 1000, null)));
    network.goOn();
    pages[planner].workOut({ cruiseAltitudeFt: 35_000 });
    // Long enough for the answer delayed by 1000 ms and for a wait of 200 ms after it.
    await vi.advanceTimersByTimeAsync(2000);
    expect([pages.desktop.shown(), pages.tablet.shown()]).toEqual(['UL9 KONAN', 'UL9 KONAN']);
  },
);

test('what the pilot has changed and the page not yet sent is not taken away by another plan', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop');
  const tablet = await openPage(relay, 'tablet');
  tablet.type('T161');
  vi.advanceTimersByTime(100);
  desktop.type('UL9');
  // The tablet's plan arrives at 200 ms, while the desktop's edit, made at 100 ms, is due at 300.
  // The desktop keeps `UL9` and then sends it to the tablet.
  vi.advanceTimersByTime(300);
  expect([desktop.shown(), tablet.shown()]).toEqual(['UL9', 'UL9']);

  // But not when the page has been left since: a tablet can fall asleep before it sends.
  desktop.type('UL9 KONAN');
  desktop.isInUse.mockReturnValue(false);
  tablet.type('T161 L607');
  // Goes out at once, before the desktop's own wait is over, so its unsent text meets a newer
  // plan.
  tablet.sync.flush();
  vi.advanceTimersByTime(200);
  expect([desktop.shown(), tablet.shown()]).toEqual(['T161 L607', 'T161 L607']);
});

test('pages agree again after the back end has forgotten the plan', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop', 'A');
  const tablet = await openPage(relay, 'tablet');
  for (const text of ['B', 'C']) {
    desktop.type(text);
    vi.advanceTimersByTime(200);
  }
  // The new back end has none of the three plans sent so far, while both pages still show the last
  // one.
  relay.restart();
  await tablet.sync.resync();
  await desktop.sync.resync();
  tablet.type('D');
  vi.advanceTimersByTime(200);
  expect([desktop.shown(), tablet.shown()]).toEqual(['D', 'D']);
});

test('a page whose edit was lost with its connection takes back what the others see', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop', 'A');
  const tablet = await openPage(relay, 'tablet');
  tablet.type('B');
  vi.advanceTimersByTime(200);
  // The relay keeps `B`, while the tablet goes on showing a text that no other page has seen.
  relay.set.mockImplementationOnce(() => undefined);
  tablet.type('LOST');
  vi.advanceTimersByTime(200);

  // Nothing is typed after the loss, so the plan at the relay has to replace the tablet's own.
  await tablet.sync.resync();

  expect([desktop.shown(), tablet.shown()]).toEqual(['B', 'B']);
});

test('a stopped page neither sends nor takes anything', async () => {
  const relay = createRelay();
  const desktop = await openPage(relay, 'desktop', 'A');
  const tablet = await openPage(relay, 'tablet');
  tablet.type('B');
  // Comes within the wait of 200 ms, so the edit is still unsent and has to be dropped with the
  // timer.
  tablet.sync.stop();
  vi.advanceTimersByTime(200);
  expect(desktop.shown()).toBe('A');
  desktop.type('C');
  vi.advanceTimersByTime(200);
  // The relay has passed `C` on by now, but the stopped page keeps its own text.
  expect(tablet.shown()).toBe('B');
});
