import { unitConstants } from '@common/units/unitConstants';

export type CustomStartMode = 'ground' | 'air' | 'carrier' | 'frigate';
export type BoatPosition = 'catapult_1' | 'catapult_2' | 'catapult_3' | 'catapult_4' | 'deck';

/** Where the next flight starts: a stand, a runway end, a helipad or a free point. */
export interface StartPosition {
  /** A helipad counts as a runway. */
  type: 'ramp' | 'runway' | 'custom';
  name: string;
  /** "ZZZZ" for a free point picked while no airport was open. */
  airport: string;
  latitude: number;
  longitude: number;
  /** True degrees. */
  heading: number;
  /** Of its airport; of the ground at a free point, or of the nearest airport until that is known. */
  elevationFt?: number;
  /** The place's position in its list of the airport; -1 for a free point. */
  index: number;
  /** The simulator's own name for a stand or a runway start. */
  xplaneIndex?: number | string;
  /** X-Plane would not find this stand by its name: it has none, or another one has the same. */
  startsByPlace?: boolean;
  isHelipad?: boolean;
  /** A runway start on final, this far out. */
  approachDistanceNm?: number;
  /** A runway start behind a winch or a tug. */
  towType?: 'winch' | 'tug';
  /** How a free point starts; on the ground when absent. */
  customStartMode?: CustomStartMode;
  /** Above sea level. Where a flight begins is `airStartAltitudeM`. */
  airAltitudeM?: number;
  airSpeedMs?: number;
  /** The unit in which the speed is shown and typed. */
  airSpeedUnit?: 'kt' | 'ms';
  /** One of the simulator's named speeds, in place of a number. */
  airSpeedEnum?: string;
  boatPosition?: BoatPosition;
  /** A start on final to the ship, this far out. */
  boatApproachNm?: number;
}

const AIR_START_HEIGHT_M = 3000 * unitConstants.metresPerFoot;

type AirStart = Pick<StartPosition, 'elevationFt' | 'airAltitudeM'>;

const groundM = ({ elevationFt = 0 }: AirStart): number =>
  elevationFt * unitConstants.metresPerFoot;

/** Above sea level: what the pilot has chosen, unless that lies in the ground. */
export function airStartAltitudeM(start: AirStart): number {
  const { airAltitudeM = Number.NEGATIVE_INFINITY } = start;
  return airAltitudeM > groundM(start) ? airAltitudeM : groundM(start) + AIR_START_HEIGHT_M;
}

/** A free point that comes to lie over other ground. An altitude that the pilot has chosen stays. */
export function movedOverGround<Start extends AirStart>(
  start: Start,
  elevationFt: number | undefined,
): Start {
  const { airAltitudeM } = start;
  const isUsual = airAltitudeM === airStartAltitudeM({ elevationFt: start.elevationFt });
  const over = { elevationFt, ...(!isUsual && { airAltitudeM }) };
  return { ...start, ...over, ...(airAltitudeM && { airAltitudeM: airStartAltitudeM(over) }) };
}

/** The engines have to run then. */
export const startsInFlight = (start: StartPosition): boolean =>
  start.type === 'custom'
    ? start.customStartMode === 'air' ||
      (start.boatPosition === undefined && start.boatApproachNm !== undefined)
    : start.approachDistanceNm !== undefined;
