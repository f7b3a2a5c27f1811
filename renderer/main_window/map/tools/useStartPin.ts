/** Draws the pin of a start at a free point, and lets it be dragged. */
export function useStartPin(): void {
  // Draws nothing yet.
}
