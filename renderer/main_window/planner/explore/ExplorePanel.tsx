/*
 * Shows one of the explore tabs and turns what is picked there into a plan. The gate filter
 * narrows the airports before they reach the lists. A picked airport becomes the arrival, and a
 * suggested route sets both ends; both are written to the plan builder store first, and then focus
 * moves to the end that is still missing. That order matters, because focusMissingEnd reads the
 * store to decide where to go.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { NetworkToggle } from '@app/map/online/NetworkToggle';
import { useAirportList } from '@app/queries/useAirportList';
import { useMapStore } from '@app/stores/useMapStore';
import { Panel, PanelHeader } from '@app/ui/Panel';
import { ScrollArea } from '@app/ui/ScrollArea';
import type { AirportSummary } from '@common/airports/airport';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useMemo } from 'react';
import { flushSync } from 'react-dom';
import { useTranslation } from 'react-i18next';
import { focusMissingEnd } from '../ends/endPickers';
import { toPlanEndpoint } from '../planEndpoint';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { EXPLORE_TAB_ICONS, type ExploreTab } from './exploreTabs';
import { GateFilterSelect } from './GateFilterSelect';
import { OnlineAirportsList } from './OnlineAirportsList';
import { PreviousPlansList } from './PreviousPlansList';
import { RandomRouteGenerator } from './random/RandomRouteGenerator';
import { SuggestedRoutesList } from './SuggestedRoutesList';
import { useGateFilter } from './useGateFilter';
import { WeatherExplorer } from './weather/WeatherExplorer';

interface ExplorePanelProps {
  tab: ExploreTab;
  aircraftClass: AircraftClass;
  /** It stands beside the planner, and the map keeps clear of it. */
  docked: boolean;
  /** A random destination became the plan's arrival. */
  onRandomArrival: (icao: string) => void;
  onClose: () => void;
  className?: string;
}

/** Where to fly: each tab has another answer, and each answer leads into the planner. */
export function ExplorePanel({
  tab,
  aircraftClass,
  docked,
  onRandomArrival,
  onClose,
  className,
}: ExplorePanelProps) {
  const { t } = useTranslation();
  const airports = useAirportList();
  const { fits } = useGateFilter();
  // The weather tab doesn't use this list: it gets all airports along with the test itself.
  const fitting = useMemo(() => airports.filter(fits), [airports, fits]);
  const setRoutePreview = useMapStore((state) => state.setRoutePreview);

  /** To what the plan still lacks, which this panel may cover. */
  const leadOn = () => {
    // Undocked, the panel may lie over the planner, so it closes first. flushSync makes React
    // apply that to the page at once; otherwise the picker would be looked up and focused while
    // the panel is still there. A docked panel stays open.
    if (!docked) flushSync(onClose);
    focusMissingEnd();
  };
  // Leads to the departure if that is still missing. When the plan already has one, both ends are
  // set and focus stays where it is.
  const pickArrival = (airport: AirportSummary) => {
    setRoutePreview(null);
    usePlanBuilderStore.getState().setArrival(toPlanEndpoint(airport));
    trackEvent('explore_item_selected', { tab });
    leadOn();
  };
  const planRoute = (from: AirportSummary, to: AirportSummary) => {
    // Read at the moment of the click rather than subscribed to, so the panel doesn't render again
    // whenever the plan changes.
    const { departure, arrival, planFlight } = usePlanBuilderStore.getState();
    // Picking the route that is already planned leaves the plan untouched, rather than starting it
    // anew. The pick is still tracked, and focus is still led on.
    const isPlanned = departure?.icao === from.icao && arrival?.icao === to.icao;
    if (!isPlanned) planFlight({ departure: toPlanEndpoint(from), arrival: toPlanEndpoint(to) });
    trackEvent('explore_item_selected', { tab });
    leadOn();
  };

  const Icon = EXPLORE_TAB_ICONS[tab];
  const title = t(`explore.tabs.${tab}`);
  // The data attributes for the map are set only when docked. The scroll area is keyed by tab, so
  // a change of tab mounts a new one instead of keeping the old scroll position. The logbook has
  // no use for the network and gate filters, so they are left out there.
  return (
    <Panel
      aria-label={title}
      className={className}
      {...(docked && { 'data-map-dock': 'left', 'data-map-profile-inset': '' })}
    >
      <PanelHeader
        title={
          <span className="flex items-center gap-2">
            <Icon aria-hidden className="size-4 shrink-0 text-muted-foreground" />
            {title}
          </span>
        }
        onClose={onClose}
      />
      {tab !== 'logbook' && (
        <div className="flex shrink-0 flex-col gap-2 border-b px-3 py-2">
          <NetworkToggle />
          <GateFilterSelect />
        </div>
      )}
      <ScrollArea key={tab} className="flex-1">
        {tab === 'random' && (
          <RandomRouteGenerator
            airports={fitting}
            aircraftClass={aircraftClass}
            onPick={(airport) => {
              // The arrival is stored before the caller hears of it, so the callback already finds
              // it in the plan.
              pickArrival(airport);
              onRandomArrival(airport.icao);
            }}
            onPickDeparture={leadOn}
          />
        )}
        {tab === 'routes' && <SuggestedRoutesList airports={fitting} onPlan={planRoute} />}
        {tab === 'weather' && (
          <WeatherExplorer airports={airports} fits={fits} onPick={pickArrival} />
        )}
        {tab === 'online' && <OnlineAirportsList airports={fitting} onPick={pickArrival} />}
        {tab === 'logbook' && <PreviousPlansList onRestored={leadOn} />}
      </ScrollArea>
    </Panel>
  );
}
