/*
 * Runs the alternate rule against the real plan store, with invented airports along one meridian,
 * and checks which one ends up as the alternate. A helper feeds the rule the store's state plus
 * made-up facts, applies its decision, and reads the alternate back. State carries over between
 * the calls within a test, so the order of the expectations matters.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AirportSummary } from '@common/airports/airport';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { beforeEach, expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { alternateRule } from './alternateRule';
import type { PlanFacts } from './planFacts';

/**
 * All share a longitude, so one degree of latitude is about 60 NM and distances can be read off
 * the arguments.
 */
const airport = (icao: string, latitude: number, longestRunwayM = 3000) =>
  ({
    icao,
    name: icao,
    latitude,
    longitude: 10,
    type: 'land',
    runwayCount: 2,
    longestRunwayM,
    surfaceType: 'paved',
  }) as AirportSummary;

const ARRIVAL = airport('EDDA', 50);
/**
 * From EDDA: EDDF is about 36 NM away but has only 1200 m of runway, EDDN 60, EDDP 90, LOWA 120
 * and LOWB 150.
 */
const AIRPORTS = [
  ARRIVAL,
  airport('EDDF', 50.6, 1200),
  airport('EDDN', 51),
  airport('EDDP', 51.5),
  airport('LOWA', 48),
  airport('LOWB', 47.5),
];

const plan = () => usePlanBuilderStore.getState();

/** What the plan has once the rule has nothing more to say. */
function alternateFor(
  aircraftClass: AircraftClass,
  { suggestAlternate = true, isKnown = true } = {},
) {
  const { planner } = useSettingsStore.getState();
  const facts = {
    settings: { ...planner, suggestAlternate },
    airports: AIRPORTS as readonly AirportSummary[],
    aircraft: { isKnown, type: null, aircraftClass },
  } as PlanFacts;
  const step = alternateRule(plan(), facts);
  if (step?.kind === 'decide') plan().decide(step.changes);
  // One decision has to settle the matter: a rule that stayed due would hold back those after it.
  expect(alternateRule(plan(), facts)).toBeNull();
  return plan().alternate?.icao;
}

beforeEach(() => usePlanBuilderStore.setState({ ...EMPTY_PLAN_BUILDER, arrival: ARRIVAL }));

test('the alternate follows the aircraft and the departure, until the pilot chooses one', () => {
  expect(alternateFor('prop')).toBe('EDDF');
  expect(alternateFor('jet', { isKnown: false }), 'once the simulator is closed').toBe('EDDF');
  expect(alternateFor('jet')).toBe('EDDN');
  // The nearest for a jet is now the departure itself, so the choice moves on to EDDP.
  plan().setDeparture(airport('EDDN', 51));
  expect(alternateFor('jet')).toBe('EDDP');
  plan().setAlternate(airport('EDDF', 50.6));
  expect(alternateFor('turboprop')).toBe('EDDF');
});

test('a plan that the pilot wants without an alternate gets one with its next arrival', () => {
  plan().setAlternate(null);
  plan().setDeparture(airport('EDDP', 51.5));
  expect(alternateFor('jet')).toBeUndefined();
  // A new arrival ends the pilot's refusal; LOWB is about 30 NM from LOWA.
  plan().setArrival(airport('LOWA', 48));
  expect(alternateFor('jet')).toBe('LOWB');
  plan().setArrival(ARRIVAL);
  expect(alternateFor('jet', { suggestAlternate: false })).toBeUndefined();
});
