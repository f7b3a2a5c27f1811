import { clamp } from '@common/math/clamp';
import { isFlown, type RecorderFrame } from './recorderFrame';

/** Frames can come late and then all at once. What lies farther apart than this is no delay. */
const LONGEST_DELAY_MS = 5000;

/**
 * The clock that flights are written down by. That of the computer can be set on the way, and runs on
 * through pauses and while the computer sleeps, or faster than a simulator that is too much for it.
 */
export function createFlightClock() {
  /** How far the computer's clock has run away from this one. */
  let aheadMs = 0;
  /** How much of the computer's time the simulator has still to pass, or the other way round. */
  let owedMs = 0;
  let previous: { simulatedAt: number; at: number } | null = null;

  /** Time that has passed on both clocks. */
  function passBoth(passedMs: number, simulatedMs: number): number {
    const bothMs = Math.min(passedMs + Math.max(0, owedMs), simulatedMs + Math.max(0, -owedMs));
    owedMs = clamp(owedMs + passedMs - simulatedMs, -LONGEST_DELAY_MS, LONGEST_DELAY_MS);
    return bothMs;
  }

  return {
    /** Takes every frame in turn, and answers how long the aircraft has really flown since the last. */
    pass(frame: RecorderFrame): number {
      const { simTimeS, at } = frame;
      const simulatedAt = Math.round(1000 * simTimeS);
      let flownMs = 0;
      if (previous) {
        const simulatedMs = isFlown(frame) ? Math.max(0, simulatedAt - previous.simulatedAt) : 0;
        const passedMs = at < previous.at ? simulatedMs : at - previous.at;
        flownMs = passBoth(passedMs, simulatedMs);
        aheadMs += at - previous.at - flownMs;
      }
      previous = { simulatedAt, at };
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
