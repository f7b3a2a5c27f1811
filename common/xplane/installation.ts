/** One X-Plane folder that the pilot has set up. */
export interface Installation {
  id: string;
  name: string;
  path: string;
}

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
