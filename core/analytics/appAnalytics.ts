/** Anonymous usage figures, as the rest of the back end knows them. */
export interface AppAnalytics {
  startSession(): void;
  endSession(): void;
  onConsentChanged(isGranted: boolean): void;
  /** Events that break the schema are dropped. */
  track(event: unknown, properties: unknown, origin: { remote: boolean }): void;
}

/** For builds that have no service to send figures to. */
export function createSilentAnalytics(): AppAnalytics {
  const drop = () => undefined;
  return { startSession: drop, endSession: drop, onConsentChanged: drop, track: drop };
}
