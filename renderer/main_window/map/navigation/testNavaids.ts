/*
 * Builds complete navaids for tests by spreading the given fields over one fixed VOR; a field
 * passed as undefined replaces its default too.
 */
import type { Navaid } from '@common/nav/navaid';

const NAVAID: Navaid = {
  type: 'VOR',
  id: 'ABC',
  name: 'Alpha',
  latitude: 50,
  longitude: 8,
  elevation: 300,
  frequency: 11630,
  range: 50,
  magneticVariation: 0,
  region: 'ENRT',
  country: 'ED',
  bearing: null,
  associatedAirport: null,
  associatedRunway: null,
  glidepathAngle: null,
  course: null,
  lengthOffset: null,
  thresholdCrossingHeight: null,
  refPathIdentifier: null,
  approachPerformance: null,
};

/** A navaid for tests, of which only what is given matters. */
export const testNavaid = (given: Partial<Navaid>): Navaid => ({ ...NAVAID, ...given });
