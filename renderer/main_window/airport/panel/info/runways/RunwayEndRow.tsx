/*
 * Draws one runway end as a list row with its name, landing aids, use, length and surface, and a
 * warning line where the threshold is displaced. The row is a collapsible that keeps its own open
 * state: IlsButton is the trigger, and one IlsInfo for each landing aid is the content. An end
 * without landing aids gets no trigger and so stays closed. Length and surface arrive as finished
 * text, while the threshold distances are worked out and formatted here.
 */
import { badgeVariants } from '@app/ui/Badge';
import { Collapsible, CollapsibleContent, CollapsibleTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { useUnits } from '@app/units/useUnits';
import type { AirportRunway } from '@common/airports/airportData';
import { metresToFeet } from '@common/geo/lengths';
import { ChevronDown, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { RunwayEndUse } from '../conditions/activeRunway';
import { IlsInfo, isLocalizerOnly } from './IlsInfo';
import { landingDistanceAvailableFt, type RunwayIls } from './runwayLists';

interface RunwayEndRowProps {
  runway: AirportRunway;
  /**
   * Index into runway.ends, also handed to landingDistanceAvailableFt, so the name and the
   * distances belong to the same end.
   */
  end: 0 | 1;
  length: string;
  surface: string;
  ils: readonly RunwayIls[];
  /**
   * Undefined for an end that is not in use. Any other value colours the row, and EndUse tells
   * which use it is.
   */
  use: RunwayEndUse | undefined;
}

/** One runway end: what leads to it, what it is in use for, and how long it is. */
export function RunwayEndRow({ runway, end, length, surface, ils, use }: RunwayEndRowProps) {
  // In metres. At 0 the threshold is not displaced, and the warning line is left out.
  const { name, dthr_length: displacedM } = runway.ends[end];
  return (
    <Collapsible asChild>
      <li
        className={cn(
          'rounded-sm px-2',
          use ? 'bg-cat-emerald/10 ring-1 ring-cat-emerald/30 ring-inset' : 'bg-card',
        )}
      >
        <div className="flex min-h-7 items-center gap-2">
          <span className={cn('identifier w-8 shrink-0 font-bold', use && 'text-cat-emerald')}>
            {name}
          </span>
          <span className="w-12 shrink-0">
            {ils.length > 0 && <IlsButton ils={ils} end={name} />}
          </span>
          <EndUse use={use} />
          <span className="ml-auto font-medium">{length}</span>
          <span className="min-w-13 shrink-0 text-right text-xs text-muted-foreground">
            {surface}
          </span>
        </div>
        {displacedM > 0 && <DisplacedThreshold runway={runway} end={end} />}
        <CollapsibleContent className="mb-1 border-t py-1">
          {ils.map((one) => (
            <IlsInfo key={one.localizer.id} {...one} />
          ))}
        </CollapsibleContent>
      </li>
    </Collapsible>
  );
}

/**
 * One button stands for all landing aids of the end. The runway name in its aria-label tells it
 * from the buttons of other rows, which show the same two or three words of text at most.
 */
function IlsButton({ ils, end }: Pick<RunwayEndRowProps, 'ils'> & { end: string }) {
  // A single aid that is more than a localizer makes it ILS, so LOC beside ILS reads ILS. For an
  // empty list every would be true and give LOC, but the row draws the button only when there is
  // at least one.
  const kind = ils.every(({ localizer }) => isLocalizerOnly(localizer)) ? 'LOC' : 'ILS';
  return (
    <CollapsibleTrigger
      aria-label={`${kind} ${end}`}
      className={cn(
        badgeVariants({ variant: 'info' }),
        'group h-4.5 gap-0.5 px-1 text-2xs hover:bg-info/10',
      )}
    >
      {kind}
      <ChevronDown className="transition-transform group-data-[state=open]:rotate-180" />
    </CollapsibleTrigger>
  );
}

/**
 * Stacks up to two marks: "both" shows arrival above departure, and a single use shows its own.
 * The outer span is drawn even when it is empty.
 */
function EndUse({ use }: Pick<RunwayEndRowProps, 'use'>) {
  const { t } = useTranslation();
  // The check for undefined leaves both marks out for an unused end, and lets includes accept the
  // value.
  const isOneOf = (...uses: RunwayEndUse[]) => use !== undefined && uses.includes(use);
  return (
    <span className="flex flex-col font-mono text-2xs/3 text-cat-emerald">
      {isOneOf('arrival', 'both') && (
        <span title={t('airportInfo.conditions.arrivals')}>
          {t('airportInfo.runwayUse.arrival')}
        </span>
      )}
      {isOneOf('departure', 'both') && (
        <span title={t('airportInfo.conditions.departures')}>
          {t('airportInfo.runwayUse.departure')}
        </span>
      )}
    </span>
  );
}

function DisplacedThreshold({ runway, end }: Pick<RunwayEndRowProps, 'runway' | 'end'>) {
  const { t } = useTranslation();
  const units = useUnits();
  const lda = units.length(landingDistanceAvailableFt(runway, end));
  // The displacement is stored in metres but the formatter is given feet, as for the landing
  // distance above, so it is converted first. Without that, 300 metres would be read as 300 feet.
  const displaced = units.length(metresToFeet(runway.ends[end].dthr_length));
  // The line itself tells the landing distance that is left; how far the threshold is displaced
  // stands only in the tooltip.
  return (
    <Tooltip>
      <TooltipTrigger className="flex w-full items-center justify-end gap-1 pr-15 pb-1 text-2xs text-warning">
        <TriangleAlert aria-hidden className="size-3" />
        {t('airportInfo.displacedThreshold.lda', { length: lda })}
      </TooltipTrigger>
      <TooltipContent>
        {t('airportInfo.displacedThreshold.tooltip', { displaced, lda })}
      </TooltipContent>
    </Tooltip>
  );
}
