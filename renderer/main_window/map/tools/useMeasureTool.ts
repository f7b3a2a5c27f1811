/** Lets the pilot measure distances on the map. */
export function useMeasureTool(): void {
  // Draws nothing yet.
}
