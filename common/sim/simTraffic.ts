/** Another aircraft in the simulator's world. */
export interface SimTrafficTarget {
  /** From 1 to 63; 0 is the own aircraft. */
  slot: number;
  /** 0 where the simulator has none. */
  modeS: number;
  callsign: string;
  icaoType: string;
  latitude: number;
  longitude: number;
  altitudeFt: number;
  /** True degrees. */
  headingDeg: number;
  groundspeedKt: number;
  verticalSpeedFpm: number;
}

export interface SimTrafficSnapshot {
  /** In the order of their slots. */
  targets: SimTrafficTarget[];
  /** Milliseconds since 1970, by the clock of the computer that runs the back end. */
  at: number;
}
