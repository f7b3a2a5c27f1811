import { usableEntries } from '@core/files/usableEntries';
import { z } from 'zod';

/** A value of another type than expected counts as absent, so that it can't stop the program. */
const field = <Type extends z.ZodType>(type: Type) => type.optional().catch(undefined);

const access = (port: number) =>
  z.object({
    enabled: z.boolean().catch(false),
    port: z.number().catch(port),
    token: z.string().catch(''),
  });
export const remoteAccess = access(8480);
export const assistantAccess = access(8481);

const installation = z.object({ id: z.string(), name: z.string(), path: z.string() });

/** Summary of the last session, sent at the next start. */
const pendingSession = z.object({
  durationSeconds: z.number(),
  endedAt: z.string(),
  appVersion: z.string(),
  tabletClientsPeak: z.number().optional(),
  assistantToolCalls: z.number().optional(),
  assistantClients: z.number().optional(),
});

/** An event that came after the session had ended, sent at the next start. */
const pendingEvent = z.object({
  event: z.string(),
  properties: z.record(z.string(), z.unknown()),
  timestamp: z.string(),
});

/** What `config.json` holds. A file of an earlier version can lack any field. */
export const appConfig = z.object({
  /** Folder of the active installation; empty before one is chosen. */
  xplanePath: field(z.string()),
  version: field(z.number()),
  lastUpdated: field(z.string()),
  sendCrashReports: field(z.boolean()),
  /** Exists only while crash reports are on. */
  crashReportId: field(z.string()),
  /** The active installation's version as last detected, in the simulator's own words. */
  xplaneVersion: field(z.string()),
  xplaneIsSteam: field(z.boolean()),
  installations: field(usableEntries(installation)),
  activeInstallationId: field(z.string()),
  /** Absent until the pilot was asked. */
  analyticsConsent: field(z.enum(['granted', 'denied'])),
  /** Exists only while consent is granted. */
  analyticsInstallId: field(z.string()),
  analyticsPendingSession: field(pendingSession),
  analyticsPendingEvents: field(usableEntries(pendingEvent)),
  remoteAccess: field(remoteAccess),
  assistantAccess: field(assistantAccess),
  faaChartDownload: field(z.boolean()),
  simulationNoticeAcknowledged: field(z.boolean()),
});

export type AppConfig = z.infer<typeof appConfig>;
export type PendingAnalyticsSession = z.infer<typeof pendingSession>;
export type PendingAnalyticsEvent = z.infer<typeof pendingEvent>;
