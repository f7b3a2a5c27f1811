import { filterProceduresByRunway } from '@common/nav/procedureRunway';
import type { RouteToken } from '@common/plan/routeResolution';
import { routeTokens } from '@common/plan/routeTokens';
import { withChoices, withPilotsChoices } from '../endChoices';
import type { PlanBuilderState } from '../planBuilderState';
import { matchFiledProcedure } from '../procedures/procedureSelection';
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
  const choiceFor = (runway: string | undefined) =>
    matchFiledProcedure(filterProceduresByRunway(procedures, runway), name.text, neighbour?.text);
  const isServed = choiceFor(end.runway) !== null;
  // A runway that it doesn't serve gives way, unless the pilot has chosen it: then the name stays unused.
  const flown = isServed ? end : withPilotsChoices(withChoices(end, { [kind]: undefined }));
  const choice = choiceFor(flown.runway);
  if (place < 0 || !choice) return null;
  return decide('name in the route', {
    [side]: withChoices(flown, { [kind]: choice }, 'route'),
    routeText: words.toSpliced(place, 1).join(' '),
    // What is left may read like the last automatic route, but the pilot has written it.
    autoRoutedText: null,
    routeNotes: [...plan.routeNotes, { text: name.text, kind }],
  });
}

/** Some are named like airways. */
const mayBeProcedure = ({ issue }: RouteToken) => issue === 'procedureName' || issue === 'notFound';
