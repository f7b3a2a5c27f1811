/*
 * Brings together the flights that the index lists and those that only have a file of their own,
 * then repairs the ones still marked active from their logs. The caller gets the merged flights,
 * unsorted, and whether the index must be written again.
 */
import { mapWithConcurrency } from '@common/async/mapWithConcurrency';
import type { FlightRecord } from '@common/sim/flights';
import type { Logger } from '@core/logging/logger';
import type { FlightFolder } from './flightFolder';
import type { FlightIndex } from './flightIndex';
import { recoverFlight } from './recoverFlight';

const FILES_AT_ONCE = 8;

interface FlightSources {
  index: Pick<FlightIndex, 'read'>;
  files: Pick<FlightFolder, 'ids' | 'readFlight' | 'readLog'>;
  logger: Pick<Logger, 'tracker'>;
  /** Those of this run of the program, which are whole. */
  isKnown(id: string): boolean;
}

/** Reads the logbook, and sets right what the program left unfinished when it last ended. */
export async function loadFlights({ index, files, logger, isKnown }: FlightSources) {
  // Logs a failed read and turns it into null, so one broken file doesn't keep the others from
  // loading.
  const unlessBroken = <Content>(reading: Promise<Content>): Promise<Content | null> =>
    reading.catch((error: unknown) => {
      logger.tracker.warn('Could not read all of the logbook', error);
      return null;
    });

  const listed = await index.read();
  const listedIds = new Set(listed.map(({ id }) => id));
  const ids = (await unlessBroken(files.ids())) ?? [];
  // Flights of this run are left out, as they are still being written.
  const unlisted = await mapWithConcurrency(
    ids.filter((id) => !listedIds.has(id) && !isKnown(id)),
    FILES_AT_ONCE,
    async (id) => {
      const flight = await unlessBroken(files.readFlight(id));
      // The file's name wins over the id inside it, since later reads and removals go by that
      // name.
      return flight ? [{ ...flight, id }] : [];
    },
  );
  const found = [...unlisted.flat(), ...listed];
  const unfinished = found.filter(({ status }) => status === 'active');
  const recovered = new Map<string, FlightRecord>();
  for (const flight of unfinished) {
    // An unreadable log counts as empty, leaving recovery with the summary alone.
    const log = await unlessBroken(files.readLog(flight.id));
    recovered.set(
      flight.id,
      recoverFlight(flight, log ?? { flight: null, track: [], landings: [] }),
    );
  }

  const unlistedCount = found.length - listed.length;
  if (unlistedCount > 0) {
    logger.tracker.info(`Found ${unlistedCount} flight(s) that the index lacked`);
  }
  const interrupted = [...recovered.values()].filter(({ status }) => status === 'aborted');
  if (interrupted.length > 0) {
    logger.tracker.info(`Marked ${interrupted.length} interrupted flight(s) as aborted`);
  }
  // One unlisted or unfinished flight is enough to make the index out of date.
  return {
    flights: found.map((flight) => recovered.get(flight.id) ?? flight),
    isIndexDue: unlistedCount + unfinished.length > 0,
  };
}
