/*
 * Turns a flat list of online stations into one record per airport, keyed by ICAO code. The start
 * of a callsign decides the airport: four letters stand for themselves, and anything else is
 * looked up in a table of American codes made from the airport list.
 */
import type {
  AirportAtcRole,
  AtcRole,
  AtcStaffing,
  OnlineStation,
} from '@app/stores/onlineRecords';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { oncePerObject } from '@common/collections/oncePerObject';
import { AIRPORT_ATC_ROLES, ATC_ROLES, callsignParts } from './atcRoles';

/**
 * The keys run from the ground up, and the top role relies on it: with GND and APP staffed, the
 * last one present is APP.
 */
const AIRPORT_ROLES = Object.keys(AIRPORT_ATC_ROLES) as AirportAtcRole[];

export function groupStationsByAirport(
  stations: readonly OnlineStation[],
  airports: readonly AirportSummary[],
): AtcStaffing {
  const atAirports = stations.filter(({ role }) => role === 'ATIS' || isAirportRole(role));
  const byAirport = Map.groupBy(atAirports, ({ callsign }) =>
    stationAirportIcao(callsign, airports),
  );
  const staffing: AtcStaffing = {};
  for (const [icao, group] of byAirport) {
    const stations = group.toSorted(byRole);
    const [first] = stations;
    // Callsigns without a known airport are grouped under null and left out here.
    if (!icao || !first) continue;
    const roles = AIRPORT_ROLES.filter((role) => stations.some((station) => station.role === role));
    staffing[icao] = {
      icao,
      network: first.network,
      stations,
      roles,
      top: roles.at(-1) ?? 'ATIS',
      atisCode: stations.find(({ atis }) => atis?.code)?.atis?.code ?? null,
    };
  }
  return staffing;
}

const byRole = (a: OnlineStation, b: OnlineStation) =>
  ATC_ROLES.indexOf(a.role) - ATC_ROLES.indexOf(b.role) || a.callsign.localeCompare(b.callsign);

const isAirportRole = (role: AtcRole): role is AirportAtcRole => role in AIRPORT_ATC_ROLES;

/** The airport that a callsign begins with. */
export function stationAirportIcao(
  callsign: string,
  airports: readonly AirportSummary[],
): string | null {
  const [prefix = ''] = callsignParts(callsign);
  if (/^[A-Z]{4}$/.test(prefix)) {
    // A code that isn't in the list is kept as it is, so its stations still appear.
    return (findAirport(airports, prefix)?.icao ?? prefix).toUpperCase();
  }
  return americanAirports(airports).get(prefix) ?? null;
}

/**
 * The United States leave out the K, and use their three letters elsewhere. Others do neither: SCT_APP
 * is Southern California, and not Socotra.
 */
const americanAirports = oncePerObject((airports: readonly AirportSummary[]) => {
  const icaos = new Map<string, string>();
  const american = airports.filter(
    ({ icao, icaoCode, hasProcedures }) => hasProcedures && /^[KPT]/i.test(icaoCode ?? icao),
  );
  // Later entries overwrite earlier ones, so going backwards lets the first listed airport keep a
  // shared IATA code.
  for (const { iataCode, icao } of american.toReversed()) {
    if (iataCode) icaos.set(iataCode.toUpperCase(), icao.toUpperCase());
  }
  // This pass comes second so that the letters after a K win over an IATA code: KJFK claims JFK.
  for (const { icao, icaoCode } of american) {
    const [, letters] = /^K([A-Z]{3})$/i.exec(icaoCode ?? icao) ?? [];
    if (letters) icaos.set(letters.toUpperCase(), icao.toUpperCase());
  }
  return icaos;
});
