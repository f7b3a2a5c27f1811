interface AutoHideActions {
  graceMs: number;
  hide(): void;
  show(): void;
}

/** Hides the strip while the simulator is away, and brings back only what it hid itself. */
export function createStripAutoHide({ graceMs, hide, show }: AutoHideActions) {
  let isConnected = false;
  let hasHidden = false;
  let pendingHide: NodeJS.Timeout | undefined;

  return {
    update(connected: boolean): void {
      if (connected === isConnected) return;
      isConnected = connected;
      clearTimeout(pendingHide);
      if (!connected) {
        pendingHide = setTimeout(() => {
          hasHidden = true;
          hide();
        }, graceMs);
      } else if (hasHidden) {
        hasHidden = false;
        show();
      }
    },
    shownByPilot(): void {
      clearTimeout(pendingHide);
      hasHidden = false;
    },
    dispose: () => clearTimeout(pendingHide),
  };
}
