import type { PointerEvent } from 'react';

/**
 * Brings the floating panel that is pressed above the others. For the `onPointerDownCapture` of panels
 * with `data-map-float`; they draw themselves higher while they have `data-raised`.
 */
export function raiseFloatingPanel({ currentTarget: pressed }: PointerEvent<HTMLElement>): void {
  for (const panel of document.querySelectorAll('[data-map-float]')) {
    panel.toggleAttribute('data-raised', panel === pressed);
  }
}
