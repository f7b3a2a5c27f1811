import type { AnalyticsConsent } from '@common/analytics/consent';
import type { AssistantAccessConfig, RemoteAccessConfig } from '@common/remote/access';
import type { Installation } from '@common/xplane/installation';

/** What `config.json` holds. */
export interface AppConfig {
  /** Folder of the active installation; empty before one is chosen. */
  xplanePath: string;
  version: 1;
  lastUpdated: string;
  sendCrashReports: boolean;
  /** Exists only while crash reports are on. */
  crashReportId?: string;
  /** The active installation's version as last detected, in the simulator's own words. */
  xplaneVersion?: string;
  xplaneIsSteam?: boolean;
  installations?: Installation[];
  activeInstallationId?: string;
  /** Absent until the pilot was asked. */
  analyticsConsent?: AnalyticsConsent;
  /** Exists only while consent is granted. */
  analyticsInstallId?: string;
  analyticsPendingSession?: PendingAnalyticsSession;
  analyticsPendingEvents?: PendingAnalyticsEvent[];
  remoteAccess?: RemoteAccessConfig;
  assistantAccess?: AssistantAccessConfig;
  faaChartDownload?: boolean;
  simulationNoticeAcknowledged?: boolean;
}

/** Summary of the last session, sent at the next start. */
export interface PendingAnalyticsSession {
  durationSeconds: number;
  endedAt: string;
  appVersion: string;
  tabletClientsPeak?: number;
  assistantToolCalls?: number;
  assistantClients?: number;
}

/** An event that came after the session had ended, sent at the next start. */
export interface PendingAnalyticsEvent {
  event: string;
  properties: Record<string, unknown>;
  timestamp: string;
}
