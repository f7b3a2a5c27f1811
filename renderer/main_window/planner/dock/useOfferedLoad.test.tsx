// @vitest-environment happy-dom
import { equipForPlan } from '@app/simlink/launch/aircraft/equipForPlan';
import { testAircraft } from '@app/stores/launch/testAircraft';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { usePlannerPerformance } from '../performance/usePlannerPerformance';
import { planDraft, usePlanBuilderStore } from '../usePlanBuilderStore';
import { useOfferedLoad } from './useOfferedLoad';

/**
 * In these tests the King Air is what the plan picks and the Airbus is what gets set up by hand.
 */
const kingAir = testAircraft({ path: 'Aircraft/King_Air.acf', icao: 'BE9L' });
const airbus = testAircraft({ path: 'Aircraft/A319.acf', icao: 'A319' });

const show = () => renderHook(() => useOfferedLoad(usePlannerPerformance().aircraft, null));
const planner = () => usePlanBuilderStore.getState();
const airport = (icao: string) => ({ icao, name: icao, latitude: 50, longitude: 8 });
const pickKingAir = () => {
  // Moves the clock on by a second first, so that two picks in one test do not fall on the same
  // moment.
  vi.setSystemTime(Date.now() + 1000);
  planner().setPlanAircraft({ icao: 'BE9L', name: 'King Air', usableFuelLbs: null });
};
/**
 * Stands for opening the flight's set-up, which is when the planned aircraft may take the place of
 * the selected one.
 */
const openFlightSetup = () => equipForPlan([kingAir, airbus]);
/**
 * Opens the set-up before choosing, so the Airbus is a choice made after the plan's own aircraft
 * had its turn.
 */
const setUpAirbus = () => {
  openFlightSetup();
  useLaunchStore.getState().selectAircraft(airbus);
  useLaunchStore.getState().setSelectedLivery('Red_Fox');
  useLaunchStore.getState().setPayloadWeight(0, 150);
};
const planAnother = () => {
  planner().setDeparture(airport('LSZH'));
  planner().setArrival(airport('LIRF'));
};
const restart = async () => {
  cleanup();
  // The stored text is read before the reset, because resetting the store writes its initial state
  // to the same key. Putting it back and rehydrating then acts like a new start with the old data.
  const { name = '' } = useLaunchStore.persist.getOptions();
  const kept = localStorage.getItem(name) ?? '';
  useLaunchStore.setState(useLaunchStore.getInitialState(), true);
  localStorage.setItem(name, kept);
  await useLaunchStore.persist.rehydrate();
  useLaunchStore.getState().hydrateAircraft(airbus);
  show();
};

// Both stores are replaced as a whole and the flight is planned before the hook mounts, so its
// first effect already sees a complete plan.
beforeEach(() => {
  useLaunchStore.setState(useLaunchStore.getInitialState(), true);
  usePlanBuilderStore.setState(usePlanBuilderStore.getInitialState(), true);
  planner().planFlight({ departure: airport('EDDF'), arrival: airport('EGLL'), routeText: 'DCT' });
  show();
});
// Unmounting comes with a return to the real clock, which pickKingAir had set.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

// Each row is a list of steps run in order. In all of them the King Air is picked before the
// Airbus is set up, and what follows must not count as a new pick.
test.each<[what: string, steps: (() => unknown)[]]>([
  ['another flight', [pickKingAir, setUpAirbus, planAnother]],
  ['the flight back', [pickKingAir, setUpAirbus, () => planner().swapEndpoints()]],
  [
    'a plan that was taken away and brought back',
    [
      pickKingAir,
      setUpAirbus,
      () => planner().reset(),
      () => planner().restoreDraft(planner().undoDraft ?? planDraft(planner())),
    ],
  ],
  [
    'an earlier plan',
    [
      pickKingAir,
      planAnother,
      setUpAirbus,
      () => planner().restorePreviousPlan(planner().previousPlans[0]?.savedAt ?? 0),
    ],
  ],
  ['the first plan since then', [pickKingAir, () => planner().reset(), setUpAirbus, planAnother]],
  ['another flight after a restart', [pickKingAir, setUpAirbus, restart, planAnother]],
  [
    "a tablet's plan",
    [
      pickKingAir,
      setUpAirbus,
      () => planner().followDraft({ ...planDraft(planner()), arrival: airport('LIRF') }),
    ],
  ],
])('an aircraft that was set up after one was picked stays for %s', async (_what, steps) => {
  // Each step gets its own act, so the hook's effect has passed on the change before the next step
  // runs; restart is awaited too.
  for (const step of steps) await act(async () => step());
  openFlightSetup();
  // Livery and payload are checked as well: the 150 from setUpAirbus must still be at the first
  // station, so the aircraft was not simply selected anew.
  expect(useLaunchStore.getState()).toMatchObject({
    selectedAircraft: airbus,
    selectedLivery: 'Red_Fox',
    payloadWeights: [150, 0],
  });
});

// The counterpart: here the last pick comes after the Airbus was set up, so it has to win, even if
// another flight or a restart follows.
test.each<[what: string, steps: (() => unknown)[]]>([
  ['for the first time', [setUpAirbus, pickKingAir]],
  ['again', [pickKingAir, setUpAirbus, pickKingAir]],
  ['for an earlier flight', [setUpAirbus, pickKingAir, planAnother]],
  ['before a restart', [setUpAirbus, pickKingAir, restart]],
  [
    'on a tablet',
    [
      setUpAirbus,
      () => {
        // The time of the pick is 1 and not the present, so the takeover cannot rest on the pick
        // being recent.
        const planAircraft = { icao: 'BE9L', name: '', usableFuelLbs: null, pickedAt: 1 };
        const draft = { ...planDraft(planner()), planAircraft };
        planner().followDraft({ ...draft, planAircraft: { ...planAircraft, origin: 'plan' } });
      },
    ],
  ],
])(
  'an aircraft that is picked %s takes the place of the one that was set up',
  async (_when, steps) => {
    for (const step of steps) await act(async () => step());
    openFlightSetup();
    expect(useLaunchStore.getState().selectedAircraft).toEqual(kingAir);
  },
);
