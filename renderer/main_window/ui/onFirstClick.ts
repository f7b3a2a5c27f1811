import type { MouseEvent } from 'react';

/**
 * For what a second click would undo, or do to the row that moves up: the second half of a double click
 * counts for nothing.
 */
export const onFirstClick = (action: () => void) => (event: MouseEvent) => {
  if (event.detail < 2) action();
};
