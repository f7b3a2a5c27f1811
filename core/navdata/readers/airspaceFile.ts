/*
 * Collects airspaces from a text in which each one is spread over several lines. An AC record
 * starts a draft, the records after it fill that draft, and it is finished when the next AC or the
 * end of the text comes. Finished airspaces have defaults for missing names and limits and a
 * closed ring of points.
 */
import { AIRSPACE_CLASSES, type Airspace, type AirspaceClass } from '@common/nav/airspace';
import { eachLine } from './lines';
import { type NavParseResult, startRead } from './parseResult';
import { lonLat } from './values';

type Draft = Partial<Omit<Airspace, 'class'>> & Pick<Airspace, 'class' | 'coordinates'>;

/**
 * Counted before the ring is closed, so the repeated first point does not help a line of two to
 * pass.
 */
const MIN_POINTS = 3;

/** Reads `airspace.txt`: OpenAir records. Arcs and circles are not drawn and passed over. */
export function parseAirspaceFile(text: string): NavParseResult<Airspace[]> {
  const read = startRead();
  const airspaces: Airspace[] = [];
  let draft: Draft | null = null;

  // No record marks the end of an airspace, so this runs before each new draft and once more after
  // the last line. Without a draft it does nothing.
  const close = () => {
    if (!draft) return;
    const { name, coordinates } = draft;
    if (coordinates.length < MIN_POINTS) {
      read.skip({ message: `airspace ${name ?? '?'} has ${coordinates.length} points` });
    } else {
      airspaces.push(finishAirspace(draft));
    }
  };

  const total = eachLine(text, (line) => {
    if (line.startsWith('*')) return;
    const record = line.slice(0, 2).toUpperCase();
    const rest = line.slice(2).trim();
    if (record === 'AC') {
      close();
      draft = { class: airspaceClass(rest), coordinates: [] };
    } else if (draft) {
      // Records before the first AC have no draft and are ignored.
      addRecord(draft, record, rest);
    }
  });
  close();
  return read.finish(airspaces, { parsed: airspaces.length, total });
}

function addRecord(draft: Draft, record: string, rest: string): void {
  if (record === 'AN') draft.name = rest;
  if (record === 'AH') draft.upperLimit = rest;
  if (record === 'AL') draft.lowerLimit = rest;
  if (record === 'DP') {
    // A point that is refused is left out alone; the rest of the airspace is still read.
    const point = lonLat.safeParse(readPoint(rest));
    if (point.success) draft.coordinates.push(point.data);
  }
}

function airspaceClass(text: string): AirspaceClass {
  const name = text.toUpperCase();
  return AIRSPACE_CLASSES.find((known) => known === name) ?? 'OTHER';
}

/**
 * Groups 1 to 4 are the latitude and 5 to 8 the longitude. Seconds must be whole, and text after
 * the E or W is ignored.
 */
const POINT = /^(\d+):(\d+):(\d+)\s+([NS])\s+(\d+):(\d+):(\d+)\s+([EW])/i;

/** "09:17:50 S 160:03:18 E" as longitude and latitude; null for any other form. */
function readPoint(text: string): [number, number] | null {
  const match = POINT.exec(text);
  if (!match) return null;
  // Takes the number of the first of four groups: 160:03:18 E is 160 + 0.05 + 0.005 = 160.055.
  // South and west turn negative.
  const degrees = (group: number) => {
    const [whole, minutes, seconds, side = ''] = match.slice(group, group + 4);
    const size = Number(whole) + Number(minutes) / 60 + Number(seconds) / 3600;
    return /[SW]/i.test(side) ? -size : size;
  };
  return [degrees(5), degrees(1)];
}

function finishAirspace(draft: Draft): Airspace {
  // The defaults replace only records that never came; an AN without text leaves an empty name.
  const { name = 'Unknown', upperLimit = 'UNL', lowerLimit = 'GND', coordinates } = draft;
  const [first] = coordinates;
  const last = coordinates.at(-1);
  // Closes the ring when its ends differ. The first point is copied, so the two ends are not the
  // same array.
  if (first && last && (first[0] !== last[0] || first[1] !== last[1])) {
    coordinates.push([...first]);
  }
  return { class: draft.class, name, upperLimit, lowerLimit, coordinates };
}
