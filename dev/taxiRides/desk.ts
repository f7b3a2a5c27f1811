/*
 * Works the taxi guidance through the program's stores, as the pages would. openDesk resets the
 * stores and starts guideTaxi before it selects the airport; after that each action writes to a
 * store or calls a planner, and guidance reads the outcome. The stores are shared by the whole
 * process, so one desk has to be stopped before the next is opened.
 */
import { startPositionAt } from '@app/airport/start/startPlace';
import {
  createGuidanceTracker,
  type GuidanceState,
} from '@app/airport/taxi/guidance/createGuidanceTracker';
import { guideTaxi } from '@app/airport/taxi/guideTaxi';
import { followPlanRunway } from '@app/airport/taxi/planning/followPlanRunway';
import { planTaxiRoute } from '@app/airport/taxi/planning/planTaxiRoute';
import type { TaxiField } from '@app/airport/taxi/taxiField';
import { useTaxiGuidanceStore } from '@app/airport/taxi/useTaxiGuidanceStore';
import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportData, AirportStartupLocation } from '@common/airports/airportData';
import type { FlightStripGuidance, TaxiDirection } from '@common/app/flightStrip';
import type { XPlaneState } from '@common/sim/xplaneState';

export type Desk = ReturnType<typeof openDesk>;

/** The program as a pilot uses it, without its pages. */
export function openDesk(field: TaxiField, airport: AirportData) {
  // The stores outlive a desk. With true the first state replaces the old one as a whole, where a
  // merge could keep leftovers of the ride before.
  useTaxiRouteStore.setState(useTaxiRouteStore.getInitialState(), true);
  useTaxiGuidanceStore.setState(useTaxiGuidanceStore.getInitialState(), true);
  useXPlaneStateStore.setState(useXPlaneStateStore.getInitialState(), true);
  useFlightPlanStore.setState(useFlightPlanStore.getInitialState(), true);
  const stop = guideTaxi();
  const tracker = createGuidanceTracker();
  useAppStore.getState().selectAirport(field.icao, airport);
  useTaxiRouteStore.getState().setGraph(field);

  return {
    stop,
    guidance: (): FlightStripGuidance => useTaxiGuidanceStore.getState(),
    chooseStand(stand: AirportStartupLocation): void {
      // Found by identity: stand must be an object out of this very list, as a copy would give -1.
      const index = airport.startupLocations.indexOf(stand);
      const place = { ...stand, index, xplaneIndex: index };
      useAppStore.getState().setStartPosition(startPositionAt('stand', place, airport));
      // As the stand's row opens.
      useTaxiRouteStore.getState().setActiveAirport(field.icao);
      followPlanRunway();
    },
    // Asks the planner directly, where planFlight goes by way of the flight plan.
    chooseRunway: (runway: string) => planTaxiRoute(runway, 'planned', 'departure'),
    /** A flight from here, or to here. */
    planFlight(direction: TaxiDirection, runway: string): void {
      const here = { icao: field.icao, runway, ...airport } as const;
      // Clears both ends first, so the plan holds one direction at a time: planning a departure
      // drops the arrival.
      const noEnds = { departure: null, arrival: null };
      useFlightPlanStore.setState({ ...noEnds, [direction]: here });
      followPlanRunway();
    },
    /** Answers what the pilot is told. */
    move(state: XPlaneState): GuidanceState | null {
      // The state goes in before the guidance is read. In the air it is still passed on, but the
      // tracker is left alone.
      useXPlaneStateStore.getState().setState(state);
      if (!state.onGround) return null;
      return tracker.update(useTaxiGuidanceStore.getState(), toOwnshipPosition(state));
    },
  };
}
