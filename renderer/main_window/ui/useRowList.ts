import { type FocusEvent, useState } from 'react';

/**
 * Makes a list of rows one stop of the Tab key, however long it is: it leads to the row that is chosen,
 * or the first, and `moveRowFocus` goes on from there. The rows are no stops themselves.
 */
export function useRowList() {
  // Else Shift and Tab would lead from a row to the list, and so back to the row.
  const [isInside, setInside] = useState(false);
  return {
    tabIndex: isInside ? -1 : 0,
    onFocus({ target, currentTarget: list }: FocusEvent<HTMLElement>) {
      setInside(target !== list);
      // A press beside the rows focuses the list too.
      if (target === list && list.matches(':focus-visible')) rowToEnter(list)?.focus();
    },
    onBlur({ relatedTarget, currentTarget: list }: FocusEvent<HTMLElement>) {
      if (!list.contains(relatedTarget)) setInside(false);
    },
  };
}

const rowToEnter = (list: HTMLElement): HTMLElement | null =>
  list.querySelector<HTMLElement>('[data-row-stop][aria-pressed="true"]') ??
  list.querySelector<HTMLElement>('[data-row-stop]');
