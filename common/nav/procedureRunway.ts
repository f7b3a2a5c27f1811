import type { Procedure } from './procedures';

/** The runway that an approach's name stands for: "I06L" and "R06LZ" are for 06L. */
export function runwayFromApproachName(name: string): string | null {
  return /^[A-Z](\d{2}[LCR]?)/.exec(name.toUpperCase())?.[1] ?? null;
}

/** The runway that a procedure serves, as the data write it; null when it serves all. */
export function procedureRunway({ type, name, runway, helicopter }: Procedure): string | null {
  if (runway !== null) return runway;
  return type === 'APPROACH' && !helicopter ? runwayFromApproachName(name) : null;
}

/** "ALL" serves every runway, "06B" both 06s. What is not known matches. */
export function runwayMatches(
  ofProcedure: string | null | undefined,
  runway: string | null | undefined,
): boolean {
  if (!ofProcedure || !runway) return true;
  const served = ofProcedure.toUpperCase().replace(/^RW/, '');
  const chosen = runway.toUpperCase();
  if (served === 'ALL') return true;
  return served.endsWith('B') ? chosen.startsWith(served.slice(0, -1)) : served === chosen;
}

export const filterProceduresByRunway = (
  procedures: readonly Procedure[],
  runway: string | null | undefined,
): Procedure[] =>
  procedures.filter((procedure) => runwayMatches(procedureRunway(procedure), runway));
