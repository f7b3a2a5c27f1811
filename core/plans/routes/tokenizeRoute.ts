import type { Position } from '@common/geo/position';
import { isTrackName } from '@common/plan/natTracks';
import { routeTokens } from '@common/plan/routeTokens';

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
/** Before the route, as in "-N0450F350 GIPER", or behind one of its fixes: "GIPER/N0450F350". */
const SPEED_AND_LEVEL = /^(?:-|([^/]+)\/)?[NMK]\d{3,4}(?:[FASM]\d{3,4}|VFR)$/;
const DEGREES = /^(\d\d)(\d\d)?(\d\d)?([NS])(\d{3})(\d\d)?(\d\d)?([EW])$/;
const LETTERS_FIRST = /^([NS])(\d+)([EW])(\d+)$/;
const DECIMALS = /^(-?\d{1,2}(?:\.\d+)?)\/(-?\d{1,3}(?:\.\d+)?)$/;
const PROCEDURE_NAME = /^[A-Z]{3,5}\d[A-Z]?$/;

export const tokenizeRoute = (routeText: string): RawRouteToken[] =>
  routeTokens(routeText).map(readWord);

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

/** Reads "5530N02000W", "55N020W", "N55W020" and "55.5/-20", and also seconds behind the minutes. */
export function parseRouteCoordinate(text: string): Position | null {
  const [, latDegrees, latMinutes, latSeconds, north, lonDegrees, lonMinutes, lonSeconds, east] =
    DEGREES.exec(text.replace(LETTERS_FIRST, '$2$1$4$3')) ?? [];
  if (latDegrees) {
    return validPosition(
      toDegrees(latDegrees, latMinutes, latSeconds) * (north === 'N' ? 1 : -1),
      toDegrees(lonDegrees, lonMinutes, lonSeconds) * (east === 'E' ? 1 : -1),
    );
  }
  const [, latitude, longitude] = DECIMALS.exec(text) ?? [];
  return latitude ? validPosition(Number(latitude), Number(longitude)) : null;
}

const toDegrees = (degrees?: string, minutes = '0', seconds = '0'): number =>
  Number(degrees) + Number(minutes) / 60 + Number(seconds) / 3600;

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
