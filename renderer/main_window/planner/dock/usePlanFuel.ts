/*
 * Turns the plan in the builder into distance, time and fuel, and offers the fuel to the flight
 * that is set up. The composed plan gives a vertical profile, the profile gives the points at
 * which winds are asked for, and the winds go back into time and fuel but not into the profile.
 * Each step is memoised on the one before it, so a new object early in the chain recomputes all
 * that follows. Without a usable profile there is no fuel, and the time is estimated from the
 * distance alone.
 */
import { useAirportList } from '@app/queries/useAirportList';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import { useMemo } from 'react';
import { flightMinutesForDistance, sumMinutes, timeLegs } from '../flightTime';
import { composePlan } from '../mapPlan';
import { computeFuelPlan, type FuelPlan } from '../performance/fuelPlan';
import type { PlannerPerformance } from '../performance/usePlannerPerformance';
import { profileInputPoints } from '../profile/profileInputPoints';
import { computeVerticalProfile, planCruiseAltitudeFt } from '../profile/verticalProfile';
import { tailwindFunction, useWindsAloft, windSamplePoints } from '../profile/windsAloft';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useSteadyResolution } from '../useSteadyResolution';
import { useOfferedLoad } from './useOfferedLoad';

export type WindState = 'off' | 'loading' | 'forecast' | 'failed';

export interface PlanFuel {
  /** From runway to runway, with the procedures; null without a resolved route. */
  distanceNm: number | null;
  /** In the air; null without a resolved route. */
  enRouteMinutes: number | null;
  /** Null without a resolved route, or without figures for the aircraft. */
  fuelPlan: FuelPlan | null;
  /**
   * Also off when no usable profile exists, even if the setting is on. While loading, the figures
   * may already contain the winds of a similar route.
   */
  wind: WindState;
  /** By which airway or procedure each waypoint is reached. */
  vias: string[];
}

/** What the plan being built takes in time and fuel, with the forecast winds once they are known. */
export function usePlanFuel({ aircraft, perf, profilePerf, cls }: PlannerPerformance): PlanFuel {
  const airports = useAirportList();
  const result = useSteadyResolution();
  const procedures = usePlanBuilderStore((state) => state.procedures);
  const plannedCruiseFt = usePlanBuilderStore((state) => state.cruiseAltitudeFt);
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  // Only the fuel uses this; the plan below is composed without an alternate.
  const alternate = usePlanBuilderStore((state) => state.alternate);
  const usesWinds = useSettingsStore((state) => state.planner.windsAloft);

  // Not the plan on the map, which may be another flight's, or none.
  const plan = useMemo(
    () =>
      composePlan({ result, procedures, departure, arrival, alternate: null })?.enriched ?? null,
    [result, procedures, departure, arrival],
  );
  const profile = useMemo(() => {
    const cruiseFt = plan && planCruiseAltitudeFt(plan, plannedCruiseFt);
    // A cruise altitude of 0 is turned away here just like a missing one.
    if (!plan || !cruiseFt) return null;
    const points = profileInputPoints(plan, airports);
    const computed = computeVerticalProfile(points, cruiseFt, profilePerf);
    // A flight too short to reach its cruise altitude still has a profile worth using; any other
    // error discards it.
    const isUsable = !computed.errors.some((error) => error !== 'cruiseNotReached');
    return isUsable ? computed : null;
  }, [profilePerf, plan, plannedCruiseFt, airports]);

  const windPoints = useMemo(() => windSamplePoints(profile?.points ?? []), [profile]);
  const asksForWinds = usesWinds && profile !== null;
  const winds = useWindsAloft(windPoints, asksForWinds);
  // The query may still hold data when winds are no longer wanted, so it is dropped here and not
  // just left unrequested.
  const forecast = asksForWinds ? winds.data : undefined;
  // Memoised because a new function at each render would make a new fuel plan, and with it a new
  // return value, each time.
  const tailwind = useMemo(() => forecast && tailwindFunction(forecast), [forecast]);

  const distanceNm = plan && pathLengthNm(plan.waypoints);
  const enRouteMinutes = useMemo(() => {
    // Leg by leg, with the wind; without a forecast tailwind is undefined and the legs are timed
    // in still air.
    if (profile) return sumMinutes(timeLegs(profilePerf, profile, tailwind));
    return distanceNm === null ? null : flightMinutesForDistance(distanceNm, cls, profilePerf);
  }, [profile, profilePerf, tailwind, distanceNm, cls]);
  const fuelPlan = useMemo(() => {
    if (!perf || !profile) return null;
    // Null when either airport is missing, so that no diversion distance is made up.
    const alternateNm = arrival && alternate ? greatCircleNm(arrival, alternate) : null;
    return computeFuelPlan(perf, profile, alternateNm, tailwind);
  }, [perf, profile, arrival, alternate, tailwind]);

  useOfferedLoad(aircraft, fuelPlan);

  // Placeholder data belongs to the former route: it counts in the figures, but not as this
  // route's forecast.
  const hasForecast = forecast !== undefined && !winds.isPlaceholderData;
  const wind = windState(asksForWinds, hasForecast, winds.isError);
  return useMemo(
    () => ({
      distanceNm,
      enRouteMinutes,
      fuelPlan,
      wind,
      vias: plan?.waypoints.map(({ via }) => via) ?? [],
    }),
    [distanceNm, enRouteMinutes, fuelPlan, wind, plan],
  );
}

function windState(usesWinds: boolean, hasForecast: boolean, hasFailed: boolean): WindState {
  if (!usesWinds) return 'off';
  // Comes before the failure, since a query whose refetch fails keeps its earlier data and reports
  // an error as well.
  if (hasForecast) return 'forecast';
  return hasFailed ? 'failed' : 'loading';
}
