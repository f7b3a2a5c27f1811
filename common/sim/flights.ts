import type { LandingReport } from './landing';

const FLIGHT_PHASES = [
  'preflight',
  'taxi-out',
  'takeoff',
  'climb',
  'cruise',
  'descent',
  'approach',
  'landed',
  'taxi-in',
  'parked',
] as const;

export type FlightPhase = (typeof FLIGHT_PHASES)[number];

/** Where the aircraft was at one moment of a flight. */
export type TrackPoint = [
  /** Milliseconds since 1970. */
  at: number,
  latitude: number,
  longitude: number,
  altitudeFt: number,
  groundspeedKt: number,
  headingDeg: number,
  verticalSpeedFpm: number,
  heightFt: number,
];

/** Between two points of a track, unless nothing was recorded for a while, as in a pause. */
export const LONGEST_TRACK_STEP_MS = 10_000;

export interface FlightAirport {
  icao: string;
  name: string;
}

/** The summary of one flight in the logbook. */
export interface FlightRecord {
  id: string;
  /** Milliseconds since 1970. */
  startedAt: number;
  /** Null while the flight is going on. */
  endedAt: number | null;
  status: 'active' | 'complete' | 'aborted';
  aircraft: AircraftHint;
  /** Null when the flight did not start on the ground. */
  departure: FlightAirport | null;
  arrival: FlightAirport | null;
  blockTimeSec: number;
  airTimeSec: number;
  distanceNm: number;
  maxAltFt: number;
  maxGroundspeedKt: number;
  fuelStartKg: number | null;
  fuelEndKg: number | null;
  /** The flight's latest. */
  landing: LandingReport | null;
  landingCount: number;
  pointCount: number;
  /** Some of the track's points, for a small sketch of the route. */
  preview: [latitude: number, longitude: number][];
}

/** What a list of flights shows of each: there can be thousands. */
export interface FlightRow
  extends Pick<
    FlightRecord,
    | 'id'
    | 'startedAt'
    | 'status'
    | 'blockTimeSec'
    | 'airTimeSec'
    | 'distanceNm'
    | 'landingCount'
    | 'preview'
  > {
  aircraft: Pick<AircraftHint, 'icao' | 'name'>;
  departure: Pick<FlightAirport, 'icao'> | null;
  arrival: Pick<FlightAirport, 'icao'> | null;
  landing: Pick<LandingReport, 'touchdownRateFpm' | 'rating'> | null;
}

export interface AircraftHint {
  icao: string | null;
  name: string | null;
  livery: string | null;
}

export interface FlightDetail extends FlightRecord {
  track: TrackPoint[];
  landings: LandingReport[];
}

/** What the pilot can write in the logbook. */
export interface FlightEdit {
  startedAt: number;
  departureIcao: string;
  departureName: string;
  arrivalIcao: string;
  arrivalName: string;
  aircraftIcao: string;
  aircraftName: string;
  livery: string;
  blockTimeSec: number;
  airTimeSec: number;
  distanceNm: number;
  landingCount: number;
}

export interface FlightLiveState {
  flight: FlightRecord | null;
  phase: FlightPhase;
  track: TrackPoint[];
}

/** Why flights are not being saved: the disk is full, or refuses for another reason. */
export interface LogbookFault {
  code: 'DISK_SPACE' | 'WRITE_FAILED';
  /** Where they belong. */
  folder: string;
}

/** What the flight recorder tells of the flight that it records. */
export type FlightEvent =
  | { type: 'flightStarted'; flight: FlightRecord }
  | { type: 'phase'; flightId: string; phase: FlightPhase }
  | { type: 'track'; flightId: string; points: TrackPoint[] }
  | { type: 'landing'; flightId: string; report: LandingReport }
  | { type: 'flightUpdated'; flight: FlightRecord }
  | { type: 'flightEnded'; flight: FlightRecord };
