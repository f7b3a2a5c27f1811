import { readFileSync } from 'node:fs';
import { isPlainObject } from '@common/collections/isPlainObject';
import { replaceFileSync } from '@core/files/replaceFile';
import type { Logger } from '@core/logging/logger';

export interface RecentAirport {
  icao: string;
  name: string;
}

interface RecentAirportsDeps {
  file: string;
  logger: Logger;
  /** Whether the pilot wants them in the system's menu. */
  isMenuWanted: () => boolean;
  fillMenu: (airports: RecentAirport[]) => void;
}

export type RecentAirports = ReturnType<typeof createRecentAirports>;

const MAX_COUNT = 8;
const MAX_NAME_LENGTH = 80;

/** The airports that the pilot opened last, newest first, kept from run to run. */
export function createRecentAirports({ file, logger, isMenuWanted, fillMenu }: RecentAirportsDeps) {
  let airports = readRecentAirports(file);

  const updateMenu = () => fillMenu(isMenuWanted() ? airports : []);

  return {
    updateMenu,

    note(icao: string, name: unknown): void {
      const others = airports.filter((airport) => airport.icao !== icao);
      airports = [{ icao, name: checkName(name) }, ...others].slice(0, MAX_COUNT);
      try {
        replaceFileSync(file, JSON.stringify(airports));
      } catch (error) {
        logger.main.warn('Could not save recent airports', error);
      }
      updateMenu();
    },
  };
}

function readRecentAirports(file: string): RecentAirport[] {
  try {
    const entries: unknown = JSON.parse(readFileSync(file, 'utf8'));
    return Array.isArray(entries) ? entries.flatMap(checkAirport).slice(0, MAX_COUNT) : [];
  } catch {
    return []; // There is no list yet, or none that can be read.
  }
}

function checkAirport(entry: unknown): RecentAirport[] {
  if (!isPlainObject(entry)) return [];
  const { icao, name } = entry;
  const isKnown = typeof icao === 'string' && /^[A-Z0-9]{2,7}$/.test(icao);
  return isKnown ? [{ icao, name: checkName(name) }] : [];
}

const checkName = (name: unknown) =>
  typeof name === 'string' ? name.slice(0, MAX_NAME_LENGTH) : '';
