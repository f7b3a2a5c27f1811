/** Shows rain, snow, fog and wind at the selected airport. */
export function useGroundWeatherEffects(): void {
  // Draws nothing yet.
}
