/** Draws the route to a suggested destination. */
export function useRoutePreview(): void {
  // Draws nothing yet.
}
