/** Starts a program that the pilot uses beside X-Plane. */
export interface CompanionLaunchRequest {
  exePath: string;
  /** Split at blanks. */
  args?: string;
  cwd?: string;
}

export type CompanionLaunchResult =
  | { success: true }
  | {
      success: false;
      code:
        | 'FILE_MISSING'
        | 'FOLDER_NOT_FOUND'
        | 'ACCESS_DENIED'
        | 'CANCELLED'
        | 'TIMED_OUT'
        | 'SPAWN_FAILED';
      error: string;
    };
