import { greatCircleNm, pathLengthNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { filterProceduresByRunway, procedureRunway } from '@common/nav/procedureRunway';
import type { Procedure } from '@common/nav/procedures';
import type { ProcedureJoin } from '@common/plan/autoRoute';
import type { FmsPlanWaypoint } from '@common/plan/fmsPlan';
import type { ProcedureChoice } from '@common/plan/routeResolution';
import { firstProcedureFix, lastProcedureFix, procedureFixes } from './procedureFixes';

/** One name that a picker offers, with the ways to fly it. */
export interface ProcedureOption {
  name: string;
  /** It can be flown without a transition. */
  plain: boolean;
  transitions: string[];
}

export type ApproachPreference = 'precision' | 'rnav';

/** By the first letter of an approach's name; other letters come last. */
const APPROACH_PREFERENCE_ORDER: Record<ApproachPreference, string> = {
  precision: 'ILRDVN',
  rnav: 'RILDVN',
};

/** What a picker offers for a runway. */
export function groupProcedures(
  procedures: readonly Procedure[],
  runway: string | null | undefined,
): ProcedureOption[] {
  const byName = Map.groupBy(filterProceduresByRunway(procedures, runway), ({ name }) => name);
  return [...byName]
    .map(([name, variants]) => {
      const transitions = variants.flatMap(({ transition }) => transition ?? []);
      return {
        name,
        plain: variants.some(({ transition }) => !transition),
        transitions: [...new Set(transitions)].sort((one, other) => one.localeCompare(other)),
      };
    })
    .sort(byNameOrder);
}

const byNameOrder = (one: { name: string }, other: { name: string }) =>
  one.name.localeCompare(other.name);

export const defaultProcedureChoice = ({
  name,
  plain,
  transitions,
}: ProcedureOption): ProcedureChoice => ({
  name,
  transition: plain ? null : (transitions[0] ?? null),
});

/** Equal for equal choices. */
export const procedureKey = (choice: ProcedureChoice | null | undefined): string =>
  choice ? `${choice.name}|${choice.transition ?? ''}` : '';

const toChoice = ({ name, transition }: Procedure): ProcedureChoice => ({ name, transition });

/** A procedure that a file or a route names, which may spell it longer than the data do. */
export function matchFiledProcedure(
  procedures: readonly Procedure[],
  name: string,
  transition?: string | null,
): ProcedureChoice | null {
  const named = (wanted: string) => procedures.filter((procedure) => procedure.name === wanted);
  const exact = named(name);
  const candidates = exact.length > 0 ? exact : named(shortenedName(name));
  const match =
    (transition && candidates.find((one) => one.transition === transition)) ||
    (candidates.find((one) => !one.transition) ?? candidates[0]);
  return match ? toChoice(match) : null;
}

/** The data leave out the fifth letter of a fix: "ABCDE1A" is "ABCD1A" there. */
const shortenedName = (name: string) => name.replace(/^([A-Z]{4})[A-Z](\d[A-Z]?)$/, '$1$2');

/** The chosen variant; of several, one that names its runway. */
export function findProcedureVariant(
  procedures: readonly Procedure[],
  choice: ProcedureChoice | null | undefined,
  runway: string | null | undefined,
): Procedure | undefined {
  if (!choice) return undefined;
  const variants = filterProceduresByRunway(procedures, runway).filter(
    ({ name, transition }) =>
      name === choice.name && (transition || null) === (choice.transition || null),
  );
  return variants.find((variant) => procedureRunway(variant) !== null) ?? variants[0];
}

/** Those that are for this runway, and not for all. */
export const ownProcedures = (procedures: readonly Procedure[], runway: string): Procedure[] =>
  filterProceduresByRunway(procedures, runway).filter((one) => procedureRunway(one) !== null);

type FixOf = (procedure: Procedure) => FmsPlanWaypoint | undefined;

/** Where a route can leave or enter the procedures of an airport, each way once. */
export function procedureJoins(
  airport: Position,
  procedures: readonly Procedure[],
  fixOf: FixOf,
): ProcedureJoin[] {
  const joins = new Map<string, ProcedureJoin>();
  for (const procedure of procedures) {
    const fix = fixOf(procedure);
    if (!fix) continue;
    const { id, latitude, longitude } = fix;
    const { name, transition } = procedure;
    joins.set([id, name, transition ?? ''].join('|'), {
      id,
      latitude,
      longitude,
      procedure: name,
      transition,
      lengthNm: flownNm(airport, procedure),
    });
  }
  return [...joins.values()];
}

function flownNm(airport: Position, procedure: Procedure): number {
  const fixes = procedureFixes(procedure);
  return pathLengthNm(procedure.type === 'SID' ? [airport, ...fixes] : [...fixes, airport]);
}

type RouteFix = Position & { id: string };

interface AutoPickRequest {
  sids: readonly Procedure[];
  stars: readonly Procedure[];
  approaches: readonly Procedure[];
  departureRunway: string | null | undefined;
  arrivalRunway: string | null | undefined;
  /** The ends of the route between the airports. */
  firstEnrouteFix: RouteFix | undefined;
  lastEnrouteFix: RouteFix | undefined;
  /** The variant that is chosen already. */
  star: Procedure | undefined;
  approachPreference?: ApproachPreference;
}

export interface PickedProcedures {
  sid?: ProcedureChoice;
  star?: ProcedureChoice;
  approach?: ProcedureChoice;
}

/** The procedures that meet the route, for the chosen runways. */
export function autoPickProcedures({
  sids,
  stars,
  approaches,
  departureRunway,
  arrivalRunway,
  firstEnrouteFix,
  lastEnrouteFix,
  star,
  approachPreference = 'precision',
}: AutoPickRequest): PickedProcedures {
  const sid = departureRunway
    ? pickMeeting(sids, departureRunway, firstEnrouteFix, lastProcedureFix)
    : undefined;
  if (!arrivalRunway) return { ...(sid && { sid: toChoice(sid) }) };

  const pickedStar = star
    ? undefined
    : pickMeeting(stars, arrivalRunway, lastEnrouteFix, firstProcedureFix);
  const flownStar = star ?? pickedStar;
  const approach = pickApproach(
    approaches,
    arrivalRunway,
    lastProcedureFix(flownStar) ?? lastEnrouteFix,
    approachPreference,
  );
  return {
    ...(sid && { sid: toChoice(sid) }),
    ...(pickedStar && { star: toChoice(pickedStar) }),
    ...(approach && { approach: toChoice(approach) }),
  };
}

/** The first by name that meets the route at this fix, one without a transition before others. */
function pickMeeting(
  procedures: readonly Procedure[],
  runway: string,
  fix: RouteFix | undefined,
  fixOf: FixOf,
): Procedure | undefined {
  if (!fix) return undefined;
  return filterProceduresByRunway(procedures, runway)
    .filter((procedure) => fixOf(procedure)?.id === fix.id)
    .sort(
      (one, other) =>
        Number(Boolean(one.transition)) - Number(Boolean(other.transition)) ||
        byNameOrder(one, other),
    )[0];
}

function pickApproach(
  approaches: readonly Procedure[],
  runway: string,
  from: RouteFix | undefined,
  preference: ApproachPreference,
): Procedure | undefined {
  const variants = preferredApproach(approaches, runway, preference);
  const nmTo = (variant: Procedure) => {
    const entry = firstProcedureFix(variant);
    return from && entry ? greatCircleNm(from, entry) : Number.POSITIVE_INFINITY;
  };
  return (
    variants.find((one) => one.transition && firstProcedureFix(one)?.id === from?.id) ??
    variants.find(({ transition }) => !transition) ??
    // Most approaches are flown only from one of their transitions.
    variants.toSorted((one, other) => compareRanks(nmTo(one), nmTo(other)))[0]
  );
}

/** The approach that a pilot would fly to a runway, with all its transitions. */
export function preferredApproach(
  approaches: readonly Procedure[],
  runway: string,
  preference: ApproachPreference,
): Procedure[] {
  const rank = ({ name }: Procedure) => {
    const place = APPROACH_PREFERENCE_ORDER[preference].indexOf(name.charAt(0).toUpperCase());
    return place < 0 ? Number.POSITIVE_INFINITY : place;
  };
  const ofRunway = ownProcedures(approaches, runway).sort(
    (one, other) => compareRanks(rank(one), rank(other)) || byNameOrder(one, other),
  );
  return ofRunway.filter(({ name }) => name === ofRunway[0]?.name);
}

const compareRanks = (one: number, other: number) => (one === other ? 0 : one - other);
