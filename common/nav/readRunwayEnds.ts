import { isSoft } from '../airports/surfaces';
import { greatCircleNm, initialBearingDeg } from '../geo/greatCircle';
import type { Position } from '../geo/position';
import type { RunwayEnd } from './runwayEnd';

type NamedPosition = Position & { name: string };

/** The rows for the airport itself and for its land runways, among tens of thousands of others. */
const ROWS = /^[^\S\n]*(?:1|100)[^\S\n].*/gm;

/** Reads the land runways of an airport's `apt.dat` text; both ends of each, by number. */
export function readRunwayEnds(aptDatText: string): RunwayEnd[] {
  const ends = new Map<string, RunwayEnd>();
  let elevationFt: number | null = null;
  for (const [row] of aptDatText.matchAll(ROWS)) {
    const fields = row.trim().split(/\s+/);
    if (fields[0] === '1') {
      const elevation = Number(fields[1]);
      if (Number.isFinite(elevation)) elevationFt = elevation;
      continue;
    }
    const first = readEnd(fields.slice(8));
    const second = readEnd(fields.slice(17));
    if (!first || !second) continue;
    const runway = { elevationFt, isSoft: isSoft(Number(fields[2])) };
    for (const end of runwayEndPair(first, second, runway)) ends.set(end.name, end);
  }
  // All names begin with two digits.
  return [...ends.values()].sort((a, b) => a.name.localeCompare(b.name));
}

function readEnd([designator = '', ...coordinates]: string[]): NamedPosition | null {
  const name = normalizeRunwayDesignator(designator);
  const [latitude = Number.NaN, longitude = Number.NaN] = coordinates.map(Number);
  return name && Number.isFinite(latitude) && Number.isFinite(longitude)
    ? { name, latitude, longitude }
    : null;
}

/** A runway's two ends, each with its way to the other. */
export function runwayEndPair(
  first: NamedPosition,
  second: NamedPosition,
  runway: Pick<RunwayEnd, 'elevationFt' | 'isSoft'>,
): [RunwayEnd, RunwayEnd] {
  const lengthNm = greatCircleNm(first, second);
  const towards = (end: NamedPosition, other: NamedPosition): RunwayEnd => ({
    name: end.name,
    latitude: end.latitude,
    longitude: end.longitude,
    headingDeg: initialBearingDeg(end, other),
    lengthNm,
    ...runway,
  });
  return [towards(first, second), towards(second, first)];
}

/** "4", "RW04" and "04" all name the runway 04; null for what names none. */
export function normalizeRunwayDesignator(designator: string | null | undefined): string | null {
  const [, number = '', side = ''] =
    /^(?:RW)?(\d{1,2})([LCRSTW]?)$/.exec((designator ?? '').trim().toUpperCase()) ?? [];
  const isRunway = Number(number) >= 1 && Number(number) <= 36;
  return isRunway ? number.padStart(2, '0') + side : null;
}
