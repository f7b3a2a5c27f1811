/** Carries out what other parts of the program ask the map to do once. */
export function useMapCommands(): void {
  // Nothing asks the map for anything yet.
}
