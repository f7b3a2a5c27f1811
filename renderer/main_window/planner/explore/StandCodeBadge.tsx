/*
 * Shows the wingspan that goes with a stand code as a small badge with a tooltip. The code becomes
 * a span in feet, which the units hook turns into text for both the badge and its translated
 * label.
 */
import { Badge } from '@app/ui/Badge';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { useUnits } from '@app/units/useUnits';
import type { StandCode } from '@common/airports/airport';
import { standCodeSpanFeet } from '@common/airports/standCodes';
import { MoveHorizontal } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface StandCodeBadgeProps {
  code: StandCode | null | undefined;
  /** Of the smaller one of a route's two airports. */
  isOfRoute?: boolean;
}

/** How wide an aircraft can be that still finds a stand. */
export function StandCodeBadge({ code, isOfRoute = false }: StandCodeBadgeProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // Without a code there is no badge at all. The check follows the hooks so that their order holds
  // when a code comes or goes.
  if (!code) return null;
  const span = units.length(standCodeSpanFeet(code));
  // Names the badge for screen readers too, since an element with the role of an image hides its
  // content from them.
  const label = t(isOfRoute ? 'explore.gateSizeRoute' : 'explore.gateSize', { span });
  return (
    <Tooltip>
      <TooltipTrigger asChild>
        <Badge role="img" aria-label={label} variant="secondary" className="h-4 px-1 text-2xs">
          <MoveHorizontal />
          {span}
        </Badge>
      </TooltipTrigger>
      <TooltipContent>{label}</TooltipContent>
    </Tooltip>
  );
}
