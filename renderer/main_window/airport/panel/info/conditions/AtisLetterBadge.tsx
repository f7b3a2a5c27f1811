import { Badge } from '@app/ui/Badge';
import { PlaneLanding, PlaneTakeoff } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface AtisLetterBadgeProps {
  letter: string;
  /** The side that the ATIS is for, where each has its own. */
  use?: 'arrival' | 'departure';
}

const USES = {
  arrival: { icon: PlaneLanding, labelKey: 'airportInfo.conditions.arrivals' },
  departure: { icon: PlaneTakeoff, labelKey: 'airportInfo.conditions.departures' },
} as const;

/** The letter of the broadcast that a pilot should have heard. */
export function AtisLetterBadge({ letter, use }: AtisLetterBadgeProps) {
  const { t } = useTranslation();
  const { icon: Icon, labelKey } = use ? USES[use] : {};
  const label = t('airportInfo.atisLabel', { letter });
  const side = labelKey && t(labelKey);
  return (
    <Badge
      variant="emerald"
      className="h-4.5 px-1 font-mono text-2xs"
      title={side}
      aria-label={side && `${side} ${label}`}
    >
      {Icon && <Icon />}
      {label}
    </Badge>
  );
}
