/*
 * Joins the two airports of the plan builder store with the resolved route and hands the points to
 * the light section. It renders nothing until both airports are set.
 */
import type { RouteResolution } from '@common/plan/routeResolution';
import { useMemo } from 'react';
import { LightSection } from '../light/LightSection';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { routePoints } from './routePoints';

interface PlanLightProps {
  resolution: RouteResolution;
  enRouteMinutes: number;
}

/** The light along the route that was last resolved. */
export function PlanLight({ resolution, enRouteMinutes }: PlanLightProps) {
  const departure = usePlanBuilderStore((state) => state.departure);
  const arrival = usePlanBuilderStore((state) => state.arrival);
  // Must stay above the early return, since hooks have to run on each render. While an airport is
  // missing, routePoints just gives an empty list.
  const points = useMemo(
    () => routePoints(departure, arrival, resolution),
    [departure, arrival, resolution],
  );
  if (!departure || !arrival) return null;
  return (
    <LightSection
      departure={departure}
      arrival={arrival}
      routePoints={points}
      enRouteMinutes={enRouteMinutes}
    />
  );
}
