import {
  NAT_TRACK_NAME,
  type NatTrack,
  type NatTrackFeed,
  type NatTrackMessage,
  type PlacedTrackPoint,
  trackTimeMs,
} from '@common/plan/natTracks';
import { routeTokens } from '@common/plan/routeTokens';
import type { TrackDirection } from '@common/plan/trackDirection';
import { matchesLevelParity } from '../cruiseLevels';

type Message = NatTrackMessage<PlacedTrackPoint>;
type Track = NatTrack<PlacedTrackPoint>;

/** The direction's first message of each status. */
export function natMessagesForDirection(
  feed: NatTrackFeed | undefined,
  direction: TrackDirection,
): Partial<Record<Message['status'], Message>> {
  const messages = (feed?.messages ?? []).filter(
    ({ eastbound }) => eastbound === (direction === 'eastbound'),
  );
  const first = (status: Message['status']) => messages.find((one) => one.status === status);
  return { current: first('current'), upcoming: first('upcoming'), expired: first('expired') };
}

/** The tracks of the message that counts: the one in force, else the next, else the last. */
export function natTracksForDirection(
  feed: NatTrackFeed | undefined,
  direction: TrackDirection,
): Track[] {
  const { current, upcoming, expired } = natMessagesForDirection(feed, direction);
  return (current ?? upcoming ?? expired)?.tracks ?? [];
}

/** The level of the tracks that comes nearest to the planned one, from below if there is one. */
export function natTrackLevelChoice(
  cruiseFt: number,
  tracks: readonly Pick<NatTrack, 'levels'>[],
  eastbound: boolean,
): number {
  const levels = [...new Set(tracks.flatMap((track) => track.levels))]
    .map((level) => level * 100)
    .sort((one, other) => one - other);
  if (levels.includes(cruiseFt)) return cruiseFt;
  const isReachable = (ft: number) => ft <= cruiseFt;
  const ofDirection = levels.filter((ft) => matchesLevelParity(ft, eastbound));
  return (
    ofDirection.findLast(isReachable) ??
    ofDirection[0] ??
    levels.findLast(isReachable) ??
    levels[0] ??
    cruiseFt
  );
}

/** A track without levels, and a plan without one, fit everything. */
export const trackAllowsLevel = (
  { levels }: Pick<NatTrack, 'levels'>,
  cruiseFt: number | null,
): boolean =>
  cruiseFt === null || levels.length === 0 || levels.includes(Math.round(cruiseFt / 100));

/** From when to when a message holds, such as "01:00–08:00Z". */
export const natMessageWindow = (validFrom: string, validTo: string): string =>
  `${utcHourAndMinute(validFrom)}–${utcHourAndMinute(validTo)}Z`;

function utcHourAndMinute(time: string): string {
  const ms = trackTimeMs(time);
  return Number.isNaN(ms) ? '' : new Date(ms).toISOString().slice(11, 16);
}

/** The first ocean track that a route names. */
export const natTrackFromRoute = (routeText: string): string | null =>
  routeTokens(routeText).find((word) => NAT_TRACK_NAME.test(word)) ?? null;
