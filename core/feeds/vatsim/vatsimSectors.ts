/*
 * Keeps the sector dataset on disk and in memory and renews it when it is over a day old. The
 * dataset file holds the content and the manifest the time of the last attempt; an answer from the
 * cache needs both. A refresh downloads, builds and writes, and a failed one falls back on the old
 * sectors. All calls share `inMemory`, the last file read, and `running`, the refresh under way.
 */
import { mkdir, readFile, rm, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { msSince } from '@common/async/msSince';
import type {
  VatsimSectorDataset,
  VatsimSectorResult,
  VatsimSectorStatus,
} from '@common/feeds/vatsimSectors';
import { errorText } from '@common/text/errors';
import { parseJson } from '@common/text/parseJson';
import { jsonFile } from '@core/files/jsonFile';
import { replaceFile } from '@core/files/replaceFile';
import { z } from 'zod';
import { buildVatsimSectors } from './buildVatsimSectors';
import { downloadVatsimSectors, type SectorDownloadDeps } from './downloadVatsimSectors';
import { vatsimSectorSchema } from './sectorSchema';

interface VatsimSectorDeps extends SectorDownloadDeps {
  userDataFolder: string;
  onUpdated: () => void;
  now?: () => number;
}

/** All times are ISO 8601, UTC. */
const manifestSchema = z.object({
  vatspyVersion: z.string(),
  simawareVersion: z.string(),
  builtAt: z.string(),
  /** The last attempt, whether or not it succeeded. */
  checkedAt: z.string(),
  lastError: z.string().nullable(),
});

const MAX_AGE_MS = 24 * 60 * 60 * 1000;

export type VatsimSectors = ReturnType<typeof createVatsimSectors>;

/** The airspace of VATSIM's controllers, downloaded at most once a day. */
export function createVatsimSectors({
  userDataFolder,
  onUpdated,
  now = Date.now,
  ...downloadDeps
}: VatsimSectorDeps) {
  const { logger } = downloadDeps;
  const cacheDir = join(userDataFolder, 'vatsim-sectors');
  const manifest = jsonFile(join(cacheDir, 'manifest.json'), manifestSchema, logger.main);
  const datasetPath = join(cacheDir, 'normalized.json');
  // Null means that there is no file. A null `dataset` inside means that the file of that time was
  // unusable, so it isn't parsed again until it changes.
  let inMemory: { dataset: VatsimSectorDataset | null; modifiedMs: number } | null = null;
  let running: Promise<VatsimSectorResult> | null = null;

  /** Reads the file again only when it has changed. */
  async function loadDataset(): Promise<VatsimSectorDataset | null> {
    const file = await stat(datasetPath).catch(() => null);
    if (!file) inMemory = null;
    else if (inMemory?.modifiedMs !== file.mtimeMs) {
      const content = parseJson(await readFile(datasetPath, 'utf8').catch(() => ''));
      const { data = null } = vatsimSectorSchema.safeParse(content);
      inMemory = { dataset: data, modifiedMs: file.mtimeMs };
    }
    return inMemory?.dataset ?? null;
  }

  // Negated on purpose: a comparison with NaN is false, so an age that can't be worked out counts
  // as stale rather than fresh.
  const isStale = ({ checkedAt }: { checkedAt: string }) =>
    !(msSince(Date.parse(checkedAt), now()) <= MAX_AGE_MS);

  async function build(): Promise<VatsimSectorResult> {
    const files = await downloadVatsimSectors(downloadDeps);
    const builtAt = new Date(now()).toISOString();
    // Throws when the files name no sectors, before anything in the cache has been touched.
    const dataset = buildVatsimSectors(files, builtAt);
    await mkdir(cacheDir, { recursive: true });
    await Promise.all([
      writeFile(join(cacheDir, 'vatspy.dat'), files.vatspyText),
      writeFile(join(cacheDir, 'vatspy-boundaries.geojson'), files.boundaries),
      writeFile(join(cacheDir, 'simaware-tracon.geojson'), files.tracons),
    ]);
    // Only this file is read back by `loadDataset`; the three above are the downloads as they
    // came.
    await replaceFile(datasetPath, JSON.stringify(dataset));
    // Remembers the time of the file just written, which spares the next `loadDataset` from
    // parsing it again.
    inMemory = { dataset, modifiedMs: (await stat(datasetPath)).mtimeMs };
    const { vatspyVersion, simawareVersion } = files;
    // Comes after the dataset is in place, so that a failed write can't leave a manifest that
    // names sectors nobody has stored.
    manifest.write({
      vatspyVersion,
      simawareVersion,
      builtAt,
      checkedAt: builtAt,
      lastError: null,
    });
    // A failure is no news: whoever asked again at once would cause the next one.
    onUpdated();
    return { state: 'ready', dataset, lastError: null };
  }

  /** The sectors of the last time stay. The failure counts as today's attempt. */
  async function recordFailure(error: unknown): Promise<VatsimSectorResult> {
    logger.main.warn('VATSIM sector refresh failed', error);
    const lastError = errorText(error);
    const dataset = await loadDataset();
    const checkedAt = new Date(now()).toISOString();
    const unknown = { vatspyVersion: 'unknown', simawareVersion: 'unknown', builtAt: checkedAt };
    // Later spreads win: "unknown" holds only where no manifest could be read, an earlier one
    // keeps its versions and build time, and the new check time and error replace the old in
    // either case.
    manifest.write({ ...unknown, ...manifest.read(), checkedAt, lastError });
    return { state: dataset ? 'stale' : 'error', dataset, lastError };
  }

  /** Whoever asks while a refresh runs gets its result. */
  function refreshVatsimSectors(): Promise<VatsimSectorResult> {
    // Set without waiting, so a second caller in the same moment finds it. The failure is recorded
    // before `finally` clears it, so the status stays "loading" until then.
    running ??= build()
      .catch(recordFailure)
      .finally(() => {
        running = null;
      });
    return running;
  }

  return {
    refreshVatsimSectors,

    /** Outdated sectors are answered at once, and refreshed behind that. */
    async getVatsimSectorData(): Promise<VatsimSectorResult> {
      const dataset = await loadDataset();
      const state = manifest.read();
      // Nothing to show, so the caller waits for the download, even if the last attempt failed a
      // moment ago.
      if (!state || !dataset) return refreshVatsimSectors();
      const { lastError } = state;
      if (!isStale(state)) return { state: 'ready', dataset, lastError };
      // Not awaited: the caller has its answer, and `onUpdated` tells of the new sectors if the
      // refresh succeeds.
      void refreshVatsimSectors();
      return { state: 'stale', dataset, lastError };
    },

    async getVatsimSectorStatus(): Promise<VatsimSectorStatus> {
      // Comes first, so a refresh shows as "loading" even while old sectors could be answered.
      if (running) return 'loading';
      const dataset = await loadDataset();
      const state = manifest.read();
      if (!state || !dataset) return 'empty';
      return isStale(state) ? 'stale' : 'ready';
    },

    async clearVatsimSectorCache(): Promise<{ success: true }> {
      // `force` lets a folder that doesn't exist pass as cleared; the retries help where a file is
      // briefly held open.
      await rm(cacheDir, { recursive: true, force: true, maxRetries: 4 });
      inMemory = null;
      onUpdated();
      return { success: true };
    },
  };
}
