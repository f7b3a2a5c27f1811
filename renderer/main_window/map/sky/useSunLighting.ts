/** Draws sky and sun light by the app clock while enabled. */
export function useSunLighting(): void {
  // Draws nothing yet.
}
