/*
 * Shows departures and arrivals as two coloured icons with numbers. The badge decides whether
 * there is anything to show, and a small component draws either half.
 */
import { cn } from '@app/ui/cn';
import { type LucideIcon, PlaneLanding, PlaneTakeoff } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { TrafficCounts } from './onlineTraffic';

interface TrafficCountsBadgeProps {
  counts: TrafficCounts | undefined;
}

/** How many online pilots have filed from an airport, and how many to it. */
export function TrafficCountsBadge({ counts }: TrafficCountsBadgeProps) {
  const { t } = useTranslation();
  // One zero is still shown: 3 departures and no arrivals give 3 and 0.
  if (!counts || counts.departures + counts.arrivals === 0) return null;
  return (
    <span className="flex items-center gap-2">
      <TrafficCount
        icon={PlaneTakeoff}
        count={counts.departures}
        label={t('airportInfo.conditions.departures')}
        className="text-cat-emerald"
      />
      <TrafficCount
        icon={PlaneLanding}
        count={counts.arrivals}
        label={t('airportInfo.conditions.arrivals')}
        className="text-cat-amber"
      />
    </span>
  );
}

interface TrafficCountProps {
  icon: LucideIcon;
  count: number;
  label: string;
  className: string;
}

/**
 * With the role of an image, the label is read out in place of the icon and the bare number. The
 * icon is renamed because JSX takes a lowercase tag for an HTML element.
 */
function TrafficCount({ icon: Icon, count, label, className }: TrafficCountProps) {
  return (
    <span
      role="img"
      aria-label={`${count} ${label}`}
      className={cn('flex items-center gap-1 text-xs font-semibold tabular-nums', className)}
    >
      <Icon className="size-3.5" />
      {count}
    </span>
  );
}
