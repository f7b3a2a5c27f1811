import { useEffect } from 'react';

/**
 * On messages that ask for something: an open dialog, a moving aircraft or a landing's report has the
 * pilot's attention.
 */
export const HIDDEN_WHILE_BUSY = [
  'in-data-dialog-open:invisible in-data-aircraft-moving:invisible',
  'in-[body:has([data-landing-card])]:invisible',
].join(' ');

let openCount = 0;
const waiting = new Set<() => void>();

/** For the panel of a dialog, which is there only while it is open. */
export function useOpenDialog(): void {
  useEffect(() => {
    count(1);
    return () => {
      count(-1);
      // One dialog can make way for another.
      setTimeout(runWaiting);
    };
  }, []);
}

function count(change: 1 | -1): void {
  openCount += change;
  document.body.toggleAttribute('data-dialog-open', openCount > 0);
}

/** For such messages too: a new one would lie on top of those that the dialog itself brings. */
export function whenNoDialogIsOpen(run: () => void): void {
  waiting.add(run);
  runWaiting();
}

function runWaiting(): void {
  if (openCount > 0) return;
  const due = [...waiting];
  waiting.clear();
  for (const run of due) run();
}
