import { useState } from 'react';
import { useInfoTabStore } from './useInfoTabStore';

/**
 * Whether a list is cut to what is in use, as the pilot prefers it. One that was there before that was
 * known stays as it is until the pilot cuts it: its rows don't move under the pointer.
 */
export function useCompactList(
  choice: 'runwaysCompact' | 'frequenciesCompact',
  canCut: boolean,
  isEarly: boolean,
) {
  const isPreferred = useInfoTabStore((state) => state[choice]);
  const toggleChoice = useInfoTabStore((state) => state.toggle);
  const [isReleased, setIsReleased] = useState(false);
  const isHeld = isEarly && !isReleased;
  return {
    /** Null when there is nothing to cut. */
    compact: canCut ? isPreferred && !isHeld : null,
    /** What is in use stands first. */
    isArranged: !isHeld,
    toggle() {
      setIsReleased(true);
      if (!isHeld || !isPreferred) toggleChoice(choice);
    },
  };
}
