/** What the flight recorder needs to hear of the simulator, by the part that it plays there. */
export const RECORDER_DATAREFS = {
  flightTime: 'sim/time/total_flight_time_sec',
  latitude: 'sim/flightmodel/position/latitude',
  longitude: 'sim/flightmodel/position/longitude',
  elevation: 'sim/flightmodel/position/elevation',
  agl: 'sim/flightmodel/position/y_agl',
  groundspeed: 'sim/flightmodel/position/groundspeed',
  heading: 'sim/flightmodel/position/psi',
  verticalSpeed: 'sim/flightmodel/position/vh_ind_fpm',
  gNormal: 'sim/flightmodel2/misc/gforce_normal',
  onGroundAny: 'sim/flightmodel/failures/onground_any',
  onGroundAll: 'sim/flightmodel/failures/onground_all',
  pitchRate: 'sim/flightmodel/position/Q',
  pitch: 'sim/flightmodel/position/theta',
  roll: 'sim/flightmodel/position/phi',
  paused: 'sim/time/paused',
  replay: 'sim/time/is_in_replay',
  fuelTotal: 'sim/flightmodel/weight/m_fuel_total',
} as const;

/** Hears every value that the simulator sends while a page or tablet listens to it. */
export interface RecorderSink {
  onDataref(name: string, value: number | number[]): void;
  onConnectionChange(isConnected: boolean): void;
  /** A flight hangs on the link. */
  isRecording(): boolean;
}
