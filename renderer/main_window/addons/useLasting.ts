import { useEffect, useState } from 'react';

const NOTICEABLE_MS = 300;

/** True once something goes on for longer than a moment, so that nothing flickers for less. */
export function useLasting(isOn: boolean): boolean {
  const [isLasting, setLasting] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setLasting(true), NOTICEABLE_MS);
    return () => {
      clearTimeout(timer);
      setLasting(false);
    };
  }, [isOn]);
  return isLasting;
}
