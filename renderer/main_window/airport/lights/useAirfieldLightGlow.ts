/** Lets the airfield lights glow after dark. */
export function useAirfieldLightGlow(): void {
  // Draws nothing yet.
}
