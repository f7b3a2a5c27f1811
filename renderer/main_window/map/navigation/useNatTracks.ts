/** Draws the North Atlantic tracks. */
export function useNatTracks(): void {
  // Draws nothing yet.
}
