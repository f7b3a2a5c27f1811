/*
 * Draws one chip of the route as a toggle button. The chip's type picks colour and icon from a
 * table, and its waypoint, if it has one, gives the name and a short detail. The button keeps no
 * state: its parent says whether it is pressed and what a click does.
 */
import { type BadgeVariant, badgeVariants } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { flightLevelFigures } from '@common/nav/flightLevel';
import { type LucideIcon, PlaneLanding, PlaneTakeoff, RadioTower, Route } from 'lucide-react';
import { waypointName } from './map/waypointName';
import type { RouteChip } from './routeChips';

/**
 * Typed as a full record, so a new chip type does not compile until it has a look here.
 */
const LOOKS: Record<RouteChip['type'], { variant: BadgeVariant; icon?: LucideIcon }> = {
  departure: { variant: 'warning', icon: PlaneTakeoff },
  sid: { variant: 'emerald', icon: Route },
  fix: { variant: 'outline' },
  latlon: { variant: 'outline' },
  vor: { variant: 'info', icon: RadioTower },
  ndb: { variant: 'info', icon: RadioTower },
  star: { variant: 'orange', icon: Route },
  arrival: { variant: 'warning', icon: PlaneLanding },
};

/** Below, a level says nothing about the cruise. */
const LOWEST_SHOWN_FT = 1000;

interface RouteChipButtonProps {
  chip: RouteChip;
  isActive: boolean;
  onClick: () => void;
}

export function RouteChipButton({ chip, isActive, onClick }: RouteChipButtonProps) {
  const { variant, icon: Icon } = LOOKS[chip.type];
  const detail = detailOf(chip);
  return (
    <button
      type="button"
      data-row-stop
      tabIndex={-1}
      aria-pressed={isActive}
      className={cn(
        badgeVariants({ variant }),
        'identifier h-6 cursor-[inherit] hover:bg-accent aria-pressed:ring-2 aria-pressed:ring-ring',
      )}
      onClick={onClick}
    >
      {Icon && <Icon aria-hidden />}
      {chip.waypoint ? waypointName(chip.waypoint) : chip.id}
      {detail && <span className="text-muted-foreground">{detail}</span>}
    </button>
  );
}

/** The airway that leads there, else the flight level. */
function detailOf({ waypoint }: RouteChip): string | null {
  if (!waypoint) return null;
  const { via, altitude } = waypoint;
  // "DRCT" stands for no airway, so such a leg falls through to its level.
  if (via && via !== 'DRCT') return via;
  // Exactly 1000 ft still shows nothing.
  return altitude > LOWEST_SHOWN_FT ? flightLevelFigures(altitude) : null;
}
