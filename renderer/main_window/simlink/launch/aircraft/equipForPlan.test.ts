/*
 * Runs equipForPlan against the real launch store with three installed aircraft and checks which
 * one ends up selected and how full its tanks are. Each call of open puts a plan in the store and
 * equips from it, so several calls in one test stand for the dialog being opened again. The flight
 * text tells plans apart: the same text counts as the same plan, another text as a new one.
 */
import { testAircraft } from '@app/stores/launch/testAircraft';
import { type PlannedLoad, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { beforeEach, expect, test } from 'vitest';
import { chooseAircraft } from './chooseAircraft';
import { equipForPlan } from './equipForPlan';

const tern = testAircraft();
/**
 * The lower case and the trailing space must not keep this type from matching B738. With 40,000 lb
 * at most, the planned 8000 lb make 20 percent.
 */
const jet = testAircraft({ path: 'Aircraft/Jet/Jet.acf', icao: 'b738 ', maxFuel: 40_000 });
const otherJet = testAircraft({ ...jet, path: 'Aircraft/Other/Jet.acf' });
const installed = [tern, jet, otherJet];

const planned: PlannedLoad = {
  flight: 'EKZH ESZL',
  departureIcao: 'EKZH',
  aircraftType: 'B738',
  isBriefing: true,
  blockFuelLbs: 8000,
};

/** What the dialog has after it opens. */
function open(plan: Partial<PlannedLoad>) {
  useLaunchStore.setState({ plannedLoad: { ...planned, ...plan } });
  equipForPlan(installed);
  const { selectedAircraft, tankPercentages } = useLaunchStore.getState();
  return [selectedAircraft?.path, tankPercentages];
}

// The second argument replaces the whole state instead of merging, so no equipped flight or fuel
// choice leaks into the next test.
beforeEach(() => useLaunchStore.setState(useLaunchStore.getInitialState(), true));

test("the flight is set up with a new plan's aircraft and fuel", () => {
  expect(open({})).toEqual([jet.path, [20, 20]]);
  // The flight is the same, so no aircraft is picked again, but untouched fuel still follows the
  // plan: 10,000 of 40,000 lb.
  expect(open({ blockFuelLbs: 10_000 })).toEqual([jet.path, [25, 25]]);
  expect(open({ flight: 'ESZL EKZH', aircraftType: 'TRN1', blockFuelLbs: 100 })).toEqual([
    tern.path,
    [25, 25],
  ]);
  // None of that type is installed.
  expect(open({ flight: 'EKZH EDDF', aircraftType: 'A388' })).toEqual([tern.path, [25, 25]]);
});

test('what the pilot has chosen since the plan was made stays, until the next one', () => {
  const { selectAircraft, setTankPercentage } = useLaunchStore.getState();
  open({});
  selectAircraft(otherJet);
  expect(open({})).toEqual([otherJet.path, [20, 20]]);
  setTankPercentage(0, 80);
  // A tank set by hand makes the fuel the pilot's, so the plan's new figure is ignored.
  expect(open({ blockFuelLbs: 10_000 })).toEqual([otherJet.path, [80, 20]]);
  selectAircraft(tern);
  expect(open({})).toEqual([tern.path, [50, 50]]);
  expect(open({ flight: 'ESZL EKZH' })).toEqual([jet.path, [20, 20]]);

  // Chosen elsewhere, before the dialog was opened with the plan.
  selectAircraft(tern);
  for (const [index, choose] of [
    () => chooseAircraft(tern),
    () => useLaunchStore.getState().setAllTanksPercentage(50),
  ].entries()) {
    // The index gives each round a flight of its own. Otherwise the second round would not meet a
    // new plan.
    const plan = { ...planned, flight: `plan ${index}` };
    useLaunchStore.setState({ plannedLoad: plan });
    choose();
    expect(open(plan)).toEqual([tern.path, [50, 50]]);
  }
});

test('an aircraft that the plan only assumes takes the place of none that is set up', () => {
  const assumed = { isBriefing: false };
  expect(open(assumed)).toEqual([jet.path, [20, 20]]);
  useLaunchStore.getState().selectAircraft(tern);
  // Without a briefing, a new flight alone does not replace a selected aircraft.
  expect(open({ ...assumed, flight: 'ESZL EKZH' })).toEqual([tern.path, [50, 50]]);
  expect(open({ flight: 'ESZL EKZH B738' })).toEqual([jet.path, [20, 20]]);
});

test("the plan's aircraft has the plan's fuel again after a look at the helicopters", () => {
  const heron = testAircraft({ path: 'Aircraft/Heron/Heron.acf', isHelicopter: true });
  useLaunchStore.getState().selectAircraft(heron);
  open({});
  for (const [type, aircraft] of [
    ['helicopter', heron],
    ['fixed-wing', jet],
  ] as const) {
    useLaunchStore.getState().setFilterAircraftType(type);
    useLaunchStore.getState().hydrateAircraft(aircraft);
  }
  expect(open({})).toEqual([jet.path, [20, 20]]);
});

test('the fuel of the flight before is replaced, also once the new one is known', () => {
  useLaunchStore.getState().selectAircraft(jet);
  useLaunchStore.getState().setAllTanksPercentage(90);
  // Without a fuel figure the old load stays, but it no longer counts as chosen, so the next call
  // may overwrite it.
  expect(open({ blockFuelLbs: null })).toEqual([jet.path, [90, 90]]);
  expect(open({})).toEqual([jet.path, [20, 20]]);
});
