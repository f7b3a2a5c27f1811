import { createTimer, type Delay, delay } from '@common/async/timer';
import { errorText } from '@common/text/errors';
import type { Fetch } from '@core/http/outsideFetch';
import type { Logger } from '@core/logging/logger';

/** One event as the usage service takes it. */
export interface CapturedEvent {
  event: string;
  /** Names the installation, never a person. */
  distinct_id: string;
  timestamp: string;
  properties: Record<string, unknown>;
}

export type AnalyticsClient = ReturnType<typeof createAnalyticsClient>;

const BATCH_SIZE = 20;
const LONGEST_WAIT_MS = 60_000;
const REQUEST_TIMEOUT_MS = 10_000;
const SHUTDOWN_MS = 1000;

/** Gathers events and sends them in batches. A batch that does not get through is not worth a retry. */
export function createAnalyticsClient({
  address,
  projectKey,
  fetch,
  logger,
  startDelay = delay,
}: {
  address: string;
  projectKey: string;
  fetch: Fetch;
  logger: Logger;
  startDelay?: Delay;
}) {
  let batch: CapturedEvent[] = [];
  const requests = new Set<Promise<void>>();
  const longestWait = createTimer(startDelay, sendBatch);

  function sendBatch(): void {
    longestWait.stop();
    if (batch.length === 0) return;
    const body = JSON.stringify({ api_key: projectKey, batch });
    batch = [];
    const request: Promise<void> = post(body).finally(() => requests.delete(request));
    requests.add(request);
  }

  async function post(body: string): Promise<void> {
    const startedAt = performance.now();
    const failure = await analyticsFetch(fetch, address, body);
    if (!failure) return;
    const elapsedMs = Math.round(performance.now() - startedAt);
    logger.main.warn(`Analytics request failed in ${elapsedMs}ms: ${failure}`);
  }

  return {
    capture({ properties, ...event }: CapturedEvent): void {
      // The service must not work out a place from the sender's address.
      batch.push({ ...event, properties: { ...properties, $geoip_disable: true } });
      if (batch.length >= BATCH_SIZE) sendBatch();
      else longestWait.start(LONGEST_WAIT_MS);
    },

    /** Sends what is left, and settles once that is done or has taken too long. */
    async shutDown(): Promise<void> {
      sendBatch();
      if (requests.size === 0) return;
      const tooLong = new Promise<void>((resolve) => startDelay(resolve, SHUTDOWN_MS));
      await Promise.race([Promise.all(requests), tooLong]);
    },

    /** Forgets what is left. */
    discard(): void {
      longestWait.stop();
      batch = [];
    },
  };
}

/** Answers what went wrong, or null. */
async function analyticsFetch(fetch: Fetch, address: string, body: string): Promise<string | null> {
  try {
    const response = await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body,
      signal: AbortSignal.timeout(REQUEST_TIMEOUT_MS),
    });
    await response.body?.cancel();
    return response.ok ? null : `HTTP ${response.status}`;
  } catch (error) {
    return errorText(error);
  }
}
