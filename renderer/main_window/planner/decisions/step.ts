import type { PlanBuilderState, RouteJoins } from '../planBuilderState';
import type { ProcedureLists } from '../procedures/knownProcedures';
import type { AircraftFacts, PlanFacts } from './planFacts';

/** What the planner needs to know, and has to ask for. */
export type Question =
  { what: 'procedures' | 'runways' | 'wind'; icao: string } | { what: 'tracks' | 'ground' };

/** Work of the back end that is under way, and a pilot who types, come to an end by themselves. */
export type Awaited = Question | { what: 'backEnd' } | { what: 'pilot' };

export type Step =
  /** A decision that is made at once, by the rule of this name. */
  | { kind: 'decide'; rule: string; changes: Partial<PlanBuilderState> }
  /** An imported file's procedures are looked for in the navigation data. */
  | { kind: 'matchFile'; lists: ProcedureLists; entryKind: RouteJoins['entryKind'] }
  | { kind: 'search'; joins: RouteJoins; track?: string; isRepeated?: boolean; isPilots?: boolean }
  | { kind: 'lookUp' }
  | { kind: 'wait'; until: readonly Awaited[] }
  | { kind: 'rest' };

/** Answers what is due, null when nothing is. */
export type Rule = (plan: PlanBuilderState, facts: PlanFacts) => Step | null;

export const decide = (rule: string, changes: Partial<PlanBuilderState>): Step => ({
  kind: 'decide',
  rule,
  changes,
});

export const waitFor = (...until: Awaited[]): Step => ({ kind: 'wait', until });

/** Equal for what a decision depends on. */
export const basisOf = (...parts: readonly unknown[]): string =>
  parts.map((part) => String(part || '')).join('|');

/**
 * Whether a decision still holds. The last part of its basis is the aircraft's: once none is known any
 * more, that speaks against nothing.
 */
export const isDecided = (
  decided: string | undefined,
  basis: string,
  { isKnown }: AircraftFacts,
): boolean =>
  decided === basis ||
  (!isKnown && decided !== undefined && withoutLastPart(decided) === withoutLastPart(basis));

const withoutLastPart = (basis: string) => basis.slice(0, basis.lastIndexOf('|'));
