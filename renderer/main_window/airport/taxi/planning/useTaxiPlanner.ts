import { useMap } from '@app/map/MapContext';
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { StandCode } from '@common/airports/airport';
import type { AirportData } from '@common/airports/airportData';
import { normalizeStandSize } from '@common/airports/standCodes';
import type { TaxiDirection } from '@common/app/flightStrip';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { guidanceRoutes } from '../guidance/createGuidanceTracker';
import { isRouteGate } from '../routeGate';
import { useTaxiGuidanceStore } from '../useTaxiGuidanceStore';
import { useTaxiRouteStore } from '../useTaxiRouteStore';
import { isRouteDrawn, planRunwayForAirport, shouldAutoRoute } from './followPlanRunway';
import { planTaxiRoute } from './planTaxiRoute';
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
  const sizeCode = standSize(airport, start);

  useEffect(() => {
    const { setActiveAirport, deactivate } = useTaxiRouteStore.getState();
    if (icao) setActiveAirport(icao);
    return deactivate;
  }, [icao]);
  useEffect(() => useTaxiRouteStore.getState().setSizeCode(sizeCode), [sizeCode]);

  const begin = useEffectEvent(() => {
    if (!graph || !start || !icao) return;
    if (!isRouteDrawn(useTaxiRouteStore.getState())) restorePublishedRoute(start);
    const planned = planRunwayForAirport(icao, { departure, arrival }, runwayEnds);
    if (!planned || !shouldAutoRoute(useTaxiRouteStore.getState(), planned)) return;
    planTaxiRoute(planned.runway, 'auto', planned.direction);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what it begins anew for
  useEffect(begin, [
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
      if (start) restorePublishedRoute(start, direction);
      showWholeRoute(map);
    },
  };
}

function restorePublishedRoute(start: StartPosition, direction?: TaxiDirection): void {
  const published = guidanceRoutes(useTaxiGuidanceStore.getState()).find(
    (route) => isRouteGate(route, start) && (!direction || route.direction === direction),
  );
  if (published) useTaxiRouteStore.getState().restoreRoute(published);
}

/** Water runways have no taxiways. */
const runwayEndNames = (airport: AirportData | null): string[] =>
  (airport?.runways ?? [])
    .flatMap(({ ends }) => ends.map(({ name }) => name))
    .sort((one, other) => one.localeCompare(other));

/** The largest aircraft that the stand takes is the one that the taxiways have to be wide enough for. */
function standSize(airport: AirportData | null, start: StartPosition | null): StandCode | null {
  if (!airport || start?.type !== 'ramp') return null;
  const stands = airport.startupLocations;
  const atIndex = stands[start.index];
  const stand =
    atIndex?.name === start.name ? atIndex : stands.find(({ name }) => name === start.name);
  return normalizeStandSize(stand?.icaoWidthCode) ?? null;
}
