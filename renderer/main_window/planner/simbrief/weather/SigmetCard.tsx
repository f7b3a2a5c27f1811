/*
 * Draws one SIGMET as a coloured line that opens to its full text, its period and its region. The
 * hazard picks the icon, and the severity picks the colour of border, icon and region badge.
 */
import { Badge } from '@app/ui/Badge';
import { Collapsible, CollapsibleContent, CollapsibleTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import type { SimbriefSigmet } from '@common/plan/simbriefOfp';
import {
  ChevronDown,
  CloudLightning,
  type LucideIcon,
  Snowflake,
  TriangleAlert,
  Waves,
} from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { writeOfpValue } from '../ofpValues';
import { formatOfpZulu } from './noticeTexts';

/**
 * The order counts, as the first pattern that fits wins: "TURB/ICE" gets the waves, not the
 * snowflake. The patterns have no g flag, so test keeps no position between calls and the table
 * can be shared by all cards.
 */
const HAZARDS: [hazard: RegExp, LucideIcon][] = [
  [/turb/i, Waves],
  [/ice|icing/i, Snowflake],
  [/ts|thunder/i, CloudLightning],
];

/** A warning of bad weather on the way, in a line that opens. */
export function SigmetCard({ sigmet }: { sigmet: SimbriefSigmet }) {
  const { t } = useTranslation();
  const { qualifier, hazard, fir, fir_name, text, start, end } = sigmet;
  // A hazard that fits no pattern gets the plain warning triangle.
  const Icon = HAZARDS.find(([pattern]) => pattern.test(hazard))?.[1] ?? TriangleAlert;
  // The hazard is searched only where the qualifier is empty. A qualifier of "SEV" gives the red
  // colours, as does an empty one with the hazard "SEV TURB".
  const isSevere = /sev/i.test(qualifier || hazard);
  return (
    <Collapsible
      className={cn(
        'rounded-sm border bg-popover',
        isSevere ? 'border-destructive/40' : 'border-warning/40',
      )}
    >
      <CollapsibleTrigger className="group flex h-8 w-full items-center gap-2 px-2.5">
        <Icon
          aria-hidden
          className={cn('size-4 shrink-0', isSevere ? 'text-destructive' : 'text-warning')}
        />
        <span className="truncate font-semibold uppercase">
          {qualifier} {hazard}
        </span>
        {fir && (
          <Badge variant={isSevere ? 'danger' : 'warning'} className="identifier">
            {fir}
          </Badge>
        )}
        <ChevronDown className="ml-auto size-4 shrink-0 text-muted-foreground transition-transform group-data-[state=open]:rotate-180" />
      </CollapsibleTrigger>
      <CollapsibleContent className="border-t px-2.5 py-2">
        <p className="identifier text-xs whitespace-pre-wrap select-text">{text}</p>
        <p className="mt-1.5 flex gap-4 text-xs text-muted-foreground">
          <span>
            {t('simbriefDialog.briefing.sigmetValid', {
              start: formatOfpZulu(start),
              end: formatOfpZulu(end),
            })}
          </span>
          <span>{t('simbriefDialog.briefing.sigmetFir', { name: writeOfpValue(fir_name) })}</span>
        </p>
      </CollapsibleContent>
    </Collapsible>
  );
}
