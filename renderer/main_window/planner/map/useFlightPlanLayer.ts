/** Draws the plan on the map. */
export function useFlightPlanLayer(): void {
  // Draws nothing yet.
}
