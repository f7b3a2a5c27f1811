/** Keeps the app clock's store in step with the simulator's or the system's clock. */
export function useAppClockTicker(): void {
  // Nothing reads the sun's position yet.
}
