import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';

export interface ClockReading {
  timeMs: number;
  source: 'sim' | 'system';
  /** The simulator is silent, and its clock may have gone on. */
  isStale: boolean;
}

const DAY_MS = 86_400_000;

/** The simulator's time while it is connected and followed, else the computer's. */
export function currentSimClock(now = Date.now()): ClockReading {
  const { followSimTime } = useSettingsStore.getState().graphics;
  const { connected, state, isSilent } = useXPlaneStateStore.getState();
  const { simZuluTimeSec, simDayOfYear } = state ?? {};
  const isKnown = simZuluTimeSec !== undefined && simDayOfYear !== undefined;
  if (!followSimTime || !connected || !isKnown) {
    return { timeMs: now, source: 'system', isStale: false };
  }
  const newYear = Date.UTC(new Date(now).getUTCFullYear(), 0, 1);
  const timeMs = newYear + simDayOfYear * DAY_MS + simZuluTimeSec * 1000;
  return { timeMs, source: 'sim', isStale: isSilent };
}
