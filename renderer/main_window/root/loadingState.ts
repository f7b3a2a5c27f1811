import type { LoadingProgress } from '@common/app/loading';
import { clamp } from '@common/math/clamp';
import type { NavDataStatus } from '@common/nav/sources';

/** The kinds of data that a load brings, with their shares of the work. */
const SHARES = { airports: 0.6, navaids: 0.1, waypoints: 0.1, airspaces: 0.1, airways: 0.1 };

export type LoadingStepId = keyof typeof SHARES;
export const LOADING_STEPS = Object.keys(SHARES) as LoadingStepId[];

export interface StepProgress {
  status: 'pending' | 'loading' | 'complete';
  count?: number;
  detail?: LoadingProgress['detail'];
}

export interface LoadingState {
  steps: Record<LoadingStepId, StepProgress>;
  /** Never falls, and reaches 100 only once the back end has said that everything is there. */
  percent: number;
  message: Pick<LoadingProgress, 'messageKey' | 'messageParams'> | null;
  phase: LoadingProgress['phase'];
  /** The airports in the cache are still those of the installation. */
  isUpToDate: boolean;
  /** Files were read, where otherwise everything came from the cache. */
  hasReadFiles: boolean;
  /** The data is there; the page fetches the list of airports. */
  isComplete: boolean;
  /** Without a text of its own, a failure is told by the message. */
  failure: { text?: string; hint?: string } | null;
}

const PENDING: StepProgress = { status: 'pending' };
const MAX_BEFORE_COMPLETE = 99;
/** A step that has begun shows some progress, and one that has not ended some way to go. */
const STEP_FRACTION = { min: 0.08, max: 0.98 };

export const LOADING_START: LoadingState = {
  steps: {
    airports: PENDING,
    navaids: PENDING,
    waypoints: PENDING,
    airspaces: PENDING,
    airways: PENDING,
  },
  percent: 0,
  message: null,
  phase: undefined,
  isUpToDate: false,
  hasReadFiles: false,
  isComplete: false,
  failure: null,
};

export function withProgress(state: LoadingState, progress: LoadingProgress): LoadingState {
  const { step, status, phase = state.phase, error, hint } = progress;
  const next: LoadingState = {
    ...state,
    message: progress,
    phase,
    hasReadFiles: state.hasReadFiles || phase === 'loading',
  };
  if (status === 'error') return { ...next, failure: { text: error, hint } };
  if (step === 'complete') return withEverythingLoaded(next);
  if (!isLoadingStep(step)) return next;

  const { count = state.steps[step].count, detail } = progress;
  const steps = { ...state.steps, [step]: { status, count, detail } };
  return {
    ...next,
    steps,
    percent: Math.max(state.percent, Math.min(MAX_BEFORE_COMPLETE, percentOf(steps))),
    isUpToDate:
      state.isUpToDate || (phase === 'verifying' && step === 'airports' && status === 'complete'),
  };
}

export function withEverythingLoaded(state: LoadingState): LoadingState {
  return { ...state, percent: 100, isComplete: true };
}

/** The cache holds all data already. Answers nothing while any of it is missing. */
export function loadedFromCache(state: LoadingState, status: NavDataStatus): LoadingState | null {
  if (LOADING_STEPS.some((step) => status[step].count === 0)) return null;
  const steps = { ...state.steps };
  for (const step of LOADING_STEPS) steps[step] = { status: 'complete', count: status[step].count };
  return withEverythingLoaded({ ...state, steps });
}

function isLoadingStep(step: string): step is LoadingStepId {
  return step in SHARES;
}

function percentOf(steps: LoadingState['steps']): number {
  const sum = LOADING_STEPS.reduce((sum, id) => sum + SHARES[id] * fractionOf(steps[id]), 0);
  return Math.round(sum * 1000) / 10;
}

function fractionOf({ status, detail }: StepProgress): number {
  if (status !== 'loading') return status === 'complete' ? 1 : 0;
  const fraction = detail?.total ? detail.current / detail.total : 0;
  return clamp(fraction, STEP_FRACTION.min, STEP_FRACTION.max);
}
