/** Kinds of scenery pack by their place in X-Plane's list, the highest first. */
export const SceneryPriority = {
  FixedHighPriority: 0,
  Airport: 1,
  DefaultAirport: 2,
  Library: 3,
  Other: 4,
  Overlay: 5,
  /** Only ever chosen by the pilot. */
  AirportMesh: 6,
  Mesh: 7,
  Unrecognized: 8,
} as const;
export type SceneryPriority = (typeof SceneryPriority)[keyof typeof SceneryPriority];

/** One entry of X-Plane's list of scenery packs. */
export interface SceneryPack {
  /** What the pack is known by in every operation. */
  folderName: string;
  /** Where its files lie, be it behind a shortcut; empty for X-Plane's own airports. */
  fullPath: string;
  enabled: boolean;
  priority: SceneryPriority;
  classification: SceneryClassification;
  /** The place in the list, from 0. */
  originalIndex: number;
  /** As the list has it, where that is not simply the pack's folder in Custom Scenery. */
  sceneryPath: string | null;
  missingLibraries: string[];
  conflicts: SceneryConflicts | null;
  isGlobalAirports: boolean;
}

/** What a look into a pack's folder found. */
export interface SceneryClassification {
  hasLibraryTxt: boolean;
  hasEarthNavData: boolean;
  hasAptDat: boolean;
  hasPlugins: boolean;
  /** Of the pack's first scenery tile. */
  dsfInfo: DsfInfo;
  dsfFilenames: string[];
  /** Only the first few. */
  dsfPaths: string[];
  /** Null without a valid `apt.dat`. */
  airportIcaos: string[] | null;
}

export type DsfInfo =
  | { parsed: false }
  | { parsed: true; isOverlay: boolean; creationAgent: string; hasTerrainRefs: boolean };

/** What other packs provide too. */
export interface SceneryConflicts {
  /** The winner is the pack that X-Plane shows; null when all of them are disabled. */
  duplicateAirports: { icao: string; winner: string | null; others: string[] }[];
  duplicateTiles: { tile: string; others: string[] }[];
}

/** An earlier state of X-Plane's list. */
export interface SceneryBackup {
  path: string;
  /** Milliseconds since 1970. */
  timestamp: number;
}
