const AIRCRAFT_CATEGORIES = [
  'helicopter',
  'military',
  'cargo',
  'airliner',
  'glider',
  'vtol',
  'ultralight',
  'seaplane',
  'ga',
] as const;

export type AircraftCategory = (typeof AIRCRAFT_CATEGORIES)[number];

/** The own aircraft as the simulator tells of it. A field is absent until its first value came in. */
export interface XPlaneState {
  latitude?: number;
  longitude?: number;
  /** Feet, as every altitude here. */
  altitudeMSL?: number;
  altitudeAGL?: number;
  /** True degrees. */
  heading?: number;
  /** Magnetic degrees. */
  magneticHeading?: number;
  groundTrack?: number;
  /** Knots, as every speed here. */
  groundspeed?: number;
  indicatedAirspeed?: number;
  trueAirspeed?: number;
  /** Feet per minute. */
  verticalSpeed?: number;
  mach?: number;
  pitch?: number;
  roll?: number;
  gForceNormal?: number;
  onGround?: boolean;
  gearDown?: boolean;
  /** From 0, which is up, to 1. */
  flaps?: number;
  parkingBrake?: boolean;

  windDirection?: number;
  windSpeed?: number;
  /** Degrees Celsius. */
  oat?: number;
  /** Seconds since midnight UTC. */
  simZuluTimeSec?: number;
  /** 0 on the first of January. */
  simDayOfYear?: number;
  /** The simulator sends nothing then. */
  isPaused?: boolean;

  apHeading?: number;
  apAltitude?: number;
  apAirspeed?: number;
  apAirspeedIsMach?: boolean;
  apVerticalSpeed?: number;
  nav1Course?: number;
  /** kHz. */
  com1Frequency?: number;
  com1StandbyFrequency?: number;
  baroSettingInHg?: number;

  fuelKg?: number;
  wingspanM?: number;
  icaoType?: string;
  aircraftName?: string;
  tailNumber?: string;
  aircraftCategory?: AircraftCategory | null;
}
