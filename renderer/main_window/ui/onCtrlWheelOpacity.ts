import { clamp } from '@common/math/clamp';

const PX_PER_LINE = 16;
const PX_PER_PAGE = 100;
const PX_PER_OPACITY = 2000;
const STEP = { min: 0.01, max: 0.1 };

type OpacityWheel = Pick<WheelEvent, 'ctrlKey' | 'deltaY' | 'deltaMode'>;

/** By how much a turn of the wheel changes an opacity: down makes more transparent. 0 without Ctrl. */
export function wheelOpacityStep({ ctrlKey, deltaY, deltaMode }: OpacityWheel): number {
  if (!ctrlKey || deltaY === 0) return 0;
  // Numbers, because there is no `WheelEvent` outside a page.
  const pxPerUnit = { 1: PX_PER_LINE, 2: PX_PER_PAGE }[deltaMode] ?? 1;
  const step = clamp(Math.abs(deltaY * pxPerUnit) / PX_PER_OPACITY, STEP.min, STEP.max);
  return -Math.sign(deltaY) * step;
}

/**
 * Has Ctrl and the wheel change the opacity of something in the element. The handler answers whether
 * it took the step; the page then neither zooms nor scrolls. Answers how to stop.
 */
export function onCtrlWheelOpacity(
  element: HTMLElement | Window,
  handler: (event: WheelEvent, step: number) => boolean,
): () => void {
  const listener = (event: Event) => {
    if (!(event instanceof WheelEvent)) return;
    const step = wheelOpacityStep(event);
    if (step === 0 || !handler(event, step)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  element.addEventListener('wheel', listener, { capture: true, passive: false });
  return () => element.removeEventListener('wheel', listener, { capture: true });
}
