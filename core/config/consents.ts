/*
 * Reads and writes the answers about crash reports and usage figures. Identifiers are made only
 * while the matching answer allows it, and a refusal clears them in the same save, together with
 * any pending reports. Fields passed as undefined are the ones to be cleared.
 */
import { randomUUID } from 'node:crypto';
import type { AnalyticsConsent } from '@common/analytics/consent';
import type { PendingAnalyticsEvent, PendingAnalyticsSession } from './appConfig';
import type { ConfigFile } from './configFile';

/** What the pilot lets the program send, with the identifiers and reports that depend on it. */
export function createConsentSettings({ readAppConfig, updateAppConfig }: ConfigFile) {
  // Without a file or an answer this is yes. For a damaged file, or one unreadable from the start,
  // the config file itself supplies no.
  const readSendCrashReports = (): boolean => readAppConfig()?.sendCrashReports ?? true;

  return {
    readSendCrashReports,

    writeSendCrashReports: (isOn: boolean): boolean =>
      updateAppConfig(
        isOn ? { sendCrashReports: true } : { sendCrashReports: false, crashReportId: undefined },
      ),

    /** The identifier of this installation's crash reports, made on first need. */
    ensureCrashReportId(): string | null {
      if (!readSendCrashReports()) return null;
      const storedId = readAppConfig()?.crashReportId;
      if (storedId) return storedId;
      const crashReportId = randomUUID();
      // An identifier that was not saved is not handed out, since the next call would make a
      // different one.
      return updateAppConfig({ crashReportId }) ? crashReportId : null;
    },

    /** Null until the pilot was asked. */
    readAnalyticsConsent: (): AnalyticsConsent | null => readAppConfig()?.analyticsConsent ?? null,

    // A repeated grant keeps the stored identifier; after a refusal there is none left, so a new
    // one is made.
    writeAnalyticsConsent: (isGranted: boolean): boolean =>
      updateAppConfig(
        isGranted
          ? {
              analyticsConsent: 'granted',
              analyticsInstallId: readAppConfig()?.analyticsInstallId ?? randomUUID(),
            }
          : {
              analyticsConsent: 'denied',
              analyticsInstallId: undefined,
              analyticsPendingSession: undefined,
              analyticsPendingEvents: undefined,
            },
      ),

    readAnalyticsInstallId(): string | null {
      const config = readAppConfig();
      // An identifier in the file does not count by itself: without a granted answer the result is
      // null.
      return (config?.analyticsConsent === 'granted' && config.analyticsInstallId) || null;
    },

    takePendingAnalyticsSession(): PendingAnalyticsSession | null {
      const session = readAppConfig()?.analyticsPendingSession;
      if (session) updateAppConfig({ analyticsPendingSession: undefined });
      return session ?? null;
    },

    savePendingAnalyticsSession(session: PendingAnalyticsSession): void {
      updateAppConfig({ analyticsPendingSession: session });
    },

    takePendingAnalyticsEvents(): PendingAnalyticsEvent[] {
      const events = readAppConfig()?.analyticsPendingEvents ?? [];
      // With nothing waiting, the file is not rewritten.
      if (events.length > 0) updateAppConfig({ analyticsPendingEvents: undefined });
      return events;
    },

    savePendingAnalyticsEvents(events: PendingAnalyticsEvent[]): void {
      // Replaces the stored list and does not append to it.
      updateAppConfig({ analyticsPendingEvents: events });
    },
  };
}
