import type { RouteIssue, RouteToken } from '@common/plan/routeResolution';
import { routeTokens } from '@common/plan/routeTokens';

export interface PlacedToken {
  token: RouteToken;
  /** Its place among the tokens. */
  position: number;
}

export interface RouteSummary {
  /** Tokens that the route does without. */
  problems: PlacedToken[];
  /** Tokens that are flown, though something speaks against it. */
  checks: PlacedToken[];
  /** Tokens whose speed and level were cut off. */
  trimmed: PlacedToken[];
  /** What speaks against the tokens that are flown. */
  issues: RouteIssue[];
  fixCount: number;
  airwayCount: number;
}

export function summarizeRouteTokens(tokens: readonly RouteToken[]): RouteSummary {
  const placed = tokens.map((token, position) => ({ token, position }));
  const warnings = placed.filter(({ token }) => token.status === 'warning');
  const flown = tokens.filter(({ status }) => status === 'ok' || status === 'warning');
  const count = (isCounted: (kind: RouteToken['kind']) => boolean) =>
    flown.filter(({ kind }) => isCounted(kind)).length;
  return {
    problems: placed.filter(
      ({ token }) => token.status === 'unknown' || token.status === 'invalid',
    ),
    // Of a track, its own section tells.
    checks: warnings.filter(({ token }) => token.issue !== 'trackPartial'),
    trimmed: placed.filter(({ token }) => token.original !== undefined),
    issues: warnings.flatMap(({ token }) => token.issue ?? []),
    fixCount: count((kind) => kind !== 'airway' && kind !== 'direct'),
    airwayCount: count((kind) => kind === 'airway'),
  };
}

/**
 * Where a token stands among the words of the route text, which may have changed since it was looked
 * up, and may begin with the departure's code; null when it is no longer there.
 */
export function findTokenWord(
  routeText: string,
  { token, position }: PlacedToken,
  departureIcao: string | undefined,
): number | null {
  const words = routeTokens(routeText);
  const expected = position + (words[0] === departureIcao?.toUpperCase() ? 1 : 0);
  const wanted = token.original ?? token.text;
  const distance = (place: number) => Math.abs(place - expected);
  return words.reduce<number | null>((nearest, word, place) => {
    if (word !== wanted) return nearest;
    return nearest !== null && distance(nearest) <= distance(place) ? nearest : place;
  }, null);
}
