/*
 * Shows the time at an airport with its offset from UTC, and a tooltip that names the zone and the
 * clock behind it. The position gives the time zone, useSimClock gives the moment, and
 * formatZoneTime joins the two. When no zone can be found, nothing is rendered.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import { useSimClock } from '@app/time/useSimClock';
import { formatZoneTime } from '@app/time/zoneTime';
import { cn } from '@app/ui/cn';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import timeZoneAt from '@photostructure/tz-lookup';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';

/**
 * Latitude and longitude decide the zone; icao serves the tooltip and the log. With align set to
 * right, the line moves to the right edge and its tooltip opens to the left.
 */
export interface AirportLocalTimeProps {
  icao: string;
  latitude: number;
  longitude: number;
  align?: 'left' | 'right';
  className?: string;
}

/** The time at an airport, by the simulator's clock or the computer's. */
export function AirportLocalTime({
  icao,
  latitude,
  longitude,
  align = 'left',
  className,
}: AirportLocalTimeProps) {
  const { t } = useTranslation();
  const { timeMs, source } = useSimClock();
  // The clock renders this component every second, while the zone depends only on the place, so
  // the lookup isn't repeated with each tick.
  const timeZone = useMemo(
    () => findTimeZone(icao, latitude, longitude),
    [icao, latitude, longitude],
  );
  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!timeZone) return null;

  const { time, offset } = formatZoneTime(timeMs, timeZone);
  const isSim = source === 'sim';
  return (
    <Tooltip>
      <TooltipTrigger asChild>
        <p
          className={cn(
            'flex w-fit items-baseline gap-1.5 text-xs text-muted-foreground',
            align === 'right' && 'ml-auto',
            className,
          )}
        >
          <span className="font-semibold text-foreground">{time}</span>
          {offset}
          {isSim && (
            <span className="text-2xs font-semibold text-primary">
              {t('toolbar.clock.badgeSim')}
            </span>
          )}
        </p>
      </TooltipTrigger>
      <TooltipContent side={align === 'right' ? 'left' : 'right'}>
        <p>{t('airportInfo.localTime', { icao })}</p>
        <p>{t(isSim ? 'toolbar.clock.sourceSim' : 'toolbar.clock.sourceSystem')}</p>
        <p>{timeZone}</p>
      </TooltipContent>
    </Tooltip>
  );
}

/**
 * The lookup throws on coordinates it can't use. That is logged with the airport's code and
 * becomes null, so one bad position doesn't take down the view around it.
 */
function findTimeZone(icao: string, latitude: number, longitude: number): string | null {
  try {
    return timeZoneAt(latitude, longitude);
  } catch (error) {
    rendererLogger.renderer.warn(`Time zone lookup failed for ${icao}`, error);
    return null;
  }
}
