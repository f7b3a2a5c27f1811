import { type FocusEvent, startTransition, useState } from 'react';

/** Whether the pointer is on an element or the keyboard in it, and what the element needs for that. */
export function useNearness() {
  const [isHovered, setHovered] = useState(false);
  const [hasKeyboard, setHasKeyboard] = useState(false);
  return {
    isNear: isHovered || hasKeyboard,
    nearness: {
      onPointerEnter: () => setHovered(true),
      onPointerLeave: () => setHovered(false),
      onFocus: ({ target }: FocusEvent) => setHasKeyboard(target.matches(':focus-visible')),
      // Not at once: the focus would get lost where its next place vanishes while it is on its way.
      onBlur: () => startTransition(() => setHasKeyboard(false)),
    },
  };
}
