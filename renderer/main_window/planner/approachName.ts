/** The runway that an approach's name stands for: "I06L" and "R06LZ" are for 06L. */
export function runwayFromApproachName(name: string): string | null {
  return /^[A-Z](\d{2}[LCR]?)/.exec(name.toUpperCase())?.[1] ?? null;
}
