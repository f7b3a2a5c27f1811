import type { KeyboardEvent } from 'react';

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };
const STEPS_ASIDE: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

/** Lets the arrow keys go from the search box through the rows of the list, and to a row's buttons. */
export function moveRowFocus(event: KeyboardEvent<HTMLElement>): void {
  const from = event.target as HTMLElement;
  const [step, stops] =
    event.key in STEPS_ASIDE
      ? [STEPS_ASIDE[event.key], buttonsBeside(from)]
      : [
          STEPS[event.key],
          [...event.currentTarget.querySelectorAll<HTMLElement>('[data-row-stop]')],
        ];
  const place = stops.indexOf(from);
  if (!step || place < 0) return;
  event.preventDefault();
  stops[place + step]?.focus();
}

const buttonsBeside = ({ parentElement }: HTMLElement): HTMLElement[] => [
  ...(parentElement?.querySelectorAll<HTMLElement>(':scope > button') ?? []),
];
