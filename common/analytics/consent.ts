export type AnalyticsConsent = 'granted' | 'denied';

export interface AnalyticsConsentStatus {
  /** Null until the user has chosen. */
  consent: AnalyticsConsent | null;
  shouldPrompt: boolean;
}
