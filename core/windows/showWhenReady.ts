import type { BrowserWindow } from 'electron';

const READY_AFTER_MS = 2_000;

/**
 * Shows a new window once its page is drawn, unless it was shown or closed before; answers how to
 * call that off.
 */
export function showWhenReady(window: BrowserWindow, show: () => void): () => void {
  const callOff = () => void window.off('ready-to-show', show);
  window.once('ready-to-show', show);
  window.once('show', callOff);
  window.once('close', callOff);
  // Some versions of Electron never say it of a hidden window that has the system's buttons.
  window.webContents.once('did-finish-load', () =>
    setTimeout(() => window.emit('ready-to-show'), READY_AFTER_MS),
  );
  return callOff;
}
