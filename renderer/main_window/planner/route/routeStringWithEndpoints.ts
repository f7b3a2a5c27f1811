import { typedCode } from '@common/text/typedCode';

interface RouteStringEnd {
  icao: string;
  runway?: string;
  /** The name of the SID or the STAR. */
  procedure?: string;
}

/** The route as it is passed on: with its airports, their runways and procedures, each once. */
export function routeStringWithEndpoints(
  routeText: string,
  departure: RouteStringEnd | null,
  arrival: RouteStringEnd | null,
): string {
  const words = typedCode(routeText).split(/\s+/).filter(Boolean);
  if (isAirportWord(words[0], departure)) words.shift();
  if (isAirportWord(words.at(-1), arrival)) words.pop();
  const sid = departure?.procedure;
  const star = arrival?.procedure;
  if (sid && words[0] !== sid) words.unshift(sid);
  if (star && words.at(-1) !== star) words.push(star);
  return [airportWord(departure), ...words, airportWord(arrival)].filter(Boolean).join(' ');
}

const isAirportWord = (word: string | undefined, end: RouteStringEnd | null): boolean =>
  Boolean(end?.icao) && word?.split('/')[0] === end?.icao;

const airportWord = (end: RouteStringEnd | null): string =>
  end ? [end.icao, end.runway?.toUpperCase()].filter(Boolean).join('/') : '';
