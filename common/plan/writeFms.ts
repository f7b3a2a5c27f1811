import { currentAiracCycle } from '../nav/airac';
import { fmsCoordinate, waypointText } from './coordinateText';
import type { FmsPlan, FmsPlanArrival, FmsPlanWaypoint } from './fmsPlan';
import { NAT_TRACK_NAME } from './natTracks';

/**
 * The text of an X-Plane `.fms` file. X-Plane loads SID, STAR and approach by their names; other
 * readers want a plan without `procedures`.
 */
export function writeFms1100(
  { cycle, departure, arrival, waypoints }: FmsPlan,
  procedures = true,
  now = Date.now(),
): string {
  const named = (keyword: string, value: string | null | undefined) =>
    procedures && value ? [`${keyword} ${value}`] : [];
  const arrivalLines = [
    ...named('DESRWY', fmsRunwayField(arrival.runway)),
    ...named('STAR', arrival.star),
    ...named('STARTRANS', arrival.starTransition),
    ...named('APP', arrival.approach),
    ...named('APPTRANS', arrival.approachTransition),
  ];
  const lines = [
    'I',
    '1100 Version',
    // X-Plane wants one in every file.
    `CYCLE ${cycle ?? currentAiracCycle(now)}`,
    `ADEP ${departure.icao}`,
    ...named('DEPRWY', fmsRunwayField(departure.runway)),
    ...named('SID', departure.sid),
    ...named('SIDTRANS', departure.sidTransition),
    `ADES ${arrival.icao}`,
    ...(canLoadArrival(arrival) ? arrivalLines : []),
    `NUMENR ${waypoints.length}`,
    ...waypoints.map(fmsWaypointLine),
  ];
  return lines.map((line) => `${line}\n`).join('');
}

/** X-Plane takes no STAR or approach without a runway, but for an approach that serves them all. */
export const canLoadArrival = ({ runway, approach }: FmsPlanArrival): boolean =>
  Boolean(runway || approach);

const fmsRunwayField = (runway: string | null) =>
  runway && `RW${runway.toUpperCase().replace(/^RW/, '')}`;

function fmsWaypointLine(waypoint: FmsPlanWaypoint): string {
  const { type, via, altitude, latitude, longitude } = waypoint;
  const id = waypointText(waypoint, fmsCoordinate);
  const numbers = [altitude, latitude, longitude].map((value) => value.toFixed(6));
  // The simulator knows no ocean tracks.
  return [type, id, NAT_TRACK_NAME.test(via) ? 'DRCT' : via, ...numbers].join(' ');
}
