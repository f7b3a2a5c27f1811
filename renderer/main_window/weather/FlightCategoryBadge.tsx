/*
 * Shows a flight category as a badge in the colour of that category; without one it returns the
 * empty value, for which React draws nothing.
 */
import { Badge, type BadgeVariant } from '@app/ui/Badge';
import type { FlightCategory } from './metar/flightCategory';

const VARIANTS: Record<FlightCategory, BadgeVariant> = {
  VFR: 'emerald',
  MVFR: 'sky',
  IFR: 'red',
  LIFR: 'fuchsia',
};

interface FlightCategoryBadgeProps {
  /** Without one there is no badge. */
  category: FlightCategory | null | undefined;
  className?: string;
}

export const FlightCategoryBadge = ({ category, className }: FlightCategoryBadgeProps) =>
  category && (
    <Badge variant={VARIANTS[category]} className={className}>
      {category}
    </Badge>
  );
