import { type PointerEvent, useEffect, useRef } from 'react';

const DRAG_THRESHOLD_PX = 4;

/**
 * Moves the strip's window by whatever of it is free. The back end follows the cursor by itself and
 * only has to know when.
 */
export function useStripWindowDrag(isEnabled: boolean) {
  const press = useRef<{ x: number; y: number; isDrag: boolean } | null>(null);

  const end = () => {
    if (press.current?.isDrag) appAPI.dragFlightStrip('end');
    press.current = null;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a strip that is locked stays where it is
  useEffect(() => end, [isEnabled]);

  return {
    onPointerDown: ({ button, target, screenX: x, screenY: y }: PointerEvent) => {
      const isFree = target instanceof Element && !target.closest('[data-no-window-drag]');
      if (isEnabled && button === 0 && isFree) press.current = { x, y, isDrag: false };
    },
    onPointerMove: ({ currentTarget, pointerId, buttons, screenX, screenY }: PointerEvent) => {
      if (!press.current) return;
      if (buttons === 0) {
        end();
        return;
      }
      const { x, y, isDrag } = press.current;
      if (!isDrag) {
        if (Math.hypot(screenX - x, screenY - y) < DRAG_THRESHOLD_PX) return;
        press.current.isDrag = true;
        // With the pointer captured, the release is no click on the button below it.
        currentTarget.setPointerCapture(pointerId);
        appAPI.dragFlightStrip('start');
      }
      appAPI.dragFlightStrip('move');
    },
    onPointerUp: end,
    onPointerCancel: end,
    onLostPointerCapture: end,
  };
}
