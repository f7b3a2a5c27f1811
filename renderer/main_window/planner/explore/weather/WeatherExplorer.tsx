/*
 * Lists the stations that report a chosen kind of weather, next to toggles for the kind and a
 * switch for custom scenery. The scan's reports are narrowed by category, matched to the
 * simulator's airports, filtered and cut to a maximum, and each one left becomes a row. The
 * category and the switch are local state, while the test for stand size and the action on a pick
 * come from the parent. Depending on the scan, the panel shows an error, a skeleton, rows or a
 * note that there are none.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { trafficOfAirport } from '@app/map/online/onlineTraffic';
import { useAirportTrafficCounts } from '@app/map/online/useAirportTrafficCounts';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { EmptyState } from '@app/ui/EmptyState';
import { Skeleton } from '@app/ui/Skeleton';
import { stationsWithCategory } from '@app/weather/scan/scanMetarFeed';
import { useWeatherScan } from '@app/weather/scan/useWeatherScan';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { WEATHER_CATEGORIES, type WeatherCategory } from '@common/weather/weatherCategories';
import { CloudOff, CloudSun } from 'lucide-react';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { ExploreList } from '../ExploreList';
import { SwitchRow } from '../SwitchRow';
import { WeatherRow } from './WeatherRow';
import { WeatherToggle } from './WeatherToggle';

interface WeatherExplorerProps {
  airports: readonly AirportSummary[];
  fits: (airport: AirportSummary) => boolean;
  onPick: (airport: AirportSummary) => void;
}

/**
 * Limits the rows drawn, not the counts on the toggles.
 */
const MOST_ROWS = 40;

/** Where there is weather of a kind right now. */
export function WeatherExplorer({ airports, fits, onPick }: WeatherExplorerProps) {
  const { t } = useTranslation();
  const { data: reports, isError } = useWeatherScan();
  const counts = useAirportTrafficCounts();
  const [category, setCategory] = useState<WeatherCategory>('snow');
  const [customOnly, setCustomOnly] = useState(false);
  // The cut comes after the filter, so hidden stations don't use up the 40 places. A station
  // without an airport has no stand to test: it passes whatever the parent's filter says, and goes
  // only when custom scenery is asked for. The toggles count before these filters, so one may read
  // 60 above a list of 40 or fewer.
  const rows = useMemo(
    () =>
      stationsWithCategory(reports, category)
        .map((report) => ({ report, airport: findAirport(airports, report.icao) }))
        .filter(({ airport }) =>
          airport ? fits(airport) && (!customOnly || airport.isCustom) : !customOnly,
        )
        .slice(0, MOST_ROWS),
    [reports, category, airports, fits, customOnly],
  );

  // While the service is silent, its last reports grow old and go.
  if (isError && !reports?.length) {
    // Returning early is allowed only here, below the hooks, because React needs them in the same
    // order on each render. An error with reports still at hand doesn't lead here, so the list
    // stays usable.
    return (
      <EmptyState
        icon={CloudOff}
        title={t('explore.weather.error')}
        description={t('explore.weather.triesAgain')}
      />
    );
  }
  return (
    <div className="flex flex-col">
      <div className="flex flex-col gap-2 border-b px-3 py-2">
        <ChoiceGroup
          size="xs"
          className="flex-wrap"
          aria-label={t('explore.tabs.weather')}
          value={category}
          onChoose={(chosen: WeatherCategory) => {
            setCategory(chosen);
            trackEvent('explore_filter_selected', { tab: 'weather', filter: chosen });
          }}
        >
          {WEATHER_CATEGORIES.map((one) => (
            <WeatherToggle
              key={one}
              category={one}
              count={reports && stationsWithCategory(reports, one).length}
            />
          ))}
        </ChoiceGroup>
        <SwitchRow
          label={t('explorePanel.random.customOnly')}
          checked={customOnly}
          onChange={setCustomOnly}
        />
      </div>
      {reports ? (
        <ExploreList>
          {rows.map(({ report, airport }) => (
            <WeatherRow
              key={`${report.icao} ${report.issued}`}
              report={report}
              airport={airport}
              counts={airport && trafficOfAirport(counts, airport)}
              onPick={onPick}
            />
          ))}
        </ExploreList>
      ) : (
        <LoadingRows />
      )}
      {reports && rows.length === 0 && (
        <EmptyState icon={CloudSun} title={t('explore.weather.noneNow')} />
      )}
    </div>
  );
}

/**
 * Stands in until the first reports arrive. The widths also serve as React keys, so they must
 * differ from each other.
 */
function LoadingRows() {
  const { t } = useTranslation();
  return (
    <div role="status" aria-label={t('common.loading')} className="flex flex-col gap-4 p-3">
      {['w-3/5', 'w-4/5', 'w-2/3', 'w-3/4'].map((width) => (
        <div key={width} className="flex flex-col gap-1.5">
          <Skeleton className="w-16" />
          <Skeleton className={width} />
        </div>
      ))}
    </div>
  );
}
