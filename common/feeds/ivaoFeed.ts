/** The parts of IVAO's feed that the program reads. */
export interface IvaoFeed {
  /**
   * Both lists lie one level down, whereas VATSIM's feed has its pilots and controllers at the
   * top.
   */
  clients: { pilots: IvaoPilot[]; atcs: IvaoStation[] };
}

export interface IvaoPilot {
  id: number;
  callsign: string;
  /** Missing until the pilot's first position report. */
  lastTrack?: IvaoTrack | null;
  flightPlan?: IvaoFlightPlan | null;
}

export interface IvaoTrack {
  latitude: number;
  longitude: number;
  /** Feet. */
  altitude: number;
  /** Knots. */
  groundSpeed: number;
  heading: number;
  /**
   * A number holds no leading zeros: code 0021 is 21 here, while VATSIM's feed gives text.
   */
  transponder?: number | null;
  onGround: boolean;
}

export interface IvaoFlightPlan {
  flightRules?: string | null;
  aircraftId?: string | null;
  departureId?: string | null;
  arrivalId?: string | null;
  alternativeId?: string | null;
  level?: string | null;
  cruiseLevel?: string | null;
  route?: string | null;
}

export interface IvaoStation {
  callsign: string;
  /**
   * The frequency lies in here, so a station without a session has none to show.
   */
  atcSession?: IvaoSession | null;
  atis?: IvaoAtis | null;
}

export interface IvaoSession {
  /** MHz. */
  frequency?: number | null;
}

export interface IvaoAtis {
  lines?: string[] | null;
  revision?: string | null;
}
