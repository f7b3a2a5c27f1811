/*
 * Holds the list in memory, reads it from the file once at the start and writes it back whenever
 * an airport is noted. The menu is filled from the same list, or with nothing while the pilot does
 * not want it.
 */
import { jsonFile } from '@core/files/jsonFile';
import { usableEntries } from '@core/files/usableEntries';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';

interface RecentAirportsDeps {
  file: string;
  logger: Logger;
  /** Whether the pilot wants them in the system's menu. */
  isMenuWanted: () => boolean;
  fillMenu: (airports: RecentAirport[]) => void;
}

export type RecentAirport = z.infer<typeof recentAirport>;
export type RecentAirports = ReturnType<typeof createRecentAirports>;

const MAX_COUNT = 8;
const MAX_NAME_LENGTH = 80;

/**
 * An identifier that does not fit makes the entry unusable, while a missing or wrong name merely
 * becomes empty.
 */
const recentAirport = z.object({
  icao: z.string().regex(/^[A-Z0-9]{2,7}$/),
  name: z.string().catch(''),
});

/** The airports that the pilot opened last, newest first, kept from run to run. */
export function createRecentAirports({ file, logger, isMenuWanted, fillMenu }: RecentAirportsDeps) {
  const storedAirports = jsonFile(file, usableEntries(recentAirport), logger.main);
  let airports = storedAirports.read() ?? [];

  // Hiding the menu leaves the list itself alone, so the airports return once it is wanted again.
  const updateMenu = () => fillMenu(isMenuWanted() ? airports : []);

  return {
    updateMenu,

    note(icao: string, name = ''): void {
      const others = airports.filter((airport) => airport.icao !== icao);
      const opened = { icao, name: name.slice(0, MAX_NAME_LENGTH) };
      // Taking out the earlier entry first keeps each airport once: with eight listed, noting the
      // fifth again still leaves eight.
      airports = [opened, ...others].slice(0, MAX_COUNT);
      storedAirports.write(airports);
      updateMenu();
    },
  };
}
