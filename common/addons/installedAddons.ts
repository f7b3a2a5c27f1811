/** What aircraft and plugins tell of themselves. */
export interface VersionedAddon {
  /** Relative to the folder of all add-ons of the kind. */
  folderName: string;
  displayName: string;
  enabled: boolean;
  /** Protected by the pilot against changes. */
  locked: boolean;
  version: string | null;
  /** Where the add-on's own updater asks for new versions. */
  updateUrl: string | null;
  /** Null until updates have been looked for. */
  latestVersion: string | null;
  hasUpdate: boolean;
  /** The add-on's updater is switched off. */
  cfgDisabled: boolean;
}

export interface InstalledAircraft extends VersionedAddon {
  acfFile: string;
  hasLiveries: boolean;
  liveryCount: number;
  iconPath: string | null;
}

export interface InstalledPlugin extends VersionedAddon {
  /** Relative to the plugin's folder. */
  xplFiles: string[];
  platform: 'win' | 'mac' | 'lin' | 'multi' | 'unknown';
  /** Only FlyWithLua has any. */
  hasScripts: boolean;
  /** 0 for every plugin but FlyWithLua. */
  scriptCount: number;
}

export interface InstalledLivery {
  folderName: string;
  displayName: string;
  iconPath: string | null;
}

export interface InstalledLuaScript {
  fileName: string;
  displayName: string;
  enabled: boolean;
}
