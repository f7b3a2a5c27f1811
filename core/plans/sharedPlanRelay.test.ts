/*
 * Pins down which plans the relay accepts, how it numbers them and when a late one loses to the
 * plan it holds. Each test starts with a fresh registry and relay, so numbering begins again at 1.
 * Plans go in through plan:set, with an optional age in milliseconds, and plan:get shows which one
 * was kept.
 */
import type { SharedPlanSnapshot } from '@common/plan/sharedPlan';
import { expect, test } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerSharedPlanRelay } from './sharedPlanRelay';

const place = { latitude: 51.4775, longitude: -0.461389 };
const departure = { icao: 'EGLL', name: 'London Heathrow', ...place, runway: '27R' };
const fmsData = {
  version: 1100,
  cycle: null,
  departure: { icao: 'EGLL', runway: '27R' },
  arrival: { icao: 'EHAM', runway: null },
  waypoints: [{ type: 1, id: 'EGLL', via: 'ADEP', altitude: 83, ...place, found: true }],
  resolution: {
    ...{ total: 1, found: 1, notFound: 0 },
    ...{ ourCycle: '2601', fmsCycle: null, cycleMatch: true },
  },
  procedurePaths: [{ via: 'BPK7F', kind: 'sid' as const, path: [place, place] }],
};
/**
 * A complete plan that the relay accepts. The tests spread it and change only the fields that
 * matter to them.
 */
const plan: SharedPlanSnapshot = {
  origin: 'window-1',
  map: {
    departure: { icao: 'EGLL', runway: '27R' },
    arrival: null,
    route: [],
    cruiseAltitude: null,
    fmsData,
    fileName: 'EGLL-EHAM',
    simbriefData: null,
    showFlightPlanBar: true,
  },
  draft: {
    departure,
    arrival: null,
    alternate: null,
    aircraftClass: null,
    filedFixes: [],
    routeText: 'EGLL DCT EHAM',
    cruiseAltitudeFt: null,
    planAircraft: null,
    suggestedLevel: null,
    autoRoutedText: null,
    decidedFor: { sid: '27R|BPK' },
  },
  revision: 0,
};

test('numbers the plans that it accepts and passes them on to everybody', () => {
  const { registry, events, call } = createTestRegistry();
  registerSharedPlanRelay(registry);
  expect(call('plan:get')).toBeNull();

  call('plan:set', plan);
  // The 40 sent along is not kept: the relay counts for itself, and this second accepted plan
  // becomes 2.
  call('plan:set', { ...plan, origin: 'tablet', revision: 40 });
  // Each entry spoils one part, some of them deep inside, such as a waypoint with nothing but an
  // id.
  for (const broken of [
    'plan',
    { ...plan, origin: '' },
    { ...plan, map: { route: [] } },
    { ...plan, map: { ...plan.map, fmsData: { ...fmsData, waypoints: [{ id: 'EGLL' }] } } },
    { ...plan, map: { ...plan.map, simbriefData: {} } },
    { ...plan, draft: {} },
    { ...plan, draft: { ...plan.draft, departure: { icao: 'EGLL' } } },
  ]) {
    call('plan:set', broken);
  }

  const latest = { ...plan, origin: 'tablet', revision: 2 };
  // Nine plans were sent but only two events came, so a broken plan is neither announced nor given
  // a number.
  expect(events).toEqual([
    ['plan:changed', { ...plan, revision: 1 }],
    ['plan:changed', latest],
  ]);
  expect(call('plan:get')).toEqual(latest);
});

test('a plan that comes late replaces only what is older', () => {
  const { registry, call } = createTestRegistry();
  registerSharedPlanRelay(registry);
  // As a rest parameter, an age left out is not passed at all, which is a case of its own here.
  const send = (origin: string, ...ageMs: number[]) => {
    call('plan:set', { ...plan, origin }, ...ageMs);
    return call('plan:get');
  };
  send('kept from the last run');
  // The first plan came without an age and gives way even to one that is a minute old.
  expect(send('tablet', 60_000)).toMatchObject({ origin: 'tablet' });
  expect(send('desktop')).toMatchObject({ origin: 'desktop' });
  // The desktop's plan also had no age, but it replaced a held one and counts as new, so a plan 30
  // seconds old comes too late.
  expect(send('tablet', 30_000)).toMatchObject({ origin: 'desktop' });
  // It has its number from an earlier run.
  call('plan:set', { ...plan, origin: 'tablet', revision: 40 }, 30_000);
  // Being far above the relay's own count does not help: the age still decides.
  expect(call('plan:get')).toMatchObject({ origin: 'desktop' });
});

test('a plan whose page has not seen the latest waits until it is sent by its age alone', () => {
  const { registry, call } = createTestRegistry();
  registerSharedPlanRelay(registry);
  // The revision sent is the last one that the page has seen, and the age of 0 rules out lateness
  // as a reason.
  const send = (origin: string, seen: number) => {
    call('plan:set', { ...plan, origin, revision: seen }, 0);
    return call('plan:get');
  };
  send('desktop', 0);
  expect(send('desktop', 1)).toMatchObject({ revision: 2 });
  // The tablet has seen 1 while the relay is at 2, so the desktop's plan stays.
  expect(send('tablet', 1)).toMatchObject({ origin: 'desktop' });
  // With 0 seen, there is only the age to go by, and the plan is taken as number 3.
  expect(send('tablet', 0)).toMatchObject({ origin: 'tablet' });
  // Again 1 is behind, but now the held plan is the tablet's own, so this one is accepted as
  // number 4.
  expect(send('tablet', 1)).toMatchObject({ revision: 4 });
});

test('an earlier plan that a lost connection still delivers leaves the later one of its page alone', () => {
  const { registry, call } = createTestRegistry();
  registerSharedPlanRelay(registry);
  const send = (count: number, ...ageMs: number[]) => {
    // All of these have the same origin and the same revision seen, so count tells their order.
    call('plan:set', { ...plan, revision: 1, count }, ...ageMs);
    return call('plan:get');
  };
  send(1);
  expect(send(3, 9000)).toMatchObject({ count: 3 });
  // Count 2 arrives after 3 and is dropped, although it is sent without an age. Count 4 then gets
  // through, so the page is not shut out.
  expect(send(2)).toMatchObject({ count: 3 });
  expect(send(4)).toMatchObject({ count: 4 });
});
