/*
 * Turns raw wheel and pointer events into changes of the view and reports of the distance under
 * the pointer. The wheel listener is attached to the element directly, while the other handlers
 * are returned for the caller to spread on the plot. Drag state and the pending frame live in
 * refs, so pointer moves by themselves cause no render.
 */
import { pagePoint, pageRect } from '@app/ui/pagePixels';
import { type PointerEvent, useEffect, useEffectEvent, useRef } from 'react';
import type { ChartScales } from './chartScales';
import type { ProfileView } from './useProfileView';

/** How far the wheel turns until half or twice as much is seen. */
const WHEEL_PX_PER_DOUBLING = 350;

interface PlotPointer {
  plot: HTMLElement | null;
  scales: ChartScales;
  view: ProfileView;
  /** Called at most once a frame; with null as the pointer leaves. */
  onPoint: (distanceNm: number | null) => void;
}

/** Zooms a chart with the wheel, drags it while it is zoomed, and tells where the pointer is. */
export function usePlotPointer({ plot, scales, view, onPoint }: PlotPointer) {
  const drag = useRef<{ pointerX: number; fromNm: number } | null>(null);
  const latestX = useRef(0);
  const frame = useRef(0);

  const distanceAt = (pageX: number): number =>
    scales.invertX(pageX - (plot ? pageRect(plot).left : 0));

  const handleWheel = useEffectEvent((event: WheelEvent) => {
    event.preventDefault();
    // Turning by 350 px gives a factor of 2, so twice as much is seen; by -350 px it gives a half.
    view.zoomAround(distanceAt(pagePoint(event).x), 2 ** (event.deltaY / WHEEL_PX_PER_DOUBLING));
  });
  useEffect(() => {
    if (!plot) return;
    const listener = (event: WheelEvent) => handleWheel(event);
    // `preventDefault` has an effect only in a listener that is not passive; without it the page
    // could scroll along with the zoom.
    plot.addEventListener('wheel', listener, { passive: false });
    return () => plot.removeEventListener('wheel', listener);
  }, [plot]);

  const forgetPoint = () => {
    cancelAnimationFrame(frame.current);
    frame.current = 0;
  };
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  return {
    onPointerDown(event: PointerEvent) {
      // With the whole route in view there is nothing to drag.
      if (event.button !== 0 || !view.window) return;
      event.currentTarget.setPointerCapture(event.pointerId);
      drag.current = { pointerX: pagePoint(event).x, fromNm: view.window.from };
    },
    onPointerMove(event: PointerEvent) {
      const { x } = pagePoint(event);
      if (drag.current) {
        const nmPerPx = (scales.view.to - scales.view.from) / (scales.right - scales.left);
        // Measured from where the drag began, so rounding does not add up over many moves. At 0.5
        // nm per px, a pull of 40 px to the right moves a start of 100 nm to 80.
        view.moveTo(drag.current.fromNm - (x - drag.current.pointerX) * nmPerPx);
        return;
      }
      latestX.current = x;
      // Further moves before the frame only update `latestX`, and the frame reads the last one.
      frame.current ||= requestAnimationFrame(() => {
        frame.current = 0;
        onPoint(distanceAt(latestX.current));
      });
    },
    onLostPointerCapture() {
      drag.current = null;
    },
    onPointerLeave() {
      // A frame still pending would otherwise report a point after the null.
      forgetPoint();
      onPoint(null);
    },
    onDoubleClick: view.showAll,
  };
}
