import { moveRowFocus } from '@app/ui/moveRowFocus';
import { onFirstClick } from '@app/ui/onFirstClick';
import { useRowList } from '@app/ui/useRowList';
import type { ReactNode } from 'react';

/** Rows that lead to a flight; the arrow keys go through them. */
export function ExploreList({ children }: { children: ReactNode }) {
  return (
    <ul className="flex flex-col py-1 outline-none" onKeyDown={moveRowFocus} {...useRowList()}>
      {children}
    </ul>
  );
}

interface ExploreRowButtonProps {
  onPick: () => void;
  'aria-pressed'?: boolean;
  children: ReactNode;
}

/** The whole row is one button, of two lines. */
export function ExploreRowButton({ onPick, children, ...state }: ExploreRowButtonProps) {
  return (
    <button
      {...state}
      type="button"
      data-row-stop
      tabIndex={-1}
      className="flex w-full min-w-0 flex-col gap-0.5 px-3 py-1.5 text-left -outline-offset-2 transition-colors hover:bg-accent"
      // The second half of a double click would pick what has come into the row's place.
      onClick={onFirstClick(onPick)}
    >
      {children}
    </button>
  );
}

/** What there is to say at the left end of a row's line, and at its right. */
export function ExploreRowLine({ children, end }: { children: ReactNode; end?: ReactNode }) {
  return (
    <span className="flex min-h-5 w-full items-center gap-2 text-sm">
      {children}
      {end && <span className="ml-auto flex shrink-0 items-center gap-2">{end}</span>}
    </span>
  );
}
