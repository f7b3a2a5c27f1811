/*
 * Gathers usage events between the start and the end of a session and passes them to a client that
 * the first event creates. Each event goes through one function, which asks for the installation's
 * identifier anew and does nothing without one. The end of a session saves its figures in the
 * config, as do events that come later, and the next start sends both.
 */
import { validateAnalyticsEvent } from '@common/analytics/validateEvent';
import type { PendingAnalyticsEvent } from '@core/config/appConfig';
import type { ConfigStore } from '@core/config/configStore';
import type { AnalyticsClient } from './analyticsClient';

interface AnalyticsSessionDeps {
  isEnabled: boolean;
  /** Holds the consent, and what waits for the next start. */
  config: Pick<
    ConfigStore,
    | 'readAnalyticsInstallId'
    | 'takePendingAnalyticsSession'
    | 'savePendingAnalyticsSession'
    | 'takePendingAnalyticsEvents'
    | 'savePendingAnalyticsEvents'
  >;
  appVersion: string;
  createClient: () => AnalyticsClient;
  /** What every event carries. */
  baseProperties: () => Record<string, unknown>;
  now: () => number;
}

export type AnalyticsSession = ReturnType<typeof createAnalyticsSession>;

const MAX_LATE_EVENTS = 20;
/**
 * Shared as the starting value, so counts are changed by replacing the object, never in place.
 */
const NO_USE = { tabletClientsPeak: 0, assistantToolCalls: 0, assistantClients: 0 };

/**
 * Usage events from one start of the program to its end. An installation has an identifier only with
 * the pilot's consent, and without one nothing is sent, counted or kept.
 */
export function createAnalyticsSession(deps: AnalyticsSessionDeps) {
  const { isEnabled, config, appVersion, createClient, baseProperties, now } = deps;
  let client: AnalyticsClient | null = null;
  let startedAt: number | null = null;
  let isEnded = false;
  let lateEvents: PendingAnalyticsEvent[] = [];
  let use = NO_USE;
  let lastRequests: Promise<void> | null = null;

  const readInstallId = () => (isEnabled ? config.readAnalyticsInstallId() : null);
  const timeText = () => new Date(now()).toISOString();

  function send(event: string, ownProperties: object, timestamp = timeText()): void {
    const installId = readInstallId();
    if (!installId) return;
    // Own properties come last and win: the figures of an earlier session keep the version it ran
    // under, and a saved event keeps the properties saved with it.
    const properties = { ...baseProperties(), ...ownProperties, $process_person_profile: false };
    if (isEnded) {
      // Keeps the newest 20: a 21st event pushes out the oldest.
      lateEvents = [...lateEvents, { event, properties, timestamp }].slice(-MAX_LATE_EVENTS);
      config.savePendingAnalyticsEvents(lateEvents);
      return;
    }
    // After a shutdown or a discard this is null again, and the next event makes a new client.
    client ??= createClient();
    client.capture({ event, distinct_id: installId, timestamp, properties });
  }

  function startSession(): void {
    // A second call during a session does nothing. Without an identifier no start is noted, so a
    // later consent can still start the session.
    if (startedAt !== null || !readInstallId()) return;
    // Must come before the first send, which would otherwise save the event for later.
    isEnded = false;
    lateEvents = [];
    startedAt = now();
    send('app_started', {});
    sendLastSession();
    for (const { event, properties, timestamp } of config.takePendingAnalyticsEvents()) {
      send(event, properties, timestamp);
    }
  }

  function sendLastSession(): void {
    const last = config.takePendingAnalyticsSession();
    if (!last) return;
    // If 1.2.0 ran last and 1.3.0 runs now, the event says from_version 1.2.0.
    if (last.appVersion !== appVersion) send('app_updated', { from_version: last.appVersion });
    const figures = {
      duration_seconds: last.durationSeconds,
      $app_version: last.appVersion,
      tablet_clients: last.tabletClientsPeak ?? 0,
      assistant_tool_calls: last.assistantToolCalls ?? 0,
      assistant_clients: last.assistantClients ?? 0,
    };
    send('session_ended', figures, last.endedAt);
  }

  function endSession(): void {
    if (startedAt !== null && readInstallId()) {
      // A session of 90,400 ms is saved as 90 seconds. Counts of zero are left out, and the next
      // start reads them as 0.
      config.savePendingAnalyticsSession({
        durationSeconds: Math.round((now() - startedAt) / 1000),
        endedAt: timeText(),
        appVersion,
        ...Object.fromEntries(Object.entries(use).filter(([, count]) => count > 0)),
      });
    }
    startedAt = null;
    use = NO_USE;
    // From here on events are saved, not sent, since the client is about to shut down.
    isEnded = true;
    if (!client) return;
    // Back to null once the shutdown settles, even if it fails, so null means that there is
    // nothing to wait for.
    lastRequests = client.shutDown().finally(() => {
      lastRequests = null;
    });
    client = null;
  }

  return {
    startSession,
    endSession,

    /** What the end of the session still sends, for as long as that takes. */
    lastRequests: () => lastRequests,

    /** Events that break the schema are dropped. */
    track(event: unknown, properties: unknown, { remote = false } = {}): void {
      const checked = validateAnalyticsEvent(event, properties);
      if (checked) send(checked.event, { ...checked.properties, remote });
    },

    recordTabletClients(connected: number): void {
      if (startedAt === null) return;
      // A peak, not a sum: 2, then 3, then 1 connected gives 3.
      use = { ...use, tabletClientsPeak: Math.max(use.tabletClientsPeak, connected) };
    },

    /** Takes the running totals. */
    recordAssistantUse(assistantToolCalls: number, assistantClients: number): void {
      if (startedAt !== null) use = { ...use, assistantToolCalls, assistantClients };
    },

    /** What was gathered but not sent when the pilot refuses is never sent. */
    onConsentChanged(isGranted: boolean): void {
      if (isGranted) {
        startSession();
        return;
      }
      // With no start noted, the end of the program saves no figures for this session.
      startedAt = null;
      use = NO_USE;
      client?.discard();
      client = null;
    },
  };
}
