/*
 * Turns the text of a plan file into a plan, or into an error where its first two lines are not as
 * expected. The version on the second line picks one of two readers, and both pass their lines to
 * `readWaypoint`, which drops what is no waypoint. A file with nothing after those two lines
 * therefore still succeeds, with empty airport codes.
 */
import { type FmsPlan, type FmsPlanWaypoint, WAYPOINT_TYPES } from './fmsPlan';

export type FmsReading =
  { success: true; data: FmsPlan } | { success: false; data: null; error: string };

/** From this version on, the file names its airports, runways and procedures. */
const KEYWORD_VERSION = 1100;
const TYPES: readonly number[] = Object.values(WAYPOINT_TYPES);

/** Reads an X-Plane `.fms` file: of X-Plane 11 and 12, or of the versions before. */
export function readFms(text: string): FmsReading {
  const [header = '', versionLine = '', ...lines] = text.split('\n').map((line) => line.trim());
  if (!/^[IA]$/.test(header)) return failed('Invalid FMS file: missing header');
  const version = /^(\d+)\s+version/i.exec(versionLine)?.[1];
  if (!version) return failed('Invalid FMS file: missing version');
  const read = Number(version) >= KEYWORD_VERSION ? readKeywordLines : readPlainLines;
  return { success: true, data: { version: Number(version), ...read(lines) } };
}

const failed = (error: string): FmsReading => ({ success: false, data: null, error });

function readKeywordLines(lines: string[]): Omit<FmsPlan, 'version'> {
  // Waypoint lines land here too, under their type number, which no lookup asks for. Of a keyword
  // given twice, the last counts.
  const values = new Map(
    lines.flatMap((line) => {
      const [keyword, value] = line.split(/\s+/);
      return keyword && value ? [[keyword, value] as const] : [];
    }),
  );
  const runway = (keyword: string) => values.get(keyword)?.replace(/^RW/, '') ?? null;
  return {
    cycle: values.get('CYCLE') ?? null,
    departure: {
      icao: values.get('ADEP') ?? '',
      runway: runway('DEPRWY'),
      sid: values.get('SID'),
      sidTransition: values.get('SIDTRANS'),
    },
    arrival: {
      icao: values.get('ADES') ?? '',
      runway: runway('DESRWY'),
      star: values.get('STAR'),
      starTransition: values.get('STARTRANS'),
      approach: values.get('APP'),
      approachTransition: values.get('APPTRANS'),
    },
    waypoints: lines.flatMap((line) => {
      // The third word is taken out, so that `1 KSEA ADEP 433 47.4 -122.3` goes on in the older
      // form: type, id, altitude, latitude, longitude.
      const [type, id, via = '', ...place] = line.split(/\s+/);
      return readWaypoint([type, id, ...place], via);
    }),
  };
}

/** Before version 1100, the first and the last airport are the ends, and runways stand as fixes. */
function readPlainLines(lines: string[]): Omit<FmsPlan, 'version'> {
  const waypoints = lines.flatMap((line) => readWaypoint(line.split(/\s+/), 'DRCT'));
  const airports = waypoints.filter(({ type }) => type === WAYPOINT_TYPES.airport);
  const [start, end] = [airports[0], airports.at(-1)];
  // Compares objects, not codes: a lone airport is first and last at once and gives no ends, while
  // a round trip with two lines for its airport does.
  if (!start || !end || start === end) {
    const nowhere = { icao: '', runway: null };
    return { cycle: null, departure: { ...nowhere }, arrival: { ...nowhere }, waypoints };
  }

  const between = waypoints.slice(waypoints.indexOf(start) + 1, waypoints.indexOf(end));
  const departureRunway = runwayOf(between[0]);
  const enroute = departureRunway ? between.slice(1) : between;
  // With RW16L, SEA, OLM and RW28R between the airports, the first is the departure runway and
  // `landing` is 2 among the other three, so SEA and OLM stay. Without a landing runway it is -1,
  // and `enroute[-1]` reads as null.
  const landing = enroute.findIndex(runwayOf);
  return {
    cycle: null,
    departure: { icao: start.id, runway: departureRunway },
    arrival: { icao: end.id, runway: runwayOf(enroute[landing]) },
    waypoints: [
      { ...start, via: 'ADEP' },
      ...(landing < 0 ? enroute : enroute.slice(0, landing)),
      { ...end, via: 'ADES' },
    ],
  };
}

const runwayOf = (waypoint: FmsPlanWaypoint | undefined): string | null =>
  /^RW(\d{2}[LRCT]?)$/.exec(waypoint?.id ?? '')?.[1] ?? null;

/** A line that is no waypoint gives none. */
function readWaypoint(
  [typeText = '', id = '', ...place]: (string | undefined)[],
  via: string,
): FmsPlanWaypoint[] {
  const type = Number.parseInt(typeText, 10);
  const [altitude = Number.NaN, latitude = Number.NaN, longitude = Number.NaN] = place.map(Number);
  // A missing latitude is NaN and fails the comparison. An unreadable altitude doesn't cost the
  // waypoint, but counts as 0.
  const isWaypoint = TYPES.includes(type) && Math.abs(latitude) <= 90 && Number.isFinite(longitude);
  const altitudeFt = Number.isFinite(altitude) ? altitude : 0;
  return isWaypoint ? [{ type, id, via, altitude: altitudeFt, latitude, longitude }] : [];
}
