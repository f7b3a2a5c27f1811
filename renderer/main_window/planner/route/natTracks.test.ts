/*
 * Checks the ocean track helpers on small hand-made data, from the choice of a level to the track
 * that a route names.
 */
import type { NatTrackFeed, NatTrackMessage, PlacedTrackPoint } from '@common/plan/natTracks';
import { expect, test } from 'vitest';
import {
  natMessageWindow,
  natTrackFromRoute,
  natTrackLevelChoice,
  natTracksForDirection,
  trackAllowsLevel,
} from './natTracks';

// Track levels count in hundreds of feet and the cruise in feet. 36,000 ft lies midway between 350
// and 370 and takes the lower; 29,000 ft goes up to the lowest level, 41,000 ft down to the
// highest. Without levels the cruise stays as it is.
test.each([
  [36_000, [310, 330, 350, 370], true, 35_000],
  [29_000, [310, 330, 350, 370], true, 31_000],
  [41_000, [340, 360, 380], true, 38_000],
  [35_000, [350], false, 35_000],
  [36_000, [], true, 36_000],
])('%i ft becomes a level of %j', (cruiseFt, levels, eastbound, expected) => {
  expect(natTrackLevelChoice(cruiseFt, [{ levels }], eastbound)).toBe(expected);
});

test('a track allows its levels, and all when it names none', () => {
  // A height of 35,040 ft still passes for level 350, and a cruise that is not yet known rules out
  // no track.
  const allows = (levels: number[], ft: number | null) => trackAllowsLevel({ levels }, ft);
  expect([
    allows([350], 35_040),
    allows([350], 37_000),
    allows([], 1000),
    allows([350], null),
  ]).toEqual([true, false, true, true]);
});

test('the next tracks count while none are in force, the last ones when none are to come', () => {
  // The status doubles as the track's id, so the result shows which message was used.
  const message = (status: NatTrackMessage['status'], eastbound = true) =>
    ({
      status,
      eastbound,
      tracks: [{ id: status }],
    }) as unknown as NatTrackMessage<PlacedTrackPoint>;
  const tracksOf = (...messages: NatTrackMessage<PlacedTrackPoint>[]) => {
    const feed: NatTrackFeed = { messages, fetchedAt: 0, error: null };
    return natTracksForDirection(feed, 'eastbound').map(({ id }) => id);
  };
  // The message in force is for the other direction and does not count, so the upcoming one is
  // taken ahead of the expired.
  expect(tracksOf(message('expired'), message('upcoming'), message('current', false))).toEqual([
    'upcoming',
  ]);
  expect(tracksOf(message('expired'))).toEqual(['expired']);
  expect(tracksOf()).toEqual([]);
});

test('a message holds from one time to another', () => {
  // The second time lacks its Z and is still read as UTC.
  expect(natMessageWindow('2026-05-01T01:00:00Z', '2026-05-01T08:00')).toBe('01:00–08:00Z');
  // A time that cannot be read leaves its side of the window empty.
  expect(natMessageWindow('soon', '2026-05-01T08:00:00Z')).toBe('–08:00Z');
});

test('a route names a track as a word of its own', () => {
  // Small letters and a comma between words are accepted, while NATCO merely begins like a track.
  expect(natTrackFromRoute('limri natc,VODOR')).toBe('NATC');
  expect(natTrackFromRoute('NATCO DCT')).toBeNull();
});
