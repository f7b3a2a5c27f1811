import { useMap } from '@app/map/MapContext';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { AirportData } from '@common/airports/airportData';
import type { TaxiDirection } from '@common/app/flightStrip';
import { useEffect, useMemo } from 'react';
import { useTaxiRouteStore } from '../useTaxiRouteStore';
import { followPlanRunway } from './followPlanRunway';
import { planTaxiRoute } from './planTaxiRoute';
import { restorePublishedRoute } from './restorePublishedRoute';
import { showWholeRoute } from './showWholeRoute';

/** Plans taxi routes from and to the chosen stand for as long as it is used. */
export function useTaxiPlanner() {
  const map = useMap();
  const icao = useAppStore((state) => state.selectedICAO);
  const airport = useAppStore((state) => state.selectedAirportData);
  const start = useAppStore((state) => state.startPosition);
  const graph = useTaxiRouteStore((state) => state.graph);
  const departure = useFlightPlanStore((state) => state.departure);
  const arrival = useFlightPlanStore((state) => state.arrival);
  const runwayEnds = useMemo(() => runwayEndNames(airport), [airport]);

  useEffect(() => {
    const { activeTaxiIcao, setActiveAirport, setClickModeEnabled, deactivate } =
      useTaxiRouteStore.getState();
    // What an assistant has planned here is taken over.
    if (activeTaxiIcao !== null && activeTaxiIcao === icao?.toUpperCase())
      setClickModeEnabled(true);
    else if (icao) setActiveAirport(icao);
    return deactivate;
  }, [icao]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what it begins anew for
  useEffect(followPlanRunway, [
    graph,
    start,
    icao,
    departure?.icao,
    departure?.runway,
    arrival?.icao,
    arrival?.runway,
  ]);

  return {
    runwayEnds,
    routeTo(runway: string): void {
      planTaxiRoute(runway, 'planned', useTaxiRouteStore.getState().direction);
      showWholeRoute(map);
    },
    /** The pilot sees again what is followed in that direction. */
    turnTo(direction: TaxiDirection): void {
      useTaxiRouteStore.getState().setDirection(direction);
      restorePublishedRoute([direction]);
      showWholeRoute(map);
    },
  };
}

/** Water runways have no taxiways. */
const runwayEndNames = (airport: AirportData | null): string[] =>
  (airport?.runways ?? [])
    .flatMap(({ ends }) => ends.map(({ name }) => name))
    .sort((one, other) => one.localeCompare(other));
