/*
 * Shows the pilot the next taxi instruction as a single line with icon, distance, source, current
 * taxiway and an arrow. The guidance hook delivers the route and a view of it; that view is
 * reduced to one status, which decides the icon, the colour and the text together. Without a
 * status the bar renders nothing. Where room is short, the parts around the instruction give way
 * before the instruction itself.
 */
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { cn } from '@app/ui/cn';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { useUnits } from '@app/units/useUnits';
import {
  ArrowUp,
  ArrowUpLeft,
  ArrowUpRight,
  ChevronsUp,
  CircleCheck,
  CornerUpLeft,
  CornerUpRight,
  type LucideIcon,
  Navigation2,
  OctagonPause,
  Redo2,
  SquareParking,
  TriangleAlert,
  Undo2,
} from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { type GuidanceStatus, guidanceDistanceText, guidanceInstructionText } from './guidanceText';
import type { GuidanceView } from './guidanceView';
import type { TaxiTurn } from './turnEvents';
import { useTaxiGuidance } from './useTaxiGuidance';

const TURN_ICONS: Record<TaxiTurn, LucideIcon> = {
  continue: ArrowUp,
  bearLeft: ArrowUpLeft,
  bearRight: ArrowUpRight,
  turnLeft: CornerUpLeft,
  turnRight: CornerUpRight,
  sharpLeft: Undo2,
  sharpRight: Redo2,
};

/**
 * The keys are the statuses that are plain strings, and the kinds of event other than a turn. A
 * turn is left out because its icon depends on which turn it is.
 */
const STATUS_LOOKS: Record<
  Exclude<GuidanceStatus, object> | 'cross' | 'enter' | 'holdShort' | 'arrive',
  { icon: LucideIcon; tone: string }
> = {
  offRoute: { icon: TriangleAlert, tone: 'text-warning' },
  arrived: { icon: CircleCheck, tone: 'text-success' },
  holdShort: { icon: OctagonPause, tone: 'text-destructive' },
  cross: { icon: ChevronsUp, tone: 'text-warning' },
  enter: { icon: ChevronsUp, tone: 'text-warning' },
  arrive: { icon: SquareParking, tone: 'text-success' },
};

/**
 * The two checks narrow the type step by step: first the plain strings, then the events that have
 * one fixed look. What is left is a turn, with its icon from the other table.
 */
function statusLook(status: GuidanceStatus): { icon: LucideIcon; tone: string } {
  if (typeof status === 'string') return STATUS_LOOKS[status];
  if (status.kind !== 'turn') return STATUS_LOOKS[status.kind];
  return { icon: TURN_ICONS[status.turn], tone: 'text-primary' };
}

/**
 * Being off the route outranks everything else, and having arrived outranks a next event. Null
 * means that there is nothing to tell.
 */
function guidanceStatus({ offRoute, arrived, next }: GuidanceView): GuidanceStatus | null {
  if (offRoute) return 'offRoute';
  return arrived ? 'arrived' : (next?.event ?? null);
}

/** A part that doesn't fit goes to a second row, which nobody sees. */
const ROOM_FOR_WHOLE_PARTS = 'flex h-7 min-w-0 flex-wrap items-center overflow-hidden before:h-7';

/** The next taxi instruction in one line. */
export function TaxiGuidanceBar() {
  const { t } = useTranslation();
  const units = useUnits();
  const guidance = useTaxiGuidance();
  // Selecting the heading alone keeps other changes of the simulator's state from rendering the
  // bar again.
  const heading = useXPlaneStateStore(({ state }) => state?.heading);
  const status = guidance && guidanceStatus(guidance.view);
  // This has to stay below the hooks, as React needs them called in the same order on each render.
  if (!status) return null;

  // The arrow points up when it is not rotated, so it is turned by the bearing less the aircraft's
  // heading: a bearing of 90 at a heading of 60 turns it 30 degrees to the right.
  const { route, view, taxiway, bearing } = guidance;
  const { icon: Icon, tone } = statusLook(status);
  // False or null while off the route or without a next event, in which case no distance is
  // rendered.
  const distance = !view.offRoute && view.next && guidanceDistanceText(view.next, t, units);
  // The left part is laid out in reverse, so the badge, last in the markup, stands leftmost and is
  // the first to wrap out of sight. Its huge shrink factor makes it give up its width before the
  // instruction is truncated.
  return (
    <div
      data-testid="taxi-guidance"
      className="flex h-7 items-center gap-2 px-2 text-xs font-medium whitespace-nowrap uppercase"
    >
      {/* From its left end on, this goes before the instruction is cut short. */}
      <span
        className={cn(
          ROOM_FOR_WHOLE_PARTS,
          '-mr-2 shrink-99999 flex-row-reverse justify-end gap-x-2',
        )}
      >
        {taxiway && (
          <span className="text-muted-foreground">
            {t('taxiGuidance.on')}{' '}
            <strong className="font-semibold text-foreground">{taxiway}</strong>
          </span>
        )}
        <SourceBadge isAuto={route.source === 'auto'} />
      </span>
      <span className={cn('flex min-w-0 items-center gap-1.5 font-semibold', tone)}>
        <Icon className="size-4 shrink-0" />
        {distance && <span>{distance}</span>}
        <span className="truncate">{guidanceInstructionText(status, t)}</span>
      </span>
      {/* What is left of the line. */}
      <span className={cn(ROOM_FOR_WHOLE_PARTS, 'flex-1 text-muted-foreground')}>
        {!view.offRoute && view.following && (
          <span>
            {t('taxiGuidance.then', { instruction: guidanceInstructionText(view.following, t) })}
          </span>
        )}
      </span>
      {bearing !== null && heading !== undefined && (
        <Navigation2
          role="img"
          aria-label={t('taxiGuidance.direction')}
          className={cn('ml-auto size-4 shrink-0 fill-current', tone)}
          style={{ rotate: `${Math.round(bearing - heading)}deg` }}
        />
      )}
    </div>
  );
}

/**
 * Tells an automatic route from a planned one, with the longer explanation in a tooltip.
 */
function SourceBadge({ isAuto }: { isAuto: boolean }) {
  const { t } = useTranslation();
  return (
    <Tooltip>
      <TooltipTrigger asChild>
        <span className="rounded-sm border px-1 text-2xs text-muted-foreground">
          {t(isAuto ? 'taxiGuidance.sourceAuto' : 'taxiGuidance.sourcePlanned')}
        </span>
      </TooltipTrigger>
      <TooltipContent>
        {t(isAuto ? 'taxiGuidance.sourceAutoHint' : 'taxiGuidance.sourcePlannedHint')}
      </TooltipContent>
    </Tooltip>
  );
}
