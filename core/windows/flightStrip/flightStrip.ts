/*
 * Keeps at most one strip window, along with the options and guidance that outlive it. Opening and
 * closing are broadcast, and the closing callback drops the reference, so the next show opens a
 * new window. Changes of options or guidance are stored first and then passed on to the window if
 * there is one.
 */
import {
  DEFAULT_FLIGHT_STRIP_OPTIONS,
  type FlightStripGuidance,
  type FlightStripWindowOptions,
  NO_GUIDANCE,
} from '@common/app/flightStrip';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext, OperationRegistry } from '@core/bridge/registry';
import { openStripWindow, type StripWindow, type StripWindowDeps } from './stripWindow';

interface FlightStripDeps extends StripWindowDeps {
  broadcast: OperationRegistry['broadcast'];
}

export type FlightStrip = ReturnType<typeof createFlightStrip>;

/** The small window that floats over the simulator, and what is to be shown in it when it opens. */
export function createFlightStrip({ broadcast, ...deps }: FlightStripDeps) {
  let strip: StripWindow | null = null;
  let options: FlightStripWindowOptions = DEFAULT_FLIGHT_STRIP_OPTIONS;
  let guidance: FlightStripGuidance = NO_GUIDANCE;

  function show(): void {
    // An open strip may be hidden, so it is shown again instead of opened twice.
    if (strip) {
      strip.showForPilot();
      return;
    }
    strip = openStripWindow(deps, options, () => {
      strip = null;
      broadcast('app:flightStripWindowOpen', false);
    });
    broadcast('app:flightStripWindowOpen', true);
  }

  return {
    show,
    close: () => strip?.window.close(),
    toggle(): void {
      // This asks for visibility, not existence: a hidden strip is shown, not closed.
      if (strip?.window.isVisible()) strip.window.close();
      else show();
    },
    isOpen: () => strip !== null,

    /** The strip's window for a call that its own page made, else null. */
    openedBy({ sender, remote }: CallContext): StripWindow | null {
      // Without a strip the left side is undefined and matches no sender.
      return !remote && strip?.window.webContents.id === sender.id ? strip : null;
    },

    options: () => options,
    setOptions(next: FlightStripWindowOptions): void {
      options = next;
      strip?.applyOptions(options);
    },

    guidance: () => guidance,
    setGuidance(next: FlightStripGuidance): void {
      guidance = next;
      if (strip) sendToPage(strip.window.webContents, 'app:flightStripGuidance', guidance);
    },
  };
}
