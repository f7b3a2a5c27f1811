/*
 * Offers the plans kept in the plan builder store for restoring or removal, or an empty state when
 * there are none. Picking a row calls the store's restore action and then tells the parent, while
 * the remove button is a sibling of the row's button, so a click on it doesn't also restore.
 * `savedAt` identifies a plan throughout: it is the list key, the argument of both store actions
 * and the source of the relative time in the row.
 */
import { formatRelativeTime } from '@app/time/formatRelativeTime';
import { EmptyState } from '@app/ui/EmptyState';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { History, MoveRight, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { PreviousPlan } from '../planBuilderState';
import { formatFlightLevel } from '../profile/verticalProfile';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { ExploreList, ExploreRowButton, ExploreRowLine } from './ExploreList';

/** What the pilot has cleared or replaced, to be taken up again. */
export function PreviousPlansList({ onRestored }: { onRestored: () => void }) {
  const { t } = useTranslation();
  const plans = usePlanBuilderStore((state) => state.previousPlans);
  const restorePreviousPlan = usePlanBuilderStore((state) => state.restorePreviousPlan);
  const removePreviousPlan = usePlanBuilderStore((state) => state.removePreviousPlan);
  // Has to stay below the store hooks, which must run in the same order whether or not there are
  // plans.
  if (plans.length === 0) return <EmptyState icon={History} title={t('explore.previous.none')} />;
  return (
    <ExploreList>
      {plans.map((plan) => (
        <li key={plan.savedAt} className="group relative">
          <PlanRow
            plan={plan}
            onPick={() => {
              // The restore action is called before the parent hears of it, so `onRestored` can't
              // run ahead of it.
              restorePreviousPlan(plan.savedAt);
              onRestored();
            }}
          />
          <IconButton
            size="icon-xs"
            label={t('explore.previous.remove')}
            className="absolute right-1 bottom-1 bg-popover opacity-0 group-hover:opacity-100 focus-visible:opacity-100 pointer-coarse:opacity-100"
            // The second half of a double click would take the plan that has moved up.
            onClick={onFirstClick(() => removePreviousPlan(plan.savedAt))}
          >
            <X />
          </IconButton>
        </li>
      ))}
    </ExploreList>
  );
}

interface PlanRowProps {
  plan: PreviousPlan;
  onPick: () => void;
}

function PlanRow({ plan, onPick }: PlanRowProps) {
  const { i18n } = useTranslation();
  // Used twice: as the visible line, which is cut off where it is too long, and as the title that
  // still gives the whole text.
  const summary = previousPlanSummary(plan);
  return (
    <ExploreRowButton onPick={onPick}>
      <ExploreRowLine
        end={
          <span className="text-xs text-muted-foreground">
            {formatRelativeTime(new Date(plan.savedAt), i18n.language)}
          </span>
        }
      >
        <span className="identifier font-semibold">{plan.departure?.icao}</span>
        <MoveRight aria-hidden className="size-3.5 text-muted-foreground" />
        <span className="identifier font-semibold">{plan.arrival?.icao}</span>
      </ExploreRowLine>
      <span title={summary} className="identifier truncate text-xs text-muted-foreground uppercase">
        {summary}
      </span>
    </ExploreRowButton>
  );
}

/**
 * Parts a plan lacks drop out, so no gaps are left between the separators. A null cruise altitude
 * becomes false and a blank route an empty string, and `filter(Boolean)` removes both. The
 * altitude is compared with null, not tested for truth, so 0 would still be formatted.
 */
const previousPlanSummary = ({
  departure,
  arrival,
  cruiseAltitudeFt,
  routeText,
}: PreviousPlan): string =>
  [
    departure?.sid?.name,
    arrival?.star?.name,
    arrival?.approach?.name,
    cruiseAltitudeFt !== null && formatFlightLevel(cruiseAltitudeFt),
    routeText.trim(),
  ]
    .filter(Boolean)
    .join('  ');
