/*
 * Moves the replay's cursor on by the time that has really passed, times its speed, and stops the
 * playing at the last track point.
 */
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';

const TICK_MS = 100;

/** Lets the replay's time pass until its track ends. Answers how to stop. */
export function playReplay(): () => void {
  let lastTickAt = performance.now();
  const timer = setInterval(() => {
    // Measured anew at each tick, so a late one loses no time.
    const now = performance.now();
    passTime(now - lastTickAt);
    lastTickAt = now;
  }, TICK_MS);
  return () => clearInterval(timer);
}

function passTime(elapsedMs: number): void {
  const { replay, setReplayCursor, setReplayPlaying } = useLiveFlightStore.getState();
  if (!replay) return;
  const { track, cursorMs, speed } = replay;
  const endMs = track.at(-1)?.[0] ?? cursorMs;
  const nextMs = cursorMs + speed * elapsedMs;
  setReplayCursor(Math.min(nextMs, endMs));
  if (nextMs >= endMs) setReplayPlaying(false);
}
