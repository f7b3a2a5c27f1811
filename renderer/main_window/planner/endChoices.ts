import type { PlanMemory } from '@common/plan/planDecisions';
import type { RouteEndpoint, SuggestedPart } from '@common/plan/routeResolution';

type EndChoices = Partial<
  Pick<RouteEndpoint, 'runway' | 'runwayEnd' | 'sid' | 'star' | 'approach'>
>;

/** Whose choice it is. The pilot's beats what came with the route, and that beats the planner's. */
type ChoiceAuthor = 'pilot' | 'route' | 'planner';

/** What can be chosen for an airport, and suggested. */
const PARTS = ['runway', 'sid', 'star', 'approach'] as const;
type EndPart = (typeof PARTS)[number];
type ProcedurePart = Exclude<EndPart, 'runway'>;

export const isSuggested = (end: RouteEndpoint | null, part: SuggestedPart): boolean =>
  end?.suggested?.includes(part) ?? false;

/** Null where nothing is chosen; to fly none of a kind is a choice too. */
export function choiceAuthor(end: RouteEndpoint | null, part: EndPart): ChoiceAuthor | null {
  if (end?.[part] === undefined) return null;
  if (isSuggested(end, part)) return 'planner';
  return end.withRoute?.includes(part) ? 'route' : 'pilot';
}

/** Whether somebody else than the planner has chosen it: the planner leaves it so. */
export function isOwnChoice(end: RouteEndpoint | null, part: EndPart): boolean {
  const author = choiceAuthor(end, part);
  return author !== null && author !== 'planner';
}

/** Whether the runway there, or a procedure from it, is another's choice than the planner's. */
const hasOwnRunway = (end: RouteEndpoint): boolean =>
  PARTS.some((part) => end[part] && isOwnChoice(end, part));

/** Whether the pilot has chosen to fly none. */
export const isDeclined = (end: RouteEndpoint | null, kind: ProcedurePart): boolean =>
  end?.[kind] === null && choiceAuthor(end, kind) === 'pilot';

/** The end with what somebody has chosen for it. */
export function withChoices(
  end: RouteEndpoint,
  choices: EndChoices,
  author: ChoiceAuthor = 'pilot',
): RouteEndpoint {
  const chosen = PARTS.filter((part) => choices[part] !== undefined);
  const partsOf = (one: ChoiceAuthor, before: SuggestedPart[] | undefined) => {
    const others = before?.filter((part) => !(part in choices)) ?? [];
    const parts = one === author ? [...others, ...chosen] : others;
    return parts.length > 0 ? parts : undefined;
  };
  return {
    ...end,
    ...choices,
    suggested: partsOf('planner', end.suggested),
    withRoute: partsOf('route', end.withRoute),
  };
}

export const withoutProcedures = (end: RouteEndpoint): RouteEndpoint =>
  withChoices(end, { sid: undefined, star: undefined, approach: undefined });

/** Where a plan remembers for what the runway of an end was picked. */
export const RUNWAY_MEMORY = { departure: 'departureRunway', arrival: 'arrivalRunway' } as const;

/** What is dropped takes its memory along, so that it can come back. */
export const withoutProcedureMemory = (
  memory: PlanMemory,
  ...sides: ('departure' | 'arrival')[]
): PlanMemory => ({
  ...memory,
  ...(sides.includes('departure') && { sid: undefined }),
  ...(sides.includes('arrival') && { star: undefined, approach: undefined }),
});

/** The end without the procedures that the planner has chosen for it. */
export function withOwnChoices(end: RouteEndpoint): RouteEndpoint {
  const planners = PARTS.filter((part) => part !== 'runway' && !isOwnChoice(end, part));
  return withChoices(end, Object.fromEntries(planners.map((part) => [part, undefined])));
}

/** The end without what others than the pilot have chosen for it. */
export function withPilotsChoices(end: RouteEndpoint): RouteEndpoint {
  const ownOf = (kind: ProcedurePart) =>
    choiceAuthor(end, kind) === 'pilot' ? end[kind] : undefined;
  const procedures = { sid: ownOf('sid'), star: ownOf('star'), approach: ownOf('approach') };
  const own = withoutItsRoute(withChoices(end, procedures));
  // A procedure needs the runway that it was chosen for.
  return hasOwnRunway(own) ? own : withChoices(own, { runway: undefined, runwayEnd: undefined });
}

/** The end of a flight whose route is another one now: what came with the old one may give way. */
export function withoutItsRoute(end: RouteEndpoint): RouteEndpoint {
  const { withRoute, ...others } = end;
  return withRoute ? { ...others, suggested: [...(end.suggested ?? []), ...withRoute] } : end;
}

/** The end of a flight that came with its route: what is chosen there belongs to the route. */
export const withItsRoute = (end: RouteEndpoint): RouteEndpoint => {
  const { runway, sid, star, approach } = end;
  return withChoices(end, { runway, sid, star, approach }, 'route');
};
