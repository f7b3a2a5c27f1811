import { useEffect } from 'react';

/**
 * For the panel of a dialog. The kit gives the focus back to a dialog when something outside takes it,
 * such as a popover that closes late. It misses one that a field took before the kit was listening.
 */
export function useHeldFocus(): void {
  useEffect(() => {
    const tell = () =>
      document.activeElement?.dispatchEvent(new FocusEvent('focusin', { bubbles: true }));
    const timer = setTimeout(tell);
    return () => clearTimeout(timer);
  }, []);
}
