import { createTimer, type Delay } from '@common/async/timer';
import type { FlightDetail, FlightRecord, LogbookFault } from '@common/sim/flights';
import { isDiskFullError } from '@core/logging/diskFull';
import type { Logger } from '@core/logging/logger';
import type { FlightKeeper } from '../recorder/recordedFlight';
import { createFlightFolder } from './flightFolder';
import { createFlightIndex } from './flightIndex';
import { loadFlights } from './loadFlights';
import { createOneAtATime } from './oneAtATime';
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
 * written as soon as the disk takes it. Nothing is read before somebody asks.
 */
export function createFlightStore({ folder, logger, delay, onFault }: FlightStoreDeps) {
  const index = createFlightIndex(folder, logger);
  const files = createFlightFolder(folder);
  /** The newest first; before all are loaded, those of this run alone. */
  let flights: FlightRecord[] = [];
  let loading: Promise<void> | null = null;
  let isIndexDue = false;
  let fault: LogbookFault | null = null;
  const retry = createTimer(delay, () => {
    files.writeAgain().then(noteSuccess, noteFault);
    if (isIndexDue) saveIndex();
  });

  const ready = (): Promise<void> => {
    loading ??= load();
    return loading;
  };

  async function load(): Promise<void> {
    const isKnown = (id: string) => flights.some((flight) => flight.id === id);
    const found = await loadFlights({ index, files, logger, isKnown });
    flights = newestFirst([...flights, ...found.flights.filter(({ id }) => !isKnown(id))]);
    if (found.isIndexDue) saveIndex();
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

  const writeIndex = createOneAtATime(async () => {
    await index.write(flights);
    isIndexDue = false;
    noteSuccess();
  });

  function saveIndex(): void {
    ready()
      .then(writeIndex)
      .catch((error: unknown) => {
        isIndexDue = true;
        noteFault(error);
      });
  }

  /** Puts flights in the place of those with these ids. */
  function put(ids: ReadonlySet<string>, changed: readonly FlightRecord[]): void {
    flights = newestFirst([...changed, ...flights.filter(({ id }) => !ids.has(id))]);
  }

  /** Changes the logbook, but takes that back when it can't be written. */
  async function commit(ids: ReadonlySet<string>, changed: readonly FlightRecord[]): Promise<void> {
    const before = flights.filter(({ id }) => ids.has(id));
    put(ids, changed);
    try {
      await writeIndex();
    } catch (error) {
      put(ids, before);
      throw error;
    }
  }

  async function find(id: string): Promise<FlightRecord | null> {
    await ready();
    return flights.find((flight) => flight.id === id) ?? null;
  }

  const append = (id: string, line: FlightLine): Promise<void> =>
    files.append(id, line).then(noteSuccess, noteFault);

  function keep(flight: FlightRecord): void {
    put(new Set([flight.id]), [flight]);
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
    holds: (flight) => flights.includes(flight),
    appendTrack: (id, points) => void append(id, { type: 'track', points }),
    appendLanding: (id, report) => void append(id, { type: 'landing', report }),
  };

  /** The index goes first: a flight that comes back does less harm than one that has lost its track. */
  async function erase(gone: readonly FlightRecord[]): Promise<void> {
    await commit(idsOf(gone), []);
    const left = [...gone];
    try {
      for (const { id } of gone) {
        await files.remove(id);
        left.shift();
      }
    } catch (error) {
      put(idsOf(left), left);
      saveIndex();
      throw error;
    }
  }

  return {
    ...recorded,
    /** The newest first. */
    async list(): Promise<readonly FlightRecord[]> {
      await ready();
      return flights;
    },
    find,
    fault: () => fault,

    async get(id: string): Promise<FlightDetail | null> {
      if (!(await find(id))) return null;
      const { track, landings } = await files.readLog(id);
      const flight = await find(id);
      return flight && { ...flight, track, landings };
    },

    /** Adds flights that were not recorded here. */
    async add(added: readonly FlightRecord[]): Promise<void> {
      await ready();
      try {
        for (const flight of added) await files.create(flight);
        await commit(idsOf(added), added);
      } catch (error) {
        for (const { id } of added) await files.remove(id);
        throw error;
      }
    },

    async replace(flight: FlightRecord): Promise<void> {
      await ready();
      await commit(idsOf([flight]), [flight]);
      await append(flight.id, { type: 'meta', flight });
    },

    async delete(id: string): Promise<void> {
      const flight = await find(id);
      if (flight) await erase([flight]);
    },

    /** The flight that is being recorded stays whole. */
    async clear(): Promise<void> {
      await ready();
      await erase(flights.filter(({ status }) => status !== 'active'));
    },

    /** What the index has not heard of yet, the flights' own files tell. */
    stop(): void {
      retry.stop();
      files.writeRestSync();
    },
  };
}

const idsOf = (flights: readonly FlightRecord[]) => new Set(flights.map(({ id }) => id));

const newestFirst = (flights: readonly FlightRecord[]) =>
  flights.toSorted((a, b) => b.startedAt - a.startedAt);
