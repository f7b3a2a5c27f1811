import { useState } from 'react';

/**
 * For the panel of a dialog, which is there only while it is open: gives the focus back to where it
 * was. The kit does so only for dialogs that have a trigger of their own.
 */
export function useFocusReturn(onCloseAutoFocus?: (event: Event) => void) {
  // Before the panel takes the focus.
  const [opener] = useState(() => openerOf(document.activeElement));
  return (event: Event) => {
    onCloseAutoFocus?.(event);
    if (event.defaultPrevented) return;
    event.preventDefault();
    opener?.focus({ preventScroll: true });
    if (document.activeElement !== document.body) return;
    // It is gone, or can't be used now. The dialog below knows its neighbours.
    const open = document.querySelectorAll<HTMLElement>('[role="dialog"][data-state="open"]');
    [...open].at(-1)?.focus({ preventScroll: true });
  };
}

/** A menu is gone by then, but not what it was opened with. */
function openerOf(element: Element | null): HTMLElement | null {
  const trigger = element?.closest('[role="menu"]')?.getAttribute('aria-labelledby');
  if (trigger) return openerOf(document.getElementById(trigger));
  return element instanceof HTMLElement ? element : null;
}
