import { initialBearingDeg } from '@common/geo/greatCircle';
import { BY_PILOT } from '@common/plan/planDecisions';
import {
  hasOwnRunway,
  RUNWAY_MEMORY,
  withChoices,
  withoutProcedureMemory,
  withPilotsChoices,
} from '../endChoices';
import { neededRunwayM } from '../performance/neededRunwayM';
import type { PlanSide } from '../planBuilderState';
import { hasOwnProcedures, pickRunway } from '../procedures/pickRunway';
import { isAutoRouted } from '../route/isAutoRouted';
import { type Awaited, basisOf, decide, isDecided, type Rule, waitFor } from './step';

const SIDES = ['departure', 'arrival'] as const;

/**
 * Picks the runway of an airport into the wind, else along the course. A first report that comes late has
 * it picked once more; later ones leave a plan that stands to the pilot.
 */
export const runwayRule =
  (side: PlanSide): Rule =>
  (plan, facts) => {
    const { departure, arrival, routeText, savedPath, decidedFor } = plan;
    const end = plan[side];
    const hasOwnRoute = routeText !== '' && !isAutoRouted(plan);
    if (!facts.settings.suggestProcedures || savedPath !== null) return null;
    if (!departure || !arrival || !end || hasOwnRunway(end)) return null;

    const { runways, wind, isReportDue } = facts[side];
    const { aircraft } = facts;
    const neededM = neededRunwayM(aircraft.aircraftClass, aircraft.type);
    // A flight that comes back lands in the direction in which it took off.
    const isBack = side === 'arrival' && arrival.icao === departure.icao;
    const names = runways.map(({ name }) => name).join();
    const basis = (isReportIn: boolean) =>
      basisOf(names, isReportIn && 'wind', isBack && departure.runway, neededM);
    const memory = RUNWAY_MEMORY[side];
    const decided = decidedFor[memory];
    const isPicked = (isReportIn: boolean) => isDecided(decided, basis(isReportIn), aircraft);
    // A flight that came whole, with its route, has the runways that it came with.
    if (decided === BY_PILOT || (hasOwnRoute && decided === undefined)) return null;
    // Whatever the wind has become since.
    if (isPicked(true)) return null;
    const unknownWinds = SIDES.flatMap((one): Awaited[] =>
      facts[one].wind === undefined ? [{ what: 'wind', icao: plan[one]?.icao ?? '' }] : [],
    );
    if (unknownWinds.length > 0) return waitFor(...unknownWinds);
    if (isPicked(!isReportDue)) return null;

    const isDeparture = side === 'departure';
    const flown = isDeparture ? facts.procedures.sids : facts.procedures.approaches;
    const courseDeg = isDeparture
      ? initialBearingDeg(departure, arrival)
      : initialBearingDeg(arrival, departure) + 180;
    const picked =
      (isBack && runways.find(({ name }) => name === departure.runway)) ||
      pickRunway(runways, {
        wind: wind ?? undefined,
        courseDeg,
        hasProcedures: (name) => hasOwnProcedures(flown, name),
        neededM,
      });
    const remembered = { ...decidedFor, [memory]: basis(!isReportDue) };
    if (picked?.name === end.runway) return decide(`${side} runway`, { decidedFor: remembered });
    const choice = { runway: picked?.name, runwayEnd: picked ?? undefined };
    return decide(`${side} runway`, {
      [side]: withChoices(withPilotsChoices(end), choice, 'planner'),
      decidedFor: withoutProcedureMemory(remembered, side),
    });
  };
