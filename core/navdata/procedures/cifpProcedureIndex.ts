import { createHash } from 'node:crypto';
import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import { jsonFile } from '@core/files/jsonFile';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import { XPLANE_PATHS } from '../sources/dataPaths';

const LOOKUPS_AT_ONCE = 32;
const INDEX_VERSION = 1;

const procedureIndex = z.object({
  version: z.literal(INDEX_VERSION),
  fingerprint: z.string(),
  icaos: z.array(z.string()),
});

interface IndexDeps {
  cacheFile: string;
  /** Finds the airports with procedures by reading the files. */
  scan: (folder: string) => Promise<Set<string>>;
  /** Called when the index has been rebuilt. */
  onReady: () => void;
  logger: Logger;
}

/**
 * Knows which airports have instrument procedures. There are thousands of files: they are read
 * again only when a name, a size or a date among them has changed.
 */
export function createCifpProcedureIndex({ cacheFile, scan, onReady, logger }: IndexDeps) {
  const file = jsonFile(cacheFile, procedureIndex, logger.data);
  let index = file.read();
  let rebuild: Promise<void> | null = null;

  async function runRebuild(folder: string, fingerprint: string): Promise<void> {
    try {
      index = { version: INDEX_VERSION, fingerprint, icaos: [...(await scan(folder))] };
      file.write(index);
      onReady();
    } catch (error) {
      logger.data.warn('Could not read the CIFP folders', error);
    }
  }

  return {
    /** Null while the index is being rebuilt. */
    async get(folder: string): Promise<ReadonlySet<string> | null> {
      const fingerprint = await cifpFingerprint(folder);
      if (fingerprint === null) return new Set();
      if (index?.fingerprint === fingerprint) return new Set(index.icaos);
      rebuild ??= runRebuild(folder, fingerprint).finally(() => {
        rebuild = null;
      });
      return null;
    },
    /** Waits for a rebuild under way. */
    async idle(): Promise<void> {
      await rebuild;
    },
  };
}

/** Changes with every file of the two folders; null when there is neither. */
async function cifpFingerprint(folder: string): Promise<string | null> {
  const digest = createHash('sha1');
  let hasFolder = false;
  for (const cifpFolder of [XPLANE_PATHS.cifpDir, XPLANE_PATHS.customCifp]) {
    const names = await readdir(join(folder, cifpFolder)).catch(() => null);
    if (!names) continue;
    hasFolder = true;
    const files = names.filter((name) => /\.dat$/i.test(name)).sort();
    const lines = await mapWithConcurrency(files, LOOKUPS_AT_ONCE, async (name) => {
      const stats = await stat(join(folder, cifpFolder, name)).catch(() => null);
      return stats ? `${name}:${stats.size}:${stats.mtimeMs}` : `${name}:missing`;
    });
    digest.update([`dir:${cifpFolder}`, ...lines, ''].join('\n'));
  }
  return hasFolder ? digest.digest('hex') : null;
}
