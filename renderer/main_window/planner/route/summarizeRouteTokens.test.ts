/*
 * Checks the summary of a resolved route, and the search for a token's word in a text that may
 * have been edited since. The helper makes a sound fix, so each case spells out only what differs.
 */
import type { RouteToken } from '@common/plan/routeResolution';
import { expect, test } from 'vitest';
import { findTokenWord, summarizeRouteTokens } from './summarizeRouteTokens';

const token = (text: string, changes: Partial<RouteToken> = {}): RouteToken => ({
  text,
  kind: 'fix',
  status: 'ok',
  ...changes,
});

test('a route is counted, and its doubtful words keep their place', () => {
  const tokens = [
    token('UL9', { kind: 'airway', status: 'invalid', issue: 'airwayNoFixBefore' }),
    token('KONAN'),
    token('DCT', { kind: 'direct' }),
    token('UL607', { kind: 'airway', status: 'warning', issue: 'airwayLevel' }),
    token('KEKIX', { original: 'KEKIX/N0450F350' }),
    token('NATC', { kind: 'airway', status: 'warning', issue: 'trackPartial' }),
    token('QQQQQ', { status: 'unknown' }),
  ];
  const { problems, checks, trimmed, ...counts } = summarizeRouteTokens(tokens);
  // KONAN and KEKIX are the fixes, UL607 and NATC the airways. UL9 is invalid and so not flown,
  // and DCT counts as neither.
  expect(counts).toEqual({
    issues: ['airwayLevel', 'trackPartial'],
    fixCount: 2,
    airwayCount: 2,
  });
  const places = (list: typeof problems) => list.map(({ position }) => position);
  expect([places(problems), places(checks), places(trimmed)]).toEqual([[0, 6], [3], [4]]);
});

test.each([
  ['behind the code of the departure', 'EGLL QQQQQ DVR', 0, 1],
  ['the nearest of two', 'QQQQQ DVR, QQQQQ', 2, 2],
  ['after an earlier word has gone', 'DVR QQQQQ', 2, 1],
  ['once it has gone itself', 'EGLL DVR', 0, null],
])('a token is found %s', (_, routeText, position, place) => {
  const placed = { token: token('QQQQQ', { status: 'unknown' }), position };
  // With EGLL in front, position 0 is expected at place 1. Without it, position 2 prefers place 2
  // over place 0.
  expect(findTokenWord(routeText, placed, 'EGLL')).toBe(place);
});
