/** Shows the clouds that satellites see while enabled. */
export function useSatelliteClouds(): void {
  // Draws nothing yet.
}
