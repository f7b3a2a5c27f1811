/** The command-line flags of the current run. */
export interface CliFlags {
  readonly help: boolean;
  readonly version: boolean;
  readonly resetCache: boolean;
  /** Arguments added to X-Plane's own, for this run only. */
  readonly xpArgs: readonly string[];
}
