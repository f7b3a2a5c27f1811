import { isAtRest, type RecorderFrame } from './recorderFrame';

/** After such a rest, the next movement begins something new. */
export const LONG_REST_S = 900;
/** A newly loaded aircraft settles on its wheels. */
const JOLT_S = 2;
/** What moves for longer with its engines off drifts on the water, or stands on a ship. */
const LONGEST_PUSHBACK_S = 300;
/** Where an aircraft was that moves after a longer time between two frames than this, nobody saw. */
const UNSEEN_S = 3;

/** Knows when the aircraft first moved after standing, and when it came to its last stop. */
export function createBlockTimes() {
  let previous: RecorderFrame | null = null;
  let offBlocks: RecorderFrame | null = null;
  let stopped: RecorderFrame | null = null;
  /** When it was first seen with its engines off. */
  let shutDown: RecorderFrame | null = null;
  /** When it last stood, on the simulator's clock. */
  let stoodAtS = Number.NEGATIVE_INFINITY;

  return {
    push(frame: RecorderFrame): void {
      const sinceS = frame.simTimeS - (previous?.simTimeS ?? Number.NEGATIVE_INFINITY);
      if (sinceS < 0 || (sinceS > UNSEEN_S && !isAtRest(frame))) {
        offBlocks = null;
        stopped = null;
        previous = null;
      }
      if (isAtRest(frame)) {
        stopped ??= frame;
        stoodAtS = frame.simTimeS;
        const isJolt = offBlocks !== null && frame.simTimeS - offBlocks.simTimeS < JOLT_S;
        if (isJolt || frame.simTimeS - stopped.simTimeS >= LONG_REST_S) offBlocks = null;
      } else {
        // It left from where it last stood, a helicopter too, but a pause may lie between.
        offBlocks ??= { ...(previous ?? frame), at: frame.at };
        stopped = null;
      }
      shutDown = frame.isOnGround && frame.isShutDown ? (shutDown ?? frame) : null;
      if (shutDown && frame.simTimeS - stoodAtS > LONGEST_PUSHBACK_S) offBlocks = null;
      previous = frame;
    },
    /** The moment when the aircraft left the place where it stood; null while it has not. */
    offBlocks: () => offBlocks,
    /** The first moment of the rest that goes on; null while it moves by its engines. */
    stopped: () => stopped ?? shutDown,
  };
}
