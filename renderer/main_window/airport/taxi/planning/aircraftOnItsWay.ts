/*
 * Answers with the own aircraft if it is already under way on the guided departure from the given
 * start, and with null otherwise. Both stores are read at the call, so the answer holds for that
 * moment only. The cheap conditions come first, and the route is analysed only for an aircraft on
 * the ground that has left the stands.
 */
import { toOwnshipPosition } from '@app/stores/ownshipPosition';
import type { StartPosition } from '@app/stores/startPosition';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { AirportData } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { haversineMetres } from '@common/geo/greatCircle';
import { analyzeGuidanceRoute } from '../guidance/analyzeGuidanceRoute';
import { ON_ROUTE_M, trackRouteProgress } from '../guidance/trackRouteProgress';
import { isRouteGate } from '../routeGate';
import type { TaxiingAircraft } from '../startsAhead';
import { localMetres } from '../taxiGeometry';
import { useTaxiGuidanceStore } from '../useTaxiGuidanceStore';

/** An aircraft so near to a stand is parked there. */
const PARKED_M = 20;

/** The own aircraft, where it is taxiing along the departure that leaves this stand. */
export function aircraftOnItsWay(
  start: StartPosition,
  { startupLocations }: Pick<AirportData, 'startupLocations'>,
): TaxiingAircraft | null {
  const { departure } = useTaxiGuidanceStore.getState();
  const { state } = useXPlaneStateStore.getState();
  const aircraft = toOwnshipPosition(state);
  if (!aircraft || !state?.onGround || !departure || !isRouteGate(departure, start)) return null;
  const isAt = (stand: GuidancePoint) => distanceM(stand, aircraft) < PARKED_M;
  // Any stand of the airport counts, not just the one the route leaves from, and the heading does
  // not matter.
  if (startupLocations.some(isAt)) return null;
  const { geometry } = analyzeGuidanceRoute(departure);
  // Measured from the route's own origin, as the route's geometry is; otherwise the two could not
  // be compared.
  const place = localMetres(geometry.origin, aircraft);
  const progress = trackRouteProgress(geometry, place, null);
  return progress && progress.lateral <= ON_ROUTE_M ? aircraft : null;
}

const distanceM = (one: GuidancePoint, other: GuidancePoint): number =>
  haversineMetres(one.latitude, one.longitude, other.latitude, other.longitude);
