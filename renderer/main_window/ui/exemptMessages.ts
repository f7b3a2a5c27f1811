type OutsideEvent = CustomEvent<{ originalEvent: Event }>;

/** Keeps a dialog or popover open while the pilot deals with a message above it. */
export function exemptMessages<Outside extends OutsideEvent>(handler?: (event: Outside) => void) {
  return (event: Outside) => {
    const { target } = event.detail.originalEvent;
    const isMessage = target instanceof Element && target.closest('[data-sonner-toaster]') !== null;
    if (isMessage) event.preventDefault();
    else handler?.(event);
  };
}
