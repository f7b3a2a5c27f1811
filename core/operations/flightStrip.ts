/*
 * Connects the flight strip's window to the bridge, with two ways of judging the sender. Options
 * and guidance count only from the main window, which fromMainWindow checks. Grips, content size,
 * dragging and the lock go through flightStrip.openedBy with the call's context, and nothing
 * happens when that yields nothing. Values from a page are sanitized or tested before they reach
 * the strip.
 */
import { DEFAULT_FLIGHT_STRIP_OPTIONS } from '@common/app/flightStrip';
import type { OperationRegistry } from '@core/bridge/registry';
import { booleansOver } from '@core/windows/booleanOptions';
import type { FlightStrip } from '@core/windows/flightStrip/flightStrip';
import {
  checkContentSize,
  isDragPhase,
  sanitizeFlightStripGuidance,
  sanitizeGrips,
} from '@core/windows/flightStrip/stripMessages';
import type { MainWindow } from '@core/windows/mainWindow';
import { fromMainWindow } from './senderGuards';

interface FlightStripOperationDeps {
  flightStrip: FlightStrip;
  mainWindow: Pick<MainWindow, 'isCaller'>;
  /** The main window's settings hold the lock, so a press on the strip's button goes there. */
  toggleLock: () => void;
}

/** The flight strip: the main window says what it shows and how, its own page how it lies. */
export function registerFlightStripOperations(
  registry: OperationRegistry,
  { flightStrip, mainWindow, toggleLock }: FlightStripOperationDeps,
): void {
  registry.handle('app:openFlightStripWindow', () => flightStrip.toggle());
  registry.handle('app:showFlightStripWindow', () => flightStrip.show());
  registry.handle('app:isFlightStripWindowOpen', () => flightStrip.isOpen());
  registry.handle('app:getFlightStripWindowOptions', () => flightStrip.options());
  registry.handle('app:getFlightStripGuidance', () => flightStrip.guidance());

  // The page's raw options go through booleansOver together with the defaults, so setOptions is
  // not handed the page's own object.
  registry.on(
    'app:setFlightStripWindowOptions',
    fromMainWindow(mainWindow, (options) =>
      flightStrip.setOptions(booleansOver(DEFAULT_FLIGHT_STRIP_OPTIONS, options)),
    ),
  );
  registry.on(
    'app:setFlightStripGuidance',
    fromMainWindow(mainWindow, (guidance) =>
      flightStrip.setGuidance(sanitizeFlightStripGuidance(guidance)),
    ),
  );

  registry.on('app:setFlightStripGrip', (context, grips) =>
    flightStrip.openedBy(context)?.setGrips(sanitizeGrips(grips)),
  );
  // The size is checked before the sender; a value that checkContentSize turns down ends the call
  // without touching the window.
  registry.on('app:setFlightStripContentSize', (context, value) => {
    const size = checkContentSize(value);
    if (size) flightStrip.openedBy(context)?.fitContent(size);
  });
  registry.on('app:dragFlightStrip', (context, phase) => {
    if (isDragPhase(phase)) flightStrip.openedBy(context)?.drag(phase);
  });
  // Here openedBy serves only as a test of the sender. The strip is not changed directly, because
  // the lock is held elsewhere and toggleLock has to change it there.
  registry.on('app:toggleFlightStripLock', (context) => {
    if (flightStrip.openedBy(context)) toggleLock();
  });
}
