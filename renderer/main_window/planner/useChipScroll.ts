import {
  type MouseEvent,
  type PointerEvent,
  useEffect,
  useRef,
  useState,
  type WheelEvent,
} from 'react';

/** How near to an end counts as being there. */
const END_TOLERANCE_PX = 2;
const DRAG_THRESHOLD_PX = 5;
const SMALLEST_STEP_PX = 120;
/** A page is a little less than what shows, so that the eye finds its way. */
const PAGE_SHARE = 0.8;

/** Scrolls a row that is wider than its place: by page, to its ends, by wheel, or by dragging it. */
export function useChipScroll() {
  const [row, setRow] = useState<HTMLElement | null>(null);
  const [atStart, setAtStart] = useState(true);
  const [atEnd, setAtEnd] = useState(true);
  const grip = useRef<{ x: number; scrollLeft: number } | null>(null);
  const hasDragged = useRef(false);

  useEffect(() => {
    if (!row) return;
    const update = () => {
      const { scrollLeft, scrollWidth, clientWidth } = row;
      setAtStart(scrollLeft <= END_TOLERANCE_PX);
      setAtEnd(scrollLeft >= scrollWidth - clientWidth - END_TOLERANCE_PX);
    };
    const sizes = new ResizeObserver(update);
    for (const element of [row, ...row.children]) sizes.observe(element);
    row.addEventListener('scroll', update);
    return () => {
      sizes.disconnect();
      row.removeEventListener('scroll', update);
    };
  }, [row]);

  const endDrag = () => {
    grip.current = null;
    // The click that the release makes comes first.
    setTimeout(() => {
      hasDragged.current = false;
    });
  };

  return {
    atStart,
    atEnd,
    jumpTo: (end: 'start' | 'end') =>
      row?.scrollTo({ left: end === 'start' ? 0 : row.scrollWidth, behavior: 'smooth' }),
    turnPage: (direction: 1 | -1) => {
      if (!row) return;
      const step = Math.max(SMALLEST_STEP_PX, Math.round(row.clientWidth * PAGE_SHARE));
      row.scrollBy({ left: direction * step, behavior: 'smooth' });
    },
    rowProps: {
      ref: setRow,
      onWheel: ({ currentTarget, deltaX, deltaY }: WheelEvent) => {
        if (Math.abs(deltaY) > Math.abs(deltaX)) currentTarget.scrollLeft += deltaY;
      },
      onPointerDown: ({ currentTarget, button, clientX }: PointerEvent) => {
        if (button === 0) grip.current = { x: clientX, scrollLeft: currentTarget.scrollLeft };
      },
      onPointerMove: ({ currentTarget, buttons, pointerId, clientX }: PointerEvent) => {
        if (!grip.current) return;
        if (buttons !== 1) {
          endDrag();
          return;
        }
        const moved = clientX - grip.current.x;
        const isDrag = currentTarget.hasPointerCapture(pointerId);
        if (!isDrag && Math.abs(moved) <= DRAG_THRESHOLD_PX) return;
        hasDragged.current = true;
        currentTarget.setPointerCapture(pointerId);
        currentTarget.scrollLeft = grip.current.scrollLeft - moved;
      },
      onPointerUp: endDrag,
      onPointerCancel: endDrag,
      onLostPointerCapture: endDrag,
      /** The end of a drag is no click on the chip below it. */
      onClickCapture: (event: MouseEvent) => {
        if (hasDragged.current) event.stopPropagation();
      },
    },
  };
}
