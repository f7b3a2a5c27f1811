import type { StandCode } from '@common/airports/airport';
import type { TaxiDirection } from '@common/app/flightStrip';
import { arrivalTaxiRoute, taxiInRoute } from './arrivalTaxiRoute';
import { departureTaxiRoute } from './departureTaxiRoute';
import { plannedRollOut, rollOutFrom } from './leaveRunway';
import { type RunwayFrame, runwayArea, runwayFrame } from './runwayArea';
import { type StandPlace, snapPositionToNetwork } from './snapToNetwork';
import { runwayBelow, startsAhead, type TaxiingAircraft } from './startsAhead';
import type { TaxiRouteResult } from './summarizeTaxiRoute';
import type { TaxiField } from './taxiField';
import type { TaxiGraph } from './taxiGraph';
import type { TaxiTask } from './taxiTask';
import { unpavedMetres } from './unpavedMetres';

interface TaxiClearance {
  direction: TaxiDirection;
  stand: StandPlace;
  /** The name of a runway end. */
  runway: string;
  /** The aircraft's. */
  sizeCode?: StandCode | null;
  /** Once it is under way, it is led on from where it is. */
  aircraft?: TaxiingAircraft | null;
}

interface ClearedRoute extends TaxiRouteResult {
  /** An aircraft that has landed on another one than was planned comes from there. */
  runway: string;
}

/** The way between a stand and a runway end that a controller would give; null where none is. */
export function autoTaxiRoute(
  field: TaxiGraph & Pick<TaxiField, 'runways' | 'pavements'>,
  { direction, stand, runway, sizeCode = null, aircraft = null }: TaxiClearance,
): ClearedRoute | null {
  const planned = runwayFrame(field.runways, runway);
  const snap = snapPositionToNetwork(field, stand, (point) => unpavedMetres(field, stand, point));
  if (!planned || !snap) return null;
  const taskOn = (frame: RunwayFrame): TaxiTask => {
    return { graph: field, frame, area: runwayArea(field, frame), snap, sizeCode };
  };
  const landed = aircraft && direction === 'arrival' && runwayBelow(field.runways, aircraft);
  if (landed) {
    const route = arrivalTaxiRoute(taskOn(landed), rollOutFrom(aircraft, landed));
    if (route) return { ...route, runway: landed.name };
  }

  const starts = aircraft ? startsAhead(field, aircraft) : [];
  const task = taskOn(planned);
  const isUnderWay = starts.length > 0;
  const route =
    direction === 'departure'
      ? departureTaxiRoute(isUnderWay ? { ...task, snap: { ...snap, starts } } : task)
      : isUnderWay
        ? taxiInRoute(task, starts)
        : arrivalTaxiRoute(task, plannedRollOut(planned));
  return route && { ...route, runway };
}
