import { createTimer, type Delay } from '@common/async/timer';
import type { FlightDetail, FlightRecord, LogbookFault } from '@common/sim/flights';
import { isDiskFullError } from '@core/logging/diskFull';
import type { Logger } from '@core/logging/logger';
import type { FlightKeeper } from '../recorder/recordedFlight';
import { createFlightFolder } from './flightFolder';
import { createFlightIndex } from './flightIndex';
import { loadFlights } from './loadFlights';
import type { FlightLine } from './storedFlight';

const RETRY_MS = 10_000;

interface FlightStoreDeps {
  folder: string;
  logger: Pick<Logger, 'tracker'>;
  delay: Delay;
  /** Recorded flights are not being saved, or null: they are again. */
  onFault(fault: LogbookFault | null): void;
}

export type FlightStore = ReturnType<typeof createFlightStore>;

/**
 * The logbook on disk: an index of all flights, and for each a file with its track and landings.
 * Changes by the pilot fail when they can't be written; what the recorder hands over is kept and
 * written as soon as the disk takes it.
 */
export function createFlightStore({ folder, logger, delay, onFault }: FlightStoreDeps) {
  const index = createFlightIndex(folder, logger);
  const files = createFlightFolder(folder);
  /** The newest first; null until somebody asks. */
  let loaded: FlightRecord[] | null = null;
  let isIndexDue = false;
  let fault: LogbookFault | null = null;
  const retry = createTimer(delay, () => {
    files.writeAgain().then(noteSuccess, noteFault);
    if (isIndexDue) saveIndex();
  });

  function flights(): FlightRecord[] {
    if (loaded) return loaded;
    const found = loadFlights({ index, files, logger });
    loaded = newestFirst(found.flights);
    if (found.isIndexDue) saveIndex();
    return loaded;
  }

  function noteFault(error: unknown): void {
    retry.start(RETRY_MS);
    if (fault) return;
    logger.tracker.warn('Could not write the logbook; trying again', error);
    fault = { code: isDiskFullError(error) ? 'DISK_SPACE' : 'WRITE_FAILED', folder };
    onFault(fault);
  }

  function noteSuccess(): void {
    if (!fault || isIndexDue || files.hasUnwritten()) return;
    logger.tracker.info('The logbook is written again');
    fault = null;
    onFault(null);
  }

  function writeIndex(next: readonly FlightRecord[]): void {
    index.write(next);
    isIndexDue = false;
    noteSuccess();
  }

  function saveIndex(): void {
    try {
      writeIndex(flights());
    } catch (error) {
      isIndexDue = true;
      noteFault(error);
    }
  }

  /** Changes the logbook only when that could be written. */
  function commit(next: FlightRecord[]): void {
    writeIndex(next);
    loaded = next;
  }

  const find = (id: string) => flights().find((flight) => flight.id === id) ?? null;
  const without = (ids: ReadonlySet<string>) => flights().filter(({ id }) => !ids.has(id));

  /** Puts a flight in the place of the one with its id. */
  const withFlights = (changed: readonly FlightRecord[]) =>
    newestFirst([...changed, ...without(new Set(changed.map(({ id }) => id)))]);

  const append = (id: string, line: FlightLine): Promise<void> =>
    files.append(id, line).then(noteSuccess, noteFault);

  function keep(flight: FlightRecord): void {
    loaded = withFlights([flight]);
    saveIndex();
  }

  /** With its summary at the end, the file alone can bring the flight back. */
  function keepWhole(flight: FlightRecord): void {
    keep(flight);
    void append(flight.id, { type: 'meta', flight });
  }

  const recorded: FlightKeeper = {
    begin: keepWhole,
    save: keep,
    finish: keepWhole,
    appendTrack: (id, points) => void append(id, { type: 'track', points }),
    appendLanding: (id, report) => void append(id, { type: 'landing', report }),
  };

  return {
    ...recorded,
    /** The newest first. */
    list: flights,
    find,
    fault: () => fault,

    async get(id: string): Promise<FlightDetail | null> {
      if (!find(id)) return null;
      const { track, landings } = await files.readLog(id);
      const flight = find(id);
      return flight && { ...flight, track, landings };
    },

    /** Adds flights that were not recorded here. */
    async add(added: readonly FlightRecord[]): Promise<void> {
      try {
        for (const flight of added) await files.create(flight);
        commit(withFlights(added));
      } catch (error) {
        for (const { id } of added) await files.remove(id);
        throw error;
      }
    },

    async replace(flight: FlightRecord): Promise<void> {
      commit(withFlights([flight]));
      await append(flight.id, { type: 'meta', flight });
    },

    async delete(id: string): Promise<void> {
      if (!find(id)) return;
      await files.remove(id);
      commit(without(new Set([id])));
    },

    /** The flight that is being recorded stays whole. */
    async clear(): Promise<void> {
      const gone = new Set<string>();
      try {
        for (const { id, status } of flights()) {
          if (status === 'active') continue;
          await files.remove(id);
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
