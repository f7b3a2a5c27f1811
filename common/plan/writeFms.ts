import type { FmsPlan, FmsPlanWaypoint } from './fmsPlan';
import { NAT_TRACK_NAME } from './natTracks';

/**
 * The text of an X-Plane `.fms` file. X-Plane loads SID, STAR and approach by their names; other
 * readers want a plan without `procedures`.
 */
export function writeFms1100(
  { cycle, departure, arrival, waypoints }: FmsPlan,
  procedures = true,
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
    ...(cycle ? [`CYCLE ${cycle}`] : []),
    `ADEP ${departure.icao}`,
    ...named('DEPRWY', fmsRunwayField(departure.runway)),
    ...named('SID', departure.sid),
    ...named('SIDTRANS', departure.sidTransition),
    `ADES ${arrival.icao}`,
    // X-Plane takes no arrival procedure without a runway.
    ...(arrival.runway ? arrivalLines : []),
    `NUMENR ${waypoints.length}`,
    ...waypoints.map(fmsWaypointLine),
  ];
  return lines.map((line) => `${line}\n`).join('');
}

const fmsRunwayField = (runway: string | null) =>
  runway && `RW${runway.toUpperCase().replace(/^RW/, '')}`;

function fmsWaypointLine({ type, id, via, ...place }: FmsPlanWaypoint): string {
  const numbers = [place.altitude, place.latitude, place.longitude].map((value) =>
    value.toFixed(6),
  );
  // The simulator knows no ocean tracks.
  return [type, id, NAT_TRACK_NAME.test(via) ? 'DRCT' : via, ...numbers].join(' ');
}
