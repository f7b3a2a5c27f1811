import { msSince } from '@common/async/msSince';
import { sleep } from '@common/async/withTimeout';
import type { Position } from '@common/geo/position';
import type { AirwaySegment } from '@common/nav/airway';
import type {
  NatTrack,
  NatTrackFeed,
  NatTrackMessage,
  PlacedTrackPoint,
} from '@common/plan/natTracks';
import { natTrackDirection } from '@common/plan/trackDirection';
import { jsonFile } from '@core/files/jsonFile';
import type { HttpClient } from '@core/http/proxyFetch';
import { createRecordLists } from '@core/http/recordLists';
import type { Logger } from '@core/logging/logger';
import { type FindFix, placeTrackPoints } from './placeTrackPoints';
import { trackCacheSchema } from './trackCacheSchema';
import { readTrackMessages, trackFeedSchema } from './trackFeed';
import { trackSegments } from './trackSegments';
import {
  inOrderOfTime,
  isRecentlyExpired,
  statusAt,
  tracksInForce,
  usableMessages,
} from './trackValidity';

interface OceanicTracksDeps {
  /** Where the messages are published. */
  address: string;
  /** Keeps the last messages for the next start. */
  cacheFile: string;
  http: Pick<HttpClient, 'fetchJson'>;
  logger: Logger;
  now?: () => number;
}

const MIN_INTERVAL_MS = 30 * 60 * 1000;
/** How long a route that is wanted now waits for the messages. */
const ROUTE_WAIT_MS = 2_000;

interface RouteAcross {
  departure: Position;
  arrival: Position;
}

export type OceanicTracks = ReturnType<typeof createOceanicTracks>;

/** The organised tracks across the North Atlantic, which change twice a day. */
export function createOceanicTracks({
  address,
  cacheFile,
  http,
  logger,
  now = Date.now,
}: OceanicTracksDeps) {
  const feedSchema = trackFeedSchema(createRecordLists(logger));
  const cache = jsonFile(cacheFile, trackCacheSchema, logger.main);
  let messages = (cache.read()?.messages ?? []).filter((message) => isWorthKeeping(message, now()));
  let fetchedAt: number | null = null;
  let triedAt = 0;
  let lastError: string | null = null;

  /** Fetches the messages, at most every half hour. Whatever goes wrong, those at hand stay. */
  async function refreshOceanicTracks(): Promise<void> {
    const startedAt = now();
    if (msSince(triedAt, startedAt) < MIN_INTERVAL_MS) return;
    triedAt = startedAt;
    const { data: parts, error } = await http.fetchJson(address, feedSchema);
    if (!parts) {
      lastError = error?.startsWith('Timeout') ? 'timeout' : error;
      logger.main.warn(`NAT tracks unavailable after ${now() - startedAt}ms: ${lastError}`);
      return;
    }
    messages = mergeMessages(readTrackMessages(parts, startedAt), startedAt);
    fetchedAt = now();
    lastError = null;
    logger.main.info(`NAT tracks loaded: ${messages.map(describe).join(', ') || 'none'}`);
    cache.write({ messages });
  }

  /** The feed drops messages that have ended; withdrawn ones go with it. */
  function mergeMessages(published: NatTrackMessage[], time: number): NatTrackMessage[] {
    const isPublished = ({ origin, validFrom }: NatTrackMessage) =>
      published.some((message) => message.origin === origin && message.validFrom === validFrom);
    const ended = messages.filter(
      (message) => isRecentlyExpired(message, time) && !isPublished(message),
    );
    return inOrderOfTime([...published, ...ended]);
  }

  const getOceanicTracks = (): NatTrack[] =>
    usableMessages(messages, now()).flatMap(({ tracks }) => tracks);

  /** Two sets can hold tracks of one name: it means the one that comes into force first. */
  const findTrack = (name: string): NatTrack | undefined =>
    getOceanicTracks().find((track) => track.name === name.toUpperCase());

  return {
    refreshOceanicTracks,
    /**
     * Asks for the messages for a route across the ocean, which goes on with the messages at hand when the feed
     * stays silent. Others wait for nothing.
     */
    async refreshForRoute({ departure, arrival }: RouteAcross): Promise<void> {
      if (natTrackDirection(departure, arrival) === null) return;
      await Promise.race([refreshOceanicTracks(), sleep(ROUTE_WAIT_MS)]);
    },
    getOceanicTracks,

    /** The tracks that a route may take: the one that was asked for, or all that are in force. */
    tracksForRouting(name: string | null): NatTrack[] {
      if (!name) return tracksInForce(messages, now());
      const track = findTrack(name);
      return track ? [track] : [];
    },

    /** The legs of a track, from point to point. */
    trackSegments(name: string): AirwaySegment[] {
      const track = findTrack(name);
      return track ? trackSegments(track) : [];
    },

    /** The usable messages as they are drawn, with the position of every point. */
    resolvedFeed(findFix: FindFix): NatTrackFeed {
      const time = now();
      return {
        messages: usableMessages(messages, time).map((message) => ({
          ...message,
          status: statusAt(message, time),
          tracks: placeTracks(message.tracks, findFix),
        })),
        fetchedAt,
        error: lastError,
      };
    },
  };
}

const isWorthKeeping = (message: NatTrackMessage, time: number): boolean =>
  statusAt(message, time) !== 'expired' || isRecentlyExpired(message, time);

const describe = ({ origin, tracks }: NatTrackMessage): string =>
  `${origin} ${tracks.map(({ id }) => id).join('')}`;

/** Leaves out the points that can't be placed, and tracks of which nothing is left. */
const placeTracks = (tracks: NatTrack[], findFix: FindFix): NatTrack<PlacedTrackPoint>[] =>
  tracks
    .map((track) => ({
      ...track,
      points: placeTrackPoints(track.points, findFix).filter((point) => point !== null),
    }))
    .filter(({ points }) => points.length >= 2);
