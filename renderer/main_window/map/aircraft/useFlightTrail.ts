/**
 * Draws the flown trail, a replayed track and the landings on them. Goes to a new landing if the
 * settings ask for that and for landing reports.
 */
export function useFlightTrail(): void {
  // Draws nothing yet.
}
