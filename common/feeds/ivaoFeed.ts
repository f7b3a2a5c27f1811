/** The parts of IVAO's feed that the program reads. */
export interface IvaoFeed {
  clients?: { pilots?: IvaoPilot[]; atcs?: IvaoStation[] };
}

export interface IvaoPilot {
  id: number;
  callsign: string;
  /** Missing until the pilot's first position report. */
  lastTrack?: IvaoTrack | null;
  flightPlan?: IvaoFlightPlan | null;
}

interface IvaoTrack {
  latitude: number;
  longitude: number;
  /** Feet. */
  altitude: number;
  /** Knots. */
  groundSpeed: number;
  heading: number;
  transponder?: number | null;
  onGround: boolean;
}

interface IvaoFlightPlan {
  flightRules?: string | null;
  aircraftId?: string | null;
  departureId?: string | null;
  arrivalId?: string | null;
  alternateId?: string | null;
  level?: string | null;
  cruiseLevel?: string | null;
  route?: string | null;
}

export interface IvaoStation {
  callsign: string;
  atcSession?: { frequency?: number | null } | null;
  atis?: { lines?: string[] | null; revision?: string | null } | null;
}
