import { rendererLogger } from '@app/logging/rendererLogger';
import { queryClient } from '@app/queries/queryClient';
import { onRemoteConnectionState } from '@app/stores/remoteConnectionState';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { onPerformanceSources, readPlannerPerformance } from '../performance/usePlannerPerformance';
import { applyFiledProcedures } from '../procedures/applyFiledProcedures';
import { showNoRoute } from '../route/routeOrders';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { nextStep } from './nextStep';
import { ask, endWaiting } from './planQuestions';
import { readPlanFacts } from './readPlanFacts';
import type { Awaited, Step } from './step';

/** So that two reports that come together are one reason for a search. */
const ANSWERS_MS = 30;
const TYPING_MS = 400;
/** The page that decided the plan may have gone in the middle of it. */
const TAKE_OVER_MS = 10_000;
/** An ordinary flight takes some fifteen. */
const MOST_STEPS = 40;

/**
 * Takes the planner's steps, one after the other, whenever the plan has changed or more is known.
 * Answers how to end that.
 */
export function startPlanRunner(markVisit: MarkVisit): () => void {
  const { getState, subscribe } = usePlanBuilderStore;
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  let isEnded = false;
  let isLookDue = false;
  let isLooking = false;
  /** Since the planner was at rest, or the pilot did something. */
  let steps = 0;
  let edits = 0;
  let flying = readPlannerPerformance();

  /** After all changes that are made at once. */
  const lookSoon = () => {
    if (isLookDue || isLooking) return;
    isLookDue = true;
    queueMicrotask(() => {
      isLookDue = false;
      if (!isEnded) look();
    });
  };

  /** Counted from the last call for the same reason. */
  const later = (reason: string, ms: number, act: () => void = lookSoon) => {
    clearTimeout(timers.get(reason));
    timers.set(reason, setTimeout(act, ms));
  };

  const look = () => {
    isLooking = true;
    try {
      while (takeStep());
    } finally {
      isLooking = false;
    }
  };

  /** Answers whether another one may follow at once. */
  const takeStep = (): boolean => {
    const plan = getState();
    const step = nextStep(plan, readPlanFacts(plan));
    if (plan.isWorking === isStanding(step)) plan.decide({ isWorking: !plan.isWorking });
    if (step.kind === 'rest' || plan.edits !== edits) steps = 0;
    edits = plan.edits;
    if (step.kind === 'rest') return false;
    if (step.kind === 'wait') {
      step.until.forEach(waitFor);
      return false;
    }
    if (steps > MOST_STEPS) return false;
    steps += 1;
    if (steps > MOST_STEPS) {
      const rule = step.kind === 'decide' ? step.rule : step.kind;
      rendererLogger.flight.error(`The planner does not come to rest: ${rule}`);
      return false;
    }
    if (step.kind === 'decide') plan.decide(step.changes);
    else void begin(step);
    return step.kind === 'decide';
  };

  const waitFor = (awaited: Awaited) => {
    if (awaited.what === 'pilot') {
      later('typing', TYPING_MS, () => getState().decide({ isTyping: false }));
    } else if (awaited.what !== 'backEnd') {
      const patienceMs = ask(awaited);
      if (patienceMs !== null) later(awaited.what, patienceMs);
    }
  };

  const begin = async (step: Exclude<Step, { kind: 'decide' | 'wait' | 'rest' }>) => {
    const { resolve, autoRoute } = getState();
    if (step.kind === 'lookUp') return resolve();
    if (step.kind === 'matchFile') return applyFiledProcedures(step.lists, step.entryKind);
    markVisit({ route: 'auto' });
    const isFound = await autoRoute(step.joins, step.track, step.isRepeated);
    if (isFound === false && step.isPilots) showNoRoute();
  };

  const takeOverOrphan = () => {
    const { isOpen, isFollowing } = getState();
    if (isOpen && isFollowing && isHalfDone()) getState().decide({ isFollowing: false });
  };
  const endings = [
    subscribe((plan) => {
      lookSoon();
      if (plan.isFollowing && !appAPI.isRemoteClient) {
        later('take over', TAKE_OVER_MS, takeOverOrphan);
      }
    }),
    useAppStore.subscribe((state) => state.showLaunchDialog, lookSoon),
    useSettingsStore.subscribe((now, before) => {
      if (now.planner !== before.planner) lookSoon();
    }),
    onPerformanceSources(() => {
      const before = flying;
      flying = readPlannerPerformance();
      if (flying !== before) lookSoon();
    }),
    onRemoteConnectionState(lookSoon),
    queryClient.getQueryCache().subscribe((event) => {
      const isAnswer = event.type === 'updated' && ['success', 'error'].includes(event.action.type);
      if (!isAnswer) return;
      endWaiting(event.query.queryKey);
      later('answers', ANSWERS_MS);
    }),
  ];
  lookSoon();

  return () => {
    isEnded = true;
    for (const end of endings) end();
    for (const timer of timers.values()) clearTimeout(timer);
  };
}

/** Nothing changes any more, but for a level that the ground below the plan may lift. */
const isStanding = (step: Step): boolean =>
  step.kind === 'rest' ||
  (step.kind === 'wait' && step.until.every(({ what }) => what === 'ground'));

/** Whether a plan still lacks what each gets. */
function isHalfDone(): boolean {
  const { departure, arrival, cruiseAltitudeFt, routeText, decidedFor } =
    usePlanBuilderStore.getState();
  const isSearchDue = routeText === '' && decidedFor.search === undefined;
  return departure !== null && arrival !== null && (cruiseAltitudeFt === null || isSearchDue);
}
