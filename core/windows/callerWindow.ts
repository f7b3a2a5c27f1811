import type { CallContext } from '@core/bridge/registry';
import type { BrowserWindow } from 'electron';

/** The window whose page made the call; a remote client has none. */
export function callerWindow(
  { getAllWindows }: { getAllWindows(): BrowserWindow[] },
  { sender }: CallContext,
): BrowserWindow | null {
  return getAllWindows().find((window) => window.webContents.id === sender.id) ?? null;
}
