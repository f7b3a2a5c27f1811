import { readFile, stat } from 'node:fs/promises';
import { basename } from 'node:path';
import { readJson } from '@core/files/readJson';
import { replaceFile } from '@core/files/replaceFile';
import type { LogLevels } from '@core/logging/logger';
import { z } from 'zod';
import { type AcfFacts, acfFacts, describeAcf } from './describeAcf';

/** What the aircraft file at a path says. Null where it holds no aircraft. */
export type ReadAcf = (path: string) => Promise<AcfFacts | null>;

export const readAcfFile: ReadAcf = async (path) =>
  describeAcf(await readFile(path), basename(path, '.acf'));

const entry = z.object({ modifiedMs: z.number(), size: z.number(), facts: acfFacts.nullable() });
const storedMemory = z.object({ appVersion: z.string(), files: z.record(z.string(), entry) });

type Entries = z.infer<typeof storedMemory>['files'];

interface AcfMemoryDeps {
  /** Where it is kept from one start to the next. */
  file: string;
  /** Another one may read more from the same files. */
  appVersion: string;
  logger: { launcher: Pick<LogLevels, 'warn'> };
}

export type AcfMemory = ReturnType<typeof createAcfMemory>;

/** Aircraft files have some megabytes each, so they are read again only where they have changed. */
export function createAcfMemory({ file, appVersion, logger }: AcfMemoryDeps) {
  let known: Entries | null = null;

  function recall(): Entries {
    const reading = readJson(file);
    const stored = storedMemory.safeParse(reading.state === 'read' ? reading.content : null);
    return stored.data?.appVersion === appVersion ? stored.data.files : {};
  }

  return {
    /** For one scan: `finish` forgets the files that it did not come across. */
    beginScan() {
      known ??= recall();
      const before = known;
      const seen: Entries = {};
      let hasRead = false;

      const readAcf: ReadAcf = async (path) => {
        const { mtimeMs: modifiedMs, size } = await stat(path);
        const kept = Object.hasOwn(before, path) ? before[path] : undefined;
        if (kept?.modifiedMs === modifiedMs && kept.size === size) {
          seen[path] = kept;
          return kept.facts;
        }
        const facts = await readAcfFile(path);
        seen[path] = { modifiedMs, size, facts };
        hasRead = true;
        return facts;
      };

      async function finish(): Promise<void> {
        known = seen;
        if (!hasRead && Object.keys(seen).length === Object.keys(before).length) return;
        try {
          await replaceFile(file, JSON.stringify({ appVersion, files: seen }));
        } catch (error) {
          logger.launcher.warn('What the aircraft files say could not be kept', error);
        }
      }

      return { readAcf, finish };
    },
  };
}
