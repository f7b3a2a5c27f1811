import { useEffect, useState } from 'react';

/** The size of an element, which gets the `ref`, in pixels; null until it is known. */
export function useElementSize() {
  const [element, ref] = useState<HTMLElement | null>(null);
  const [size, setSize] = useState<{ width: number; height: number } | null>(null);
  useEffect(() => {
    if (!element) return;
    const sizes = new ResizeObserver(([entry]) => {
      if (!entry) return;
      const { width, height } = entry.contentRect;
      setSize(width > 0 && height > 0 ? { width, height } : null);
    });
    sizes.observe(element);
    return () => sizes.disconnect();
  }, [element]);
  return { ref, element, size };
}
