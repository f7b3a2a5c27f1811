/** The parts of VATSIM's feed that the program reads. */
export interface VatsimFeed {
  general?: unknown;
  pilots: VatsimPilot[];
  controllers: VatsimController[];
  atis: VatsimAtis[];
  prefiles: unknown[];
}

export interface VatsimPilot {
  cid: number;
  callsign: string;
  name: string;
  latitude: number;
  longitude: number;
  /** Feet. */
  altitude: number;
  /** Knots. */
  groundspeed: number;
  heading: number;
  transponder: string;
  flight_plan: VatsimFlightPlan | null;
}

/** As filed: every text can be missing or empty. */
export interface VatsimFlightPlan {
  flight_rules?: string | null;
  aircraft_short?: string | null;
  aircraft_faa?: string | null;
  departure?: string | null;
  arrival?: string | null;
  alternate?: string | null;
  altitude?: string | null;
  route?: string | null;
}

export interface VatsimController {
  callsign: string;
  name: string;
  /** MHz. */
  frequency: string;
}

export interface VatsimAtis extends VatsimController {
  atis_code?: string | null;
  text_atis?: string[] | null;
}
