import type { Position } from '../geo/position';

export const NAVAID_TYPES = [
  'NDB',
  'VOR',
  'VORTAC',
  'VOR-DME',
  'ILS',
  'LOC',
  'GS',
  'OM',
  'MM',
  'IM',
  'DME',
  'TACAN',
  'FPAP',
  'GLS',
  'LTP',
  'FTP',
] as const;
export type NavaidType = (typeof NAVAID_TYPES)[number];

/** VORs, DMEs and TACANs go by the same names, and an NDB nearby may have one of these too. */
export type BeaconKind = 'VOR' | 'NDB';

const BEACONS: Partial<Record<NavaidType, BeaconKind>> = {
  NDB: 'NDB',
  VOR: 'VOR',
  VORTAC: 'VOR',
  'VOR-DME': 'VOR',
  DME: 'VOR',
  TACAN: 'VOR',
};

/** Null for what no route leads to, such as the mast of a localizer. */
export const beaconKind = ({ type }: Pick<Navaid, 'type'>): BeaconKind | null =>
  BEACONS[type] ?? null;

export type ApproachPerformance = 'LPV' | 'APV-II' | 'GLS' | 'LP';

/** One radio aid or approach point of `earth_nav.dat` or `user_nav.dat`. */
export interface Navaid extends Position {
  type: NavaidType;
  id: string;
  name: string;
  /** Feet. */
  elevation: number;
  /** As in the file: kHz for an NDB, hundredths of MHz for the other radio aids. */
  frequency: number;
  /** As in the file: nautical miles for radio aids. */
  range: number;
  magneticVariation: number;
  /** "ENRT" or an airport for VORs, NDBs and DMEs; the ICAO region code for all others. */
  region: string;
  /** The two-letter ICAO region code. */
  country: string;
  /** True bearing in degrees. */
  bearing: number | null;
  associatedAirport: string | null;
  associatedRunway: string | null;
  /** Degrees. */
  glidepathAngle: number | null;
  /** Degrees. */
  course: number | null;
  lengthOffset: number | null;
  thresholdCrossingHeight: number | null;
  refPathIdentifier: string | null;
  approachPerformance: ApproachPerformance | null;
}

/** Kinds of fix and navaid as airway and holding rows number them. */
export const NavaidTypeCode = {
  NDB: 2,
  VOR: 3,
  LOC: 4,
  LOC_STANDALONE: 5,
  GS: 6,
  OM: 7,
  MM: 8,
  IM: 9,
  WAYPOINT: 11,
  DME_COMPONENT: 12,
  DME_STANDALONE: 13,
} as const;
export type NavaidTypeCode = (typeof NavaidTypeCode)[keyof typeof NavaidTypeCode];

/** Null for a fix. */
export function beaconKindOfCode(code: NavaidTypeCode): BeaconKind | null {
  if (code === NavaidTypeCode.WAYPOINT) return null;
  return code === NavaidTypeCode.NDB ? 'NDB' : 'VOR';
}
