import { useEffect } from 'react';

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

/** For messages that ask for something, which would lie on top of those that the dialog itself brings. */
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
