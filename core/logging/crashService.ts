import { scrubCrashEvent, scrubUserPaths } from '@common/crashReports/scrubUserPaths';
import { IGNORED_NETWORK_ERRORS } from '@common/crashReports/settings';
import {
  dedupeIntegration,
  type ErrorEvent,
  type EventHint,
  eventFiltersIntegration,
  functionToStringIntegration,
  initWithoutDefaultIntegrations,
  linkedErrorsIntegration,
  nodeContextIntegration,
  withScope,
} from '@sentry/node';
import type { CrashDetails, CrashServiceSettings } from './crashReporter';
import { isDiskFullEvent } from './diskFull';

export {
  addBreadcrumb,
  captureException,
  captureMessage,
  logger,
  setContext,
  setTag,
  setUser,
  startSpan,
} from '@sentry/node';

/** This module loads the service's client, so only `createCrashReporter` imports it, when needed. */
export function connect({ address, appVersion, readLogTail }: CrashServiceSettings): void {
  initWithoutDefaultIntegrations({
    dsn: address,
    environment: 'production',
    release: `corvane@${appVersion}`,
    normalizeDepth: 7,
    tracesSampleRate: 1,
    ignoreErrors: IGNORED_NETWORK_ERRORS,
    includeServerName: false,
    dataCollection: { userInfo: false },
    // The default set would also report the addresses of requests, which can carry access tokens.
    integrations: [
      eventFiltersIntegration(),
      functionToStringIntegration(),
      linkedErrorsIntegration(),
      dedupeIntegration(),
      nodeContextIntegration(),
    ],
    beforeSend: (event, hint) => prepareCrashEvent(event, hint, readLogTail),
  });
}

export function withDetails<T>(details: CrashDetails, run: () => T): T {
  return withScope((scope) => {
    scope.update(details);
    return run();
  });
}

function prepareCrashEvent(event: ErrorEvent, hint: EventHint, readLogTail: () => string | null) {
  if (isDiskFullEvent(event, hint.originalException)) return null;
  const log = readLogTail();
  if (log !== null) {
    hint.attachments = [
      ...(hint.attachments ?? []),
      { filename: 'corvane.log', data: scrubUserPaths(log), contentType: 'text/plain' },
    ];
  }
  return scrubCrashEvent(event);
}
