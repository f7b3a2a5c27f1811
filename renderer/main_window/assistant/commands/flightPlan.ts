/*
 * Lets an assistant set, complete and save the route in the planner, working on the planner's own
 * store. Both ends have to be set before a route is searched for, and saving also needs a resolved
 * result; a command that comes too early is refused with the one to call first. Commands that
 * change the route wait for the planner to come to rest before they summarise it.
 */
import { runAppAction } from '@app/desktop/runAppAction';
import { lacksRunwayForStar } from '@app/planner/export/plansForExport';
import { findRoute } from '@app/planner/route/routeOrders';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { cachedAirportList } from '@app/queries/useAirportList';
import { findAirport } from '@common/airports/findAirport';
import { procedureRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import { errorText } from '@common/text/errors';
import { fileBaseName } from '@common/text/fileBaseName';
import { type AssistantCommands, answer, refuse } from '../commandResult';
import { plannerAtRest } from '../plannerAtRest';
import { readProcedures } from '../readProcedures';
import { plannerSummary } from '../records/planner';
import { setProcedures } from '../setProcedures';

const MOST_PROCEDURES = 300;

export const flightPlanCommands = {
  async set_route({ from, to, route, cruise_altitude_ft }) {
    // An end that was not given is passed over. The first unknown ID stops the command before the
    // planner is touched.
    const unknown = [from, to].find((icao) => icao && !findAirport(cachedAirportList(), icao));
    if (unknown) return refuse(`X-Plane has no airport with the ID ${unknown}.`);
    await runAppAction({ kind: 'route', from, to, via: route });
    if (cruise_altitude_ft !== undefined) {
      usePlanBuilderStore.getState().setCruiseAltitude(cruise_altitude_ft);
    }
    await plannerAtRest();
    return answer(plannerSummary());
  },

  async auto_route() {
    const { departure, arrival, open } = usePlanBuilderStore.getState();
    if (!departure || !arrival) {
      return refuse('Set the departure and arrival with set_route first.');
    }
    open();
    await plannerAtRest();
    // Null where the pilot has gone on planning meanwhile: the summary then tells of that plan.
    if ((await findRoute()) === false) {
      return refuse('No airway route was found between those airports.');
    }
    await plannerAtRest();
    return answer(plannerSummary());
  },

  async list_procedures({ end }) {
    const airport = usePlanBuilderStore.getState()[end];
    if (!airport) return refuse(`Set the ${end} airport with set_route first.`);
    // A runway that is not chosen is told as null, so the assistant sees that it is open and not
    // just absent from the answer.
    const { icao, runway = null } = airport;
    const { sids, stars, approaches } = await readProcedures(icao);
    // Counts all three kinds whichever end was asked for. A departure airport with approaches only
    // is therefore not refused but answered with an empty list of SIDs.
    if (sids.length + stars.length + approaches.length === 0) {
      return refuse(`${icao} has no published procedures.`);
    }
    return answer({
      airport: icao,
      runway,
      ...(end === 'departure'
        ? { sids: foldTransitions(sids) }
        : { stars: foldTransitions(stars), approaches: foldTransitions(approaches) }),
    });
  },

  set_procedures: setProcedures,

  async save_plan_to_xplane() {
    const { departure, arrival, result, exportPlan } = usePlanBuilderStore.getState();
    if (!departure || !arrival || !result) {
      return refuse('The planner has no resolved plan. Call set_route or auto_route first.');
    }
    try {
      const path = await exportPlan('xplane');
      if (!path) return refuse('The plan could not be saved.');
      // The file is already saved here. Parts of the route that could not be used do not make the
      // command fail; they are listed in the answer instead.
      const leftOut = plannerSummary().route_problems.filter((one) => one.severity === 'not used');
      return answer({
        saved_as: fileBaseName(path),
        folder: 'Output/FMS plans',
        ...(leftOut.length > 0 && { left_out_of_route: leftOut.map(({ text }) => text) }),
        ...(isStarLeftOut() && { warning: STAR_LEFT_OUT }),
      });
    } catch (error) {
      return refuse(`The plan could not be saved: ${errorText(error)}`);
    }
  },
} satisfies Partial<AssistantCommands>;

/** One entry for each name and runway, with all the ways to fly it. */
function foldTransitions(procedures: readonly Procedure[]) {
  // Variants with the same name and runway form one group: ABC1A for runway 09 with transitions X
  // and Y becomes one entry with both. One without a runway gets a key of its own, apart from
  // namesakes that have one. The limit counts these groups, not the variants.
  const groups = Map.groupBy(procedures, (one) => `${one.name}|${procedureRunway(one) ?? ''}`);
  return [...groups.values()].slice(0, MOST_PROCEDURES).flatMap((variants) => {
    const [first] = variants;
    if (!first) return [];
    // A variant without a transition adds nothing here, so a procedure that has none ends with an
    // empty list.
    const transitions = variants.flatMap(({ transition }) => transition ?? []);
    return {
      name: first.name,
      runway: procedureRunway(first),
      transitions: [...new Set(transitions)],
    };
  });
}

const STAR_LEFT_OUT =
  'The file leaves out the STAR: X-Plane needs a landing runway to load it. Choose arrival_runway with set_procedures and save again.';

/**
 * Reads the store afresh, so it judges the procedures as they are after the export. Without a
 * result there is nothing to warn of.
 */
function isStarLeftOut(): boolean {
  const { result, procedures } = usePlanBuilderStore.getState();
  return result !== null && lacksRunwayForStar(result.plan, procedures);
}
