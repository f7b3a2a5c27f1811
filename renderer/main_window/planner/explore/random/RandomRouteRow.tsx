/*
 * Renders one proposed destination with its distance, flight time, stand size, weather,
 * controllers and traffic. The row has two separate buttons: the wide one previews the way there,
 * the small one takes the airport as arrival. All data and both actions come from the parent, so
 * the row keeps no state.
 */
import type { TrafficCounts } from '@app/map/online/onlineTraffic';
import { TrafficCountsBadge } from '@app/map/online/TrafficCountsBadge';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import type { WeatherCategory } from '@common/weather/weatherCategories';
import { Headset, PlaneLanding } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ExploreRowButton, ExploreRowLine } from '../ExploreList';
import { StandCodeBadge } from '../StandCodeBadge';
import { WEATHER_ICONS } from '../weather/weatherIcons';
import type { RandomRouteCandidate } from './pickRandomDestinations';

interface RandomRouteRowProps {
  /**
   * `distanceNm` is in nautical miles and `minutes` in minutes; the time is multiplied by 60 for
   * the formatter, so 90 goes in as 5400.
   */
  route: RandomRouteCandidate;
  /**
   * Undefined where the conditions have no entry for the airport, which includes the time when no
   * weather is asked for. It then defaults to an empty list and no icon appears.
   */
  weather: readonly WeatherCategory[] | undefined;
  /**
   * Comes from the controllers online now, apart from `counts`, so either can show without the
   * other.
   */
  staffed: boolean;
  counts: TrafficCounts | undefined;
  /**
   * Tints the row and is also announced as the pressed state of its wide button.
   */
  isPreviewed: boolean;
  onPreview: () => void;
  onPick: () => void;
}

/**
 * Further categories are cut from the end: of four, the first three in the order given are shown.
 */
const MOST_WEATHER_ICONS = 3;

/** A proposed destination: the row shows the way there, its button takes it. */
export function RandomRouteRow({
  route: { airport, distanceNm, minutes },
  weather = [],
  staffed,
  counts,
  isPreviewed,
  onPreview,
  onPick,
}: RandomRouteRowProps) {
  const { t } = useTranslation();
  const units = useUnits();
  return (
    <li className={cn('flex items-center pr-2', isPreviewed && 'bg-primary/12')}>
      <ExploreRowButton aria-pressed={isPreviewed} onPick={onPreview}>
        <ExploreRowLine
          end={
            <span className="text-xs tabular-nums">
              {units.distance(distanceNm, 0)} · {formatDurationShort(minutes * 60)}
            </span>
          }
        >
          <span className="identifier font-semibold">{airport.icao}</span>
          <StandCodeBadge code={airport.maxStandCode} />
        </ExploreRowLine>
        <ExploreRowLine
          end={
            <>
              {weather.slice(0, MOST_WEATHER_ICONS).map((category) => {
                // JSX takes a component from a variable only if its name begins with a capital,
                // hence the local constant for the looked-up icon.
                const Icon = WEATHER_ICONS[category];
                return (
                  <Icon
                    key={category}
                    role="img"
                    aria-label={t(`explore.weather.categories.${category}`)}
                    className="size-3.5 text-info"
                  />
                );
              })}
              {staffed && (
                <Headset
                  role="img"
                  aria-label={t('common.online')}
                  className="size-3.5 text-cat-teal"
                />
              )}
              <TrafficCountsBadge counts={counts} />
            </>
          }
        >
          <span className="truncate text-xs text-muted-foreground">{airport.name}</span>
        </ExploreRowLine>
      </ExploreRowButton>
      <IconButton
        size="icon-xs"
        variant="outline"
        label={t('explorePanel.random.useAsArrival')}
        onClick={onFirstClick(onPick)}
      >
        <PlaneLanding />
      </IconButton>
    </li>
  );
}
