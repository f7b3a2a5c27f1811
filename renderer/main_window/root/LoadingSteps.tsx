/*
 * Draws the progress of a load as a list, in the order of LOADING_STEPS. Each row joins a fixed
 * icon and name with what the state says of that step: a detail and a spinner while it runs, a
 * count and a check once it is complete, and a dot otherwise. Nothing is remembered between
 * drawings.
 */
import { cn } from '@app/ui/cn';
import { Spinner } from '@app/ui/Spinner';
import { formatGrouped } from '@app/units/formatNumber';
import {
  Check,
  CircleDashed,
  type LucideIcon,
  RadioTower,
  Route,
  TowerControl,
  Triangle,
} from 'lucide-react';
import { useTranslation } from 'react-i18next';
import {
  LOADING_STEPS,
  type LoadingState,
  type LoadingStepId,
  type StepProgress,
} from './loadingState';
import { useBackEndText } from './useBackEndText';

/**
 * Typed by LoadingStepId, so that a new step without an icon doesn't compile.
 */
const ICONS: Record<LoadingStepId, LucideIcon> = {
  airports: TowerControl,
  navaids: RadioTower,
  waypoints: Triangle,
  airspaces: CircleDashed,
  airways: Route,
};

interface LoadingStepsProps {
  steps: LoadingState['steps'];
  /** Nothing moves any more, whatever had begun. */
  hasFailed: boolean;
}

/** One row for each kind of data. */
export function LoadingSteps({ steps, hasFailed }: LoadingStepsProps) {
  const { t } = useTranslation();
  return (
    <ul className="mt-1">
      {LOADING_STEPS.map((id) => {
        const Icon = ICONS[id];
        const step = steps[id];
        // An error report leaves the steps as they were, so that one may still be at "loading"
        // when the load has failed. Without the second test its spinner would turn on; with it the
        // row falls back to the dot.
        const isRunning = step.status === 'loading' && !hasFailed;
        return (
          <li key={id} className="flex h-7 items-center gap-2 text-muted-foreground">
            <Icon aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
            <span className={cn(step.status !== 'pending' && 'text-foreground')}>
              {t(`loading.steps.${id}`)}
            </span>
            <span className="ml-auto truncate text-xs">
              {isRunning && step.detail && <Detail detail={step.detail} />}
              {step.status === 'complete' && step.count !== undefined && formatGrouped(step.count)}
            </span>
            <span className="flex w-4 shrink-0 justify-center">
              {isRunning && <Spinner />}
              {step.status === 'complete' && <Check aria-hidden className="size-4 text-success" />}
              {!isRunning && step.status !== 'complete' && (
                <span className="size-1 rounded-full bg-current" />
              )}
            </span>
          </li>
        );
      })}
    </ul>
  );
}

function Detail({ detail }: { detail: NonNullable<StepProgress['detail']> }) {
  const backEndText = useBackEndText();
  const { current, total, label, labelKey } = detail;
  const name = labelKey ? backEndText(labelKey) : label;
  // A total that has not been reached is an estimate.
  const estimate = total === current ? '' : '~';
  // Without a total, or with one of 0, the count is falsy and the filter below drops it. Given 50
  // of 100 the text is "50 / ~100", and at 100 of 100 the tilde goes.
  const count = total && `${formatGrouped(current)} / ${estimate}${formatGrouped(total)}`;
  return [name, count].filter(Boolean).join(' ');
}
