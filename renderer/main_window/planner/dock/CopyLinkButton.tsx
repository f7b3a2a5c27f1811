/*
 * Turns the airports, the route text and the navigation data's cycle into a link, and copies it on
 * a press.
 */
import { copyText } from '@app/ui/copyText';
import { IconButton } from '@app/ui/IconButton';
import { routeTokens } from '@common/plan/routeTokens';
import { Link } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { PlanBuilderState } from '../planBuilderState';
import { buildPlanLink } from '../planLink';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Copies the address under which others open the plan. */
export function CopyLinkButton({ navCycle }: { navCycle: string | null }) {
  const { t } = useTranslation();
  // The link is built on each change of the store, but only a change of this boolean renders the
  // button again.
  const canShare = usePlanBuilderStore((plan) => planLink(plan, navCycle) !== null);
  return (
    <IconButton
      size="icon-xs"
      label={t('planBuilder.copyLink')}
      disabled={!canShare}
      onClick={() => {
        // Read afresh at the press, since edits to the route cause no render here.
        const link = planLink(usePlanBuilderStore.getState(), navCycle);
        if (link) void copyText(link, 'flight_plan');
      }}
    >
      <Link />
    </IconButton>
  );
}

const planLink = ({ departure, arrival, routeText }: PlanBuilderState, airac: string | null) =>
  buildPlanLink({
    from: departure?.icao,
    to: arrival?.icao,
    via: routeTokens(routeText).join(' '),
    airac,
  });
