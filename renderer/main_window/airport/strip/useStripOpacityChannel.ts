import { onCtrlWheelOpacity } from '@app/ui/onCtrlWheelOpacity';
import { useEffect } from 'react';
import { applyStripOpacityDelta, stripOpacityChange, stripPanelOf } from './stripOpacity';

const CHANNEL = 'corvane-strip-opacity';

/**
 * Has Ctrl and the wheel over the strip or its map set their opacity. The main window alone writes the
 * setting, so that fast turns in the strip's window don't overtake each other through the storage.
 */
export function useStripOpacityChannel(isStripWindow: boolean): void {
  useEffect(() => {
    const channel = new BroadcastChannel(CHANNEL);
    if (!isStripWindow) {
      channel.onmessage = ({ data }) => {
        const change = stripOpacityChange.safeParse(data);
        if (change.success) applyStripOpacityDelta(change.data);
      };
    }
    const stopListening = onCtrlWheelOpacity(window, ({ target }, delta) => {
      const panel = stripPanelOf(target);
      if (!panel) return false;
      if (isStripWindow) channel.postMessage({ panel, delta });
      else applyStripOpacityDelta({ panel, delta });
      return true;
    });
    return () => {
      stopListening();
      channel.close();
    };
  }, [isStripWindow]);
}
