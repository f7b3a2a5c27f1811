/*
 * Shows the route in three ways: a line of text with its badges and a copy button, the vertical
 * profile, and the navigation log. The chart and the log are tied together by one piece of state
 * here. Hovering over the chart stores the ident of the fix, and the log highlights the rows with
 * that ident and scrolls to them.
 */
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { copyText } from '@app/ui/copyText';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { Copy } from 'lucide-react';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ProfileChart } from '../../profile/ProfileChart';
import { routeStringWithEndpoints } from '../../route/routeStringWithEndpoints';
import { ofpProfile } from './ofpProfile';
import { SimbriefNavLog } from './SimbriefNavLog';

interface SimbriefRouteTabProps {
  ofp: SimbriefOfp;
  ofpUnit: string;
}

/** The route as text, from the side and fix by fix. */
export function SimbriefRouteTab({ ofp, ofpUnit }: SimbriefRouteTabProps) {
  // Null when the pointer is on no row of the chart, which also clears the highlight in the log.
  const [pointedIdent, setPointedIdent] = useState<string | null>(null);
  // Every change of the pointed fix draws this component again, so the profile is kept until the
  // briefing itself changes.
  const profile = useMemo(() => ofpProfile(ofp), [ofp]);
  return (
    <>
      <RouteLine ofp={ofp} />
      <div className="h-48 min-h-28 shrink-4 px-2 pt-2 pb-1">
        <ProfileChart {...profile} onHover={(row) => setPointedIdent(row?.ident ?? null)} />
      </div>
      <SimbriefNavLog ofp={ofp} ofpUnit={ofpUnit} highlightedIdent={pointedIdent} />
    </>
  );
}

function RouteLine({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  const { general, origin, destination, navlog } = ofp;
  // The endpoints are handed over with their planned runways. A briefing without a route gives an
  // empty string to start from.
  const route = routeStringWithEndpoints(
    general.route ?? '',
    { icao: origin.icao_code, runway: origin.plan_rwy },
    { icao: destination.icao_code, runway: destination.plan_rwy },
  );
  // The shown text is the very string that gets copied, and the button is disabled when it is
  // empty. The badge counts the entries of the log, the same number as its rows.
  return (
    <div className="flex shrink-0 items-start gap-3 border-b px-4 py-2">
      <p className="identifier max-h-15 min-w-0 flex-1 overflow-y-auto pt-1 break-words select-text">
        {route}
      </p>
      <div className="flex h-7 shrink-0 items-center gap-1.5">
        {general.sid_ident && (
          <Badge variant="emerald">
            {t('simbriefDialog.route.sid', { id: general.sid_ident })}
          </Badge>
        )}
        {general.star_ident && (
          <Badge variant="orange">
            {t('simbriefDialog.route.star', { id: general.star_ident })}
          </Badge>
        )}
        <Badge variant="outline">
          {t('simbriefDialog.route.fixesCount', { count: navlog.length })}
        </Badge>
        <Button
          variant="outline"
          size="xs"
          disabled={route === ''}
          onClick={() => void copyText(route, 'flight_plan')}
        >
          <Copy />
          {t('simbriefDialog.route.copy')}
        </Button>
      </div>
    </div>
  );
}
