import { arrangeBySize } from '@app/ui/arrangeBySize';
import { type RefObject, useLayoutEffect, useRef } from 'react';

/** For the place of a bar, which has `data-labels` while the bar fits into it with its labels. */
export function useLabelRoom(): RefObject<HTMLDivElement | null> {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = place.current;
    const bar = element?.firstElementChild;
    if (!element || !(bar instanceof HTMLElement)) return;
    return arrangeBySize([element, bar], () => {
      element.toggleAttribute('data-labels', true);
      bar.style.flex = 'none';
      const hasRoom = bar.offsetWidth <= element.clientWidth;
      bar.style.flex = '';
      element.toggleAttribute('data-labels', hasRoom);
    });
  }, []);
  return place;
}
