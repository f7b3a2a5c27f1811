/*
 * Merges what the ATIS stations of an airport say into one answer about its runways. A station's
 * callsign tells whether it speaks for arrivals, departures or both, its text is parsed with that
 * in mind, and the runways that pass hasRunway are gathered in sets shared by all stations.
 * Station order matters for the letters, as the first usable one wins.
 */
import type { OnlineStation } from '@app/stores/onlineRecords';
import { type AtisSide, parseAtisRunways } from './atisRunways';
import { parseIvaoAtisRunways } from './ivaoAtisRunways';

/** What all ATIS stations of an airport say together. */
export interface RunwaysInUse {
  arrivals: string[];
  departures: string[];
  all: string[];
  arrivalLetter: string | null;
  departureLetter: string | null;
  /** Arrivals and departures use different runways. */
  split: boolean;
}

export function atisRunwaysInUse(
  stations: readonly OnlineStation[],
  hasRunway: (designator: string) => boolean = () => true,
): RunwaysInUse | null {
  const arrivals = new Set<string>();
  const departures = new Set<string>();
  const all = new Set<string>();
  let arrivalLetter: string | null = null;
  let departureLetter: string | null = null;

  for (const station of stations) {
    if (!station.atis) continue;
    const { code, lines } = station.atis;
    const side = atisFeedSide(station.callsign);
    // The IVAO parser answers null when its form is missing or names no runway, and the general
    // parser then takes over.
    const read =
      (station.network === 'ivao' && parseIvaoAtisRunways(lines)) || parseAtisRunways(lines, side);
    const named = {
      arrivals: read.arrivals.filter(hasRunway),
      departures: read.departures.filter(hasRunway),
    };
    for (const runway of named.arrivals) arrivals.add(runway);
    for (const runway of named.departures) departures.add(runway);
    for (const runway of [...named.arrivals, ...named.departures]) all.add(runway);
    // A null code leaves the letter open for a later station, and a station whose runways were all
    // filtered out gives none.
    if (side !== 'departure' && named.arrivals.length > 0) arrivalLetter ??= code;
    if (side !== 'arrival' && named.departures.length > 0) departureLetter ??= code;
  }

  if (all.size === 0) return null;
  // Arrivals 27L and 27R with departures 27R are split, since one side has 1 of 2 runways; the
  // same pair on both sides is not.
  const sides = [arrivals, departures];
  return {
    arrivals: [...arrivals],
    departures: [...departures],
    all: [...all],
    arrivalLetter,
    departureLetter,
    split: sides.every(({ size }) => size > 0) && sides.some(({ size }) => size < all.size),
  };
}

/**
 * Null, as for EDDF_ATIS, lets the station count for both sides.
 */
export function atisFeedSide(callsign: string): AtisSide | null {
  if (/_A_ATIS$/i.test(callsign)) return 'arrival';
  return /_D_ATIS$/i.test(callsign) ? 'departure' : null;
}
