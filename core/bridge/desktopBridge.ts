/*
 * Connects the operation registry to Electron's IPC, and lists the windows' pages that events go
 * to.
 */
import type { EventName } from '@common/bridge/table';
import type { BrowserWindow, IpcMain } from 'electron';
import type { CallSender, DesktopBridge, PayloadOf } from './registry';

interface Shell {
  ipcMain: Pick<IpcMain, 'handle' | 'on'>;
  BrowserWindow: { getAllWindows(): BrowserWindow[] };
}

/** Carries the calls of the application's own windows. */
export function createDesktopBridge({ ipcMain, BrowserWindow }: Shell): DesktopBridge {
  return {
    handle(name, handler) {
      // Of Electron's event only the sender is passed on. The context has no remote mark, which is
      // how handlers tell a window from a remote client.
      ipcMain.handle(name, ({ sender }, ...args) => handler({ sender }, ...args));
    },
    on(name, listener) {
      ipcMain.on(name, ({ sender }, ...args) => listener({ sender }, ...args));
    },
    // Read afresh on each call, so windows opened later are included.
    pages: () =>
      BrowserWindow.getAllWindows()
        .filter((window) => !window.isDestroyed())
        .map((window) => window.webContents),
  };
}

/** Sends an event to one page alone. */
export function sendToPage<Name extends EventName>(
  page: CallSender,
  name: Name,
  ...args: PayloadOf<Name>
): void {
  page.send(name, ...args);
}
