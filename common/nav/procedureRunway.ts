import type { Procedure } from './procedures';

/**
 * The runway that an approach's name stands for: "I06L" and "R06LZ" are for 06L. A "T" belongs to
 * those that are named by their true heading, near the magnetic poles.
 */
export function runwayFromApproachName(name: string): string | null {
  return /^[A-Z](\d{2}[LCRT]?)/.exec(name.toUpperCase())?.[1] ?? null;
}

/** The runway that a procedure serves, as the data write it; null when it serves all. */
export function procedureRunway({ type, name, runway, helicopter }: Procedure): string | null {
  if (runway !== null) return runway;
  return type === 'APPROACH' && !helicopter ? runwayFromApproachName(name) : null;
}

/** "ALL" serves every runway, "06B" both 06s. Some data leave the "T" out. What is not known matches. */
export function runwayMatches(
  ofProcedure: string | null | undefined,
  runway: string | null | undefined,
): boolean {
  if (!ofProcedure || !runway) return true;
  const served = bareName(ofProcedure);
  const chosen = bareName(runway);
  if (served === 'ALL') return true;
  return served.endsWith('B') ? chosen.startsWith(served.slice(0, -1)) : served === chosen;
}

const bareName = (name: string): string => name.toUpperCase().replace(/^RW|T$/g, '');

export const filterProceduresByRunway = (
  procedures: readonly Procedure[],
  runway: string | null | undefined,
): Procedure[] =>
  procedures.filter((procedure) => runwayMatches(procedureRunway(procedure), runway));
