/*
 * Puts together the enroute part of the planner: the text box with its status and buttons, and
 * below it whatever there is to say about the route. The resolved tokens are summarized once here,
 * and that summary feeds the status line, the ocean tracks, the adjustments and both word lists,
 * so they cannot disagree. The text box, the status and the lists also go to the store on their
 * own.
 */
import { Route, TriangleAlert } from 'lucide-react';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { PlannerSection } from '../dock/PlannerSection';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { NatTrackSection } from './NatTrackSection';
import { natTrackFromRoute } from './natTracks';
import { RouteActions } from './RouteActions';
import { RouteAdjustments } from './RouteAdjustments';
import { RouteStatus } from './RouteStatus';
import { RouteTextBox } from './RouteTextBox';
import { RouteTokenList } from './RouteTokenList';
import { orderRoute, orderTrack } from './routeOrders';
import { summarizeRouteTokens } from './summarizeRouteTokens';
import { useOceanCrossing } from './useOceanCrossing';

interface RouteSectionProps {
  /** The cycle of the pilot's own navigation data. */
  navCycle: string | null;
  /**
   * The text box calls it when a route is typed or a whole flight is pasted, and the automatic
   * search is handed it too.
   */
  markVisit: MarkVisit;
}

/** The way between the airports, as it was typed or found, and how it was understood. */
export function RouteSection({ navCycle, markVisit }: RouteSectionProps) {
  const { t } = useTranslation();
  // Undefined while the store holds no result. The fallback to an empty array waits until the
  // memo, because a selector that returned a fresh array would look changed at each call.
  const tokens = usePlanBuilderStore((state) => state.result?.tokens);
  const linkAirac = usePlanBuilderStore((state) => state.linkAirac);
  const summary = useMemo(() => summarizeRouteTokens(tokens ?? []), [tokens]);
  // Taken from the text and not from the resolved tokens, so a track counts as selected as soon as
  // its word is there: "limri natc,VODOR" gives NATC.
  const selectedTrack = usePlanBuilderStore((state) => natTrackFromRoute(state.routeText));
  const { crossing, natFeed } = useOceanCrossing();

  // The tracks need both a crossing and a feed. The warning about cycles needs both cycles to be
  // known and to differ, as there is nothing to compare otherwise.
  return (
    <>
      {/* In a low window it stays in view while what is above it scrolls; on a phone it would hide that. */}
      <PlannerSection
        icon={Route}
        title={t('planBuilder.sections.enroute')}
        detail={<RouteStatus summary={summary} />}
        lead={<RouteActions onAutoRoute={() => void orderRoute(markVisit)} />}
        className="sticky bottom-0 z-1 bg-popover max-sm:static"
      >
        <RouteTextBox markVisit={markVisit} />
      </PlannerSection>
      <div className="flex flex-col gap-1 pb-1.5 empty:hidden">
        {crossing && natFeed && (
          <NatTrackSection
            feed={natFeed}
            direction={crossing}
            selected={selectedTrack}
            routeIssues={summary.issues}
            onPick={(track) => void orderTrack(track)}
          />
        )}
        <RouteTokenList label={t('planBuilder.notUsed')} tokens={summary.problems} />
        {linkAirac && navCycle && linkAirac !== navCycle && (
          <p className="flex gap-1.5 text-xs text-warning">
            <TriangleAlert aria-hidden className="size-3.5 shrink-0 translate-y-px" />
            {t('planBuilder.linkAirac', { link: linkAirac, yours: navCycle })}
          </p>
        )}
        <RouteAdjustments trimmedCount={summary.trimmed.length} />
        <RouteTokenList label={t('planBuilder.check')} tokens={summary.checks} />
      </div>
    </>
  );
}
