import type { PlanBuilderState } from '../planBuilderState';
import { alternateRule } from './alternateRule';
import { firstLevelRule, routeLevelRule } from './levelRules';
import { lookUpRule } from './lookUpRule';
import { nameInRouteRule } from './nameInRouteRule';
import type { PlanFacts } from './planFacts';
import { detailsRule, procedureRule } from './procedureRules';
import { runwayRule } from './runwayRule';
import { offeredJoins, searchRule, secondSearchRule } from './searchRules';
import { type Awaited, type Rule, type Step, waitFor } from './step';

/** More may be typed. */
const typingRule: Rule = ({ isTyping }) => (isTyping ? waitFor({ what: 'pilot' }) : null);

const bothEndsRule: Rule = ({ departure, arrival }) => (departure && arrival ? null : REST);

/** What can't be asked now is not taken for unknown. */
const connectionRule: Rule = (_plan, { isConnected }) =>
  isConnected ? null : waitFor({ what: 'backEnd' });

const listsRule: Rule = (plan, facts) => {
  if (facts.areListsKnown) return null;
  const icaos = [plan.departure?.icao ?? '', plan.arrival?.icao ?? ''];
  return waitFor(
    ...icaos.flatMap((icao): Awaited[] => [
      { what: 'procedures', icao },
      { what: 'runways', icao },
    ]),
  );
};

const fileRule: Rule = (plan, facts) => {
  const { departure, arrival, filedProcedures: filed } = plan;
  if (!filed || !departure || !arrival) return null;
  if (filed.isInHand) return waitFor({ what: 'backEnd' });
  const { entryKind } = offeredJoins({ ...plan, departure, arrival }, facts);
  return { kind: 'matchFile', lists: facts.procedures, entryKind };
};

/** The rest of the plan does not wait for the ground below it. */
const groundRule: Rule = ({ result }, { groundFt }) =>
  result && groundFt === undefined ? waitFor({ what: 'ground' }) : null;

const REST: Step = { kind: 'rest' };

/** In a dispatcher's order: the first that is due is done, and one that waits holds back the others. */
const RULES: readonly Rule[] = [
  alternateRule,
  bothEndsRule,
  typingRule,
  connectionRule,
  listsRule,
  fileRule,
  runwayRule('departure'),
  runwayRule('arrival'),
  detailsRule,
  firstLevelRule,
  searchRule,
  lookUpRule,
  nameInRouteRule,
  procedureRule,
  routeLevelRule,
  secondSearchRule,
  groundRule,
];

/** What a page does to show a plan that another page decides. */
const FOLLOWING_RULES: readonly Rule[] = [
  bothEndsRule,
  connectionRule,
  listsRule,
  detailsRule,
  lookUpRule,
];

/** Out of sight the planner goes on with nothing that asks the back end. */
const CLOSED_RULES: readonly Rule[] = [alternateRule];

/** The one thing that is due, worked out from nothing but the plan and what is known. */
export function nextStep(plan: PlanBuilderState, facts: PlanFacts): Step {
  for (const rule of rulesFor(plan, facts)) {
    const step = rule(plan, facts);
    if (step) return step;
  }
  return REST;
}

function rulesFor(
  { isOpen, isFollowing }: PlanBuilderState,
  { isFlightSetUp }: PlanFacts,
): readonly Rule[] {
  // The flight is loaded with the plan's fuel, which nobody knows before the route is looked up.
  const isUsed = isOpen || isFlightSetUp;
  if (isFollowing) return isUsed ? FOLLOWING_RULES : [];
  return isUsed ? RULES : CLOSED_RULES;
}
