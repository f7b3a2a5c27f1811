/*
 * Tests how loading a briefing changes the flight plan store and the planner's store, and how
 * clearing a plan and undoing that behave. The back end is replaced by a stub that holds its
 * answers until a test gives them, so the plan can change between a request and its answer. The
 * flight plan store is reset before each test but the planner's isn't, so edits is compared with a
 * count read at the start of the test.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import type { FmsPlan } from '@common/plan/fmsPlan';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clearFlightPlanWithUndo } from '../clearFlightPlanWithUndo';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { loadFromSimbrief } from './loadFromSimbrief';
import { testNavlog, testOfp } from './testOfp';

const plan = () => useFlightPlanStore.getState();
const sodri = () => plan().fmsData?.waypoints[1];

/** Answers of the back end, to be given one by one. */
let answers: ((name: string) => void)[];

beforeEach(() => {
  // The true replaces the whole state instead of merging into it, so no field set by an earlier
  // test is left.
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  answers = [];
  vi.stubGlobal('flightPlanAPI', {
    enrich: (asked: FmsPlan) =>
      new Promise((resolve) => {
        // Calling the entry settles its request. All waypoints get the same name, along with a
        // frequency of 0, so that a test can tell which answer arrived and which fields were taken
        // over.
        answers.push((name) =>
          resolve({
            ...asked,
            waypoints: asked.waypoints.map((waypoint) => ({
              ...waypoint,
              name,
              frequency: 0,
              rnav: false,
            })),
          } as EnrichedFlightPlan),
        );
      }),
  });
});
afterEach(() => vi.unstubAllGlobals());

const ofp = testOfp({ navlog: testNavlog('SODRI via DCT') });

test('what the back end knows of the stations comes to the plan that it was asked for', async () => {
  loadFromSimbrief(ofp);
  useFlightPlanStore.setState({ selectedWaypointIndex: 1 });
  // Loading again makes the first request out of date, and has to drop the selection, which
  // counted the waypoints of the earlier plan.
  loadFromSimbrief(ofp);
  expect(plan()).toMatchObject({
    fileName: 'SimBrief: EDDB-LEMD',
    simbriefData: ofp,
    showFlightPlanBar: true,
    selectedWaypointIndex: null,
  });

  // The late answer to the first request must not touch the second plan, though both hold the same
  // fixes. The await gives waiting callbacks a turn before the check.
  answers[0]?.('Of the plan before');
  await Promise.resolve();
  expect(sodri()).not.toHaveProperty('name');

  answers[1]?.('Sodri');
  await vi.waitFor(() => expect(sodri()).toMatchObject({ name: 'Sodri', rnav: false }));
  // The 0 in the answer means no frequency here, so it must not reach the waypoint.
  expect(sodri()?.frequency).toBeUndefined();
});

test('a briefing counts as newer than what the pilot did before, also for other pages, and so does clearing it', () => {
  const { edits } = usePlanBuilderStore.getState();
  loadFromSimbrief(ofp);
  expect(usePlanBuilderStore.getState().edits).toBe(edits + 1);
  clearFlightPlanWithUndo();
  expect(usePlanBuilderStore.getState().edits).toBe(edits + 2);
});

test('an open planner makes room for the summary, and a closed one opens as it was', () => {
  usePlanBuilderStore.setState({ isOpen: false, panel: 'full' });
  loadFromSimbrief(ofp);
  expect(usePlanBuilderStore.getState().panel).toBe('full');
  usePlanBuilderStore.setState({ isOpen: true });
  loadFromSimbrief(ofp);
  expect(usePlanBuilderStore.getState().panel).toBe('rail');
});

test('a cleared plan comes back whole, whatever is on the map by then', () => {
  loadFromSimbrief(ofp);
  useFlightPlanStore.setState({ selectedWaypointIndex: 1 });
  const before = plan();

  const undo = clearFlightPlanWithUndo();
  expect(plan()).toMatchObject({ fmsData: null, simbriefData: null, showFlightPlanBar: false });
  loadFromSimbrief(testOfp());
  // Another briefing is on the map by now; undo has to replace it with the whole earlier state,
  // the selected waypoint included.
  undo();

  expect(plan()).toEqual(before);
});
