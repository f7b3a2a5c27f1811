import type { AircraftHint } from '@common/sim/flights';
import { isFlown, type RecorderFrame } from './recorderFrame';

/**
 * What a launch knows of the aircraft that the simulator loads next. It names the first flight with
 * that, and nothing once another is loaded.
 */
export function createLaunchedAircraft() {
  let awaited: AircraftHint | null = null;
  let loaded: AircraftHint | null = null;
  let lastFlownS = Number.POSITIVE_INFINITY;

  return {
    /** Takes the place of an earlier launch; null when that is given up. */
    launch(aircraft: AircraftHint | null): void {
      awaited = aircraft;
    },
    /** Takes every frame in turn, whether a flight is recorded or not. */
    follow(frame: RecorderFrame): void {
      if (!isFlown(frame)) return;
      // The clock goes back when a flight is loaded.
      if (frame.simTimeS < lastFlownS) {
        loaded = awaited;
        awaited = null;
      }
      lastFlownS = frame.simTimeS;
    },
    loaded: () => loaded,
    takeOff(): void {
      loaded = null;
    },
  };
}
