import { observeSizes } from '@app/ui/observeSizes';
import { useEffect } from 'react';

/** Tells the back end where a locked strip still takes the mouse. */
export function useStripGrips(grips: (HTMLElement | null)[], scale: number): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is scaled moves without changing its size
  useEffect(() => {
    const elements = grips.filter((grip) => grip !== null);
    return observeSizes([document.documentElement, ...elements], () =>
      appAPI.setFlightStripGrip(
        elements.map((element) => {
          const { x, y, width, height } = element.getBoundingClientRect();
          return { x, y, width, height };
        }),
      ),
    );
  }, [scale, ...grips]);
}
