import type { StandCode } from '@common/airports/airport';
import type { Position } from '@common/geo/position';
import type { PathNode } from './pavement';
import type { Point } from './plane';
import type { Way } from './taxiGraph';

/** One airport as designed here; everything else about it is worked out from this. */
export interface AirfieldDesign {
  icao: string;
  name: string;
  kind: 'land' | 'seaplane' | 'heliport';
  /** Where the plane's origin lies, and where its axis "ahead" points (true degrees). */
  position: Position;
  axisHeading: number;
  elevationFt: number;
  metadata: Record<string, string | number>;
  runways: RunwayDesign[];
  taxiways: Way[];
  /** How far from a runway's centre line aircraft wait. */
  holdDistanceM: number;
  stands: StandDesign[];
  /** Concrete and other areas laid over the asphalt. */
  aprons: ApronDesign[];
  markings: PathNode[][];
  helipads: HelipadDesign[];
  tower: Point | null;
  windsocks: Point[];
  frequencies: FrequencyDesign[];
}

export interface RunwayDesign {
  ends: [RunwayEndDesign, RunwayEndDesign];
  widthM: number;
  surface: keyof typeof Surface;
  /** Codes of the marking and, on lit runways, of the approach lights. */
  marking: number;
  isLit: boolean;
}

export interface RunwayEndDesign {
  name: string;
  at: Point;
  displacedM?: number;
  overrunM?: number;
  approachLights?: number;
  /** Ident and frequency in MHz of the instrument landing system. */
  ils?: { ident: string; frequencyMhz: number; category: 'I' | 'II' | 'III' };
}

/** Surface codes of `apt.dat`. */
export const Surface = {
  asphalt: 1,
  concrete: 2,
  grass: 3,
  gravel: 5,
  water: 13,
} as const;

export interface StandDesign {
  name: string;
  at: Point;
  /** Along the plane: 0 is ahead, 90 right. */
  facing: number;
  type: 'gate' | 'tie_down' | 'hangar' | 'misc';
  aircraft: string;
  size: StandCode;
  operation: 'airline' | 'cargo' | 'general_aviation' | 'military' | 'none';
  airlines?: string[];
}

export interface ApronDesign {
  name: string;
  surface: number;
  outline: PathNode[];
}

export interface HelipadDesign {
  name: string;
  at: Point;
  sizeM: number;
}

export interface FrequencyDesign {
  use: keyof typeof FrequencyRow;
  mhz: number;
  name: string;
}

/** Row codes of `apt.dat` for radio frequencies in kHz. */
export const FrequencyRow = {
  atis: 1050,
  unicom: 1051,
  delivery: 1052,
  ground: 1053,
  tower: 1054,
  approach: 1055,
  departure: 1056,
} as const;
