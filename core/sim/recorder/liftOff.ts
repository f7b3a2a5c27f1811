import type { Position } from '@common/geo/position';
import type { RecorderFrame } from './recorderFrame';

/** Who flies but stood on the ground so short a time ago has lifted off from there. */
const LIFT_OFF_S = 3;

/** Knows where the aircraft stood last: a helicopter is in the air before anything tells that it flies. */
export function createLiftOffFinder() {
  let standing: RecorderFrame | null = null;
  return {
    push(frame: RecorderFrame): void {
      if (frame.isOnGround) standing = frame;
    },
    /** Where a flight left from that begins with this frame; null when it began in the air. */
    placeBefore(frame: RecorderFrame): Position | null {
      if (frame.isOnGround) return frame.position;
      if (!standing) return null;
      const sinceGroundS = frame.simTimeS - standing.simTimeS;
      return sinceGroundS >= 0 && sinceGroundS < LIFT_OFF_S ? standing.position : null;
    },
  };
}
