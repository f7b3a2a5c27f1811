/** Marks the place under the pointer in the vertical profile. */
export function useProfileHoverMarker(): void {
  // Draws nothing yet.
}
