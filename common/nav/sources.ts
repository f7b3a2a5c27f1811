import type { NavaidType } from './navaid';

/** Where one kind of navigation data comes from. */
export interface NavDataSource {
  source: 'navigraph' | 'custom' | 'xplane-default';
  provider: 'Navigraph' | 'XPNavData' | null;
  /** AIRAC cycle as YYNN. */
  cycle: string | null;
  revision: string | null;
  /** ISO 8601, UTC. */
  effectiveDate: string | null;
  expirationDate: string | null;
  isExpired: boolean;
  isCustomData: boolean;
}

export interface NavDataSources {
  /** The data set as a whole; its cycle is the one that plans are compared with. */
  global: NavDataSource;
  navaids: NavDataSource;
  waypoints: NavDataSource;
  airways: NavDataSource;
  procedures: NavDataSource;
  airspaces: NavDataSource;
  atc: NavDataSource | null;
  holds: NavDataSource | null;
  aptMeta: NavDataSource | null;
}

/** Where the cached airports came from. */
export interface AirportSourceBreakdown {
  globalAirports: number;
  customScenery: number;
  customSceneryPacks: number;
}

/** Load status of one kind of data; `source` is the path of the file it is read from. */
export interface LoadedData {
  loaded: boolean;
  count: number;
  source: string | null;
}

/** Why a navigation data file as a whole can't be used. */
export type NavFileFault = 'missing' | 'unreadable' | 'noNavData' | 'oldFormat' | 'cutOff';

export interface IgnoredNavFile {
  /** Within the X-Plane folder. */
  path: string;
  fault: NavFileFault;
  /** X-Plane's own file holds in place of the pilot's. */
  hasStandIn: boolean;
}

/** What is loaded from the chosen installation, and from where. */
export interface NavDataStatus {
  xplanePath: string | null;
  pathValid: boolean;
  airports: LoadedData & { breakdown: AirportSourceBreakdown };
  navaids: LoadedData & { byType: Partial<Record<NavaidType, number>> };
  waypoints: LoadedData;
  airspaces: LoadedData;
  airways: LoadedData;
  atc: LoadedData | null;
  holds: LoadedData | null;
  aptMeta: LoadedData | null;
  sources: NavDataSources | null;
  /** Files that can't be used, and what is wrong with them. */
  ignoredFiles: IgnoredNavFile[];
}
