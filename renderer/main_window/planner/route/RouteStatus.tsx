/*
 * Picks one line about the route from the store and from the summary that the caller made of its
 * tokens. The checks run in order and the first that holds wins: a missing airport, a failure, no
 * answer yet, a direct route, and last the counts.
 */
import { Spinner } from '@app/ui/Spinner';
import { CircleCheck, CircleX, TriangleAlert } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useSteadyResolution } from '../useSteadyResolution';
import type { RouteSummary } from './summarizeRouteTokens';

/** In a line, how the route was understood. */
export function RouteStatus({ summary }: { summary: RouteSummary }) {
  const { t } = useTranslation();
  const hasEnds = usePlanBuilderStore(
    (state) => state.departure !== null && state.arrival !== null,
  );
  const status = usePlanBuilderStore((state) => state.status);
  // This can still hold the last answer while a new one is on its way, so the spinner below
  // depends on it and not on a status of "resolving".
  const resolution = useSteadyResolution();

  if (!hasEnds) return <StatusLine>{t('planBuilder.pickEndpoints')}</StatusLine>;
  // Checked before the resolution, as an earlier answer may still be held when the latest attempt
  // has failed.
  if (status === 'error') {
    return (
      <StatusLine icon={<CircleX className="text-destructive" />}>{t('common.error')}</StatusLine>
    );
  }
  if (!resolution) {
    return <StatusLine icon={<Spinner />}>{t('planBuilder.resolving')}</StatusLine>;
  }
  const { problems, fixCount, airwayCount } = summary;
  // Problems count here too. A single word that was not understood gives no fix and no airway, yet
  // it must not pass for a direct route; it goes on to the summary with a warning triangle.
  if (problems.length + fixCount + airwayCount === 0) {
    return <StatusLine icon={SUCCESS}>{t('planBuilder.directRoute')}</StatusLine>;
  }
  return (
    <StatusLine icon={problems.length > 0 ? <TriangleAlert className="text-warning" /> : SUCCESS}>
      {t('planBuilder.routeSummary', {
        fixes: t('planBuilder.fixCount', { count: fixCount }),
        airways: t('planBuilder.airwayCount', { count: airwayCount }),
      })}
    </StatusLine>
  );
}

/**
 * Assigned when the module loads, and so before the component above renders and reads it.
 */
const SUCCESS = <CircleCheck className="text-success" />;

function StatusLine({ icon, children }: { icon?: ReactNode; children: ReactNode }) {
  return (
    <p
      aria-live="polite"
      className="flex min-w-0 flex-1 items-center gap-1.5 text-2xs text-muted-foreground [&_svg]:size-3.5 [&_svg]:shrink-0"
    >
      {icon}
      {children}
    </p>
  );
}
