import { type FocusEvent, useState } from 'react';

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
      onBlur: () => setHasKeyboard(false),
    },
  };
}
