import { arrangeBySize } from '@app/ui/arrangeBySize';
import { type RefObject, useEffect, useRef } from 'react';

const STRIP_BORDERS_PX = 2;

/** Lets what doesn't fit in one row stand in columns. */
export function useStripColumns(): RefObject<HTMLDivElement | null> {
  const rows = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = rows.current;
    const room = element?.closest('[data-map-float]');
    if (!element || !room) return;
    const arrange = () => {
      // As wide as each part is by itself.
      element.removeAttribute('data-columns');
      // The strip may be enlarged, and the room for it is not.
      const scale = element.getBoundingClientRect().width / element.offsetWidth || 1;
      const widthOf = (one: Element) => one.getBoundingClientRect().width / scale;
      const widths = [...element.children].map(widthOf).filter((width) => width > 0);
      const columns = columnsThatFit(widths, widthOf(room) - STRIP_BORDERS_PX);
      element.toggleAttribute('data-columns', columns < widths.length);
      element.style.gridTemplateColumns = `repeat(${columns}, auto)`;
    };
    // Other units make a part wider or narrower.
    const watchParts = () => arrangeBySize([room, ...element.children], arrange);
    let stopWatching = watchParts();
    const parts = new MutationObserver(() => {
      stopWatching();
      stopWatching = watchParts();
    });
    parts.observe(element, { childList: true });
    return () => {
      parts.disconnect();
      stopWatching();
    };
  }, []);
  return rows;
}

/** As few columns as the parts need to take no more rows than they have to. */
export function columnsThatFit(widths: readonly number[], roomWidth: number): number {
  const rowsIn = (columns: number) => Math.ceil(widths.length / columns);
  const widthOf = (columns: number) =>
    widths
      .slice(0, columns)
      .map((_part, column) => Math.max(...widths.filter((_, at) => at % columns === column)))
      .reduce((total, width) => total + width, 0);
  const counts = widths.map((_part, index) => index + 1);
  const most = counts.findLast((columns) => widthOf(columns) <= roomWidth) ?? 1;
  return (
    counts.find((columns) => rowsIn(columns) === rowsIn(most) && widthOf(columns) <= roomWidth) ??
    most
  );
}
