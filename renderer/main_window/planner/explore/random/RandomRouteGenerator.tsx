/*
 * Lets the pilot roll for random destinations from the plan's departure and look at them on the
 * map before taking one. `useRandomRoutes` holds the length, the filters and the result; this
 * component wires them to the controls and rows. Clicking a row puts its way into the map store as
 * the preview, while the row's own button passes the airport to the parent. Without a departure, a
 * button asking for one takes the place of its name, and rolling is disabled.
 */
import { trafficOfAirport } from '@app/map/online/onlineTraffic';
import { useAirportTrafficCounts } from '@app/map/online/useAirportTrafficCounts';
import { useMapStore } from '@app/stores/useMapStore';
import { Button } from '@app/ui/Button';
import { EmptyState } from '@app/ui/EmptyState';
import { onFirstClick } from '@app/ui/onFirstClick';
import type { AirportSummary } from '@common/airports/airport';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { Dices, SearchX } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ExploreList } from '../ExploreList';
import { FlightLengthPicker } from './FlightLengthPicker';
import { RandomRouteFilterSection } from './RandomRouteFilterSection';
import { RandomRouteRow } from './RandomRouteRow';
import { useRandomRoutes } from './useRandomRoutes';

interface RandomRouteGeneratorProps {
  /** Those that can be proposed. */
  airports: readonly AirportSummary[];
  /**
   * Used for the search as well as for the label beside the departure.
   */
  aircraftClass: AircraftClass;
  onPick: (airport: AirportSummary) => void;
  /** The plan needs a departure first. */
  onPickDeparture: () => void;
}

/** Proposes flights from the departure, as long as the pilot has time for. */
export function RandomRouteGenerator({
  airports,
  aircraftClass,
  onPick,
  onPickDeparture,
}: RandomRouteGeneratorProps) {
  const { t } = useTranslation();
  // The result is also spread into the length picker, which takes `mode`, `range`, `chooseMode`
  // and `setRange` from it. Renaming one of these in the hook breaks the picker.
  const random = useRandomRoutes(airports, aircraftClass);
  // `routes` has two empty states that must stay distinct. Null means no search from this
  // departure yet, so nothing is listed and the button offers a first roll; an empty array means a
  // search without a match, which brings up the message and the offer to roll again.
  const { origin, routes, conditions, weather } = random;
  // Looked up while rendering instead of being stored with the result, so the rows show current
  // traffic even for an older roll.
  const counts = useAirportTrafficCounts();
  // Read from the store and not kept here, so the marked row follows the map when the preview is
  // cleared or replaced elsewhere.
  const routePreview = useMapStore((state) => state.routePreview);
  const setRoutePreview = useMapStore((state) => state.setRoutePreview);

  // Rolling waits until the weather is known, if any is asked for. With reports loading or
  // missing, no airport could meet the weather filter, and the search would wrongly look as if it
  // had no match.
  return (
    <>
      <div className="flex flex-col gap-3 border-b px-3 py-2.5">
        <div className="flex min-h-7 items-center gap-2 text-sm">
          <span className="text-xs text-muted-foreground">{t('explorePanel.random.from')}</span>
          {origin ? (
            <>
              <span className="identifier font-semibold">{origin.icao}</span>
              <span className="truncate text-xs text-muted-foreground">{origin.name}</span>
              <span className="ml-auto text-xs">{t(`planBuilder.class.${aircraftClass}`)}</span>
            </>
          ) : (
            <Button variant="outline" size="xs" onClick={onPickDeparture}>
              {t('explorePanel.random.needOrigin')}
            </Button>
          )}
        </div>
        <FlightLengthPicker {...random} />
        <RandomRouteFilterSection choices={random.choices} onChange={random.setChoices} />
        <Button
          size="sm"
          disabled={!origin || weather !== 'known'}
          onClick={onFirstClick(random.roll)}
        >
          <Dices />
          {t(routes ? 'explorePanel.random.reroll' : 'explorePanel.random.roll')}
        </Button>
        {weather === 'missing' && (
          <p className="text-xs text-warning">
            {t('explore.weather.error')}
            <span className="block">{t('explore.weather.triesAgain')}</span>
          </p>
        )}
      </div>
      {routes?.length === 0 && (
        <EmptyState icon={SearchX} title={t('explorePanel.random.noMatch')} />
      )}
      {origin && routes && (
        <ExploreList>
          {routes.map((route) => (
            <RandomRouteRow
              key={route.airport.icao}
              route={route}
              weather={conditions.weather.get(route.airport.icao)}
              staffed={conditions.staffed.has(route.airport.icao)}
              counts={trafficOfAirport(counts, route.airport)}
              isPreviewed={routePreview?.to === route.airport.icao}
              onPreview={() => setRoutePreview({ from: origin.icao, to: route.airport.icao })}
              onPick={() => onPick(route.airport)}
            />
          ))}
        </ExploreList>
      )}
    </>
  );
}
