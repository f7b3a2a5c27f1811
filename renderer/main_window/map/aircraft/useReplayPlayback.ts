/** Moves the replay on and follows it with the camera. */
export function useReplayPlayback(): void {
  // Draws nothing yet.
}
