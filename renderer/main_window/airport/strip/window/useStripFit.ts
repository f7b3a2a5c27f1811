import { observeSizes } from '@app/ui/observeSizes';
import { useEffect, useState } from 'react';

interface StripFit {
  /** At which the content fills the window. */
  scale: number;
  /** At which it is as wide as the window. */
  widthScale: number;
}

/** How much the content is to be enlarged to fill its container. */
export function useStripFit(container: HTMLElement | null, content: HTMLElement | null): StripFit {
  const [fit, setFit] = useState<StripFit>({ scale: 1, widthScale: 1 });
  useEffect(() => {
    if (!container || !content) return;
    return observeSizes([container, content], () => {
      const { offsetWidth: width, offsetHeight: height } = content;
      if (width === 0 || height === 0) return;
      const widthScale = container.clientWidth / width;
      const scale = Math.min(widthScale, container.clientHeight / height);
      setFit((last) =>
        last.scale === scale && last.widthScale === widthScale ? last : { scale, widthScale },
      );
    });
  }, [container, content]);
  return fit;
}
