import { initialBearingDeg } from '@common/geo/greatCircle';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { BY_PILOT } from '@common/plan/planDecisions';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import {
  isOwnChoice,
  RUNWAY_MEMORY,
  withChoices,
  withOwnChoices,
  withoutProcedureMemory,
} from '../endChoices';
import { neededRunwayM } from '../performance/neededRunwayM';
import type { PlanBuilderState, PlanSide } from '../planBuilderState';
import type { ProcedureLists } from '../procedures/knownProcedures';
import type { PlannedEnds } from '../procedures/offeredProcedures';
import { pickRunway } from '../procedures/pickRunway';
import { findProcedureVariant } from '../procedures/procedureSelection';
import { isAutoRouted } from '../route/isAutoRouted';
import type { AircraftFacts, PlanFacts } from './planFacts';
import { type Awaited, basisOf, decide, isDecided, type Rule, waitFor } from './step';

const SIDES = ['departure', 'arrival'] as const;

/**
 * Picks the runway of an airport, of those that the procedures serve which the pilot or the route has
 * chosen there. A first weather report that comes late has it picked once more; later ones leave a plan
 * that stands to the pilot.
 */
export const runwayRule =
  (side: PlanSide): Rule =>
  (plan, facts) => {
    const { departure, arrival, savedPath, decidedFor } = plan;
    const end = plan[side];
    if (!departure || !arrival || !end || savedPath !== null) return null;
    if (isOwnChoice(end, 'runway')) return null;
    const { runways, isReportDue } = facts[side];
    const served = runways.filter(({ name }) => isServed(end, name, facts.procedures));
    if (served.length === 0) return null;

    const names = runways.map(({ name }) => name).join();
    // A flight that comes back lands in the direction in which it took off.
    const takenOff = side === 'arrival' && arrival.icao === departure.icao && departure.runway;
    const basis = (isReportIn: boolean) =>
      basisOf(names, isReportIn && 'wind', takenOff, neededM(facts.aircraft));
    const memory = RUNWAY_MEMORY[side];
    const decided = decidedFor[memory];
    const isPicked = (isReportIn: boolean) => isDecided(decided, basis(isReportIn), facts.aircraft);
    // A chosen procedure needs a runway that it serves, also where the pilot would take any.
    const isUnserved =
      served.length < runways.length && !served.some(({ name }) => name === end.runway);
    // Whatever the wind has become since.
    if (!isUnserved && (isLeftToPilot(plan, facts, side) || isPicked(true))) return null;
    const unknownWinds = SIDES.flatMap((one): Awaited[] =>
      facts[one].wind === undefined ? [{ what: 'wind', icao: plan[one]?.icao ?? '' }] : [],
    );
    if (unknownWinds.length > 0) return waitFor(...unknownWinds);
    if (!isUnserved && isPicked(!isReportDue)) return null;

    const picked =
      served.find(({ name }) => name === takenOff) ??
      pickServed(served, facts, side, { departure, arrival });
    const remembered = {
      ...decidedFor,
      ...(decided !== BY_PILOT && { [memory]: basis(!isReportDue) }),
    };
    if (picked?.name === end.runway) return decide(`${side} runway`, { decidedFor: remembered });
    const choice = { runway: picked?.name, runwayEnd: picked ?? undefined };
    return decide(`${side} runway`, {
      [side]: withChoices(withOwnChoices(end), choice, 'planner'),
      decidedFor: withoutProcedureMemory(remembered, side),
    });
  };

function isLeftToPilot(plan: PlanBuilderState, { settings }: PlanFacts, side: PlanSide): boolean {
  const decided = plan.decidedFor[RUNWAY_MEMORY[side]];
  // A flight that came whole, with its route, has the runways that it came with.
  const cameWhole = decided === undefined && plan.routeText !== '' && !isAutoRouted(plan);
  return !settings.suggestProcedures || decided === BY_PILOT || cameWhole;
}

const LISTS = { sid: 'sids', star: 'stars', approach: 'approaches' } as const;

/** Whether all that the pilot or the route has chosen there can be flown from, or to, a runway. */
const isServed = (end: RouteEndpoint, runway: string, procedures: ProcedureLists): boolean =>
  (['sid', 'star', 'approach'] as const).every(
    (kind) =>
      !end[kind] ||
      !isOwnChoice(end, kind) ||
      findProcedureVariant(procedures[LISTS[kind]], end[kind], runway),
  );

const neededM = ({ aircraftClass, type }: AircraftFacts) => neededRunwayM(aircraftClass, type);

/** The runway into the wind, else along the course. */
function pickServed(
  served: readonly RunwayEnd[],
  facts: PlanFacts,
  side: PlanSide,
  { departure, arrival }: PlannedEnds,
): RunwayEnd | null {
  const isDeparture = side === 'departure';
  const { sids, approaches } = facts.procedures;
  return pickRunway(served, {
    wind: facts[side].wind ?? undefined,
    courseDeg: isDeparture
      ? initialBearingDeg(departure, arrival)
      : initialBearingDeg(arrival, departure) + 180,
    aircraft: facts.aircraft,
    isDeparture,
    procedures: isDeparture ? sids : approaches,
  });
}
