import { useEffect, useState } from 'react';

/** How long an airport's lists wait for what decides their order. */
const PATIENCE_MS = 800;

/**
 * Whether the first answers on an airport came soon enough to arrange its lists by them. What comes
 * later is shown where it belongs, but moves nothing: the lists are being read by then.
 */
export function useOpening(isWaiting: boolean): 'awaited' | 'known' | 'late' {
  const [opening, setOpening] = useState<'awaited' | 'known' | 'late'>('awaited');
  if (opening === 'awaited' && !isWaiting) setOpening('known');
  useEffect(() => {
    const timer = setTimeout(
      () => setOpening((current) => (current === 'awaited' ? 'late' : current)),
      PATIENCE_MS,
    );
    return () => clearTimeout(timer);
  }, []);
  return opening;
}
