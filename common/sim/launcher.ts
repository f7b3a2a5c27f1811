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

export type LaunchErrorCode = StartErrorCode | UnreachableXPlane['code'];

/** Why X-Plane could not be started. */
export type StartErrorCode =
  | 'PATH_NOT_CONFIGURED'
  | 'INVALID_CONFIG'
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

/** X-Plane runs and does not answer. */
export interface UnreachableXPlane {
  code: 'ALREADY_RUNNING';
  port: number;
  /** Changed since X-Plane was last reached: it takes its port as it starts. */
  isPortNew: boolean;
  /** It is older than 12.4, whose web API the program needs. */
  isTooOld: boolean;
  portHolder?: PortHolder;
}

export type LaunchResult =
  | { success: true; method: 'steam_url' | 'direct' }
  | ({ success: false; error: string } & (UnreachableXPlane | { code: StartErrorCode }));

/** The answer to a page that wants X-Plane started with a flight. */
export type ColdStartResult = LaunchResult & { airportSource: AirportScenerySource['source'] };
