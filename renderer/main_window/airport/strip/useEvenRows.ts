import { type RefObject, useEffect, useRef } from 'react';

const STRIP_BORDERS_PX = 2;

/** Lets what doesn't fit in one row break into rows of about the same length. */
export function useEvenRows(): RefObject<HTMLDivElement | null> {
  const rows = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = rows.current;
    const room = element?.closest('[data-map-float]');
    if (!element || !room) return;
    const arrange = () => {
      // The strip may be enlarged, and the room for it is not.
      const scale = element.getBoundingClientRect().width / element.offsetWidth || 1;
      const widthOf = (one: Element) => one.getBoundingClientRect().width / scale;
      const roomWidth = widthOf(room) - STRIP_BORDERS_PX;
      const width = evenRowWidth([...element.children].map(widthOf), roomWidth);
      element.style.maxWidth = width === null ? '' : `${Math.ceil(width) + 1}px`;
    };
    const sizes = new ResizeObserver(arrange);
    sizes.observe(room);
    // Other units make a part wider or narrower.
    const watchParts = () => {
      for (const part of element.children) sizes.observe(part);
      arrange();
    };
    watchParts();
    const parts = new MutationObserver(watchParts);
    parts.observe(element, { childList: true });
    return () => {
      sizes.disconnect();
      parts.disconnect();
    };
  }, []);
  return rows;
}

/** The least width in which the parts take no more rows than they have to; null where one will do. */
export function evenRowWidth(widths: readonly number[], roomWidth: number): number | null {
  const rowsIn = (width: number) => {
    let [rows, left] = [0, 0];
    for (const part of widths) {
      if (part > left || rows === 0) [rows, left] = [rows + 1, width];
      left -= part;
    }
    return rows;
  };
  const rows = rowsIn(roomWidth);
  if (rows <= 1) return null;
  const widest = Math.max(...widths);
  const sums = widths.flatMap((_part, start) =>
    widths.slice(start).map((_last, count) => sum(widths.slice(start, start + count + 1))),
  );
  const enough = sums.filter((width) => width >= widest && rowsIn(width + 0.01) <= rows);
  return Math.min(...enough);
}

const sum = (values: readonly number[]): number =>
  values.reduce((total, value) => total + value, 0);
