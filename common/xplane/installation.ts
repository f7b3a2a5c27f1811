/** One X-Plane folder that the pilot has set up. */
export interface Installation {
  id: string;
  name: string;
  path: string;
}

/** What a folder can lack to be an X-Plane installation. A path follows where something is missing in it. */
export const FOLDER_PROBLEMS = {
  gone: 'Path does not exist',
  lacksFolder: 'Missing required directory',
  lacksFile: 'Missing data file',
} as const;

/** Whether a folder is an X-Plane installation, and what it lacks when it is not. */
export interface PathValidation {
  valid: boolean;
  errors: string[];
}

export interface XPlaneVersion {
  /** As found, such as "12.1.4-r1". */
  raw: string;
  major: number;
  minor: number;
  patch: number;
  channel: 'release' | 'beta' | 'ec' | 'unknown';
  /** 0 when the version names none. */
  channelBuild: number;
  /** Empty when the version names none. */
  commit: string;
  isSteam: boolean;
}
