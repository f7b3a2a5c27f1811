/** Sets the brightness of the airfield lights by sun and setting. */
export function useAirfieldLightIntensity(): void {
  // Draws nothing yet.
}
