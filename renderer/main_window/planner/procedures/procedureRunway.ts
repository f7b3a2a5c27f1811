import type { Procedure } from '@common/nav/procedures';

/** The runway that an approach's name stands for: "I06L" and "R06LZ" are for 06L. */
export function runwayFromApproachName(name: string): string | null {
  return /^[A-Z](\d{2}[LCR]?)/.exec(name.toUpperCase())?.[1] ?? null;
}

/** The runway that a procedure serves, as the data write it; null when it serves all. */
export function procedureRunway({ type, name, runway, helicopter }: Procedure): string | null {
  if (runway !== null) return runway;
  return type === 'APPROACH' && !helicopter ? runwayFromApproachName(name) : null;
}
