/** Draws the taxi route and its guidance. */
export function useTaxiRouteLayer(): void {
  // Draws nothing yet.
}
