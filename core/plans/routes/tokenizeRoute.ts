import type { Position } from '@common/geo/position';
import { isTrackName } from '@common/plan/natTracks';

/** One word of a route text, before it is looked up. */
export interface RawRouteToken {
  text: string;
  /** Some fixes are named like airways, and count as such until they are looked up. */
  kind: 'direct' | 'latlon' | 'airway' | 'ident';
  /** Of a coordinate. */
  latLon?: Position;
  /** The word as typed, where a speed and level were split off. */
  original?: string;
}

const DIRECT_WORDS = ['DCT', 'DRCT', 'DIRECT'];
const AIRWAY_NAME = /^[A-Z]{1,2}\d{1,4}[A-Z]?$/;
/** Before the route, as in "N0450F350 GIPER", or behind one of its fixes: "GIPER/N0450F350". */
const SPEED_AND_LEVEL = /^(?:([^/]+)\/)?[NMK]\d{3,4}(?:[FASM]\d{3,4}|VFR)$/;
const DEGREES = /^(\d\d)(\d\d)?([NS])(\d{3})(\d\d)?([EW])$/;
const DECIMALS = /^(-?\d{1,2}(?:\.\d+)?)\/(-?\d{1,3}(?:\.\d+)?)$/;
const PROCEDURE_NAME = /^[A-Z]{3,5}\d[A-Z]?$/;

export function tokenizeRoute(routeText: string): RawRouteToken[] {
  return routeText
    .toUpperCase()
    .split(/[\s,;]+/)
    .filter((word) => word !== '')
    .map(readWord);
}

function readWord(word: string): RawRouteToken {
  const note = SPEED_AND_LEVEL.exec(word);
  const text = note?.[1] ?? word;
  const original = note ? { original: word } : {};
  if (DIRECT_WORDS.includes(text) || note?.[0] === text) {
    return { text, kind: 'direct', ...original };
  }
  const latLon = parseRouteCoordinate(text);
  if (latLon) return { text, kind: 'latlon', latLon, ...original };
  const kind = AIRWAY_NAME.test(text) || isTrackName(text) ? 'airway' : 'ident';
  return { text, kind, ...original };
}

/** Reads "5530N02000W", "55N020W" and "55.5/-20". */
export function parseRouteCoordinate(text: string): Position | null {
  const [, latDegrees, latMinutes = 0, north, lonDegrees, lonMinutes = 0, east] =
    DEGREES.exec(text) ?? [];
  if (latDegrees) {
    return validPosition(
      (Number(latDegrees) + Number(latMinutes) / 60) * (north === 'N' ? 1 : -1),
      (Number(lonDegrees) + Number(lonMinutes) / 60) * (east === 'E' ? 1 : -1),
    );
  }
  const [, latitude, longitude] = DECIMALS.exec(text) ?? [];
  return latitude ? validPosition(Number(latitude), Number(longitude)) : null;
}

const validPosition = (latitude: number, longitude: number): Position | null =>
  Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : null;

/** A route may name the airports that it begins and ends at, with their runways. */
export function trimEndpointTokens(
  tokens: RawRouteToken[],
  departure: string,
  arrival: string,
): RawRouteToken[] {
  const names = (token: RawRouteToken | undefined, icao: string) =>
    token?.text.split('/')[0] === icao.toUpperCase();
  const rest = names(tokens[0], departure) ? tokens.slice(1) : tokens;
  return names(rest.at(-1), arrival) ? rest.slice(0, -1) : rest;
}

/** Whether a word has the form of a SID's or STAR's name. */
export const isProcedureName = (text: string): boolean => PROCEDURE_NAME.test(text);
