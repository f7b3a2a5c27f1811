import { useEffect, useEffectEvent } from 'react';

/** Does something when the window goes away, before its page does. */
export function usePageHide(action: () => void): void {
  const act = useEffectEvent(action);
  useEffect(() => {
    const handleHide = () => act();
    window.addEventListener('pagehide', handleHide);
    return () => window.removeEventListener('pagehide', handleHide);
  }, []);
}
