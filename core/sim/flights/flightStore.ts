import { existsSync, readdirSync } from 'node:fs';
import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { createTimer, type Delay } from '@common/async/timer';
import type { FlightDetail, FlightRecord } from '@common/sim/flights';
import type { Logger } from '@core/logging/logger';
import type { FlightKeeper } from '../recorder/flightRecorder';
import {
  appendLines,
  parseFlightLog,
  readFlightSync,
  readText,
  readTextSync,
  toLine,
} from './flightFile';
import { createFlightIndex } from './flightIndex';
import { recoverFlight } from './recoverFlight';
import type { FlightLine } from './storedFlight';

const FILE_END = '.jsonl';
const RETRY_MS = 10_000;

interface FlightStoreDeps {
  folder: string;
  logger: Pick<Logger, 'tracker'>;
  delay: Delay;
}

export type FlightStore = ReturnType<typeof createFlightStore>;

/**
 * The logbook on disk: an index of all flights, and for each a file with its track and landings.
 * Changes by the pilot fail when they can't be written; what the recorder hands over is kept and
 * written as soon as the disk takes it.
 */
export function createFlightStore({ folder, logger, delay }: FlightStoreDeps) {
  const index = createFlightIndex(folder, logger);
  const pathOf = (id: string) => join(folder, id + FILE_END);
  /** The newest first; null until somebody asks. */
  let loaded: FlightRecord[] | null = null;

  /** What is still to be added to the flights' files, and the writing that goes on. */
  const unwritten = new Map<string, string>();
  const writing = new Map<string, Promise<void>>();
  let isIndexDue = false;
  let isFaultKnown = false;
  const retry = createTimer(delay, () => {
    for (const id of unwritten.keys()) void writeLines(id).catch(noteFault);
    if (isIndexDue) saveIndex();
  });

  const flights = (): FlightRecord[] => {
    loaded ??= load();
    return loaded;
  };

  /** Reads the index, and sets right what the program left unfinished when it last ended. */
  function load(): FlightRecord[] {
    const listed = index.read();
    const known = new Set(listed.map(({ id }) => id));
    const unlisted = idsInFolder().flatMap((id) => {
      const flight = known.has(id) ? null : unlessBroken(() => readFlightSync(pathOf(id)));
      return flight ? { ...flight, id } : [];
    });
    const found = newestFirst([...unlisted, ...listed]);
    const interrupted = found.filter(({ status }) => status === 'active');
    if (unlisted.length + interrupted.length === 0) return found;

    const recovered = found.map((flight) =>
      flight.status === 'active'
        ? recoverFlight(
            flight,
            parseFlightLog(unlessBroken(() => readTextSync(pathOf(flight.id))) ?? ''),
          )
        : flight,
    );
    if (unlisted.length > 0) {
      logger.tracker.info(`Found ${unlisted.length} flight(s) that the index lacked`);
    }
    if (interrupted.length > 0) {
      logger.tracker.info(`Marked ${interrupted.length} interrupted flight(s) as aborted`);
    }
    tryToWrite(recovered);
    return recovered;
  }

  function idsInFolder(): string[] {
    if (!existsSync(folder)) return [];
    try {
      return readdirSync(folder).flatMap((file) =>
        file.endsWith(FILE_END) ? [file.slice(0, -FILE_END.length)] : [],
      );
    } catch (error) {
      logger.tracker.warn('Could not look for flights', error);
      return [];
    }
  }

  function unlessBroken<Content>(read: () => Content): Content | null {
    try {
      return read();
    } catch (error) {
      logger.tracker.warn('Could not read a flight', error);
      return null;
    }
  }

  function noteFault(error: unknown): void {
    if (!isFaultKnown) logger.tracker.warn('Could not write the logbook; trying again', error);
    isFaultKnown = true;
    retry.start(RETRY_MS);
  }

  function noteSuccess(): void {
    if (isIndexDue || unwritten.size > 0) return;
    if (isFaultKnown) logger.tracker.info('The logbook is written again');
    isFaultKnown = false;
  }

  function tryToWrite(next: readonly FlightRecord[]): void {
    try {
      index.write(next);
      isIndexDue = false;
      noteSuccess();
    } catch (error) {
      isIndexDue = true;
      noteFault(error);
    }
  }
  const saveIndex = () => tryToWrite(flights());

  /** Changes the logbook only when that could be written. */
  function commit(next: FlightRecord[]): void {
    index.write(next);
    loaded = next;
    isIndexDue = false;
    noteSuccess();
  }

  const find = (id: string) => flights().find((flight) => flight.id === id) ?? null;
  const without = (ids: ReadonlySet<string>) => flights().filter(({ id }) => !ids.has(id));

  /** Puts a flight in the place of the one with its id. */
  const withFlights = (changed: readonly FlightRecord[]) =>
    newestFirst([...changed, ...without(new Set(changed.map(({ id }) => id)))]);

  /** One writing at a time for each flight. Lines that fail are written with the next ones. */
  function writeLines(id: string): Promise<void> {
    const next = settled(id).then(async () => {
      const lines = unwritten.get(id);
      if (!lines) return;
      unwritten.delete(id);
      try {
        await mkdir(folder, { recursive: true });
        await appendLines(pathOf(id), lines);
        noteSuccess();
      } catch (error) {
        unwritten.set(id, lines + (unwritten.get(id) ?? ''));
        throw error;
      }
    });
    writing.set(id, next);
    return next;
  }

  const settled = (id: string): Promise<void> =>
    (writing.get(id) ?? Promise.resolve()).catch(() => undefined);

  function append(id: string, line: FlightLine): Promise<void> {
    unwritten.set(id, (unwritten.get(id) ?? '') + toLine(line));
    return writeLines(id);
  }

  async function removeFile(id: string): Promise<void> {
    await settled(id);
    unwritten.delete(id);
    await rm(pathOf(id), { force: true });
  }

  function keep(flight: FlightRecord): void {
    loaded = withFlights([flight]);
    saveIndex();
  }

  const recorded: FlightKeeper = {
    begin(flight) {
      keep(flight);
      append(flight.id, { type: 'meta', flight }).catch(noteFault);
    },
    save: keep,
    finish(flight) {
      keep(flight);
      // With it, the file alone can bring the flight back.
      append(flight.id, { type: 'meta', flight }).catch(noteFault);
    },
    appendTrack(id, points) {
      append(id, { type: 'track', points }).catch(noteFault);
    },
    appendLanding(id, report) {
      append(id, { type: 'landing', report }).catch(noteFault);
    },
  };

  return {
    ...recorded,
    /** The newest first. */
    list: flights,
    find,

    async get(id: string): Promise<FlightDetail | null> {
      if (!find(id)) return null;
      await settled(id);
      const text = await readText(pathOf(id));
      const flight = find(id);
      if (!flight) return null;
      const { track, landings } = parseFlightLog(text + (unwritten.get(id) ?? ''));
      return { ...flight, track, landings };
    },

    /** Adds flights that were not recorded here. */
    async add(added: readonly FlightRecord[]): Promise<void> {
      try {
        await mkdir(folder, { recursive: true });
        for (const flight of added) {
          await writeFile(pathOf(flight.id), toLine({ type: 'meta', flight }));
        }
        commit(withFlights(added));
      } catch (error) {
        for (const { id } of added) await removeFile(id);
        throw error;
      }
    },

    async replace(flight: FlightRecord): Promise<void> {
      commit(withFlights([flight]));
      await append(flight.id, { type: 'meta', flight }).catch(noteFault);
    },

    async delete(id: string): Promise<void> {
      if (!find(id)) return;
      await removeFile(id);
      commit(without(new Set([id])));
    },

    /** The flight that is being recorded stays whole. */
    async clear(): Promise<void> {
      const gone = new Set<string>();
      try {
        for (const { id, status } of flights()) {
          if (status === 'active') continue;
          await removeFile(id);
          gone.add(id);
        }
      } finally {
        commit(without(gone));
      }
    },

    stop: () => retry.stop(),
  };
}

const newestFirst = (flights: readonly FlightRecord[]) =>
  flights.toSorted((a, b) => b.startedAt - a.startedAt);
