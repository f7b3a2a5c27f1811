import { NetworkToggle } from '@app/map/online/NetworkToggle';
import { countAirportTraffic } from '@app/map/online/onlineTraffic';
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { type LucideIcon, PlaneLanding, PlaneTakeoff } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface AirportTrafficLineProps {
  icao: string;
}

/** The choice of an online network, and how many of its pilots come to the airport and leave it. */
export function AirportTrafficLine({ icao }: AirportTrafficLineProps) {
  const { t } = useTranslation();
  const { pilots, isSilent } = useOnlineNetwork();
  const { arrivals, departures } = countAirportTraffic(pilots, icao);
  return (
    <div className="flex items-center gap-3 px-3 py-2">
      <NetworkToggle className="flex-1" />
      {isSilent && <Badge variant="warning">{t('toolbar.noAnswer')}</Badge>}
      {arrivals + departures > 0 && (
        <>
          <TrafficCount
            icon={PlaneLanding}
            count={arrivals}
            label={t('airportInfo.conditions.arrivals')}
            className="text-cat-amber"
          />
          <TrafficCount
            icon={PlaneTakeoff}
            count={departures}
            label={t('airportInfo.conditions.departures')}
            className="text-cat-emerald"
          />
        </>
      )}
    </div>
  );
}

interface TrafficCountProps {
  icon: LucideIcon;
  count: number;
  label: string;
  className: string;
}

function TrafficCount({ icon: Icon, count, label, className }: TrafficCountProps) {
  return (
    <span
      role="img"
      aria-label={`${count} ${label}`}
      className={cn('flex items-center gap-1 text-xs font-semibold', className)}
    >
      <Icon className="size-3.5" />
      {count}
    </span>
  );
}
