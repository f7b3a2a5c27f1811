/*
 * Connects the bridge's flight-strip operations to the strip. Those under handle open the strip or
 * return its state. Those under on are notices: their arguments are declared with a schema, and
 * they take effect only when they come from the right window.
 */
import type { OperationRegistry } from '@core/bridge/registry';
import { fromMainWindow } from '@core/bridge/senderGuards';
import type { MainWindow } from '@core/windows/mainWindow';
import { z } from 'zod';
import type { FlightStrip } from './flightStrip';
import { contentSize, dragPhase, stripGrips, stripGuidance, stripOptions } from './stripMessages';

interface FlightStripOperationDeps {
  flightStrip: FlightStrip;
  mainWindow: Pick<MainWindow, 'isCaller'>;
  /** The main window's settings hold the lock, so a press on the strip's button goes there. */
  toggleLock: () => void;
}

/** The flight strip: the main window says what it shows and how, its own page how it lies. */
export function registerFlightStripOperations(
  { handle, on }: OperationRegistry,
  { flightStrip, mainWindow, toggleLock }: FlightStripOperationDeps,
): void {
  handle('app:openFlightStripWindow', () => flightStrip.toggle());
  handle('app:showFlightStripWindow', () => flightStrip.show());
  handle('app:isFlightStripWindowOpen', () => flightStrip.isOpen());
  handle('app:getFlightStripWindowOptions', () => flightStrip.options());
  handle('app:getFlightStripGuidance', () => flightStrip.guidance());

  // The schema fills in options that are missing or wrong, so setOptions gets a complete set to
  // replace the old one.
  on(
    'app:setFlightStripWindowOptions',
    z.tuple([stripOptions]),
    fromMainWindow(mainWindow, flightStrip.setOptions),
  );
  on(
    'app:setFlightStripGuidance',
    z.tuple([stripGuidance]),
    fromMainWindow(mainWindow, flightStrip.setGuidance),
  );

  // openedBy gives the strip's window only to a call from that window's own page, so the ?. here
  // and below drops notices from other senders.
  on('app:setFlightStripGrip', z.tuple([stripGrips]), ([grips], context) =>
    flightStrip.openedBy(context)?.setGrips(grips),
  );
  on('app:setFlightStripContentSize', z.tuple([contentSize]), ([size], context) =>
    flightStrip.openedBy(context)?.fitContent(size),
  );
  on('app:dragFlightStrip', z.tuple([dragPhase]), ([phase], context) =>
    flightStrip.openedBy(context)?.drag(phase),
  );
  // A press alone leaves the strip's lock as it is; the strip learns of a new lock through its
  // options.
  on('app:toggleFlightStripLock', (_args, context) => {
    if (flightStrip.openedBy(context)) toggleLock();
  });
}
