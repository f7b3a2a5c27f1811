import { useEffect, useState } from 'react';

const MINUTE_MS = 60_000;

export const currentMinuteMs = (): number => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS;

/** When the current minute began. It stands still while nobody looks at it. */
export function useCurrentMinute(isRunning = true): number {
  const [nowMs, setNowMs] = useState(currentMinuteMs);
  useEffect(() => {
    if (!isRunning) return;
    const update = () => setNowMs(currentMinuteMs());
    update();
    const timer = setInterval(update, MINUTE_MS);
    return () => clearInterval(timer);
  }, [isRunning]);
  return nowMs;
}
