/*
 * Extracts runway ends from an airport's text and derives what the rows do not state: the heading
 * from each end to the other and the length between them. One pass over the lines carries the
 * elevation from the airport's own row to the runway rows after it.
 */
import { greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { eachLine } from '../readers/lines';

type NamedPosition = Position & { name: string };

/** Reads the land runways of an airport's `apt.dat` text; both ends of each, by number. */
export function readRunwayEnds(aptDatText: string): RunwayEnd[] {
  // Keyed by the normalised name, so a later row for the same end replaces the earlier one.
  const ends = new Map<string, RunwayEnd>();
  // Stays null until row 1 is read; runways met before that row get null.
  let elevationFt: number | null = null;
  eachLine(aptDatText, (line) => {
    // A large airport has tens of thousands of other rows.
    if (!/^1(00)? /.test(line)) return;
    const fields = line.split(/\s+/);
    if (fields[0] === '1') {
      const elevation = Number(fields[1]);
      if (Number.isFinite(elevation)) elevationFt = elevation;
    }
    if (fields[0] !== '100') return;
    // The name, latitude and longitude of an end stand side by side, and those of the second end
    // nine fields further on. If either end is unreadable the whole runway is left out, since
    // heading and length need both.
    const first = readEnd(fields.slice(8));
    const second = readEnd(fields.slice(17));
    if (!first || !second) return;
    const lengthNm = greatCircleNm(first, second);
    for (const [end, other] of [
      [first, second],
      [second, first],
    ] as const) {
      const headingDeg = initialBearingDeg(end, other);
      ends.set(end.name, { ...end, headingDeg, lengthNm, elevationFt });
    }
  });
  // All names begin with two digits.
  return [...ends.values()].sort((a, b) => a.name.localeCompare(b.name));
}

function readEnd([designator = '', ...coordinates]: string[]): NamedPosition | null {
  const name = normaliseRunwayDesignator(designator);
  // Missing coordinates become NaN, which the check below refuses.
  const [latitude = Number.NaN, longitude = Number.NaN] = coordinates.map(Number);
  return name && Number.isFinite(latitude) && Number.isFinite(longitude)
    ? { name, latitude, longitude }
    : null;
}

/** "4", "RW04" and "04" all name the runway 04. */
function normaliseRunwayDesignator(designator: string): string | null {
  const [, number = '', side = ''] =
    /^(?:RW)?(\d{1,2})([LCRSTW]?)$/.exec(designator.trim().toUpperCase()) ?? [];
  // A name that does not match leaves an empty number, which counts as 0 and fails here, as "00"
  // and "37" do.
  const isRunway = Number(number) >= 1 && Number(number) <= 36;
  return isRunway ? number.padStart(2, '0') + side : null;
}
