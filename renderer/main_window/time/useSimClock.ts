import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useEffect, useState } from 'react';
import { type ClockReading, currentSimClock } from './simClock';

/** The clock, once a second and as soon as its source changes. */
export function useSimClock(): ClockReading {
  const followSimTime = useSettingsStore((state) => state.graphics.followSimTime);
  const connected = useXPlaneStateStore((state) => state.connected);
  const isSilent = useXPlaneStateStore((state) => state.isSilent);
  const [reading, setReading] = useState(() => currentSimClock());

  // biome-ignore lint/correctness/useExhaustiveDependencies: all decide what the clock reads.
  useEffect(() => {
    const tick = () => setReading(currentSimClock());
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [followSimTime, connected, isSilent]);

  return reading;
}
