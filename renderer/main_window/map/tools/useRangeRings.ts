/** Draws how far aircraft of each class fly in the chosen time. */
export function useRangeRings(): void {
  // Draws nothing yet.
}
