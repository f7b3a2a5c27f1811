/*
 * Keeps one file of lines for each flight in a folder. New lines first go into a map in memory,
 * and a chain of promises for each flight moves them to disk one writing after the other. Lines
 * leave the map when their writing begins and return to it if that fails, so reading a log joins
 * the file with what is still in the map.
 */
import { mkdirSync } from 'node:fs';
import { mkdir, readdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FlightRecord } from '@common/sim/flights';
import { whenReleased } from '@core/files/whenReleased';
import {
  appendLines,
  appendLinesSync,
  type FlightLog,
  parseFlightLog,
  readFlight,
  readText,
  toLine,
} from './flightFile';
import type { FlightLine } from './storedFlight';

const FILE_END = '.jsonl';

export type FlightFolder = ReturnType<typeof createFlightFolder>;

/** The flights' own files. Lines that the disk refuses are kept, and written with the next ones. */
export function createFlightFolder(folder: string) {
  const pathOf = (id: string) => join(folder, id + FILE_END);
  const unwritten = new Map<string, string>();
  const writing = new Map<string, Promise<void>>();

  /** One writing at a time for each flight. */
  function write(id: string): Promise<void> {
    // Lines are taken when their turn comes, not when asked for. Of two appends in a row, the
    // first writing may take both, and the second then finds nothing to do.
    const next = settled(id).then(async () => {
      const lines = unwritten.get(id);
      if (!lines) return;
      unwritten.delete(id);
      try {
        await mkdir(folder, { recursive: true });
        await appendLines(pathOf(id), lines);
      } catch (error) {
        // Lines that came in meanwhile go behind the failed ones, which keeps the file in order.
        unwritten.set(id, lines + (unwritten.get(id) ?? ''));
        throw error;
      }
    });
    writing.set(id, next);
    return next;
  }

  // Waits for the last writing but swallows its error, or one failure would block all later
  // writings of that flight.
  const settled = (id: string): Promise<void> =>
    (writing.get(id) ?? Promise.resolve()).catch(() => undefined);

  return {
    async ids(): Promise<string[]> {
      const files = await readdir(folder).catch((error: NodeJS.ErrnoException) => {
        if (error.code === 'ENOENT') return [];
        throw error;
      });
      // "a.jsonl" gives "a"; a name like "index.json" drops out.
      return files.flatMap((file) =>
        file.endsWith(FILE_END) ? [file.slice(0, -FILE_END.length)] : [],
      );
    },
    readFlight: (id: string) => readFlight(pathOf(id)),

    async readLog(id: string): Promise<FlightLog> {
      // Lines being written are in neither place for certain, so the writing must end before both
      // are read.
      await settled(id);
      const text = await readText(pathOf(id));
      return parseFlightLog(text + (unwritten.get(id) ?? ''));
    },

    async create(flight: FlightRecord): Promise<void> {
      await mkdir(folder, { recursive: true });
      await writeFile(pathOf(flight.id), toLine({ type: 'meta', flight }));
    },

    append(id: string, line: FlightLine): Promise<void> {
      // Stored before the writing is queued, so a rejected append still has its line kept for
      // `writeAgain`.
      unwritten.set(id, (unwritten.get(id) ?? '') + toLine(line));
      return write(id);
    },
    hasUnwritten: () => unwritten.size > 0,
    async writeAgain(): Promise<void> {
      await Promise.all([...unwritten.keys()].map(write));
    },
    writeRestSync(): void {
      if (unwritten.size > 0) mkdirSync(folder, { recursive: true });
      for (const [id, lines] of unwritten) appendLinesSync(pathOf(id), lines);
      unwritten.clear();
    },

    async remove(id: string): Promise<void> {
      // Otherwise a writing under way could create the file anew after its removal.
      await settled(id);
      unwritten.delete(id);
      await whenReleased(() => rm(pathOf(id), { force: true }));
    },
  };
}
