import type { RecorderFrame } from './recorderFrame';

/** Measures how long the aircraft has really flown from one frame to the next. */
export function createFlownTime() {
  /** Null while the simulator is paused: it sends no frames then that would tell. */
  let flownUntil: number | null = null;
  return {
    /** Milliseconds since the frame before. */
    pass({ at }: RecorderFrame): number {
      const flownMs = flownUntil === null ? 0 : Math.max(0, at - flownUntil);
      flownUntil = at;
      return flownMs;
    },
    interrupt(): void {
      flownUntil = null;
    },
  };
}
