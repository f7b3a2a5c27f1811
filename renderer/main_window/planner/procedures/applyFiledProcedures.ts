/*
 * Turns the procedures that an imported file names into choices at both ends of the plan, and the
 * file's fixes into route text. The filed procedures are first marked as in hand in the store,
 * then matched with the known lists, and the route is joined to them. That last step is awaited,
 * so the store is read again afterwards and the outcome written in a single `decide`, which also
 * clears the filed procedures.
 */
import type { Procedure } from '@common/nav/procedures';
import type { ProcedureChoice, RouteEndpoint } from '@common/plan/routeResolution';
import { choiceAuthor, withChoices } from '../endChoices';
import { routeTextFromWaypoints } from '../fmsImport';
import type {
  FiledProcedures,
  PlanSide,
  ProcedureKind,
  RouteJoins,
  RouteNote,
} from '../planBuilderState';
import { isAirwayVia } from '../route/isAirwayVia';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { findAirwayBetween } from './findAirwayBetween';
import { joinFiledRoute } from './joinFiledRoute';
import type { ProcedureLists } from './knownProcedures';
import { findProcedureVariant, matchFiledProcedure } from './procedureSelection';

/**
 * The order matters: the matches are later taken apart by position as SID, STAR and approach.
 */
const KINDS = [
  { kind: 'sid', list: 'sids', missing: 'sidMissing' },
  { kind: 'star', list: 'stars', missing: 'starMissing' },
  { kind: 'approach', list: 'approaches', missing: 'approachMissing' },
] as const;

/** Chooses what an imported file names, and notes what the navigation data lack. */
export async function applyFiledProcedures(
  lists: ProcedureLists,
  entryKind: RouteJoins['entryKind'],
): Promise<void> {
  const { filedProcedures, departure, arrival, routeText, decide } = usePlanBuilderStore.getState();
  if (!filedProcedures || !departure || !arrival) return;
  // This new object also serves as a token: after the wait, finding the same object in the store
  // shows that the import still applies.
  const filed: FiledProcedures = { ...filedProcedures, isInHand: true };
  decide({ filedProcedures: filed });
  const enroute = filed.enroute ?? [];
  // The fix at which the route meets each procedure: the first one for the SID, the last one for
  // the STAR and the approach.
  const ends = { sid: enroute[0]?.id, star: enroute.at(-1)?.id, approach: enroute.at(-1)?.id };
  const found = KINDS.map(({ kind, list, missing }) => {
    const wanted = filed[kind];
    const choice = wanted && matchChoice(lists[list], wanted, ends[kind]);
    const { runway } = kind === 'sid' ? departure : arrival;
    const variant = findProcedureVariant(lists[list], choice, runway);
    const note: RouteNote | null = wanted && !variant ? { kind: missing, text: wanted.name } : null;
    // Without a known variant the choice is dropped too, and reaches the plan as null.
    return { kind, choice: variant && choice, note, variant };
  });

  const [sid, star, approach] = found.map(({ variant }) => variant);
  // The last airway flown is the likeliest to go on.
  const airways = [...new Set(enroute.map(({ via }) => via).filter(isAirwayVia))].reverse();
  const route = await joinFiledRoute(enroute, {
    sid,
    inbound: star ?? approach,
    isRouteEnd: star !== undefined || entryKind === 'approach',
    airwayBetween: (from, to) => findAirwayBetween(from, to, airways),
  });

  const builder = usePlanBuilderStore.getState();
  // Another plan, or the pilot, may have come first.
  if (builder.filedProcedures !== filed) return;
  /** The plan has no others than the file names. */
  const takeFiled = (side: PlanSide, ...kinds: ProcedureKind[]): RouteEndpoint => {
    const before = { departure, arrival }[side];
    const end = builder[side] ?? before;
    // The variants were matched for the runway as it was before the wait, so they say nothing
    // about another one.
    if (end.runway !== before.runway) return end;
    return found
      .filter(({ kind }) => kinds.includes(kind) && choiceAuthor(end, kind) !== 'pilot')
      .reduce((one, { kind, choice = null }) => withChoices(one, { [kind]: choice }, 'route'), end);
  };
  // The joined route replaces the text only if that is unchanged since the start; procedures and
  // notes are taken over either way.
  decide({
    ...(builder.routeText === routeText && { routeText: routeTextFromWaypoints(route) }),
    departure: takeFiled('departure', 'sid'),
    arrival: takeFiled('arrival', 'star', 'approach'),
    routeNotes: [...builder.routeNotes, ...found.flatMap(({ note }) => note ?? [])],
    filedProcedures: null,
  });
}

/** A procedure that is flown only with a transition, and named without one, takes the route's. */
function matchChoice(
  procedures: readonly Procedure[],
  { name, transition }: ProcedureChoice,
  routeEnd: string | undefined,
): ProcedureChoice | null {
  const match = matchFiledProcedure(procedures, name, transition);
  // If a STAR is filed by name alone and the match carries a transition, it is matched again with
  // the last enroute fix as the transition. That may find nothing, and the procedure is then noted
  // as missing.
  return match?.transition && !transition ? matchFiledProcedure(procedures, name, routeEnd) : match;
}
