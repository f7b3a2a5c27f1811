/** Keeps the terrain height under the cursor in the map store. */
export function useCursorElevation(): void {
  // Draws nothing yet.
}
