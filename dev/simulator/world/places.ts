/*
 * Turns runways, stands and helipads of the sample airfields into places on the globe, with a true
 * heading and an elevation in metres. The lookups by name give null for an unknown name, so that
 * the caller can choose how to report it.
 */
import { normalizeDegrees } from '@common/geo/angles';
import { destinationPoint, initialBearingDeg } from '@common/geo/greatCircle';
import { metresToNm } from '@common/geo/lengths';
import type { Position } from '@common/geo/position';
import { unitConstants } from '@common/units/unitConstants';
import { globalAirfields } from '../../sampleInstallation/airfields/airfields';
import type { AirfieldDesign } from '../../sampleInstallation/airfields/design';
import { placeOnEarth } from '../../sampleInstallation/airfields/frame';

/** Where an aircraft stands, and which way it faces. */
export interface Place {
  position: Position;
  headingDeg: number;
  elevationM: number;
}

/**
 * Metres from the runway's end to where the aircraft stands.
 */
const ROOM_BEHIND_M = 40;

export const findAirfield = (icao: string): AirfieldDesign | undefined =>
  globalAirfields.find((airfield) => airfield.icao === icao);

/**
 * For callers that can not go on without the airfield; the lookup above leaves the choice to them.
 */
export function sampleAirfield(icao: string): AirfieldDesign {
  const found = findAirfield(icao);
  if (!found) throw new Error(`The sample installation has no ${icao}`);
  return found;
}

/** The beginning of a runway, ready for take-off. */
export function runwayPlace(airfield: AirfieldDesign, name: string): Place | null {
  for (const { ends } of airfield.runways) {
    const end = ends.find((one) => one.name === name);
    // The heading is measured from one end to the other, not read from the name, so a runway needs
    // both.
    const opposite = ends.find((one) => one.name !== name);
    if (!end || !opposite) continue;
    const start = placeOnEarth(airfield, end.at);
    const headingDeg = initialBearingDeg(start, placeOnEarth(airfield, opposite.at));
    // Moved along the runway, toward the opposite end.
    return {
      position: destinationPoint(start, headingDeg, metresToNm(ROOM_BEHIND_M)),
      headingDeg,
      elevationM: elevationM(airfield),
    };
  }
  return null;
}

/**
 * A stand's facing counts from the airfield's axis: an axis of 300 and a facing of 90 give a
 * heading of 30.
 */
export function standPlace(airfield: AirfieldDesign, name: string): Place | null {
  const stand = airfield.stands.find((one) => one.name === name);
  return stand
    ? {
        position: placeOnEarth(airfield, stand.at),
        headingDeg: normalizeDegrees(airfield.axisHeading + stand.facing),
        elevationM: elevationM(airfield),
      }
    : null;
}

/**
 * A helipad has no direction of its own and takes that of the airfield's axis.
 */
export function helipadPlace(airfield: AirfieldDesign, name: string): Place | null {
  const pad = airfield.helipads.find((one) => one.name === name);
  return pad
    ? {
        position: placeOnEarth(airfield, pad.at),
        headingDeg: airfield.axisHeading,
        elevationM: elevationM(airfield),
      }
    : null;
}

/**
 * One elevation serves the whole airfield, so taxiing and landing there need no change of ground
 * height.
 */
const elevationM = ({ elevationFt }: AirfieldDesign) => elevationFt * unitConstants.metresPerFoot;
