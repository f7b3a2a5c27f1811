/*
 * Sets runways and procedures in the planner from the names an assistant gives, in two phases.
 * First the wishes are checked: findRunway and findProcedure return either a choice or a refusal,
 * and the first refusal ends the call before the store is touched. Then the choices are written,
 * the planner gets time to settle, and its summary is the answer. Runways come before procedures
 * in both phases, because a procedure is judged by the runway it has to serve.
 */
import type { PlanSide, ProcedureKind } from '@app/planner/planBuilderState';
import {
  defaultProcedureChoice,
  groupProcedures,
} from '@app/planner/procedures/procedureSelection';
import {
  airportRunwaysQuery,
  normalizeRunwayDesignator,
  runwaysFromProcedures,
  sortRunwayNames,
} from '@app/planner/procedures/runwayEnds';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { queryClient } from '@app/queries/queryClient';
import type { AssistantResult } from '@common/assistant/command';
import type { AssistantToolArgs } from '@common/assistant/toolSchemas';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { ProcedureChoice } from '@common/plan/routeResolution';
import { answer, isRefusal, type Refusal, refuse } from './commandResult';
import { plannerAtRest } from './plannerAtRest';
import { readProcedures } from './readProcedures';
import { plannerSummary } from './records/planner';

type Wishes = AssistantToolArgs<'set_procedures'>;

const SIDES = ['departure', 'arrival'] as const satisfies PlanSide[];
const KINDS = [
  { kind: 'sid', side: 'departure', list: 'sids' },
  { kind: 'star', side: 'arrival', list: 'stars' },
  { kind: 'approach', side: 'arrival', list: 'approaches' },
] as const;

/** Chooses runways and procedures. Where one wish can't be met, the plan stays as it was. */
export async function setProcedures(wishes: Wishes): Promise<AssistantResult> {
  const { departure, arrival } = usePlanBuilderStore.getState();
  if ((wishes.departure_runway || wishes.sid) && !departure) {
    return refuse('Set the departure airport first.');
  }
  if ((wishes.arrival_runway || wishes.star || wishes.approach) && !arrival) {
    return refuse('Set the arrival airport first.');
  }

  const ends = { departure, arrival };
  // Filled while checking and written later. A side without a runway wish gets no entry and keeps
  // the runway it has.
  const runways: Partial<Record<PlanSide, RunwayChoice>> = {};
  for (const side of SIDES) {
    const wanted = wishes[`${side}_runway`];
    const icao = ends[side]?.icao;
    if (!wanted || !icao) continue;
    const runway = await findRunway(icao, wanted);
    if (isRefusal(runway)) return runway;
    runways[side] = runway;
  }
  const choices: Partial<Record<ProcedureKind, ProcedureChoice>> = {};
  for (const { kind, side, list } of KINDS) {
    const end = ends[side];
    const transition = wishes[`${kind}_transition`];
    // A transition alone is for the procedure that is chosen already.
    const chosen: ProcedureChoice | null | undefined = end?.[kind];
    // With I27R chosen and only the approach transition 'LAM' wished for, the name becomes I27R.
    const name = wishes[kind] ?? (transition && chosen?.name);
    if (!end || !name) continue;
    // The wished runway goes before the planned one: with 27R in the plan, a wish for 9L and DVR1B
    // is judged against 09L and refused.
    const runway = runways[side]?.name ?? end.runway;
    const choice = await findProcedure({ icao: end.icao, runway, kind, list, name, transition });
    if (isRefusal(choice)) return choice;
    choices[kind] = choice;
  }

  // From here on nothing is refused, so the choices are written together or not at all.
  const planner = usePlanBuilderStore.getState();
  planner.open();
  // First, since another runway takes away the procedures of its end.
  for (const side of SIDES) {
    const runway = runways[side];
    if (runway) planner.setRunway(side, runway.name, runway.end);
  }
  for (const { kind } of KINDS) {
    if (choices[kind]) planner.setProcedureChoice(kind, choices[kind]);
  }
  // If the time limit passes first, the answer still goes out, with the planner as it stands then.
  await plannerAtRest();
  return answer(plannerSummary());
}

interface RunwayChoice {
  name: string;
  /** Missing for a runway that only procedures name. */
  end: RunwayEnd | undefined;
}

async function findRunway(icao: string, wanted: string): Promise<RunwayChoice | Refusal> {
  const ends = await queryClient.fetchQuery(airportRunwaysQuery(icao));
  // Procedures can name runways that are missing from the airport's data, so both sources count.
  const served = runwaysFromProcedures({ icao, ...(await readProcedures(icao)) });
  const names = sortRunwayNames([...ends.map(({ name }) => name), ...served]);
  // '9L' becomes '09L'. Text that can't be read as a runway stays as it is, to be looked up like
  // that.
  const name = normalizeRunwayDesignator(wanted) ?? wanted;
  // Where no runway names are known there is nothing to check against, and the wish is taken as
  // given.
  if (names.length > 0 && !names.includes(name)) {
    return refuse(`${icao} has no runway end ${wanted}. It has ${names.join(', ')}.`);
  }
  return { name, end: ends.find((end) => end.name === name) };
}

interface WantedProcedure {
  icao: string;
  runway: string | undefined;
  kind: ProcedureKind;
  list: (typeof KINDS)[number]['list'];
  /**
   * Has to be in upper case, as does `transition`: findProcedure raises only the airport's names
   * before it compares.
   */
  name: string;
  transition: string | undefined;
}

async function findProcedure({
  icao,
  runway,
  kind,
  list,
  name,
  transition,
}: WantedProcedure): Promise<ProcedureChoice | Refusal> {
  const procedures = await readProcedures(icao);
  const variants = procedures[list].filter((one) => one.name.toUpperCase() === name);
  if (variants.length === 0) {
    return refuse(`${icao} has no ${kind} named ${name}. Use list_procedures.`);
  }
  const [option] = groupProcedures(variants, runway);
  // The name exists, but not for this runway, which is told apart from an unknown name.
  if (!option) return refuse(`${name} does not serve runway ${runway}.`);
  // I27R is flown only from BNN or LAM, and without a wish it gets BNN.
  if (!transition) return defaultProcedureChoice(option);
  const flownFrom = option.transitions.find((one) => one.toUpperCase() === transition);
  if (!flownFrom) return refuse(`${name} has no transition ${transition}.`);
  // The plan gets the airport's own spelling, not the upper-case form used to compare.
  return { name: option.name, transition: flownFrom };
}
