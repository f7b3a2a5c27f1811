import { observeSizes } from '@app/ui/observeSizes';
import { useEffect } from 'react';

/** What the page's margin adds to the content on both sides together. */
const MARGIN_PX = 8;
/** The window keeps its proportions until the content's differ by more than this share. */
const RATIO_TOLERANCE = 0.04;

/** Has the window take the content's proportions. */
export function useStripContentSizeReport(content: HTMLElement | null): void {
  useEffect(() => {
    if (!content) return;
    let sentRatio = 0;
    return observeSizes([content], () => {
      if (content.offsetWidth === 0 || content.offsetHeight === 0) return;
      const width = content.offsetWidth + MARGIN_PX;
      const height = content.offsetHeight + MARGIN_PX;
      const ratio = width / height;
      if (Math.abs(ratio - sentRatio) <= sentRatio * RATIO_TOLERANCE) return;
      sentRatio = ratio;
      appAPI.setFlightStripContentSize({ width, height });
    });
  }, [content]);
}
