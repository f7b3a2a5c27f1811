/** Loads the frames of the weather radar while it is switched on, and shows them. */
export function useWeatherRadar(): void {
  // Draws nothing yet.
}
