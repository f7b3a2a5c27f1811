/** What both online networks' feeds are turned into. */
export type OnlineNetwork = 'vatsim' | 'ivao';

export type AtcRole = 'ATIS' | 'DEL' | 'GND' | 'TWR' | 'APP' | 'CTR' | 'FSS' | 'OTHER';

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
