import { unitConstants } from '@common/units/unitConstants';
import { type RunwayArea, type RunwayFrame, runwayCoordinates } from './runwayArea';
import type { TaxiSearchStart } from './searchTaxiPath';
import type { TaxiingAircraft } from './startsAhead';
import type { TaxiGraph } from './taxiGraph';

/** Metres a second at which an aircraft turns off a runway, and brakes before: 27 kt, and gently. */
const EXIT_SPEED = 14;
const USUAL_BRAKING = 1.5;
/** No landing aircraft leaves the runway sooner after its threshold, unless the runway is short. */
const LANDING_ROLL_M = 1300;
/** The nose is past an exit that is nearer. */
const LEAST_ROLL_M = 15;
const LATE_EXIT_FACTOR = 0.5;

/** Where an aircraft begins to brake, in metres from the runway's end, and how far it rolls then. */
export interface RollOut {
  from: number;
  length: number;
}

export const plannedRollOut = ({ displaced, length }: RunwayFrame): RollOut => ({
  from: displaced,
  length: Math.min(LANDING_ROLL_M, (length - displaced) / 2),
});

export const rollOutFrom = (aircraft: TaxiingAircraft, frame: RunwayFrame): RollOut => ({
  from: runwayCoordinates(frame, aircraft).along,
  length: Math.max(LEAST_ROLL_M, brakingDistanceM(aircraft, USUAL_BRAKING)),
});

/** How far an aircraft rolls that brakes so hard, in m/s², until it can turn off. */
export function brakingDistanceM(
  { groundspeed }: Pick<TaxiingAircraft, 'groundspeed'>,
  braking: number,
  exitSpeed = EXIT_SPEED,
): number {
  const speed = groundspeed / unitConstants.knotsPerMetrePerSecond;
  return Math.max(0, speed ** 2 - exitSpeed ** 2) / (2 * braking);
}

/** The places from which an aircraft can leave the runway, and what each of them costs. */
export function runwayExits(
  { adjacency }: TaxiGraph,
  { heading }: RunwayFrame,
  { alongs }: RunwayArea,
  { from, length }: RollOut,
): TaxiSearchStart[] {
  const places = [...alongs];
  // An exit's own nodes on the runway would let the aircraft turn back into it, and those of a runway
  // that crosses this one are no exits.
  const onCentreLine = places.filter(([nodeId]) =>
    adjacency
      .get(nodeId)
      ?.some(({ edge, toNodeId }) => edge.widthClass === 'runway' && alongs.has(toNodeId)),
  );
  const exits = onCentreLine.length > 0 ? onCentreLine : places;
  const slowEnough = exits.filter(([, along]) => along >= from + length);
  return (slowEnough.length > 0 ? slowEnough : exits).map(([nodeId, along]) => ({
    nodeId,
    cost: LATE_EXIT_FACTOR * Math.max(0, along - from - length),
    bearing: heading,
  }));
}
