const STOPS =
  'a[href], button:not(:disabled), input:not(:disabled), textarea:not(:disabled), [tabindex="0"]';

/**
 * For the panel of a dialog. When what has the focus goes, as a field once its text is kept, or can't be
 * used any more, its neighbour gets it: else the Tab key would begin at the top. Answers how to stop.
 */
export function keepFocusNear(panel: HTMLElement | null): (() => void) | undefined {
  if (!panel) return undefined;
  let latest: HTMLElement | null = null;
  let place = 0;
  const stops = () => [...panel.querySelectorAll<HTMLElement>(STOPS)];
  const isLost = () => latest !== null && (!latest.isConnected || latest.matches(':disabled'));

  const remember = ({ target }: FocusEvent) => {
    if (!(target instanceof HTMLElement)) return;
    if (target === panel && isLost()) {
      // It stands in for what is lost.
      requestAnimationFrame(mend);
      return;
    }
    latest = target === panel ? null : target;
    place = stops().indexOf(target);
  };
  // A long list drops the rows that are scrolled away: a key would then act on some other row.
  const forget = () => {
    latest = null;
  };
  const mend = () => {
    // Somebody else may have found a better place.
    const isOpen = [document.body, panel, latest].includes(document.activeElement as HTMLElement);
    if (!isLost() || !isOpen) return;
    latest = null;
    const left = stops();
    // Those of a hidden tab don't take it.
    for (const stop of [...left.slice(place), ...left.slice(0, place).reverse()]) {
      stop.focus({ preventScroll: true });
      if (document.activeElement === stop) return;
    }
  };
  const observer = new MutationObserver(() => {
    // Not at once: the key that did it would go on to press the neighbour.
    if (isLost()) requestAnimationFrame(mend);
  });
  observer.observe(panel, { childList: true, subtree: true, attributeFilter: ['disabled'] });
  panel.addEventListener('focusin', remember);
  panel.addEventListener('wheel', forget, { passive: true });
  return () => {
    observer.disconnect();
    panel.removeEventListener('focusin', remember);
    panel.removeEventListener('wheel', forget);
  };
}
