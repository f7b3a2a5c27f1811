import type { FlightRecord } from '@common/sim/flights';
import type { Logger } from '@core/logging/logger';
import type { FlightFolder } from './flightFolder';
import type { FlightIndex } from './flightIndex';
import { recoverFlight } from './recoverFlight';

interface FlightSources {
  index: Pick<FlightIndex, 'read'>;
  files: Pick<FlightFolder, 'ids' | 'readFlightSync' | 'readLogSync'>;
  logger: Pick<Logger, 'tracker'>;
}

/** Reads the logbook, and sets right what the program left unfinished when it last ended. */
export function loadFlights({ index, files, logger }: FlightSources) {
  function unlessBroken<Content>(read: () => Content): Content | null {
    try {
      return read();
    } catch (error) {
      logger.tracker.warn('Could not read all of the logbook', error);
      return null;
    }
  }

  const listed = index.read();
  const known = new Set(listed.map(({ id }) => id));
  const unlisted = (unlessBroken(files.ids) ?? []).flatMap((id) => {
    const flight = known.has(id) ? null : unlessBroken(() => files.readFlightSync(id));
    return flight ? { ...flight, id } : [];
  });
  let interrupted = 0;
  const flights = [...unlisted, ...listed].map((flight): FlightRecord => {
    if (flight.status !== 'active') return flight;
    interrupted++;
    const log = unlessBroken(() => files.readLogSync(flight.id));
    return recoverFlight(flight, log ?? { flight: null, track: [], landings: [] });
  });
  if (unlisted.length > 0) {
    logger.tracker.info(`Found ${unlisted.length} flight(s) that the index lacked`);
  }
  if (interrupted > 0) {
    logger.tracker.info(`Marked ${interrupted} interrupted flight(s) as aborted`);
  }
  return { flights, isIndexDue: unlisted.length + interrupted > 0 };
}
