/** Draws the staffed sectors of the VATSIM network. */
export function useVatsimSectorLayers(): void {
  // Draws nothing yet.
}
