import type { OnlinePilot } from '@app/stores/onlineRecords';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';

type OnlinePilotPhase =
  | 'departing'
  | 'departed'
  | 'climbing'
  | 'cruising'
  | 'descending'
  | 'arriving'
  | 'arrived'
  | 'unknown';

interface OnlinePilotProgress {
  /** Null where the airport at that end is not known, and on round trips. */
  flownNm: number | null;
  remainingNm: number | null;
  /** Null unless both are known. */
  percent: number | null;
  phase: OnlinePilotPhase;
}

const AT_AIRPORT_NM = 10;
const NEAR_AIRPORT_NM = 40;
const LEVEL_TOLERANCE_FT = 500;

/** How far a pilot has come from one airport to the other. */
export function onlinePilotProgress(
  pilot: OnlinePilot,
  departure: Position | null,
  arrival: Position | null,
): OnlinePilotProgress {
  // Where both ends are one airport, the distance from it tells neither.
  const { departure: from, arrival: to } = pilot.flightPlan ?? {};
  const isRoundTrip = Boolean(from) && from === to;
  const distanceTo = (airport: Position | null) =>
    airport && !isRoundTrip ? greatCircleNm(airport, pilot) : null;
  const flownNm = distanceTo(departure);
  const remainingNm = distanceTo(arrival);
  const totalNm = flownNm !== null && remainingNm !== null ? flownNm + remainingNm : 0;
  return {
    flownNm,
    remainingNm,
    percent: totalNm > 0 ? Math.round(((flownNm ?? 0) / totalNm) * 100) : null,
    phase: onlinePilotPhase(pilot, flownNm, remainingNm),
  };
}

function onlinePilotPhase(
  { onGround, altitudeFt, flightPlan }: OnlinePilot,
  flownNm: number | null,
  remainingNm: number | null,
): OnlinePilotPhase {
  const isWithin = (distanceNm: number | null, limitNm: number) =>
    distanceNm !== null && distanceNm < limitNm;
  if (onGround) {
    if (isWithin(remainingNm, AT_AIRPORT_NM)) return 'arrived';
    return isWithin(flownNm, AT_AIRPORT_NM) ? 'departing' : 'unknown';
  }
  if (isWithin(remainingNm, NEAR_AIRPORT_NM)) return 'arriving';
  if (isWithin(flownNm, NEAR_AIRPORT_NM)) return 'departed';
  const cruiseFt = flightPlan?.cruiseAltitudeFt;
  if (cruiseFt && altitudeFt >= cruiseFt - LEVEL_TOLERANCE_FT) return 'cruising';
  if (flownNm === null || remainingNm === null) return 'unknown';
  return remainingNm > flownNm ? 'climbing' : 'descending';
}
