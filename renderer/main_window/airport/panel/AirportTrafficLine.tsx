import { NetworkToggle } from '@app/map/online/NetworkToggle';
import { countAirportTraffic } from '@app/map/online/onlineTraffic';
import { TrafficCountsBadge } from '@app/map/online/TrafficCountsBadge';
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { cachedAirportList } from '@app/queries/useAirportList';
import { Badge } from '@app/ui/Badge';
import { findAirport } from '@common/airports/findAirport';
import { useTranslation } from 'react-i18next';

interface AirportTrafficLineProps {
  icao: string;
}

/** The choice of an online network, and how many of its pilots come to the airport and leave it. */
export function AirportTrafficLine({ icao }: AirportTrafficLineProps) {
  const { t } = useTranslation();
  const { pilots, isSilent } = useOnlineNetwork();
  // Pilots file the official code, where the simulator has another one.
  const filedCode = findAirport(cachedAirportList(), icao)?.icaoCode ?? icao;
  return (
    <div className="flex items-center gap-3 px-3 py-2">
      <NetworkToggle className="flex-1" />
      {isSilent && <Badge variant="warning">{t('toolbar.noAnswer')}</Badge>}
      <TrafficCountsBadge counts={countAirportTraffic(pilots, filedCode)} />
    </div>
  );
}
