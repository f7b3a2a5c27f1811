/*
 * Shows an airport's notices in a section that opens, with the runway notices sorted to the front
 * and marked. The group splits the notices in two and hands the list one joined array plus the
 * number of runway notices in it. The list draws the first few at once and the rest in a later
 * render. Each notice then keeps for itself whether its long text is cut or whole.
 */
import { Badge } from '@app/ui/Badge';
import { Collapsible, CollapsibleContent, CollapsibleTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import type { SimbriefAirport, SimbriefNotam } from '@common/plan/simbriefOfp';
import { ChevronDown, type LucideIcon } from 'lucide-react';
import { memo, useDeferredValue, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatOfpShortDate, isRunwayNotam } from './noticeTexts';

/**
 * In characters. A text of exactly 100 is shown whole, and one of 101 is cut to 100 with dots and
 * a button after it.
 */
const PREVIEW_LENGTH = 100;

interface NotamGroupProps {
  airport: SimbriefAirport;
  icon: LucideIcon;
  label: string;
}

/** One airport's notices, those about runways first. */
export function NotamGroup({ airport, icon: Icon, label }: NotamGroupProps) {
  const { t } = useTranslation();
  const { icao_code, name, notam: notams } = airport;
  // Both filters keep the order of the briefing within their part. The count of this part also
  // turns the badge in the header red, though the number on the badge is that of all notices.
  const runwayNotams = notams.filter(isRunwayNotam);
  const others = notams.filter((notam) => !isRunwayNotam(notam));
  return (
    <Collapsible className="rounded-md border bg-card">
      <CollapsibleTrigger className="group flex w-full items-center gap-3 px-3 py-2 text-left">
        <Icon aria-hidden className="size-4 shrink-0 text-muted-foreground" />
        <span className="min-w-0 flex-1">
          <span className="flex items-center gap-2">
            <span className="identifier font-semibold">{icao_code}</span>
            <Badge variant="secondary">{label}</Badge>
          </span>
          <span className="block truncate text-xs text-muted-foreground">{name}</span>
        </span>
        <Badge variant={runwayNotams.length > 0 ? 'destructive' : 'outline'}>
          {t('simbriefDialog.briefing.notamCount', { count: notams.length })}
        </Badge>
        <ChevronDown className="size-4 shrink-0 text-muted-foreground transition-transform group-data-[state=open]:rotate-180" />
      </CollapsibleTrigger>
      <CollapsibleContent className="flex flex-col gap-2 border-t p-3">
        <NotamList notams={[...runwayNotams, ...others]} runwayCount={runwayNotams.length} />
      </CollapsibleContent>
    </Collapsible>
  );
}

/** As many as a screen holds: large airports have hundreds, which follow at leisure. */
const SHOWN_AT_ONCE = 15;

/**
 * Relies on the runway notices standing first: with a runwayCount of 2, the items at 0 and 1 are
 * marked and the others aren't.
 */
function NotamList({ notams, runwayCount }: { notams: SimbriefNotam[]; runwayCount: number }) {
  // The first render uses 15, and React then renders again in the background with the full length.
  // With 200 notices, 15 appear at once and 185 follow without blocking input. A list shorter than
  // 15 is simply shown whole, as slice stops at its end.
  const shownCount = useDeferredValue(notams.length, SHOWN_AT_ONCE);
  return notams
    .slice(0, shownCount)
    .map((notam, index) => (
      <NotamItem key={notam.notam_id ?? index} notam={notam} isRunway={index < runwayCount} />
    ));
}

interface NotamItemProps {
  notam: SimbriefNotam;
  isRunway: boolean;
}

/**
 * When the list grows from 15 to its full length, the items already drawn get the same props, and
 * memo spares them another render.
 */
const NotamItem = memo(function NotamItem({ notam, isRunway }: NotamItemProps) {
  const { t } = useTranslation();
  const [isWhole, setIsWhole] = useState(false);
  // A notice without text counts as an empty one, so the length and the cut below still work. An
  // end date is shown only beside a start date. With neither dates nor a button, the last
  // paragraph is empty and hides itself.
  const { notam_text: text = '', date_effective, date_expire } = notam;
  const isLong = text.length > PREVIEW_LENGTH;
  return (
    <div
      className={cn(
        // Out of sight, none costs any drawing.
        'shrink-0 rounded-sm border px-2.5 py-2 [contain-intrinsic-size:auto_5rem] [content-visibility:auto]',
        isRunway && 'border-warning/40 bg-warning/8',
      )}
    >
      {isRunway && (
        <Badge variant="warning" className="mb-1">
          {t('navInfo.runway')}
        </Badge>
      )}
      <p className="identifier text-xs whitespace-pre-wrap select-text">
        {isLong && !isWhole ? `${text.slice(0, PREVIEW_LENGTH)}...` : text}
      </p>
      <p className="mt-1 flex gap-4 text-xs text-muted-foreground empty:hidden">
        {date_effective && (
          <span>
            {date_expire
              ? t('simbriefDialog.briefing.notamEffectiveRange', {
                  start: formatOfpShortDate(date_effective),
                  end: formatOfpShortDate(date_expire),
                })
              : t('simbriefDialog.briefing.notamEffective', {
                  date: formatOfpShortDate(date_effective),
                })}
          </span>
        )}
        {isLong && (
          <button
            type="button"
            className="text-primary underline-offset-4 hover:underline"
            onClick={() => setIsWhole(!isWhole)}
          >
            {t(isWhole ? 'simbriefDialog.briefing.showLess' : 'simbriefDialog.briefing.showMore')}
          </button>
        )}
      </p>
    </div>
  );
});
