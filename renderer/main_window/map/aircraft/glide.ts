interface GlideOptions<State> {
  /** What is to be seen this share of the way from one state to the next. */
  between: (from: State, to: State, share: number) => State;
  /** Whether nobody would see the difference. */
  looksSame: (one: State, other: State) => boolean;
  draw: (state: State) => void;
  /** For what takes too much work to be drawn in every frame. */
  minFrameMs?: number;
}

interface Way<State> {
  from: State;
  to: State;
  startedAt: number;
  durationMs: number;
}

/**
 * Moves what the simulator tells of only now and then evenly from each state to the next. Nothing is
 * drawn while nothing moves, or while the page is hidden.
 */
export function createGlide<State>(options: GlideOptions<State>) {
  const { between, looksSame, draw, minFrameMs = 0 } = options;
  let way: Way<State> | null = null;
  let drawn: State | null = null;
  let drawnAt = 0;
  let frame = 0;

  function stateAt({ from, to, startedAt, durationMs }: Way<State>, now: number): State {
    const passedMs = Math.max(0, now - startedAt);
    return passedMs < durationMs ? between(from, to, passedMs / durationMs) : to;
  }

  function show(state: State, now: number): void {
    if (drawn !== null && looksSame(drawn, state)) return;
    drawn = state;
    drawnAt = now;
    draw(state);
  }

  function step(now: number): void {
    frame = 0;
    if (!way) return;
    const state = stateAt(way, now);
    const hasArrived = state === way.to;
    if (hasArrived || now - drawnAt >= minFrameMs) show(state, now);
    if (!hasArrived) frame = requestAnimationFrame(step);
  }

  return {
    moveTo(to: State, durationMs: number): void {
      const now = performance.now();
      const from = way ? stateAt(way, now) : to;
      const isStill = looksSame(from, to);
      way = { from: isStill ? to : from, to, startedAt: now, durationMs: isStill ? 0 : durationMs };
      if (isStill) show(to, now);
      else frame ||= requestAnimationFrame(step);
    },
    /** From nearer by, what looked the same may do so no more, though nothing has moved. */
    lookAgain(): void {
      const now = performance.now();
      if (way && !frame) show(stateAt(way, now), now);
    },
    stop: () => cancelAnimationFrame(frame),
  };
}
