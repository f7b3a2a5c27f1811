/** Keeps the terrain under the plan's route at hand. */
export function useRouteTerrain(): void {
  // Nothing draws a profile yet.
}
