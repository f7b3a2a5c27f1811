/*
 * Passes the planned flight, aircraft type and block fuel from the planner to the launch store,
 * along with the time at which the aircraft was picked. An effect writes them whenever one of
 * these values changes. While a SimBrief briefing is loaded, the load is built from it instead,
 * but the pick still comes from the plan.
 */
import { type PlannedLoad, useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { kgToLbs } from '@app/units/convert';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { useEffect } from 'react';
import type { FuelPlan } from '../performance/fuelPlan';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { ofpNumber } from '../simbrief/ofpValues';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Tells the flight that is set up what the plan is for. A briefing on the map goes before it. */
export function useOfferedLoad(
  aircraft: PlannerPerformance['aircraft'],
  fuelPlan: FuelPlan | null,
): void {
  const briefing = useFlightPlanStore((state) => state.simbriefData);
  const departureIcao = usePlanBuilderStore((state) => state.departure?.icao);
  const arrivalIcao = usePlanBuilderStore((state) => state.arrival?.icao);
  const aircraftType = aircraft?.icao;
  const planPick = aircraft?.pickedAt ?? null;
  const blockFuelLbs = fuelPlan?.blockFuelLbs ?? null;

  useEffect(() => {
    if (briefing) {
      useLaunchStore.setState({ planPick, plannedLoad: loadOfBriefing(briefing) });
      return;
    }
    const isPlanned = departureIcao && arrivalIcao && aircraftType;
    // Names the flight by its airports, such as "EDDF EGLL", so the way back counts as another
    // flight. It is used only when both codes and the aircraft type are known.
    const flight = `${departureIcao} ${arrivalIcao}`;
    useLaunchStore.setState({
      planPick,
      plannedLoad: isPlanned
        ? { flight, departureIcao, aircraftType, isBriefing: false, blockFuelLbs }
        : null,
      // The same flight is a new one once its plan was cleared.
      ...(!departureIcao && !arrivalIcao && { equippedFlight: null }),
    });
  }, [briefing, departureIcao, arrivalIcao, aircraftType, planPick, blockFuelLbs]);
}

/**
 * Without an aircraft type the briefing offers no load at all.
 */
function loadOfBriefing({ params, origin, aircraft, fuel }: SimbriefOfp): PlannedLoad | null {
  if (!aircraft.icao_code) return null;
  const ramp = ofpNumber(fuel.plan_ramp);
  // Block fuel is kept in pounds, so a ramp figure of 5000 in a briefing in kilograms becomes
  // about 11,023. A figure that is not a finite number ends as null below.
  const rampLbs = params.units === 'kgs' ? kgToLbs(ramp) : ramp;
  return {
    flight: `SimBrief ${params.request_id}`,
    departureIcao: origin.icao_code,
    aircraftType: aircraft.icao_code.trim().toUpperCase(),
    isBriefing: true,
    blockFuelLbs: Number.isFinite(rampLbs) ? rampLbs : null,
  };
}
