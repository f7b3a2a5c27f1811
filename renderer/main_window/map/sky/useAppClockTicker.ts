import { currentSimClock } from '@app/time/simClock';
import { useEffect } from 'react';
import { useSolarClockStore } from './useSolarClockStore';

const TICK_MS = 1000;
const STEP_MS = 60_000;

/** Keeps the sun's clock in step with the simulator's or the system's, a minute at a time. */
export function useAppClockTicker(): void {
  useEffect(() => {
    tick();
    const timer = setInterval(tick, TICK_MS);
    return () => clearInterval(timer);
  }, []);
}

function tick(): void {
  const { timeMs, source, previewMs, setClock } = useSolarClockStore.getState();
  if (previewMs !== null) return;
  const now = currentSimClock();
  const hasMoved = Math.abs(now.timeMs - timeMs) >= STEP_MS;
  if (hasMoved || now.source !== source) setClock(now.timeMs, now.source);
}
