import type { RecorderFrame } from './recorderFrame';

/** How late a frame may come after the one before it. */
const LATE_MS = 1000;

/**
 * The clock that flights are written down by. That of the computer can be set on the way, and runs on
 * while the computer sleeps and the simulator with it.
 */
export function createFlightClock() {
  /** How far the computer's clock has run away from this one. */
  let aheadMs = 0;
  let previous: Pick<RecorderFrame, 'simTimeS' | 'at'> | null = null;
  let isPaused = false;

  return {
    /** A pause is part of the flight, but nobody flies. No frames come then that would tell. */
    pause(): void {
      isPaused = true;
    },

    /** Takes every frame in turn, and answers how long the aircraft has really flown since the last. */
    pass({ simTimeS, at }: RecorderFrame): number {
      let flownMs = 0;
      if (previous) {
        const passedMs = at - previous.at;
        const simulatedMs = Math.max(0, 1000 * (simTimeS - previous.simTimeS));
        const isSteady = passedMs >= 0 && (isPaused || passedMs <= simulatedMs + LATE_MS);
        const countedMs = isSteady ? passedMs : simulatedMs;
        aheadMs += passedMs - countedMs;
        if (!isPaused) flownMs = countedMs;
      }
      previous = { simTimeS, at };
      isPaused = false;
      return flownMs;
    },

    /** When the latest frame was. */
    timeOf: ({ at }: RecorderFrame): number => at - aheadMs,

    /** Goes by the computer's clock again, and answers how far that was ahead. */
    catchUp(): number {
      const wasAheadMs = aheadMs;
      aheadMs = 0;
      return wasAheadMs;
    },
  };
}
