import type { AirportScenerySource } from '../airports/airport';

/** What systems take as a variable's name. */
export const ENV_VAR_NAME = /^[A-Za-z_][A-Za-z0-9_]*$/;

/** A variable of the environment that X-Plane is started in. */
export interface LaunchEnvVar {
  name: string;
  value: string;
}

/** A named weather in the text form of X-Plane's own files. */
export interface WeatherPreset {
  name: string;
  definition: string;
}

export type LaunchErrorCode =
  | 'PATH_NOT_CONFIGURED'
  | 'INVALID_CONFIG'
  | 'ALREADY_RUNNING'
  | 'EXE_NOT_FOUND'
  | 'NEEDS_ADMIN'
  | 'ACCESS_BLOCKED'
  | 'SPAWN_FAILED';

/** The process that listens on the port of X-Plane's web API. */
export interface PortHolder {
  pid: number;
  name: string;
  isXPlane: boolean;
}

export type LaunchResult =
  | { success: true; method: 'steam_url' | 'direct' }
  | { success: false; error: string; code: LaunchErrorCode; portHolder?: PortHolder };

/** The answer to a page that wants X-Plane started with a flight. */
export type ColdStartResult = LaunchResult & { airportSource: AirportScenerySource['source'] };
