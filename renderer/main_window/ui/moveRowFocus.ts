import type { KeyboardEvent } from 'react';

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** Lets the arrow keys go from the search box through the rows of the list, and back. */
export function moveRowFocus(event: KeyboardEvent<HTMLElement>): void {
  const step = STEPS[event.key];
  const stops = [...event.currentTarget.querySelectorAll<HTMLElement>('[data-row-stop]')];
  const place = stops.indexOf(event.target as HTMLElement);
  if (!step || place < 0) return;
  event.preventDefault();
  stops[place + step]?.focus();
}
