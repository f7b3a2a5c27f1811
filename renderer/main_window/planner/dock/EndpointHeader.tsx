import { useAirportList } from '@app/queries/useAirportList';
import { AirportLocalTime } from '@app/time/AirportLocalTime';
import { AirportCodeButton } from '@app/ui/AirportCodeButton';
import { cn } from '@app/ui/cn';
import { findAirport } from '@common/airports/findAirport';
import type { RouteEndpoint } from '@common/plan/routeResolution';

interface EndpointHeaderProps {
  endpoint: RouteEndpoint | null;
  /** Stands in place of a name while no airport is chosen. */
  fallback: string;
  align?: 'left' | 'right';
}

/** One end of the plan: its code, its name, and what time it is there. */
export function EndpointHeader({ endpoint, fallback, align = 'left' }: EndpointHeaderProps) {
  const airports = useAirportList();
  const name = endpoint ? endpoint.name || findAirport(airports, endpoint.icao)?.name : fallback;
  return (
    <div className={cn('min-w-0 flex-1', align === 'right' && 'text-right')}>
      <AirportCodeButton icao={endpoint?.icao} className="text-xl font-bold" />
      <p className="truncate text-xs text-muted-foreground" title={name}>
        {name}
      </p>
      <div className="h-4">
        {endpoint && (
          <AirportLocalTime
            icao={endpoint.icao}
            latitude={endpoint.latitude}
            longitude={endpoint.longitude}
            align={align}
          />
        )}
      </div>
    </div>
  );
}
