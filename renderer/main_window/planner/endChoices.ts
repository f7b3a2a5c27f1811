import type { RouteEndpoint, SuggestedPart } from '@common/plan/routeResolution';

export type EndChoices = Partial<
  Pick<RouteEndpoint, 'runway' | 'runwayEnd' | 'sid' | 'star' | 'approach'>
>;

/** What can be chosen for an airport, and suggested. */
const PARTS = ['runway', 'sid', 'star', 'approach'] as const;

export const isSuggested = (end: RouteEndpoint | null, part: SuggestedPart): boolean =>
  end?.suggested?.includes(part) ?? false;

/** Whether the pilot has chosen a procedure, or to fly none: the planner leaves it so. */
export const isOwnProcedure = (
  end: RouteEndpoint | null,
  kind: 'sid' | 'star' | 'approach',
): boolean => end?.[kind] !== undefined && !isSuggested(end, kind);

/** Whether the pilot has chosen to fly none. */
export const isDeclined = (end: RouteEndpoint | null, kind: 'sid' | 'star' | 'approach'): boolean =>
  end?.[kind] === null && !isSuggested(end, kind);

/** The end with what the pilot has chosen for it. */
export const withChoices = (end: RouteEndpoint, choices: EndChoices): RouteEndpoint => ({
  ...end,
  ...choices,
  suggested: end.suggested?.filter((part) => !(part in choices)),
});

/** The end with what the planner has chosen for it. */
export function withSuggestions(end: RouteEndpoint, choices: EndChoices): RouteEndpoint {
  const chosen = withChoices(end, choices);
  const parts = PARTS.filter((part) => choices[part] !== undefined);
  return { ...chosen, suggested: [...(chosen.suggested ?? []), ...parts] };
}

/** The end as another flight takes it over: with nothing but the pilot's own choices. */
export function withoutSuggestions(end: RouteEndpoint): RouteEndpoint {
  if (!end.suggested) return end;
  const { suggested, runway, runwayEnd, ...place } = end;
  const isOwn = (part: SuggestedPart) => !suggested.includes(part);
  const sid = isOwn('sid') ? end.sid : undefined;
  const star = isOwn('star') ? end.star : undefined;
  const approach = isOwn('approach') ? end.approach : undefined;
  // A procedure needs the runway that it was chosen for.
  const keepsRunway = isOwn('runway') || sid || star || approach;
  return { ...place, ...(keepsRunway && { runway, runwayEnd }), sid, star, approach };
}
