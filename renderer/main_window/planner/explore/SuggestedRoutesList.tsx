/*
 * Lists the routes that can be suggested from the given airports, with current traffic at both
 * ends and the stand size of the smaller one. The routes are derived from the airports alone, and
 * the traffic counts are looked up per airport while rendering. Picking a row hands both airports
 * to the parent, and nothing is stored here.
 */
import { trafficOfAirport } from '@app/map/online/onlineTraffic';
import { TrafficCountsBadge } from '@app/map/online/TrafficCountsBadge';
import { useAirportTrafficCounts } from '@app/map/online/useAirportTrafficCounts';
import { EmptyState } from '@app/ui/EmptyState';
import type { AirportSummary } from '@common/airports/airport';
import { smallerStandCode } from '@common/airports/standCodes';
import { MoveRight, Signpost } from 'lucide-react';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { ExploreList, ExploreRowButton, ExploreRowLine } from './ExploreList';
import { StandCodeBadge } from './StandCodeBadge';
import { suggestedRoutes } from './suggestedRoutes';

interface SuggestedRoutesListProps {
  /**
   * The memo below depends on this array's identity, so a new array on each render would work the
   * routes out each time.
   */
  airports: readonly AirportSummary[];
  /**
   * Gets whole airport summaries, the departure first.
   */
  onPlan: (from: AirportSummary, to: AirportSummary) => void;
}

/** Well-known flights. */
export function SuggestedRoutesList({ airports, onPlan }: SuggestedRoutesListProps) {
  const { t } = useTranslation();
  const counts = useAirportTrafficCounts();
  // Kept apart from the traffic counts, so a render with new counts reuses the routes.
  const routes = useMemo(() => suggestedRoutes(airports), [airports]);
  // Comes after the memo because hooks may not follow a conditional return.
  if (routes.length === 0) return <EmptyState icon={Signpost} title={t('explore.noRoutes')} />;
  return (
    <ExploreList>
      {routes.map(({ from, to, name }) => (
        <li key={name}>
          <ExploreRowButton onPick={() => onPlan(from, to)}>
            <ExploreRowLine>
              <span className="identifier font-semibold">{from.icao}</span>
              <TrafficCountsBadge counts={trafficOfAirport(counts, from)} />
              <MoveRight aria-hidden className="size-3.5 text-muted-foreground" />
              <span className="identifier font-semibold">{to.icao}</span>
              <TrafficCountsBadge counts={trafficOfAirport(counts, to)} />
            </ExploreRowLine>
            <ExploreRowLine
              end={
                <StandCodeBadge
                  isOfRoute
                  code={smallerStandCode(from.maxStandCode, to.maxStandCode)}
                />
              }
            >
              <span className="truncate text-xs text-muted-foreground">{name}</span>
            </ExploreRowLine>
          </ExploreRowButton>
        </li>
      ))}
    </ExploreList>
  );
}
