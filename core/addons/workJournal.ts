import { randomUUID } from 'node:crypto';
import { access, mkdir } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { basename, dirname, join } from 'node:path';
import { errorCodeOf } from '@common/text/errors';
import { jsonFile } from '@core/files/jsonFile';
import { usableEntries } from '@core/files/usableEntries';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import { removeFolder } from './addonFiles';

/** A folder that only exists while something is being worked on. */
export interface WorkFolder {
  path: string;
  /** Does nothing once the folder has been handed over. */
  remove: () => Promise<void>;
  /** From now on another note says what becomes of it. */
  handOver: () => void;
}

/** All folders of ours have such names, so that a damaged note can't have another one removed. */
const ownFolder = z.string().refine((path) => /^(\.corvane-|corvane_)/.test(basename(path)));

const placement = z.object({
  /** A folder that holds the new add-on, complete, as `new`. */
  staging: ownFolder,
  target: z.string(),
  /** Where whatever stood at the target is kept until the new one is in place. */
  aside: ownFolder,
  /** All that stood at the target, each of its entries that the new one has too, or single files. */
  replaces: z.enum(['all', 'entries', 'files']),
  /** Where the pilot finds what was replaced. */
  backup: z.string().nullable().default(null),
  /** Names of files that are the pilot's own, such as "*.ini". */
  settings: z.array(z.string()).default([]),
  /** The new one is in its place, or the old one back: only leftovers remain. */
  isSettled: z.boolean().default(false),
});
/** An add-on on its way to the place where X-Plane finds it. */
export type Placement = z.infer<typeof placement>;

const note = z.union([z.object({ remove: ownFolder }), placement]);
export type WorkNote = z.infer<typeof note>;

export interface BegunWork {
  end: () => void;
  change: (entry: WorkNote) => void;
}

export type WorkJournal = ReturnType<typeof createWorkJournal>;

/**
 * Notes what the add-on manager has begun and must bring to an end, so that the next start can do it
 * where this run can't.
 */
export function createWorkJournal(path: string, logger: Pick<Logger, 'addon'>) {
  const file = jsonFile(path, usableEntries(note), logger.addon);
  const found = file.read() ?? [];
  const notes = new Map(found.map((entry) => [randomUUID() as string, entry]));
  const fromLastRun = [...notes.keys()];
  const save = () => file.save([...notes.values()]);

  /** Throws where it can't be noted: then nothing may begin. */
  function begin(entry: WorkNote): BegunWork {
    const id = randomUUID();
    notes.set(id, entry);
    try {
      save();
    } catch (error) {
      notes.delete(id);
      throw error;
    }
    return {
      end: () => end(id),
      change(changed) {
        notes.set(id, changed);
        saveIfPossible();
      },
    };
  }

  function end(id: string): void {
    notes.delete(id);
    saveIfPossible();
  }

  /** Where it isn't, the next start finds nothing left to do. */
  function saveIfPossible(): void {
    try {
      save();
    } catch (error) {
      logger.addon.warn('Could not note how far work on an add-on is', error);
    }
  }

  async function createFolder(folder: string): Promise<WorkFolder> {
    const note = begin({ remove: folder });
    try {
      // Where it may create those above too, Node calls a read-only disk a missing folder.
      await mkdir(folder).catch((error: unknown) => {
        if (errorCodeOf(error) !== 'ENOENT') throw error;
        return mkdir(folder, { recursive: true });
      });
    } catch (error) {
      note.end();
      throw error;
    }
    let isHandedOver = false;
    return {
      path: folder,
      async remove() {
        if (isHandedOver) return;
        try {
          await removeFolder(folder);
          note.end();
        } catch (error) {
          logger.addon.warn(`Could not remove ${folder}; the next start tries again`, error);
        }
      },
      handOver() {
        isHandedOver = true;
        note.end();
      },
    };
  }

  /** In the system's folder for such things, or in another that has more room if it may. */
  async function createTemporary(purpose: string, roomy: string | null): Promise<WorkFolder> {
    const id = randomUUID();
    const created =
      roomy && (await createFolder(join(roomy, `.corvane-${purpose}-${id}`)).catch(() => null));
    return created || createFolder(join(tmpdir(), `corvane_${purpose}_${id}`));
  }

  return {
    begin,
    createFolder,

    /** Runs with an empty folder that is gone afterwards. The purpose makes up part of its name. */
    async inTemporary<Answer>(
      purpose: string,
      use: (folder: string) => Promise<Answer>,
      roomy: string | null = null,
    ): Promise<Answer> {
      const folder = await createTemporary(purpose, roomy);
      try {
        return await use(folder.path);
      } finally {
        await folder.remove();
      }
    },

    /** Brings to an end what an earlier run could not. What fails again waits for the next start. */
    async finishLastRun(place: (placement: Placement) => Promise<void>): Promise<void> {
      for (const id of fromLastRun.splice(0)) {
        const entry = notes.get(id);
        if (!entry) continue;
        try {
          if ('target' in entry) await place(entry);
          else {
            // On a disk that is away for now it would only seem to be gone.
            await access(dirname(entry.remove));
            await removeFolder(entry.remove);
          }
          end(id);
        } catch (error) {
          logger.addon.warn('Could not finish what an earlier run began with an add-on', error);
        }
      }
    },
  };
}
