/** Shows hillshade and contour lines while enabled, but not over a base map of pictures. */
export function useTerrainShading(): void {
  // Draws nothing yet.
}
