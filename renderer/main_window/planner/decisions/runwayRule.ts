import { initialBearingDeg } from '@common/geo/greatCircle';
import { BY_PILOT } from '@common/plan/planDecisions';
import {
  hasOwnRunway,
  withChoices,
  withoutProcedureMemory,
  withoutProcedures,
} from '../endChoices';
import { neededRunwayM } from '../performance/neededRunwayM';
import type { PlanSide } from '../planBuilderState';
import { hasOwnProcedures, pickRunway } from '../procedures/pickRunway';
import { isAutoRouted } from '../route/isAutoRouted';
import { type Awaited, basisOf, decide, type Rule, waitFor } from './step';

const RUNWAY_MEMORY = { departure: 'departureRunway', arrival: 'arrivalRunway' } as const;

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
    if (!facts.settings.suggestProcedures || savedPath !== null || hasOwnRoute) return null;
    if (!departure || !arrival || !end || hasOwnRunway(end)) return null;

    const { runways, wind, isReportDue } = facts[side];
    const { type, aircraftClass } = facts.aircraft;
    const neededM = neededRunwayM(aircraftClass, type);
    // A flight that comes back lands in the direction in which it took off.
    const isBack = side === 'arrival' && arrival.icao === departure.icao;
    const names = runways.map(({ name }) => name).join();
    const basis = (isReportIn: boolean) =>
      basisOf(names, isReportIn && 'wind', isBack && departure.runway, '');
    const memory = RUNWAY_MEMORY[side];
    const decided = decidedFor[memory];
    // Once the simulator is closed, nothing speaks against what its aircraft needed.
    const isDecided = (isReportIn: boolean) =>
      type === null
        ? decided?.startsWith(basis(isReportIn))
        : decided === basis(isReportIn) + neededM;
    // Whatever the wind has become since.
    if (decided === BY_PILOT || isDecided(true)) return null;
    if (facts.departure.wind === undefined || facts.arrival.wind === undefined) {
      const winds = [departure, arrival].map(({ icao }): Awaited => ({ what: 'wind', icao }));
      return waitFor(...winds);
    }
    if (isDecided(!isReportDue)) return null;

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
    const remembered = { ...decidedFor, [memory]: basis(!isReportDue) + neededM };
    if (picked?.name === end.runway) return decide(`${side} runway`, { decidedFor: remembered });
    const choice = { runway: picked?.name, runwayEnd: picked ?? undefined };
    return decide(`${side} runway`, {
      [side]: withChoices(end.runway ? withoutProcedures(end) : end, choice, 'planner'),
      decidedFor: withoutProcedureMemory(remembered, side),
    });
  };
