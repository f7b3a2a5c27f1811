/** Animates the approach lights. */
export function useApproachLights(): void {
  // Draws nothing yet.
}
