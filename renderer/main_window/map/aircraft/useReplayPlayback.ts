import type { MapRef } from '@app/map/mapRef';

interface ReplayPlaybackInput {
  mapRef: MapRef;
}

/** Moves the replay on and follows it with the camera. */
export function useReplayPlayback(_input: ReplayPlaybackInput): void {
  // Draws nothing yet.
}
