import { mkdir, open, readFile, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import type { FlightRecord } from '@common/sim/flights';
import { parseJson } from '@common/text/parseJson';
import { visitInTurns } from '@core/async/visitInTurns';
import { whenReleased } from '@core/files/whenReleased';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import { storedFlight } from './storedFlight';

const INDEX_VERSION = 1;
const START = `{"version":${INDEX_VERSION},"flights":[`;
const END = ']}';
/** Each flight begins so, and inside its texts quotes look otherwise. */
const BETWEEN_FLIGHTS = /,(?=\{"id":")/;
const FLIGHTS_PER_WRITE = 200;

const storedIndex = z.object({ version: z.literal(INDEX_VERSION), flights: z.array(z.unknown()) });

export type FlightIndex = ReturnType<typeof createFlightIndex>;

/**
 * The file that lists all flights, so that nobody needs to read each flight's own. There can be
 * thousands: they are read and written a few at a time, and others have their turn in between.
 */
export function createFlightIndex(folder: string, logger: Pick<Logger, 'tracker'>) {
  const path = join(folder, 'index.json');
  const temporaryPath = `${path}.tmp`;
  let isDamaged = false;

  return {
    /** The flights that can be used. */
    async read(): Promise<FlightRecord[]> {
      const text = await readFile(path, 'utf8').catch((error: NodeJS.ErrnoException) => {
        if (error.code === 'ENOENT') return START + END;
        logger.tracker.warn("Could not read the logbook's index", error);
        return '';
      });
      const flights: FlightRecord[] = [];
      let damaged = 0;
      await visitInTurns(splitIndex(text) ?? [undefined], (listed) => {
        const flight = storedFlight.safeParse(
          typeof listed === 'string' ? parseJson(listed) : listed,
        );
        if (flight.success) flights.push(flight.data);
        else damaged++;
      });
      isDamaged = damaged > 0;
      if (isDamaged) logger.tracker.warn("The logbook's index is damaged");
      return flights;
    },

    /** Whole or not at all. A damaged index is kept beside the new one. */
    async write(flights: readonly FlightRecord[]): Promise<void> {
      await mkdir(folder, { recursive: true });
      try {
        await writeFlights(temporaryPath, flights);
        const keptAs = `${path}.corrupt-${Date.now()}`;
        if (isDamaged) await whenReleased(() => rename(path, keptAs));
        isDamaged = false;
        await whenReleased(() => rename(temporaryPath, path));
      } catch (error) {
        await whenReleased(() => rm(temporaryPath, { force: true })).catch(() => undefined);
        throw error;
      }
    },
  };
}

/** The flights one by one, as text where the index looks as it is written here; null if it is none. */
function splitIndex(text: string): unknown[] | null {
  if (text === START + END) return [];
  if (text.startsWith(START) && text.endsWith(END)) {
    return text.slice(START.length, -END.length).split(BETWEEN_FLIGHTS);
  }
  return storedIndex.safeParse(parseJson(text)).data?.flights ?? null;
}

async function writeFlights(path: string, flights: readonly FlightRecord[]): Promise<void> {
  const file = await open(path, 'w');
  try {
    await file.appendFile(START);
    for (let from = 0; from < flights.length; from += FLIGHTS_PER_WRITE) {
      const texts = flights
        .slice(from, from + FLIGHTS_PER_WRITE)
        .map((flight) => JSON.stringify(flight));
      await file.appendFile((from > 0 ? ',' : '') + texts.join(','));
    }
    await file.appendFile(END);
    await file.sync();
  } finally {
    await file.close();
  }
}
