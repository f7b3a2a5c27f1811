import { readFileHeadSync } from '../sources/fileHead';
import { type ScannedAirport, toScannedAirport } from './airportRecord';
import { readAptDat } from './aptDatReader';

/** What came of reading one `apt.dat` file. */
interface AptDatScan {
  /** By identifier; of several with the same one, the last holds. */
  airports: Map<string, ScannedAirport>;
  /** One text for each airport that was left out, or for the whole file. */
  errors: string[];
}

const HEAD_BYTES = 4096;
/** The largest airports have some 10 MB. What is far beyond could not even be read as a text. */
const MAX_AIRPORT_BYTES = 100_000_000;
const FAULTS = {
  'cut off': 'the file ends inside it',
  'behind the end': 'it stands behind the end line',
};

export function scanAptDatFile(
  path: string,
  onAirport: (airportsSoFar: number) => void = () => undefined,
): AptDatScan {
  // Among hundreds of megabytes of rubbish, some lines would look like airports.
  if (readFileHeadSync(path, HEAD_BYTES).includes('\0')) {
    return { airports: new Map(), errors: ['The file is no text'] };
  }
  const airports = new Map<string, ScannedAirport>();
  const errors: string[] = [];
  for (const block of readAptDat(path)) {
    const airport = toScannedAirport(block, path);
    if (airport === null) continue;
    if (typeof airport === 'string') {
      errors.push(airport);
    } else if (block.fault) {
      errors.push(`${airport.icao} is left out, ${FAULTS[block.fault]}`);
    } else if (block.end - block.start > MAX_AIRPORT_BYTES) {
      errors.push(`${airport.icao} is left out, its data are too large`);
    } else {
      airports.set(airport.icao, airport);
      onAirport(airports.size);
    }
  }
  return { airports, errors };
}
