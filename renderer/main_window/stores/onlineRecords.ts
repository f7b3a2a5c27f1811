/** What both online networks' feeds are turned into. */
export type OnlineNetwork = 'vatsim' | 'ivao';

export type AtcRole = 'ATIS' | 'DEL' | 'GND' | 'TWR' | 'APP' | 'CTR' | 'FSS' | 'OTHER';

/** The controller positions of an airport. */
export type AirportAtcRole = Extract<AtcRole, 'DEL' | 'GND' | 'TWR' | 'APP'>;

export interface OnlinePilotPlan {
  flightRules: 'IFR' | 'VFR' | null;
  aircraft: string | null;
  departure: string | null;
  arrival: string | null;
  alternate: string | null;
  cruiseAltitudeFt: number | null;
  route: string;
}

export interface OnlinePilot {
  network: OnlineNetwork;
  /** Unique within the network. */
  id: number;
  callsign: string;
  /** Empty where the network keeps names to itself; so for stations. */
  name: string;
  latitude: number;
  longitude: number;
  altitudeFt: number;
  groundspeedKts: number;
  headingDeg: number;
  transponder: string | null;
  onGround: boolean;
  flightPlan: OnlinePilotPlan | null;
}

export interface OnlineStation {
  network: OnlineNetwork;
  callsign: string;
  name: string;
  /** MHz with three decimals; empty when unknown. */
  frequency: string;
  role: AtcRole;
  atis: { code: string | null; lines: string[] } | null;
}

/** Who controls an airport on the online network. */
export interface AirportStaffing {
  icao: string;
  network: OnlineNetwork;
  /** In the order of their roles. */
  stations: OnlineStation[];
  roles: AirportAtcRole[];
  /** The highest position; "ATIS" where only that is online. */
  top: AtcRole;
  atisCode: string | null;
}

/** By upper-case ICAO code. */
export type AtcStaffing = Record<string, AirportStaffing>;
