/*
 * Sends notices through a real operation registry and its schemas into a real strip, with a fake
 * Electron underneath. The setup keeps the registry's listeners in a map, and notify calls them by
 * name with the context of the window that is to be the sender. The clock is faked, so whatever
 * the strip does after a delay happens only when a test advances the time.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { NoticeName } from '@common/bridge/table';
import { type CallContext, createOperationRegistry } from '@core/bridge/registry';
import { createTestLogger } from '@core/logging/testLogger';
import { callFrom, createTestElectron, type TestWindow } from '@core/windows/testElectron';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createFlightStrip, type FlightStrip } from './flightStrip';
import { registerFlightStripOperations } from './stripOperations';

const toggleLock = vi.fn();
let folder: string;
let cursor: { x: number; y: number };
let strip: TestWindow;
let main: CallContext;
let flightStrip: FlightStrip;
let logger: ReturnType<typeof createTestLogger>;
let notify: (name: NoticeName, context: CallContext, ...args: unknown[]) => void;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  folder = mkdtempSync(join(tmpdir(), 'strip-'));
  const shell = createTestElectron();
  cursor = shell.cursor;
  const listeners = new Map<string, (context: CallContext, ...args: unknown[]) => void>();
  logger = createTestLogger();
  const registry = createOperationRegistry(
    {
      handle: () => undefined,
      on: (name, listener) => void listeners.set(name, listener),
      pages: () => [],
    },
    logger,
  );
  // A notice without a listener is passed over in silence, so only the expectations can show that
  // nothing heard it.
  notify = (name, context, ...args) => listeners.get(name)?.(context, ...args);
  flightStrip = createFlightStrip({
    electron: shell.electron,
    platform: 'win32',
    logger,
    broadcast: registry.broadcast,
    stateFile: join(folder, 'strip.json'),
    icon: '',
  });
  // Made before the strip is shown, which leaves the strip as the second entry in shell.windows.
  main = callFrom(new shell.electron.BrowserWindow({ title: 'Main' }));
  registerFlightStripOperations(registry, {
    flightStrip,
    mainWindow: { isCaller: ({ sender }) => sender === main.sender },
    toggleLock,
  });

  flightStrip.show();
  const opened = shell.windows[1];
  if (!opened) throw new Error('no strip was opened');
  strip = opened;
});

afterEach(() => {
  // The strip closes first, while its fake timers and the folder with its state file still exist.
  strip.close();
  vi.useRealTimers();
  rmSync(folder, { recursive: true });
});

test('hears each notice from its own window only', () => {
  // Both notices come from the wrong window: the strip can't set its own options, and the main
  // window can't press the strip's button.
  notify('app:setFlightStripWindowOptions', callFrom(strip), { locked: true });
  notify('app:toggleFlightStripLock', main);
  expect(flightStrip.options()).toEqual({ locked: false, alwaysOnTop: true });
  expect(toggleLock).not.toHaveBeenCalled();

  // 'yes' is no boolean, so alwaysOnTop takes its default while locked is still used.
  notify('app:setFlightStripWindowOptions', main, { locked: true, alwaysOnTop: 'yes' });
  notify('app:toggleFlightStripLock', callFrom(strip));
  expect(strip.webContents.sent.at(-1)).toEqual([
    'app:flightStripWindowOptions',
    { locked: true, alwaysOnTop: true },
  ]);
  expect(toggleLock).toHaveBeenCalledTimes(1);
});

test('what its page has to say reaches the log', () => {
  strip.webContents.emit('console-message', { level: 'warning', message: 'No taxi map' });
  // The event has no sourceId, so no place in the source follows the message.
  expect(logger.lines).toEqual(['[warn] [Renderer Console] No taxi map']);
});

test('a strip that hid with the simulator stays hidden until that is back', () => {
  const connect = (isConnected: boolean) => {
    flightStrip.openedBy(callFrom(strip))?.setSimulatorConnected(isConnected);
    // As long as the grace period that the strip gives its auto-hide, so a lost connection has
    // taken effect when isShown is read.
    vi.advanceTimersByTime(2_000);
    return strip.isShown;
  };
  // The page isn't ready yet, so the strip is hidden even while connected. Losing the simulator
  // also calls off the showing that was waiting, and the ready-to-show below then changes nothing.
  expect([connect(true), connect(false)]).toEqual([false, false]);
  strip.emit('ready-to-show');
  expect([strip.isShown, connect(true), connect(false)]).toEqual([false, true, false]);
  // New options raise the strip, which must not bring a hidden one back.
  notify('app:setFlightStripWindowOptions', main, { locked: true });
  expect(strip.isShown).toBe(false);
});

test('a locked strip lets clicks through except on its grips', () => {
  notify('app:setFlightStripGrip', callFrom(strip), [{ x: 0, y: 0, width: 50, height: 50 }]);
  notify('app:setFlightStripWindowOptions', main, { locked: true });
  const ignoresMouseAt = (x: number) => {
    cursor.x = strip.bounds.x + x;
    cursor.y = strip.bounds.y;
    // The strip notices the cursor's new place as its timers run, not through an event from the
    // move itself.
    vi.advanceTimersByTime(50);
    return strip.ignoresMouse;
  };
  // The grip covers x from 0 to 50, so 60 lies beside it and 40 on it.
  expect([ignoresMouseAt(60), ignoresMouseAt(40), ignoresMouseAt(60)]).toEqual([true, false, true]);

  notify('app:setFlightStripWindowOptions', main, { locked: false });
  expect(strip.ignoresMouse).toBe(false);
});

test('follows the cursor from the start of a drag, unless it is locked', () => {
  const drag = (...phases: string[]) => {
    for (const phase of phases) notify('app:dragFlightStrip', callFrom(strip), phase);
  };
  const { x, y } = strip.bounds;
  drag('start');
  cursor.x += 30;
  cursor.y += 20;
  drag('move', 'end');
  // These 500 pixels come after the end of the drag and must not count.
  cursor.x += 500;
  drag('move');
  expect(strip.bounds).toMatchObject({ x: x + 30, y: y + 20 });

  notify('app:setFlightStripWindowOptions', main, { locked: true });
  // The locked strip refuses the start, which leaves the move after it without effect.
  drag('start');
  cursor.x += 500;
  drag('move');
  expect(strip.bounds).toMatchObject({ x: x + 30, y: y + 20 });
});

test('what opens below the strip finds room on the screen, and the strip then goes back', () => {
  const report = (height: number) =>
    notify('app:setFlightStripContentSize', callFrom(strip), { width: 1000, height });
  report(100);
  strip.setBounds({ ...strip.bounds, y: 950 });
  report(500);
  // At y 950 a height of 500 would end at 1450. The strip is held at the lower edge of the work
  // area instead, and 580 + 500 = 1080.
  expect(strip.bounds).toMatchObject({ y: 580, height: 500 });
  // At height 100 the strip would end at 1050 from its old place, so it fits there again.
  report(100);
  expect(strip.bounds).toMatchObject({ y: 950, height: 100 });
});
