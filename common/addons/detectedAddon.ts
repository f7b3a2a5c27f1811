export type AddonType =
  'Aircraft' | 'SceneryLibrary' | 'Scenery' | 'Navdata' | 'Plugin' | 'Livery' | 'LuaScript';

export type ArchiveFormat = 'zip' | '7z' | 'rar' | 'folder';

/** An add-on that was found in an archive or folder. */
export interface DetectedAddon {
  id: string;
  addonType: AddonType;
  displayName: string;
  /** What the pilot chose, be the add-on in an archive within it or not. */
  sourcePath: string;
  sourceFormat: ArchiveFormat;
  /** Of the archive that holds the add-on itself. */
  archiveFormat: ArchiveFormat;
  /** The add-on's folder in the archive, with a slash at its end; null when it is all of it. */
  archiveInternalRoot: string | null;
  /** The entry by which the add-on was recognised. */
  markerPath: string;
  /** Bytes. */
  estimatedSize: number;
  warnings: AddonWarning[];
  liveryInfo: LiveryInfo | null;
  /** The folder to create around loose scenery tiles. */
  wrapIn: string | null;
  variants: SceneryVariant[];
  /** The archives within archives that lead to the add-on, the outermost first. */
  extractionChain: { entryPath: string }[];
  password: string | null;
  navdataInfo: NavdataInfo | null;
  versionInfo: { version: string; source: string } | null;
}

/** The code and its parameters make a translated text. */
export interface AddonWarning {
  code:
    | 'LARGE_ADDON'
    | 'NESTED_ARCHIVE'
    | 'LINKS_LEFT_OUT'
    | 'OTHERS_LEFT_OUT'
    | 'MISSING_LIBRARIES'
    | 'UNKNOWN_NAVDATA_PROVIDER'
    | 'FLYWITHLUA_MISSING'
    | 'AIRCRAFT_NOT_FOUND';
  params?: Record<string, string | number>;
}

/** The aircraft that a livery is made for. */
export interface LiveryInfo {
  aircraftTypeId: string;
  aircraftName: string;
}

/** Files that can take the place of those that a scenery pack comes with. */
export interface SceneryVariant {
  /** The variant's folder in the archive, with a slash at its end. */
  root: string;
  name: string;
  files: { source: string; destination: string; size: number }[];
}

export interface NavdataInfo {
  name: string;
  cycle: string;
  revision: string | null;
}
