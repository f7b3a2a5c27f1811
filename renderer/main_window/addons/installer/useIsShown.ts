import { useEffect, useRef } from 'react';

/** Whether a screen is still there when something that it began comes to its end. */
export function useIsShown() {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
