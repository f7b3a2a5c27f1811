/*
 * Makes the parts of a briefing that concern one airport, with its weather and a notice. The times
 * in notice count from the moment of the call, so a briefing should be built per request.
 */
import type { AirfieldDesign } from '../../sampleInstallation/airfields/design';
import { metar, taf } from '../weather';

export const FILES = 'https://www.simbrief.com/ofp/flightplans/';

const DAY_S = 86_400;

export const briefedAirport = (
  { icao, name, elevationFt, position, metadata }: AirfieldDesign,
  plannedRunway: string,
) => ({
  icao_code: icao,
  name: name.toUpperCase(),
  elevation: elevationFt,
  pos_lat: position.latitude,
  pos_long: position.longitude,
  plan_rwy: plannedRunway,
  trans_alt: metadata.transition_alt,
  trans_level: '60',
  metar: metar(icao),
  taf: taf(icao),
  atis: {},
  notam: notice('B0142/26', 'Taxiway', 'TAXIWAY B CLOSED DUE TO WORK IN PROGRESS'),
});

/** In force from today; without a number of days, until further notice. */
export function notice(id: string, subject: string, text: string, days?: number) {
  // Whole seconds, so the dates end in .000Z. With 2 days the notice expires 172,800 seconds
  // later; 0 days is a number too and expires at once, unlike a missing one.
  const now = Math.floor(Date.now() / 1000);
  return {
    notam_id: id,
    notam_text: text,
    notam_qcode_subject: subject,
    date_effective: new Date(now * 1000).toISOString(),
    date_expire: days === undefined ? '' : new Date((now + days * DAY_S) * 1000).toISOString(),
  };
}
