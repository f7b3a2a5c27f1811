/** Lays the chosen chart over the map. */
export function useChartOverlay(): void {
  // Draws nothing yet.
}
