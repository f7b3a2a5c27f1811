import type { Pose } from '@app/map/aircraft/looksStill';
import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import { interpolateHeading, longitudeDelta } from '@common/geo/angles';
import { destinationLonLat } from '@common/geo/greatCircle';
import type { LonLat } from '@common/geo/position';
import { flightLevelText } from '@common/nav/flightLevel';
import { unitConstants } from '@common/units/unitConstants';

/** The light falls from the north-east, 30° off the vertical. */
const SHADOW_BEARING_DEG = 225;
const SHADOW_SLOPE = Math.tan(Math.PI / 6);
const MAX_SHADOW_DISTANCE_M = 4000;
const MIN_SHADOW_HEIGHT_FT = 50;

const TREND_FPM = 300;

export const ownshipPose = ({ latitude, longitude, heading }: OwnshipPosition): Pose => ({
  latitude,
  longitude,
  headingDeg: heading,
});

/** The aircraft this share of the way from one position to the next. */
export const ownshipBetween = (
  from: OwnshipPosition,
  to: OwnshipPosition,
  share: number,
): OwnshipPosition => ({
  ...to,
  latitude: from.latitude + share * (to.latitude - from.latitude),
  longitude: from.longitude + share * longitudeDelta(from.longitude, to.longitude),
  heading: interpolateHeading(from.heading, to.heading, share),
  altitudeAGL: from.altitudeAGL + share * (to.altitudeAGL - from.altitudeAGL),
});

/** Where the aircraft's shadow falls; null while the aircraft is too low to cast one of its own. */
export function shadowPosition({
  latitude,
  longitude,
  altitudeAGL,
}: OwnshipPosition): LonLat | null {
  if (altitudeAGL < MIN_SHADOW_HEIGHT_FT) return null;
  const distanceM = altitudeAGL * unitConstants.metresPerFoot * SHADOW_SLOPE;
  return destinationLonLat(
    latitude,
    longitude,
    Math.min(distanceM, MAX_SHADOW_DISTANCE_M),
    SHADOW_BEARING_DEG,
  );
}

/** Who it is, and how it flies. */
export function ownshipLabel(position: OwnshipPosition): [name: string, flight: string] {
  const { tailNumber, icaoType, altitude, verticalSpeed, groundspeed } = position;
  return [
    tailNumber || icaoType,
    `${flightLevelText(altitude)}${trend(verticalSpeed)}  ${Math.round(groundspeed)} kt`,
  ];
}

function trend(verticalSpeedFpm: number): string {
  if (verticalSpeedFpm >= TREND_FPM) return ' ▲';
  return verticalSpeedFpm <= -TREND_FPM ? ' ▼' : '';
}
