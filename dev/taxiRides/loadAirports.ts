/*
 * Searches the apt.dat files of an X-Plane folder in a fixed order and parses only the airports
 * asked for. A version without taxi edges is passed over, so a later file can still supply that
 * airport. The result follows the order of icaos, and airports that were not found are missing
 * from it.
 */
import { globSync } from 'node:fs';
import { parseAirport } from '@app/airport/model/airportParser';
import type { AirportData } from '@common/airports/airportData';
import { createAptDatTexts } from '@core/navdata/airports/aptDatReader';
import { scanAptDatFile } from '@core/navdata/airports/scanAptDat';

/** Custom Scenery comes before what the simulator brings. */
const APT_DAT = ['Custom Scenery', 'Global Scenery'].map(
  (folder) => `${folder}/*/Earth nav data/apt.dat`,
);

/** The airports, from the first scenery that has their taxiways. */
export function loadAirports(xplaneFolder: string, icaos: readonly string[]): AirportData[] {
  const texts = createAptDatTexts();
  const found = new Map<string, AirportData>();
  for (const pattern of APT_DAT) {
    for (const path of globSync(`${xplaneFolder}/${pattern}`).sort()) {
      const { airports } = scanAptDatFile(path);
      for (const icao of icaos) {
        const range = airports.get(icao);
        // Checked before parsing, so an airport already kept is not read again.
        if (!range || found.has(icao)) continue;
        const { data: airport } = parseAirport(texts.read(path, range));
        if (airport.taxiNetwork.edges.length > 0) found.set(icao, airport);
      }
    }
  }
  texts.close();
  return icaos.flatMap((icao) => found.get(icao) ?? []);
}
