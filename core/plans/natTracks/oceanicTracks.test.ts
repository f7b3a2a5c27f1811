/*
 * Runs createOceanicTracks with the real HTTP client on top of a mocked fetch, so parsing,
 * merging, caching and error texts are tested together. The tests move the clock by assigning to
 * now, which the tracks read through a closure. Each test gets its own temporary folder for the
 * cache file; calling start twice within a test acts as a restart, since both instances share that
 * file.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createHttpClient } from '@core/http/proxyFetch';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createOceanicTracks } from './oceanicTracks';

const HOUR = 3_600_000;
/**
 * Months count from zero, so 4 is May. Noon lies within the westbound hours, 11:30 to 19:00, and
 * after the eastbound set has ended at 08:00.
 */
const NOON = Date.UTC(2026, 4, 2, 12);

/**
 * Mixes the forms of a point: a name, whole degrees, and 5730/030 with minutes and a three-digit
 * longitude, which becomes H5730 at 57.5, -30.
 */
const WESTBOUND = `
  (NAT-1/2 TRACKS FLS 310/390 INCLUSIVE
  A PIKIL 57/20 5730/030 ALPHA
  EAST LVLS NIL
  WEST LVLS 310 330
  EUR RTS EAST REGHI
  EUR RTS WEST ETSOM UN550 -
  NAR N464B N466B-`;
const WESTBOUND_END = `
  B LIMRI 52/20 52/30 BRAVO
  EAST LVLS NIL
  WEST LVLS 350
  EUR RTS WEST NIL
  NAR -
  REMARKS.
  1. TMI IS 122 AND OPERATORS ARE REMINDED TO INCLUDE IT
  2. PBCS TRACKS AS FOLLOWS
  TRACK B
  END OF PBCS OTS
  END OF PART TWO OF TWO PARTS)`;
const EASTBOUND = `
  Z CHARL 45/50 45/40 DELTA
  EAST LVLS 320 340
  WEST LVLS NIL`;

const part = (origin: string, from: string, to: string, text: string, number = 1) => ({
  origin_id: origin,
  start_datetime: from,
  end_datetime: to,
  part_no: number,
  condition_message: text,
});
const CURRENT_WEST = ['2026-05-02T11:30:00', '2026-05-02T19:00:00Z'] as const;
/**
 * Part 2 stands before part 1, so the tracks are read as A, B only if the parts are sorted. The
 * fourth record has no end time and is the one left out; the last names no track and yields no
 * message.
 */
const FEED = [
  part('EGGXZOZX', ...CURRENT_WEST, WESTBOUND_END, 2),
  part('EGGXZOZX', ...CURRENT_WEST, WESTBOUND, 1),
  part('CZQXZQZX', '2026-05-02T01:00:00Z', '2026-05-02T08:00:00Z', EASTBOUND),
  part('CZQXZQZX', '2026-05-03T01:00:00Z', '', EASTBOUND),
  part('KZNYZOZX', ...CURRENT_WEST, 'NO TRACKS TODAY'),
];

const place = (latitude: number, longitude: number) => ({ latitude, longitude });

describe('ocean tracks', () => {
  let folder: string;
  let now: number;
  const fetch = vi.fn<(address: string, init: RequestInit) => Promise<Response>>();
  const logger = createTestLogger();
  const start = () =>
    createOceanicTracks({
      address: 'https://tracks.example/',
      cacheFile: join(folder, 'nat-tracks.json'),
      http: createHttpClient({ fetch, appVersion: '1.2.3', logger }),
      logger,
      now: () => now,
    });
  type Tracks = ReturnType<typeof start>;
  const names = (tracks: { name: string }[]) => tracks.map(({ name }) => name).join(' ');
  // Finding no fix can empty a message of tracks but never removes the message, so the statuses
  // stay complete.
  const published = (tracks: Tracks) =>
    tracks.resolvedFeed(() => null).messages.map(({ origin, status }) => `${origin} ${status}`);

  beforeEach(() => {
    folder = mkdtempSync(join(tmpdir(), 'corvane-tracks-'));
    now = NOON;
    // Builds a new Response for each call, because a body can be read only once.
    fetch.mockReset().mockImplementation(async () => Response.json(FEED));
    // The logger is shared by the tests, so lines of an earlier one would break the exact
    // comparison below.
    logger.lines.length = 0;
  });
  afterEach(() => rmSync(folder, { recursive: true }));

  it('are read from the parts of a message', async () => {
    const tracks = start();
    await tracks.refreshOceanicTracks();
    expect(fetch).toHaveBeenCalledWith('https://tracks.example/', {
      headers: { Accept: 'application/json', 'User-Agent': 'Corvane/1.2.3' },
      signal: expect.any(AbortSignal),
    });
    expect(logger.lines).toEqual([
      expect.stringContaining('Parts of NAT messages: 1 of 5 records left out'),
      '[info] [Main] NAT tracks loaded: CZQX Z, EGGX AB',
    ]);

    // Messages are ordered by start, which puts the eastbound one first. Only PIKIL is found, so
    // ALPHA drops out of the points expected below.
    const [, west] = tracks.resolvedFeed((id) =>
      id === 'PIKIL' ? { latitude: 56, longitude: -15 } : null,
    ).messages;
    expect(west).toMatchObject({ origin: 'EGGX', eastbound: false, tmi: 122, status: 'current' });
    expect(west?.tracks[0]).toEqual({
      id: 'A',
      name: 'NATA',
      eastbound: false,
      levels: [310, 330],
      validFrom: CURRENT_WEST[0],
      validTo: CURRENT_WEST[1],
      points: [
        { id: 'PIKIL', latitude: 56, longitude: -15 },
        { id: '5720N', latitude: 57, longitude: -20 },
        { id: 'H5730', latitude: 57.5, longitude: -30 },
      ],
      nars: ['N464B', 'N466B'],
      feederFixes: ['ETSOM', 'UN550'],
      pbcs: false,
    });
    expect(west?.tracks[1]).toMatchObject({ nars: [], feederFixes: [], pbcs: true });
    // Legs need no positions, so the unplaced LIMRI and BRAVO stay: four points make three legs.
    // The lower-case name is found as well.
    expect(tracks.trackSegments('natb').map(({ fromFix, toFix }) => `${fromFix}>${toFix}`)).toEqual(
      ['LIMRI>5220N', '5220N>5230N', '5230N>BRAVO'],
    );
    expect(tracks.trackSegments('NATB')[0]).toMatchObject({ baseFl: 350, topFl: 350 });
  });

  it('can be flown until the next ones of their direction come', async () => {
    const tracks = start();
    await tracks.refreshOceanicTracks();
    expect(published(tracks)).toEqual(['CZQX expired', 'EGGX current']);

    const next = ['2026-05-03T11:30:00Z', '2026-05-03T19:00:00Z'] as const;
    fetch.mockImplementation(async () => Response.json([part('EGGXZOZX', ...next, WESTBOUND)]));
    // At 21:00 the old westbound set has been over for two hours. It is still kept, but an
    // upcoming set of the same direction is enough to make it unusable; the eastbound one has no
    // successor and stays.
    now += 9 * HOUR;
    await tracks.refreshOceanicTracks();
    expect(published(tracks)).toEqual(['CZQX expired', 'EGGX upcoming']);
    expect(names(tracks.tracksForRouting(null))).toBe('NATZ NATA');

    // The start itself already counts as current.
    now = Date.parse(next[0]);
    expect(published(tracks)).toEqual(['CZQX expired', 'EGGX current']);
    // The westbound set ended 40.5 hours ago, within the 48 that are kept; the eastbound one ended
    // 75.5 hours ago and is gone.
    now += 48 * HOUR;
    expect(published(tracks)).toEqual(['EGGX expired']);
    expect(names(tracks.tracksForRouting('NATA'))).toBe('NATA');
    expect(tracks.tracksForRouting('NATZ')).toEqual([]);
  });

  it('of one name are those that come into force first', async () => {
    const next = ['2026-05-03T11:30:00Z', '2026-05-03T19:00:00Z'] as const;
    // The later set comes first in the feed, so taking PIKIL's track shows that the start time
    // decides, not the order of arrival.
    fetch.mockImplementation(async () =>
      Response.json([
        part('EGGXZOZX', ...next, WESTBOUND.replace('PIKIL', 'OTHER')),
        part('EGGXZOZX', ...CURRENT_WEST, WESTBOUND),
      ]),
    );
    const tracks = start();
    await tracks.refreshOceanicTracks();
    expect(names(tracks.getOceanicTracks())).toBe('NATA NATA');
    expect(tracks.tracksForRouting('NATA').map(({ points }) => points[0]?.id)).toEqual(['PIKIL']);
    expect(tracks.trackSegments('NATA')).toHaveLength(3);
  });

  it('outlive failures and restarts, and are asked for every half hour at most', async () => {
    await start().refreshOceanicTracks();
    const tracks = start();
    // Messages from the cache don't count as fetched, so fetchedAt stays null until this instance
    // succeeds itself.
    expect(tracks.resolvedFeed(() => null)).toMatchObject({ fetchedAt: null, error: null });

    for (const [answer, error] of [
      [async () => new Response('', { status: 503 }), 'HTTP 503'],
      [async () => new Response('<html>'), 'Not JSON'],
      [async () => Response.json([{ message: 'Sign in' }]), expect.stringContaining('no record')],
      [() => Promise.reject(new Error('offline')), 'offline'],
    ] as const) {
      fetch.mockClear().mockImplementation(answer);
      await tracks.refreshOceanicTracks();
      // One millisecond short of the half hour, the second call must not fetch, even though the
      // first one failed. The millisecond added at the end of the round lets the next answer
      // through.
      now += HOUR / 2 - 1;
      await tracks.refreshOceanicTracks();
      expect(fetch).toHaveBeenCalledOnce();
      expect(tracks.resolvedFeed(() => null)).toMatchObject({ fetchedAt: null, error });
      now += 1;
    }
    expect(names(tracks.getOceanicTracks())).toBe('NATZ NATA NATB');
    expect(logger.lines.at(-1)).toBe('[warn] [Main] NAT tracks unavailable after 0ms: offline');
  });

  it('hold a route across the ocean up for two seconds at most, and no other', async () => {
    vi.useFakeTimers();
    try {
      // Never settles, so only the route's own wait or the client's timeout can end it.
      fetch.mockReturnValueOnce(new Promise(() => undefined));
      const isReady = vi.fn();
      const tracks = start();
      const [london, rome, newYork] = [place(51, 0), place(42, 12), place(41, -74)];
      await tracks.refreshForRoute({ departure: london, arrival: rome });
      expect(fetch).not.toHaveBeenCalled();
      // Not awaited: the promise can't resolve until the fake timers are moved on below.
      void tracks.refreshForRoute({ departure: london, arrival: newYork }).then(isReady);
      await vi.advanceTimersByTimeAsync(1_999);
      expect(isReady).not.toHaveBeenCalled();
      await vi.advanceTimersByTimeAsync(1);
      expect(isReady).toHaveBeenCalled();
      // The refresh goes on after the route has stopped waiting, and its timeout is still
      // recorded, here by 15 seconds in all.
      await vi.advanceTimersByTimeAsync(13_000);
      expect(tracks.resolvedFeed(() => null).error).toBe('timeout');
    } finally {
      vi.useRealTimers();
    }
  });
});
