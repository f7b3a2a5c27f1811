/** Draws the lights of cities on the night side while enabled. */
export function useCityLights(): void {
  // Draws nothing yet.
}
