import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FlightRecord } from '@common/sim/flights';
import { parseJson } from '@common/text/parseJson';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import { storedFlight } from './storedFlight';

const INDEX_VERSION = 1;

const storedIndex = z.object({ version: z.literal(INDEX_VERSION), flights: z.array(z.unknown()) });

export type FlightIndex = ReturnType<typeof createFlightIndex>;

/** The file that lists all flights, so that nobody needs to read each flight's own. */
export function createFlightIndex(folder: string, logger: Pick<Logger, 'tracker'>) {
  const path = join(folder, 'index.json');
  const temporaryPath = `${path}.tmp`;
  let isDamaged = false;
  /** The flights as they were written last: there can be thousands. An active one still changes. */
  const texts = new WeakMap<FlightRecord, string>();

  function textOf(flight: FlightRecord): string {
    const text = texts.get(flight) ?? JSON.stringify(flight);
    if (flight.status !== 'active') texts.set(flight, text);
    return text;
  }

  function readList(): unknown[] | undefined {
    try {
      return storedIndex.safeParse(parseJson(readFileSync(path, 'utf8'))).data?.flights;
    } catch (error) {
      logger.tracker.warn("Could not read the logbook's index", error);
      return undefined;
    }
  }

  return {
    /** The flights that can be used. */
    read(): FlightRecord[] {
      if (!existsSync(path)) return [];
      const listed = readList();
      const flights = listed?.flatMap((flight) => storedFlight.safeParse(flight).data ?? []) ?? [];
      isDamaged = flights.length !== listed?.length;
      if (isDamaged) logger.tracker.warn("The logbook's index is damaged");
      return flights;
    },

    /** Whole or not at all. A damaged index is kept beside the new one. */
    write(flights: readonly FlightRecord[]): void {
      mkdirSync(folder, { recursive: true });
      try {
        const content = `{"version":${INDEX_VERSION},"flights":[${flights.map(textOf).join(',')}]}`;
        writeFileSync(temporaryPath, content, { flush: true });
        if (isDamaged) renameSync(path, `${path}.corrupt-${Date.now()}`);
        isDamaged = false;
        renameSync(temporaryPath, path);
      } catch (error) {
        rmSync(temporaryPath, { force: true });
        throw error;
      }
    },
  };
}
