import { type ScannedAirport, toScannedAirport } from './airportRecord';
import { readAptDat } from './aptDatReader';

/** What came of reading one `apt.dat` file. */
interface AptDatScan {
  /** By identifier; of several with the same one, the last holds. */
  airports: Map<string, ScannedAirport>;
  /** One text for each airport that was left out. */
  errors: string[];
}

export function scanAptDatFile(
  path: string,
  onAirport: (airportsSoFar: number) => void = () => undefined,
): AptDatScan {
  const airports = new Map<string, ScannedAirport>();
  const errors: string[] = [];
  for (const block of readAptDat(path)) {
    const airport = toScannedAirport(block, path);
    if (airport === null) continue;
    if (typeof airport === 'string') {
      errors.push(airport);
    } else if (!block.isComplete) {
      errors.push(`${airport.icao} is left out, the file ends inside it`);
    } else {
      airports.set(airport.icao, airport);
      onAirport(airports.size);
    }
  }
  return { airports, errors };
}
