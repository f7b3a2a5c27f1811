import { procedureRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import type { ProcedureChoice, RouteEndpoint, RouteToken } from '@common/plan/routeResolution';
import { routeTokens } from '@common/plan/routeTokens';
import { withChoices, withoutProcedures } from '../endChoices';
import type { PlanBuilderState } from '../planBuilderState';
import { findProcedureVariant, matchFiledProcedure } from '../procedures/procedureSelection';
import { normalizeRunwayDesignator } from '../procedures/runwayEnds';
import type { PlanFacts } from './planFacts';
import { decide, type Rule } from './step';

/**
 * Moves a SID at the beginning of the route text, else a STAR at its end, to the chosen procedures. The
 * route has to be looked up again before the other's turn.
 */
export const nameInRouteRule: Rule = (plan, facts) =>
  takeName(plan, facts, 'sid') ?? takeName(plan, facts, 'star');

function takeName(plan: PlanBuilderState, facts: PlanFacts, kind: 'sid' | 'star') {
  const isSid = kind === 'sid';
  const side = isSid ? 'departure' : 'arrival';
  const end = plan[side];
  const tokens = plan.result?.tokens.filter((token) => token.kind !== 'direct') ?? [];
  const [name, neighbour] = isSid ? tokens : tokens.toReversed();
  if (!end || !name || !mayBeProcedure(name)) return null;

  const words = routeTokens(plan.routeText);
  const place = isSid ? words.indexOf(name.text) : words.lastIndexOf(name.text);
  const procedures = facts.procedures[isSid ? 'sids' : 'stars'];
  const choice = matchFiledProcedure(procedures, name.text, neighbour?.text);
  if (place < 0 || !choice) return null;
  return decide('name in the route', {
    [side]: withChoices(onItsRunway(end, procedures, choice), { [kind]: choice }, 'route'),
    routeText: words.toSpliced(place, 1).join(' '),
    // What is left may read like the last automatic route, but the pilot has written it.
    autoRoutedText: null,
    routeNotes: [...plan.routeNotes, { text: name.text, kind }],
  });
}

/** Some are named like airways. */
const mayBeProcedure = ({ issue }: RouteToken) => issue === 'procedureName' || issue === 'notFound';

/** A procedure from another runway than the chosen one would not be flown: the runway gives way. */
function onItsRunway(
  end: RouteEndpoint,
  procedures: readonly Procedure[],
  choice: ProcedureChoice,
): RouteEndpoint {
  if (findProcedureVariant(procedures, choice, end.runway)) return end;
  const variant = findProcedureVariant(procedures, choice, null);
  const runway = normalizeRunwayDesignator(variant && procedureRunway(variant)) ?? undefined;
  return withChoices(withoutProcedures(end), { runway, runwayEnd: undefined }, 'route');
}
