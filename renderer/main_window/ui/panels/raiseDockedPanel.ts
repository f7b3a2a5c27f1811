import type { PointerEvent } from 'react';

/**
 * Brings the side panel that is pressed above those that it overlaps. For the panels'
 * `onPointerDownCapture`; they draw themselves higher while they have `data-raised`.
 */
export function raiseDockedPanel({ currentTarget: pressed }: PointerEvent<HTMLElement>): void {
  const panels = document.querySelectorAll('[data-map-dock="left"], [data-map-dock="right"]');
  for (const panel of panels) panel.toggleAttribute('data-raised', panel === pressed);
}
