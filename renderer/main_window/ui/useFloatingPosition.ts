/*
 * Turns mouse presses on a card into a position for the caller to draw. A press is kept in state,
 * which makes an effect listen on the window until the mouse goes up, so a drag goes on when the
 * pointer leaves the card. The live place hides the stored one during a drag and is dropped at its
 * end, so `save` must lead to a new `stored`, or the card jumps back. A second effect saves a
 * corrected place when the stored one no longer fits.
 */
import {
  type MouseEvent,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {
  clampFloatingPosition,
  FLOATING_DRAG_THRESHOLD,
  type FloatingPosition,
  measureFloatingLimits,
  topDock,
} from './floatingPosition';
import { pagePoint, pageRect } from './pagePixels';

export type { FloatingPosition } from './floatingPosition';

interface FloatingCard {
  /** Goes to the card's element as its `ref`. */
  stripRef: (element: HTMLElement | null) => void;
  /** Where to draw the card now; null is its default place. */
  position: FloatingPosition;
  /** True from the start of a drag until after the click that ends it: read it in click handlers. */
  hasDragged: RefObject<boolean>;
  handleMouseDown: (event: MouseEvent) => void;
  handleDoubleClick: (event: MouseEvent) => void;
}

interface Press {
  pointerX: number;
  pointerY: number;
  originX: number;
  originY: number;
}

function isOnButton(event: MouseEvent): boolean {
  return event.target instanceof Element && event.target.closest('button') !== null;
}

/** Lets the user drag a card over the map, keeps it inside the window, and hands its place to `save`. */
export function useFloatingPosition(
  stored: FloatingPosition,
  save: (position: FloatingPosition) => void,
): FloatingCard {
  const [card, setCard] = useState<HTMLElement | null>(null);
  const [press, setPress] = useState<Press | null>(null);
  const [dragged, setDragged] = useState<FloatingPosition>(null);
  const hasDragged = useRef(false);
  const saveLatest = useEffectEvent(save);

  useEffect(() => {
    if (!card || !press) return;
    // Stays null for a press that never becomes a drag, so that `release` saves nothing.
    let live: FloatingPosition = null;

    const move = (event: globalThis.MouseEvent) => {
      const pointer = pagePoint(event);
      const dx = pointer.x - press.pointerX;
      const dy = pointer.y - press.pointerY;
      // Once a drag has begun the threshold no longer counts, so the card also follows the pointer
      // back to where it started.
      if (!hasDragged.current && Math.abs(dx) + Math.abs(dy) < FLOATING_DRAG_THRESHOLD) return;
      hasDragged.current = true;
      live = clampFloatingPosition(
        { x: press.originX + dx, y: press.originY + dy },
        pageRect(card),
        measureFloatingLimits(),
      );
      setDragged(live);
    };
    const release = () => {
      if (live) saveLatest(live);
      setDragged(null);
      setPress(null);
      // The browser sends the click right after the mouse goes up. Clearing the flag in a timeout
      // lets the click handlers still see it.
      setTimeout(() => {
        hasDragged.current = false;
      });
    };

    window.addEventListener('mousemove', move);
    window.addEventListener('mouseup', release);
    return () => {
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', release);
    };
  }, [card, press]);

  // Plain numbers as dependencies: a new object with the same coordinates doesn't set up the
  // observer and the listener again.
  const storedX = stored?.x;
  const storedY = stored?.y;
  useEffect(() => {
    if (!card || storedX === undefined || storedY === undefined) return;
    const keepInside = () => {
      const bounds = pageRect(card);
      const allowed = clampFloatingPosition(
        { x: storedX, y: storedY },
        bounds,
        measureFloatingLimits(),
      );
      // A place that fits is not saved, or each resize would call `save` for nothing.
      if (allowed.x !== storedX || allowed.y !== storedY) saveLatest(allowed);
    };
    keepInside();
    const sizes = new ResizeObserver(keepInside);
    sizes.observe(card);
    const dock = topDock();
    if (dock) sizes.observe(dock);
    window.addEventListener('resize', keepInside);
    return () => {
      sizes.disconnect();
      window.removeEventListener('resize', keepInside);
    };
  }, [card, storedX, storedY]);

  return {
    stripRef: setCard,
    position: dragged ?? stored,
    hasDragged,
    handleMouseDown(event) {
      if (!card || isOnButton(event)) return;
      const bounds = pageRect(card);
      const pointer = pagePoint(event);
      hasDragged.current = false;
      // The start is fixed at the press, and each move adds its whole distance to it, so clamping
      // on the way adds up no error.
      setPress({
        pointerX: pointer.x,
        pointerY: pointer.y,
        originX: stored?.x ?? bounds.left,
        originY: stored?.y ?? bounds.top,
      });
    },
    handleDoubleClick(event) {
      if (!isOnButton(event)) save(null);
    },
  };
}
