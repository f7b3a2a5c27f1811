/*
 * Sets up the Sentry client and shapes what it sends. `connect` builds the client from the given
 * settings and makes it the current one, which the re-exported functions then use. An error event
 * passes through `prepareCrashEvent`, which drops it or adds the log and scrubs it, and then
 * leaves through a transport built on the caller's `fetch`.
 */
import { scrubCrashEvent, scrubUserPaths } from '@common/crashReports/scrubUserPaths';
import { IGNORED_NETWORK_ERRORS } from '@common/crashReports/settings';
import type { Fetch } from '@core/http/outsideFetch';
import {
  type BaseTransportOptions,
  createStackParser,
  createTransport,
  dedupeIntegration,
  type ErrorEvent,
  type EventHint,
  eventFiltersIntegration,
  functionToStringIntegration,
  linkedErrorsIntegration,
  setCurrentClient,
  type Transport,
  withScope,
} from '@sentry/core';
import { nodeStackLineParser, ServerRuntimeClient } from '@sentry/core/server';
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
  startInactiveSpan,
} from '@sentry/core';

/** This module loads the service's client, so only `createCrashReporter` imports it, when needed. */
export function connect({ address, appVersion, readLogTail, fetch }: CrashServiceSettings): void {
  const client = new ServerRuntimeClient({
    dsn: address,
    environment: 'production',
    release: `corvane@${appVersion}`,
    platform: 'node',
    runtime: { name: 'node', version: process.version },
    normalizeDepth: 7,
    tracesSampleRate: 1,
    ignoreErrors: IGNORED_NETWORK_ERRORS,
    dataCollection: { userInfo: false },
    stackParser: createStackParser(nodeStackLineParser()),
    // Requests go through the `fetch` from the settings, not the global one.
    transport: (options) => createFetchTransport(options, fetch),
    integrations: [
      eventFiltersIntegration(),
      functionToStringIntegration(),
      linkedErrorsIntegration(),
      dedupeIntegration(),
    ],
    beforeSend: (event, hint) => prepareCrashEvent(event, hint, readLogTail),
  });
  // The re-exported capture functions find their client through this call, so it has to come
  // before they can report anything.
  setCurrentClient(client);
  client.init();
}

function createFetchTransport(options: BaseTransportOptions, fetch: Fetch): Transport {
  return createTransport(options, async ({ body }) => {
    const { status, headers } = await fetch(options.url, {
      method: 'POST',
      headers: options.headers,
      // The client's own typings leave open what kind of buffer it is.
      body: body as BodyInit,
    });
    // The transport reads these headers to hold back further envelopes when the service asks for a
    // pause; without them it would go on sending.
    return {
      statusCode: status,
      headers: {
        'x-sentry-rate-limits': headers.get('x-sentry-rate-limits'),
        'retry-after': headers.get('retry-after'),
      },
    };
  });
}

/**
 * The details hold only for what is captured inside `run`, since `withScope` works on a fork of
 * the current scope. The result of `run` is handed back, a promise included.
 */
export function withDetails<T>(details: CrashDetails, run: () => T): T {
  return withScope((scope) => {
    scope.update(details);
    return run();
  });
}

/**
 * Returning null drops the event. The disk check comes first, so the log is not read for a report
 * that won't be sent. The log is scrubbed here on its own because it travels as an attachment,
 * outside the event that `scrubCrashEvent` gets.
 */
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
