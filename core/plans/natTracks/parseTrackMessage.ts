/*
 * Turns the plain text of a track message into tracks, remarks and a TMI number. The text is cut
 * at REMARKS: tracks are read from the lines before it, while the TMI and the letters of the PBCS
 * tracks come from those after it. A track is a route line followed directly by its east and west
 * levels, then its route lists. Lines that don't fit are passed over without an error.
 */
import type { NatTrack, NatTrackMessage, NatTrackPoint } from '@common/plan/natTracks';

/** What the text of a message says. How long it holds stands beside the text. */
interface TrackMessageText extends Pick<NatTrackMessage, 'tmi' | 'remarks'> {
  tracks: Omit<NatTrack, 'validFrom' | 'validTo'>[];
}

const TRACK = /^([A-Z])((?:\s+[A-Z0-9/]+){2,})$/;
const ROUTE_LIST = /^(?:EUR RTS|NAR\b)/;
const LATITUDE_LONGITUDE = /^(\d\d)(\d\d)?\/(\d{2,3})$/;

/**
 * Reads the tracks of a message, such as
 *
 *     A ERAKA 60/20 6130/30 MAXAR
 *     EAST LVLS NIL
 *     WEST LVLS 310 320 330
 *     EUR RTS WEST ETSOM
 *     NAR N464B N466B-
 */
export function parseTrackMessage(text: string): TrackMessageText {
  const lines = text
    .split(/\r?\n/)
    .map((line) => line.trim())
    .filter((line) => line !== '');
  const trackLines = linesBefore(lines, (line) => line.startsWith('REMARKS'));
  // The extra 1 skips the REMARKS line. Without such a line the slice is empty, so remarks is ''
  // and tmi null.
  const remarks = linesBefore(lines.slice(trackLines.length + 1), (line) =>
    line.startsWith('END OF PART'),
  );
  const pbcsTracks = lettersOfPbcsTracks(remarks);
  return {
    tmi: Number(/TMI IS (\d+)/.exec(remarks.join('\n'))?.[1]) || null,
    remarks: remarks.join('\n'),
    tracks: trackLines.flatMap((line, index) => {
      // Every line is tried as the start of a track, with the lines after it as its details; level
      // and route lines give null.
      const track = readTrack(line, trackLines.slice(index + 1));
      return track ? [{ ...track, pbcs: pbcsTracks.has(track.id) }] : [];
    }),
  };
}

function readTrack(
  line: string,
  [east, west, ...following]: string[],
): Omit<TrackMessageText['tracks'][number], 'pbcs'> | null {
  const [, id, route] = TRACK.exec(line) ?? [];
  if (!id || !route || !east?.startsWith('EAST LVLS') || !west?.startsWith('WEST LVLS')) {
    return null;
  }
  const eastLevels = readLevels(east);
  // One level in the east line decides the direction, and the west line is then ignored.
  const eastbound = eastLevels.length > 0;
  // Stops at the first other line, so that a track can't take the lists of the next one.
  const routeLists = linesBefore(following, (next) => !ROUTE_LIST.test(next));
  return {
    id,
    name: `NAT${id}`,
    eastbound,
    levels: eastbound ? eastLevels : readLevels(west),
    points: wordsOf(route).map(readPoint),
    nars: readRouteList(routeLists, 'NAR'),
    feederFixes: readRouteList(routeLists, eastbound ? 'EUR RTS EAST' : 'EUR RTS WEST'),
  };
}

const readLevels = (line: string): number[] => (line.match(/\d{3}/g) ?? []).map(Number);

/** Points without a name are called by half their digits: 57/20 is 5720N, 5730/20 is H5720. */
function readPoint(word: string): NatTrackPoint {
  const [, degrees, minutes = '00', west] = LATITUDE_LONGITUDE.exec(word) ?? [];
  if (!degrees || !west) return { id: word, latitude: null, longitude: null };
  // Only the name shortens the longitude: 5730/030 gives 57 and 30, while the position keeps the
  // whole number.
  const digits = degrees + west.slice(-2);
  return {
    id: minutes === '00' ? `${digits}N` : `H${digits}`,
    latitude: Number(degrees) + Number(minutes) / 60,
    longitude: -Number(west),
  };
}

function readRouteList(lines: string[], heading: string): string[] {
  // The last line with the heading wins. 'NAR N464B N466B-' gives N464B and N466B; NIL or a lone
  // hyphen gives an empty list.
  const list = lines.findLast((line) => line.startsWith(heading))?.slice(heading.length) ?? '';
  return wordsOf(list.replace(/-$/, '')).filter((word) => word !== 'NIL');
}

/** The remarks list the tracks for which aircraft need performance-based communication. */
function lettersOfPbcsTracks(remarks: string[]): Set<string> {
  const heading = remarks.findIndex((line) => line.includes('PBCS TRACKS AS FOLLOWS'));
  if (heading < 0) return new Set();
  const list = linesBefore(remarks.slice(heading + 1), (line) => line.startsWith('END OF PBCS'));
  const words = list
    .filter((line) => !line.includes('NO ASSIGNED'))
    .flatMap((line) => line.split(/[\s,]+/));
  return new Set(words.filter((word) => /^[A-Z]$/.test(word)));
}

function linesBefore(lines: string[], isEnd: (line: string) => boolean): string[] {
  // Without an end line, everything to the last line belongs to the block.
  const end = lines.findIndex(isEnd);
  return end < 0 ? lines : lines.slice(0, end);
}

const wordsOf = (text: string): string[] => text.split(/\s+/).filter((word) => word !== '');
