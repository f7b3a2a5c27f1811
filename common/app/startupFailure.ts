/** What the page that replaces a front end that failed to start reports. */
export interface StartupFailure {
  host: string;
  stage: string;
  error: string;
  userAgent: string;
}
