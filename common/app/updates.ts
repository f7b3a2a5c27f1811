export type UpdateInstallState =
  'idle' | 'checking' | 'up-to-date' | 'downloading' | 'ready' | 'error';

export interface UpdateStatus {
  latestVersion: string | null;
  /** Where installations that can't update themselves download the application. */
  url: string;
  /** The application can update itself. */
  managed: boolean;
  install: UpdateInstallState;
  /** The downloaded version while `install` is "ready". */
  installVersion: string | null;
  /** The last failure's text while `install` is "error". */
  error: string | null;
  /** A beta newer than the stable release exists. */
  betaAvailable: boolean;
  betaEnabled: boolean;
  latestBetaVersion: string | null;
}
