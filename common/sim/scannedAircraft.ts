/** One installed aircraft, as its aircraft file describes it. */
export interface ScannedAircraft {
  /** Of the aircraft file, relative to the X-Plane folder, with forward slashes. */
  path: string;
  name: string;
  icao: string;
  description: string;
  manufacturer: string;
  studio: string;
  author: string;
  version: string;
  tailNumber: string;

  /** Pounds, as every weight here. */
  emptyWeight: number;
  maxWeight: number;
  maxFuel: number;
  /** The three lists of the tanks are as long as each other. */
  tankNames: string[];
  /** The tank's share of `maxFuel`. */
  tankRatios: number[];
  /** The tank's place in X-Plane's own list, from 0 to 8. */
  tankIndices: number[];
  payloadStations: PayloadStation[];

  isHelicopter: boolean;
  engineCount: number;
  engineType: string;
  propCount: number;
  vneKts: number;
  vnoKts: number;

  /** Absolute paths of pictures. */
  previewImage: string | null;
  thumbnailImage: string | null;
  /** The aircraft's own paint comes first. */
  liveries: AircraftLivery[];
  /** The version of X-Plane that saved the file. */
  xplaneVersion: number | null;
}

export interface PayloadStation {
  /** The station's place in X-Plane's own list, from 0 to 8. */
  slot: number;
  name: string;
  maxWeight: number;
}

export interface AircraftLivery {
  /** The name of its folder. */
  name: string;
  displayName: string;
  previewImage: string | null;
}

export type AircraftScanResult =
  | { success: true; aircraft: ScannedAircraft[] }
  | {
      success: false;
      code: 'PATH_NOT_CONFIGURED' | 'FOLDER_MISSING' | 'SCAN_FAILED';
      error: string;
      aircraft: [];
    };
