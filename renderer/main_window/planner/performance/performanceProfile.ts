import type { AircraftClass } from '@common/settings/aircraftClasses';
import type { AircraftCategory } from '@common/sim/xplaneState';
import { typedCode } from '@common/text/typedCode';
import { unitConstants } from '@common/units/unitConstants';
import { BUILTIN_PERFORMANCE } from './builtinPerformance';
import type { WeightLimits } from './weightCheck';

export type { AircraftClass } from '@common/settings/aircraftClasses';
export { BUILTIN_PERFORMANCE };

export const FUEL_TYPES = ['jet', 'avgas'] as const;
export type FuelType = (typeof FUEL_TYPES)[number];

export const RUNWAY_TYPES = ['SOFT', 'HARD', 'WATER', 'WATERLAND'] as const;
export type RunwayType = (typeof RUNWAY_TYPES)[number];

/** One stage of a flight. */
export interface StageFigures {
  /** True airspeed. */
  speedKt: number;
  fuelFlowLbsPerHour: number;
}

export interface VerticalStageFigures extends StageFigures {
  /** Of the climb or the descent, positive in both. */
  verticalSpeedFpm: number;
}

/** How one type of aircraft flies, and what it burns. Replaced as a whole, never changed in place. */
export interface AircraftPerformanceProfile {
  name: string;
  /** The type's ICAO designator, in capitals. */
  aircraftType: string;
  description: string;
  fuelType: FuelType;
  /** The profile's file gives fuel by volume. */
  fuelAsVolume: boolean;
  /** 0 when not known. */
  usableFuelLbs: number;
  /** The settings' own reserve and contingency replace these two in a plan. */
  reserveFuelLbs: number;
  contingencyPercent: number;
  taxiFuelLbs: number;
  extraFuelLbs: number;
  minRunwayLengthFt: number;
  runwayType: RunwayType;
  climb: VerticalStageFigures;
  cruise: StageFigures;
  descent: VerticalStageFigures;
  /** All 0 when the way to the alternate is flown like the cruise. */
  alternate: StageFigures;
}

interface BuiltinStage extends VerticalStageFigures {
  distanceNm: number;
  minutes: number;
}

export interface BuiltinPerformanceRow {
  name: string;
  engine: string;
  fuelType: 'jet';
  usableFuelLbs: number;
  massLbs: number;
  cruiseAltitudeFt: number;
  climb: BuiltinStage;
  cruise: StageFigures;
  descent: BuiltinStage;
  idleFuelFlowLbsPerHour: number;
  weights: WeightLimits;
}

export interface BuiltinPerformanceTable {
  source: string;
  /** By type designator. */
  profiles: Record<string, BuiltinPerformanceRow>;
}

export interface BuiltinPerformanceEntry {
  profile: AircraftPerformanceProfile;
  cruiseAltitudeFt: number;
  idleFuelFlowLbsPerHour: number;
  source: string;
  limits: WeightLimits;
}

/** What the vertical profile needs to know of an aircraft. */
export interface ClassGradients {
  climbFtPerNm: number;
  descentFtPerNm: number;
  climbKt: number;
  cruiseKt: number;
  descentKt: number;
}

/** For aircraft without a profile. */
export const CLASS_PROFILE_DEFAULTS: Record<AircraftClass, ClassGradients> = {
  jet: { climbFtPerNm: 400, descentFtPerNm: 320, climbKt: 300, cruiseKt: 450, descentKt: 300 },
  turboprop: {
    climbFtPerNm: 450,
    descentFtPerNm: 360,
    climbKt: 200,
    cruiseKt: 280,
    descentKt: 200,
  },
  prop: { climbFtPerNm: 300, descentFtPerNm: 270, climbKt: 100, cruiseKt: 130, descentKt: 110 },
};

/** An aircraft that the pilot can plan with. */
export interface PlannerAircraft {
  icao: string;
  name: string;
  usableFuelLbs: number | null;
  cls: AircraftClass;
  /** It stands in the simulator's Aircraft folder. */
  installed: boolean;
  /** There are built-in figures for its type. */
  hasProfile: boolean;
}

/** Types are compared and kept like this. */
export const typeDesignator = (type: string): string => typedCode(type);

export function profileFromBuiltin(
  type: string,
  row: BuiltinPerformanceRow,
): AircraftPerformanceProfile {
  const { climb, cruise, descent } = row;
  return {
    name: row.name,
    aircraftType: type,
    description: row.engine,
    fuelType: 'jet',
    fuelAsVolume: false,
    usableFuelLbs: row.usableFuelLbs,
    reserveFuelLbs: 0,
    contingencyPercent: 0,
    taxiFuelLbs: 0,
    extraFuelLbs: 0,
    minRunwayLengthFt: 0,
    runwayType: 'HARD',
    climb: verticalFigures(climb),
    cruise: { speedKt: cruise.speedKt, fuelFlowLbsPerHour: cruise.fuelFlowLbsPerHour },
    descent: verticalFigures(descent),
    alternate: { speedKt: 0, fuelFlowLbsPerHour: 0 },
  };
}

const verticalFigures = ({
  speedKt,
  fuelFlowLbsPerHour,
  verticalSpeedFpm,
}: VerticalStageFigures): VerticalStageFigures => ({
  speedKt,
  fuelFlowLbsPerHour,
  verticalSpeedFpm,
});

export const BUILTIN_PERFORMANCE_BY_TYPE: ReadonlyMap<string, BuiltinPerformanceEntry> = new Map(
  Object.entries(BUILTIN_PERFORMANCE.profiles).map(([type, row]) => [
    type,
    {
      profile: profileFromBuiltin(type, row),
      cruiseAltitudeFt: row.cruiseAltitudeFt,
      idleFuelFlowLbsPerHour: row.idleFuelFlowLbsPerHour,
      source: BUILTIN_PERFORMANCE.source,
      limits: row.weights,
    },
  ]),
);

export const builtinPerformance = (type: string): BuiltinPerformanceEntry | null =>
  BUILTIN_PERFORMANCE_BY_TYPE.get(typeDesignator(type)) ?? null;

export const gradientsFromProfile = ({
  climb,
  cruise,
  descent,
}: AircraftPerformanceProfile): ClassGradients => ({
  climbFtPerNm: ftPerNm(climb),
  descentFtPerNm: ftPerNm(descent),
  climbKt: climb.speedKt,
  cruiseKt: cruise.speedKt,
  descentKt: descent.speedKt,
});

const ftPerNm = ({ verticalSpeedFpm, speedKt }: VerticalStageFigures): number =>
  speedKt > 0 ? (verticalSpeedFpm * 60) / speedKt : 0;

const PROP_CATEGORIES: readonly AircraftCategory[] = [
  'ga',
  'glider',
  'ultralight',
  'seaplane',
  'helicopter',
  'vtol',
];

/** The class of an aircraft of which the simulator tells no more. */
export const classForCategory = (category?: AircraftCategory | null): AircraftClass =>
  category && PROP_CATEGORIES.includes(category) ? 'prop' : 'jet';

/** Piston engines burn avgas, all others jet fuel. */
export const fuelTypeForClass = (aircraftClass: AircraftClass): FuelType =>
  aircraftClass === 'prop' ? 'avgas' : 'jet';

export const fuelDensityLbsPerGal: Record<FuelType, number> = {
  jet: unitConstants.jetFuelLbPerGallon,
  avgas: 6,
};
