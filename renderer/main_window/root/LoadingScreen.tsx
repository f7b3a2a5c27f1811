/*
 * Turns the loading state that useLoading hands out into a badge, a status line, a progress bar
 * and a list of steps. The state flows one way: the parts below take it as props and keep no copy.
 * A failure replaces the note about a long silence with an alert and the ways on, while the bar
 * and the steps stay and show how far the load came.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { Progress } from '@app/ui/Progress';
import { Spinner } from '@app/ui/Spinner';
import { formatPercent } from '@app/units/formatNumber';
import { CircleAlert, RotateCw } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AfterAMoment } from './AfterAMoment';
import { LoadingSteps } from './LoadingSteps';
import type { LoadingState } from './loadingState';
import { StartScreen } from './StartScreen';
import { StillWorking } from './StillWorking';
import { useBackEndText } from './useBackEndText';
import { useLoading } from './useLoading';

interface LoadingScreenProps {
  /** All data is there, `fromCache` when no file had to be read. */
  onComplete: (fromCache: boolean) => void;
  onConfigurePath?: () => void;
}

/** Follows the loading of the X-Plane installation's data. */
export function LoadingScreen({ onComplete, onConfigurePath }: LoadingScreenProps) {
  const { t } = useTranslation();
  // lastNewsAt is a time in milliseconds, from which StillWorking counts the silence.
  const { state, lastNewsAt } = useLoading(onComplete);
  // The bar takes percent as it is, while the figure beside it is rounded down, 58.8 to 58. The
  // state holds percent at 99 or less until the load is complete, so that 100 can't show too
  // early.
  const { steps, percent, failure } = state;

  return (
    <StartScreen title={t('loading.title')}>
      <AfterAMoment className="w-full">
        <div className="mt-3 flex justify-center">
          <StateBadge state={state} />
        </div>
        <div className="mt-5 flex items-baseline justify-between gap-4">
          <p role="status" className="truncate">
            <StatusText state={state} />
          </p>
          <span className="font-medium">{formatPercent(Math.floor(percent))}</span>
        </div>
        <Progress value={percent} aria-label={t('loading.badge')} className="mt-2" />
        <div className="mt-1 h-4 text-xs text-muted-foreground">
          {!failure && <StillWorking since={lastNewsAt} />}
        </div>
        <LoadingSteps steps={steps} hasFailed={failure !== null} />
        {failure && <Failure state={state} failure={failure} onConfigurePath={onConfigurePath} />}
      </AfterAMoment>
    </StartScreen>
  );
}

/**
 * The order of the tests matters. A failure outranks all else, and the sign for data that is up to
 * date shows only while verifying: once files are read the phase is another, and the general badge
 * returns though isUpToDate stays true.
 */
function StateBadge({ state }: { state: LoadingState }) {
  const { t } = useTranslation();
  const { phase, isComplete, isUpToDate, failure } = state;
  const isVerifying = phase === 'verifying';
  if (failure) return <Badge variant="danger">{t('loading.failed')}</Badge>;
  if (isVerifying && isUpToDate) return <Badge variant="success">{t('loading.upToDate')}</Badge>;
  return (
    <Badge variant="outline">
      <Spinner />
      {t(isVerifying && !isComplete ? 'loading.verifying' : 'loading.badge')}
    </Badge>
  );
}

/**
 * A complete load tells of the list of airports, whatever the last message was. Before the first
 * report there is no message, and a text for the start fills the line.
 */
function StatusText({ state: { isComplete, message } }: { state: LoadingState }) {
  const { t } = useTranslation();
  const backEndText = useBackEndText();
  if (isComplete) return t('loading.messages.airportList');
  return message
    ? backEndText(message.messageKey, message.messageParams)
    : t('loading.initializing');
}

interface FailureProps extends Pick<LoadingScreenProps, 'onConfigurePath'> {
  state: LoadingState;
  /**
   * Passed beside the state, though it is part of it, so that the type rules out null here.
   */
  failure: NonNullable<LoadingState['failure']>;
}

/**
 * The failure's own text is shown as it came, and without one the status text takes its place. The
 * hint is a key and has to be translated. Retry reloads the whole page, so that the load starts
 * from a fresh state.
 */
function Failure({ state, failure, onConfigurePath }: FailureProps) {
  const { t } = useTranslation();
  const backEndText = useBackEndText();
  return (
    <>
      <Alert variant="destructive" className="mt-3">
        <CircleAlert />
        <AlertDescription className="wrap-anywhere">
          <p>{failure.text ?? <StatusText state={state} />}</p>
          {failure.hint && (
            <p className="mt-1 text-muted-foreground">{backEndText(failure.hint)}</p>
          )}
        </AlertDescription>
      </Alert>
      <div className="mt-3 flex gap-2 *:flex-1">
        {onConfigurePath && (
          <Button variant="secondary" onClick={onConfigurePath}>
            {t('loading.configureXPlanePath')}
          </Button>
        )}
        <Button onClick={() => location.reload()}>
          <RotateCw />
          {t('common.retry')}
        </Button>
      </div>
    </>
  );
}
