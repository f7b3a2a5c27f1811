import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import type { TaxiDirection } from '@common/app/flightStrip';

/** An aircraft that a launch drops onto its wheels is slower and lower. */
const FLYING = { groundspeedKt: 30, heightFt: 50 };
export const STANDING_KT = 1;

export interface AircraftFacts {
  onGround: boolean;
  isBrakeSet: boolean;
  /** As one parks there. */
  isAtStand: boolean;
  /** A launch has brought it where it is. */
  isPutThere: boolean;
  hasArrival: boolean;
  /** The arrival leads no farther. */
  hasArrived: boolean;
  /** By the pilot: flight plans bring a departure by themselves. */
  isDepartureChosen: boolean;
}

/** Whether the aircraft is on its way out or in: in from the take-off until it is parked. */
export function nextGoing(
  going: TaxiDirection,
  { groundspeed, altitudeAGL }: Pick<OwnshipPosition, 'groundspeed' | 'altitudeAGL'>,
  facts: AircraftFacts,
): TaxiDirection {
  const isFast = groundspeed > FLYING.groundspeedKt || altitudeAGL > FLYING.heightFt;
  if (!facts.onGround) return isFast ? 'arrival' : going;
  if (groundspeed >= STANDING_KT) return going;
  const isParked =
    facts.isAtStand ||
    facts.hasArrived ||
    (!facts.hasArrival && (facts.isBrakeSet || facts.isDepartureChosen));
  return isParked || facts.isPutThere ? 'departure' : going;
}
