import { procedureRunway } from '@common/nav/procedureRunway';
import type { AirportProcedures, Procedure } from '@common/nav/procedures';
import type { ProcedureChoice, RouteResolution, RouteToken } from '@common/plan/routeResolution';
import type { PlanSide } from '../planBuilderState';
import { routeTokens } from '../route/routeTokens';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { findProcedureVariant, matchFiledProcedure } from './procedureSelection';
import { normalizeRunwayDesignator } from './runwayEnds';

/**
 * Moves a SID at the beginning of the route text, else a STAR at its end, to the chosen procedures.
 * Answers whether it did: the route has to be looked up again before the other's turn.
 */
export function takeNameFromRoute(
  { tokens }: RouteResolution,
  { sids, stars }: Pick<AirportProcedures, 'sids' | 'stars'>,
): boolean {
  const words = routeTokens(usePlanBuilderStore.getState().routeText);
  const named = tokens.filter(({ kind }) => kind !== 'direct');
  const take = (
    kind: 'sid' | 'star',
    procedures: readonly Procedure[],
    token: RouteToken | undefined,
    neighbour: RouteToken | undefined,
    place: number,
  ): boolean => {
    // Some are named like airways.
    const isUnknown = token?.issue === 'procedureName' || token?.issue === 'notFound';
    if (!isUnknown || place < 0) return false;
    const choice = matchFiledProcedure(procedures, token.text, neighbour?.text);
    if (!choice) return false;
    const { setProcedureChoice, addRouteNote, removeRouteToken } = usePlanBuilderStore.getState();
    followRunway(kind === 'sid' ? 'departure' : 'arrival', procedures, choice);
    setProcedureChoice(kind, choice);
    addRouteNote({ text: token.text, kind });
    removeRouteToken(place);
    return true;
  };

  const [first, last] = [named[0], named.at(-1)];
  return (
    take('sid', sids, first, named[1], words.indexOf(first?.text ?? '')) ||
    take('star', stars, last, named.at(-2), words.lastIndexOf(last?.text ?? ''))
  );
}

/** A procedure from another runway than the chosen one would not be flown: the runway gives way. */
function followRunway(
  side: PlanSide,
  procedures: readonly Procedure[],
  choice: ProcedureChoice,
): void {
  const { [side]: end, setRunway } = usePlanBuilderStore.getState();
  if (findProcedureVariant(procedures, choice, end?.runway)) return;
  const variant = findProcedureVariant(procedures, choice, null);
  setRunway(side, normalizeRunwayDesignator(variant && procedureRunway(variant)) ?? undefined);
}
