import { rmSync } from 'node:fs';
import { msSince } from '@common/async/msSince';
import { currentAiracCycle } from '@common/nav/airac';
import type { FaaDownloadError } from '@common/nav/faaCharts';
import { errorText } from '@common/text/errors';
import { jsonFile } from '@core/files/jsonFile';
import { whenReleasedSync } from '@core/files/whenReleased';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';

/** Something that the FAA publishes anew for every AIRAC cycle. */
export interface FaaPublication<Data extends { cycle: string | null }> {
  /** What the log calls it. */
  name: string;
  /** The member of the cache file that holds the data. */
  storedAs: string;
  schema: z.ZodType<Data>;
  /** Null when the service does not answer. Throws when it answers rubbish. */
  download: (cycle: string) => Promise<Data | null>;
  summary: (data: Data) => string;
}

interface FaaCycleDataDeps {
  cacheFile: string;
  isEnabled: () => boolean;
  /** A download has ended, well or not, or the data are gone. */
  onChanged: () => void;
  logger: Pick<Logger, 'data'>;
  now: () => number;
}

interface Issue<Data> {
  data: Data;
  /** ISO 8601, UTC. */
  fetchedAt: string;
}

/** The data stand beside the time, under a name of their own. */
const cacheSchema = z.looseObject({ fetchedAt: z.string() });
const RETRY_PAUSE_MS = 30 * 60 * 1000;

/** Keeps one publication of the FAA up to date, in memory and for the next start. */
export function createFaaCycleData<Data extends { cycle: string | null }>(
  publication: FaaPublication<Data>,
  { cacheFile, isEnabled, onChanged, logger, now }: FaaCycleDataDeps,
) {
  const { name, storedAs, schema } = publication;
  const file = jsonFile(cacheFile, cacheSchema, logger.data);
  /** Undefined until somebody asks: most pilots' first minutes need nothing of the FAA. */
  let issue: Issue<Data> | null | undefined;
  let running: Promise<void> | null = null;
  let failure: { error: FaaDownloadError; at: number } | null = null;

  function currentIssue(): Issue<Data> | null {
    if (!isEnabled()) return null;
    if (issue === undefined) issue = readCache();
    return issue;
  }

  function readCache(): Issue<Data> | null {
    const stored = file.read();
    const { data } = schema.safeParse(stored?.[storedAs]);
    return stored && data ? { data, fetchedAt: stored.fetchedAt } : null;
  }

  async function fetchCycle(cycle: string): Promise<Data | FaaDownloadError> {
    try {
      const data = await publication.download(cycle);
      if (!data) return 'network';
      if (data.cycle === cycle) return data;
      logger.data.warn(`${name} for ${cycle} came back as cycle ${data.cycle ?? 'none'}`);
    } catch (error) {
      logger.data.warn(`${name} ${cycle} unreadable: ${errorText(error)}`);
    }
    return 'invalid';
  }

  async function runDownload(isWanted: () => boolean): Promise<void> {
    const startedAt = now();
    const cycle = currentAiracCycle(startedAt);
    const result = await fetchCycle(cycle);
    if (!isWanted()) return;

    running = null;
    if (typeof result === 'string') {
      failure = { error: result, at: now() };
    } else {
      failure = null;
      issue = { data: result, fetchedAt: new Date(now()).toISOString() };
      file.write({ fetchedAt: issue.fetchedAt, [storedAs]: result });
      logger.data.info(
        `${name} ${cycle} downloaded in ${now() - startedAt} ms: ${publication.summary(result)}`,
      );
    }
    onChanged();
  }

  /** Whoever asks while a download runs waits for that one. */
  function download(): Promise<void> {
    if (running) return running;
    const started: Promise<void> = runDownload(() => running === started);
    running = started;
    return started;
  }

  return {
    /** Null when there are none, and while downloads are switched off. */
    current: (): Data | null => currentIssue()?.data ?? null,
    download,

    /** Downloads in the background when a new cycle has begun, but leaves a failing service alone. */
    refreshIfDue(): void {
      const isPausing = failure !== null && msSince(failure.at, now()) < RETRY_PAUSE_MS;
      if (!isEnabled() || running || isPausing) return;
      if (currentIssue()?.data.cycle !== currentAiracCycle(now())) void download();
    },

    /** Forgets the data; what a running download brings is thrown away. */
    clear(): void {
      issue = null;
      failure = null;
      running = null;
      whenReleasedSync(() => rmSync(cacheFile, { force: true }));
      onChanged();
    },

    status() {
      const held = currentIssue();
      return {
        cycle: held?.data.cycle ?? null,
        fetchedAt: held?.fetchedAt ?? null,
        downloading: running !== null,
        error: failure?.error ?? null,
      };
    },
  };
}
